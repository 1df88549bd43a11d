import { translate } from '../../i18n/translate'
import { copyToClipboard } from '../../phone/clipboard'
import { writeMail } from '../../phone/mail'
import { settings } from '../../service/settings'
import { showToast } from '../../ui/feedback/toast'

/** The user writes to those who run the service, or gets their address to do so elsewhere. */
export async function contactSupportByMail() {
  const { supportMail } = settings
  if (await writeMail(supportMail, { subject: '[Feedback] ', body: '[Content] ' })) return
  await copyToClipboard(supportMail).then(
    () => showToast(`${translate('open_mail_box_failed')} [${supportMail}]`),
    () => showToast(supportMail),
  )
}
