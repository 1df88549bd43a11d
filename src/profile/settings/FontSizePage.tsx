import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Bubble } from '../../chat/characterChat/MessageBubble'
import { chatTextSize } from '../../chat/messages/chatTextSize'
import { translate } from '../../i18n/translate'
import { useRoute } from '../../kit/NavigatorView'
import { chatFontSize } from '../../service/chatFontSize'
import { PageFrame } from '../../ui/controls/PageFrame'
import { PressFade } from '../../ui/controls/PressFade'
import { ThreeStepSelector } from '../../ui/forms/ThreeStepSelector'
import styles from './FontSizePage.module.css'

/** The sample follows the slider at once, the chats follow when it is saved. */
export default observer(function FontSizePage() {
  const { close } = useRoute()
  const [level, setLevel] = useState(chatFontSize.level)
  const save = () => {
    chatFontSize.setChatBubbleFontSizeLevel(level)
    close()
  }
  return (
    <PageFrame
      title={translate('font_size_setting_title')}
      trailing={
        <PressFade className={styles.save} fingerSized onPressed={save}>
          {translate('save')}
        </PressFade>
      }
    >
      <div className={styles.page}>
        <div className={styles.sample} style={chatTextSize(level)}>
          <Bubble>{translate('font_size_setting_desc1')}</Bubble>
          <Bubble mine>{translate('font_size_setting_desc2')}</Bubble>
          <Bubble>{translate('font_size_setting_desc3')}</Bubble>
        </div>
        <div className={styles.panel}>
          <span className={styles.small}>{translate('small_title')}</span>
          <ThreeStepSelector
            className={styles.slider}
            label={translate('font_size_setting_title')}
            stepLabels={[translate('small_title'), translate('medium_title'), translate('large_title')]}
            value={level}
            onChanged={setLevel}
          />
          <span className={styles.large}>{translate('large_title')}</span>
        </div>
      </div>
    </PageFrame>
  )
})
