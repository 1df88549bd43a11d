import { textByLocale, translate } from '../../i18n/translate'
import type { AssetName } from '../../ui/assetNames'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PageFrame } from '../../ui/controls/PageFrame'
import { coverDecoration, plate } from '../../ui/theme/decorations'
import styles from './ChapterMapInstructionPage.module.css'

const picture = () =>
  textByLocale<AssetName>('assets/images/world_book/coc_chapter_map_instruction_en.png', {
    zh: 'assets/images/world_book/coc_chapter_map_instruction_cn.png',
    ja: 'assets/images/world_book/coc_chapter_map_instruction_ja.png',
  })

/** What a chapter's map is for, as one long picture. */
export default function ChapterMapInstructionPage() {
  return (
    <PageFrame transparentTopBar spokenTitle={translate('notice_title')}>
      <div className={styles.ground} style={coverDecoration('assets/images/world_book/coc_chapter_map_instruction_view_bg.png')}>
        <div className={styles.scroll}>
          <AssetImage className={styles.picture} name={picture()} label={translate('notice_title')} />
        </div>
        <div className={styles.top} style={plate('assets/images/world_book/coc_chapter_map_instruction_app_bar_bg.png')} />
      </div>
    </PageFrame>
  )
}
