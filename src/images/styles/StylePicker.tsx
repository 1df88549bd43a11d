import { observer } from 'mobx-react-lite'
import { useLayoutEffect, useRef, useState } from 'react'
import { localizedEntryText } from '../../i18n/language'
import { translate } from '../../i18n/translate'
import { type PaintStyle, PaintStyleLabel, stylesOfLabel } from '../../records/imageJobs'
import { chooseByArrows } from '../../ui/controls/arrowKeys'
import { SelectableChip } from '../../ui/controls/SelectableChip'
import { PageStatusView } from '../../ui/lists/PageStatusView'
import { PaintStyleTile } from './PaintStyleTile'
import { paintStyles } from './paintStyles'
import styles from './StylePicker.module.css'

const all = PaintStyleLabel.of({ isAllStyles: true })
const labelText = (label: PaintStyleLabel) => (label === all ? translate('all') : localizedEntryText(label.nameList))

interface StylesProps {
  selected: PaintStyle | undefined
  onChosen: (style: PaintStyle) => void
}

const Styles = observer(function Styles({ selected, onChosen }: StylesProps) {
  const [label, setLabel] = useState(all)
  const grid = useRef<HTMLDivElement>(null)
  // Scrolls sideways to the chosen style, which may be far to the right, without scrolling the form.
  const hasStyle = !!selected
  useLayoutEffect(() => {
    const { current: view } = grid
    const tile = view?.querySelector<HTMLElement>('[aria-checked="true"]')
    if (hasStyle && view && tile) view.scrollLeft = Math.max(view.scrollLeft, tile.offsetLeft + 1.5 * tile.offsetWidth - view.clientWidth)
  }, [hasStyle])
  return (
    <>
      <div className={styles.labels} role="radiogroup" aria-label={translate('drawing_select_style_title')} onKeyDown={chooseByArrows}>
        {[all, ...paintStyles.labels].map((other, index) => (
          <SelectableChip
            key={other.id ?? index}
            role="radio"
            label={labelText(other)}
            selected={other.id === label.id}
            selectedColor="accent"
            padding="6px 12px"
            onTap={() => setLabel(other)}
          />
        ))}
      </div>
      <div ref={grid} className={styles.grid} role="radiogroup" aria-label={labelText(label)} onKeyDown={chooseByArrows}>
        {stylesOfLabel(paintStyles.all, label).map((style, index) => (
          <PaintStyleTile key={style.id ?? index} style={style} size="80px" selected={selected?.id === style.id} onChosen={onChosen} />
        ))}
      </div>
    </>
  )
})

interface StylePickerProps extends StylesProps {
  isLoading: boolean
  onRetry: () => void
}
/** Every painting style in two rows, and the labels that narrow them down. */
export const StylePicker = observer(function StylePicker({ isLoading, onRetry, ...props }: StylePickerProps) {
  const status = paintStyles.all.length ? 'STATUS_CONTENT' : isLoading ? 'STATUS_LOADING' : 'STATUS_ERROR'
  return (
    <section className={styles.picker}>
      <h2 className={styles.title}>{translate('drawing_select_style_title')}</h2>
      <p className={styles.subtitle}>{translate('drawing_select_style_sub_title')}</p>
      <div className={styles.content}>
        <PageStatusView status={status} onRetry={onRetry}>
          <Styles {...props} />
        </PageStatusView>
      </div>
    </section>
  )
})
