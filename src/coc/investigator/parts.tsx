import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { translate } from '../../i18n/translate'
import { isNotBlank } from '../../kit/text'
import type { AssetName } from '../../ui/assetNames'
import { AssetImage } from '../../ui/controls/AssetImage'
import { IconLabelButton } from '../../ui/controls/IconLabelButton'
import { tapRegion } from '../../ui/forms/keyboard'
import { TextField, type TextFieldProps } from '../../ui/forms/TextField'
import { LoadingIndicator } from '../../ui/lists/LoadingIndicator'
import { HintMarkIcon } from '../../ui/overlays/HintMarkIcon'
import { NetworkImageView } from '../../ui/pictures/NetworkImageView'
import { countCharacters } from '../../ui/text/characters'
import { plate } from '../../ui/theme/decorations'
import styles from './parts.module.css'

export const Notice = ({ children }: { children: ReactNode }) => (
  <p className={styles.notice} style={plate('assets/images/player_card/player_card_coc_creation_notice.png')}>
    {children}
  </p>
)

/** Warns the user of what a change would undo. */
export const Warning = ({ children }: { children: ReactNode }) => <p className={styles.warning}>{children}</p>

/** A heading between two ornaments, with an action at its end. */
export const SectionTitle = ({ children, action }: { children: ReactNode; action?: ReactNode }) => (
  <div className={styles.section} data-action={!!action || undefined}>
    <AssetImage name="assets/images/player_card/player_card_coc_creation_subtitle_left.png" fit="cover" className={styles.ornament} />
    <h2 className={styles.title}>{children}</h2>
    <AssetImage name="assets/images/player_card/player_card_coc_creation_subtitle_right.png" fit="cover" className={styles.ornament} />
    {action && <span className={styles.action}>{action}</span>}
  </div>
)

interface PlateButtonProps {
  label: string
  icon?: ReactNode
  isWaiting?: boolean
  /** Without it the button is disabled. */
  onPressed?: () => void
}
export const PlateButton = ({ label, icon, isWaiting, onPressed }: PlateButtonProps) => (
  <IconLabelButton
    className={styles.button}
    style={plate('assets/images/player_card/player_card_coc_creation_btn.png')}
    icon={icon}
    label={isWaiting ? <LoadingIndicator size={20} color="textSecondary" /> : <span className={styles.label}>{label}</span>}
    fingerSized
    disabled={isWaiting}
    onPressed={onPressed}
  />
)

interface PortraitProps {
  url: string | undefined
  size: number
  frame: AssetName
  /** Shown while there is none. */
  empty?: AssetName
}
export const Portrait = ({ url, size, frame, empty }: PortraitProps) => (
  <span className={styles.portrait} style={{ width: size, height: size }}>
    {isNotBlank(url) ? (
      <NetworkImageView url={url} placeholder="assets/images/common/default_avatar.png" className={styles.photo} />
    ) : (
      empty && <AssetImage name={empty} size="100%" />
    )}
    <AssetImage name={frame} className={styles.frame} />
  </span>
)

interface OnPanelEdgeProps {
  /** On a short screen, the button stays visible until the edge is reached. */
  stays?: boolean
  children: ReactNode
}
/** A button on the lower edge of the panel before it. */
export const OnPanelEdge = ({ stays, children }: OnPanelEdgeProps) => (
  <div className={styles.onEdge} data-stays={stays || undefined}>
    {children}
  </div>
)

const inputPlates = { long: 'input_long', normal: 'input_normal', area: 'input_bg' } as const

interface PlateInputProps extends TextFieldProps {
  maxLength: number
  shape: keyof typeof inputPlates
}
/** An input on a plate. Its counter appears before the limit is reached. */
export function PlateInput({ shape, ...field }: PlateInputProps) {
  const count = countCharacters(field.value)
  const picture = `assets/images/player_card/player_card_coc_creation_${inputPlates[shape]}.png` as const
  const copy = shape === 'area' ? `${field.value || (field.hint ?? '')}\u200b` : undefined
  return (
    <div className={`${styles.input} ${styles[shape]}`} style={plate(picture)} data-text={copy} {...tapRegion}>
      <TextField {...field} multiline={shape === 'area'} className={styles.field} />
      <span className={styles.counter} data-shown={count * 2 >= field.maxLength || undefined} aria-hidden>
        {count}/{field.maxLength}
      </span>
    </div>
  )
}

interface StatRowProps {
  icon: AssetName
  name: string
  description: string
  /** A second explanation, under the first. */
  note?: { title: string; text: string }
  children: ReactNode
}
const mark = 'assets/images/player_card/player_card_coc_creation_exclamation_mark.png'

/** One value of an investigator, with its name and what it means. */
export const StatRow = observer(function StatRow({ icon, name, description, note, children }: StatRowProps) {
  return (
    <div className={styles.stat}>
      <AssetImage name={icon} className={styles.statIcon} />
      <span className={styles.statName}>{name}</span>
      <HintMarkIcon
        mark={<AssetImage name={mark} size={16} />}
        label={`${translate('player_card_coc_creation_about')}: ${name}`}
        side="up"
        gap={8}
        panelLeft={36}
      >
        <div className={styles.hint}>
          <AssetImage name={icon} size={30} className={styles.hintIcon} />
          <h3 className={styles.hintName}>{name}</h3>
          <p>{description}</p>
          {note && (
            <div className={styles.note}>
              <h4>
                <AssetImage name={mark} size={16} />
                {note.title}
              </h4>
              <p>{note.text}</p>
            </div>
          )}
        </div>
      </HintMarkIcon>
      <span className={styles.statValue}>{children}</span>
    </div>
  )
})
