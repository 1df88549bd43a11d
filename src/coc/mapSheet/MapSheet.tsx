import { observer } from 'mobx-react-lite'
import { type TextKey, textByLocale, translate, translateWithArgs } from '../../i18n/translate'
import { useRoute } from '../../kit/NavigatorView'
import { enumByValue, PhotoPaperUseSource } from '../../records/enums'
import type { AssetName } from '../../ui/assetNames'
import { AppButton } from '../../ui/controls/AppButton'
import { AssetImage } from '../../ui/controls/AssetImage'
import { IconButton } from '../../ui/controls/IconButton'
import { HighlightedText } from '../../ui/text/HighlightedText'
import { PhotoPaperBalance } from '../../wallet/PhotoPaper'
import styles from './MapSheet.module.css'

interface Offer {
  title: TextKey
  picture: () => AssetName
  tip?: TextKey
  /** Each with the words in it that stand out. */
  lines: [text: TextKey, keywords: TextKey][]
  button: TextKey
  sheets: number
  formerSheets: number
}
const mapPoster = (): AssetName =>
  textByLocale<AssetName>('assets/images/play/world_book_coc_play_map_poster_en.png', {
    zh: 'assets/images/play/world_book_coc_play_map_poster_cn.png',
    ja: 'assets/images/play/world_book_coc_play_map_poster_ja.png',
  })
const offers: Record<PhotoPaperUseSource, Offer> = {
  FROM_AUTHOR_CREATE_FOR_MAP: {
    title: 'coc_chapter_map_create_dialog_title',
    picture: mapPoster,
    lines: [
      ['coc_chapter_map_create_dialog_desc1', 'coc_chapter_map_create_dialog_desc_bold_part'],
      ['coc_chapter_map_create_dialog_desc2', 'coc_chapter_map_create_dialog_desc_bold_part2'],
      ['coc_chapter_map_create_dialog_desc3', 'coc_chapter_map_create_dialog_desc_bold_part3'],
    ],
    button: 'coc_chapter_map_create_title',
    sheets: 4,
    formerSheets: 10,
  },
  FROM_PLAY_FOR_MAP: {
    title: 'coc_chapter_map_create_dialog_title',
    picture: mapPoster,
    lines: [
      ['coc_chapter_map_unlock_dialog_desc1', 'coc_chapter_map_unlock_dialog_desc_bold_part'],
      ['coc_chapter_map_unlock_dialog_desc2', 'coc_chapter_map_unlock_dialog_desc_bold_part2'],
      ['coc_chapter_map_unlock_dialog_desc3', 'coc_chapter_map_unlock_dialog__desc_bold_part3'],
    ],
    button: 'coc_chapter_map_unlock_title',
    sheets: 2,
    formerSheets: 4,
  },
  FROM_PLAY_FOR_MESSAGE: {
    title: 'generate_image_for_message_notice_title',
    picture: () => translate('generate_image_for_message_notice_image') as AssetName,
    tip: 'generate_image_for_message_notice_tip_title',
    lines: [],
    button: 'generate_image_for_message_notice_button_title',
    sheets: 4,
    formerSheets: 10,
  },
}

const Paper = () => <AssetImage name="assets/images/photo_paper/photo_paper_icon.png" size={16} />

const Cost = ({ sheets, formerSheets }: Offer) => (
  <p className={styles.cost}>
    {translateWithArgs('photo_paper_cost_title', sheets)}
    <Paper />
    <s className={styles.former}>{translateWithArgs('photo_paper_original_cost_title', formerSheets)}</s>
    <Paper />
  </p>
)

/** Shown before photo paper is spent on a map or an illustration. It explains what the user gets, the price, and the balance. */
export default observer(function MapSheet({ arguments: source }: { arguments: PhotoPaperUseSource }) {
  const route = useRoute()
  const offer = offers[enumByValue(PhotoPaperUseSource, source) ?? 'FROM_PLAY_FOR_MAP']
  return (
    <div className={styles.sheet}>
      <header className={styles.header}>
        <IconButton icon="assets/images/icons/icon_close.png" label={translate('close')} onPressed={() => route.close()} />
        <h2 className={styles.title}>{translate(offer.title)}</h2>
        <PhotoPaperBalance />
      </header>
      <div className={styles.body}>
        <AssetImage className={`${styles.picture} ${offer.tip ? styles.scene : ''}`} name={offer.picture()} />
        {offer.tip && <p className={styles.tip}>{translate(offer.tip)}</p>}
        {offer.lines.length > 0 && (
          <div className={styles.lines}>
            {offer.lines.map(([text, keywords]) => (
              <p key={text}>
                <HighlightedText text={translate(text)} keywords={translate(keywords).split(',')} color="text" weight={600} />
              </p>
            ))}
          </div>
        )}
      </div>
      <AppButton label={translate(offer.button)} height={40} onPressed={() => route.close(true)} />
      <Cost {...offer} />
    </div>
  )
})
