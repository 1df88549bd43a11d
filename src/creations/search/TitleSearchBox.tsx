import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { SearchBox } from '../../ui/forms/SearchBox'
import styles from './TitleSearchBox.module.css'

interface TitleSearchBoxProps {
  value: string
  onChanged: (text: string) => void
  onSubmitted: (text: string) => void
}
/** In the title bar of a page that searches, which begins with typing. */
export const TitleSearchBox = observer(function TitleSearchBox(props: TitleSearchBoxProps) {
  return <SearchBox className={styles.box} hint={translate('search')} autoFocus {...props} />
})
