import { observer } from 'mobx-react-lite'
import { type KeyboardEvent, type ReactNode, useLayoutEffect, useRef } from 'react'
import { useRoute } from '../../kit/NavigatorView'
import { nav } from '../../kit/navigator'
import { AssetImage } from '../controls/AssetImage'
import { PressFade } from '../controls/PressFade'
import { boxWithin, roomOf } from './measuring'
import { type Describe, lookOf, type OptionLook } from './options'
import { type Box, type PlaceMenu, placeAtPoint, type Room } from './placing'
import styles from './popupMenu.module.css'

interface MenuRow extends OptionLook {
  selected?: boolean
  dimmed?: boolean
}
interface MenuProps {
  rows: () => MenuRow[]
  /** In the window. */
  anchor: () => Box
  place: PlaceMenu
  /** As wide as its longest entry, without lines between them. */
  compact?: boolean
  /** A view that stays bright and usable in the anchor's place, while everything else is dimmed. */
  held?: ReactNode
}

const steps: Record<string, (at: number, last: number) => number> = {
  ArrowDown: (at, last) => (at < last ? at + 1 : 0),
  ArrowUp: (at, last) => (at > 0 ? at - 1 : last),
  Home: () => 0,
  End: (_at, last) => last,
}
function moveFocus(event: KeyboardEvent<HTMLElement>) {
  const step = steps[event.key]
  if (!step) return
  event.preventDefault()
  const entries = [...event.currentTarget.querySelectorAll('button')]
  const at = entries.indexOf(document.activeElement as HTMLButtonElement)
  entries[step(at, entries.length - 1)]?.focus()
}

/** Covers the anchor exactly, or its visible part if it is higher than the screen. */
function lieOver(anchor: Box, held: HTMLElement, room: Room) {
  const above = Math.max(0, room.safeTop - anchor.top)
  const height = Math.min(anchor.height - above, room.height - anchor.top - above)
  Object.assign(held.style, { left: `${anchor.left}px`, top: `${anchor.top + above}px`, width: `${anchor.width}px`, height: `${height}px` })
  held.scrollTop = above
}

const Menu = observer(function Menu({ rows, anchor, place, compact, held }: MenuProps) {
  const route = useRoute()
  const backdrop = useRef<HTMLDivElement>(null)
  const menu = useRef<HTMLDivElement>(null)
  const heldBox = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    const settle = () => {
      if (!backdrop.current || !menu.current) return
      const { offsetWidth: width, offsetHeight: height } = menu.current
      const at = boxWithin(backdrop.current, anchor())
      const room = roomOf(backdrop.current)
      if (heldBox.current) lieOver(at, heldBox.current, room)
      const { left, top } = place(at, { width, height }, room)
      const origin = `${at.left - left}px ${at.top < top ? 0 : height}px`
      Object.assign(menu.current.style, { left: `${left}px`, top: `${top}px`, transformOrigin: origin })
    }
    settle()
    const entry = menu.current?.querySelector<HTMLElement>('[aria-checked="true"]') ?? menu.current?.querySelector('button')
    entry?.focus({ preventScroll: true })
    addEventListener('resize', settle)
    return () => removeEventListener('resize', settle)
  }, [anchor, place])
  const entries = rows()
  const look = compact ? (entries.length > 1 ? styles.spaced : '') : styles.fixedWidth
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the way back closes it for keyboard and screen reader
    // biome-ignore lint/a11y/useKeyWithClickEvents: same
    <div
      ref={backdrop}
      className={`${styles.backdrop} ${held ? styles.dimming : ''}`}
      onClick={(event) => event.target === event.currentTarget && route.close()}
    >
      {held && (
        <div ref={heldBox} className={styles.held}>
          {held}
        </div>
      )}
      <div ref={menu} className={`${styles.menu} ${look}`} role="menu" tabIndex={-1} onKeyDown={moveFocus}>
        {entries.map(({ label, icon, selected, dimmed }, index) => (
          <PressFade
            key={index}
            className={`${styles.row} ${icon ? styles.withIcon : ''} ${dimmed ? styles.dimmed : ''}`}
            role={selected === undefined ? 'menuitem' : 'menuitemradio'}
            aria-checked={selected}
            onPressed={() => route.close(index)}
          >
            <span className={styles.label}>{label}</span>
            {icon && <AssetImage name={icon} size={16} />}
          </PressFade>
        ))}
      </div>
    </div>
  )
})

export async function openMenu(props: MenuProps, name?: string): Promise<number | undefined> {
  if (!props.rows().length) return
  const index = await nav.openPage(() => <Menu {...props} />, { name, transition: 'none', opaque: false })
  return index as number | undefined
}

export interface PopupMenuOptions<T> {
  /** Entries for which it returns false are dimmed, but can still be chosen. */
  isAvailable?: (option: T) => boolean
  place?: PlaceMenu
  name?: string
  /** A view that stays bright and usable in the anchor's place, while everything else is dimmed. */
  held?: ReactNode
}

/**
 * A small menu beside `anchor`, a place in the window: the point that was pressed, unless `place` says otherwise.
 * Resolves with the chosen option, or with nothing.
 */
export async function showAppPopupMenu<T>(
  options: readonly T[],
  describe: Describe<T>,
  anchor: (Partial<Box> & Pick<Box, 'left' | 'top'>) | Element,
  { isAvailable = () => true, place = placeAtPoint, name, held }: PopupMenuOptions<T> = {},
): Promise<T | undefined> {
  const rows = () => options.map((option) => ({ ...lookOf(option, describe), dimmed: !isAvailable(option) }))
  const at = () => (anchor instanceof Element ? anchor.getBoundingClientRect() : { width: 0, height: 0, ...anchor })
  const index = await openMenu({ rows, anchor: at, place, held }, name)
  return index === undefined ? undefined : options[index]
}
