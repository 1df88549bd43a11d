import { translate } from '../../i18n/translate'
import { copyToClipboard } from '../../phone/clipboard'
import { writeMail } from '../../phone/mail'
import { settings } from '../../service/settings'
import { showToast } from '../../ui/feedback/toast'

/** Lets the user write a mail to the support, or copy its address. */
export async function contactSupportByMail() {
  const { supportMail } = settings
  if (await writeMail(supportMail, { subject: '[Feedback] ', body: '[Content] ' })) return
  await copyToClipboard(supportMail).then(
    () => showToast(`${translate('open_mail_box_failed')} [${supportMail}]`),
    () => showToast(supportMail),
  )
}
