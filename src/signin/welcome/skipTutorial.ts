import { translate } from '../../i18n/translate'
import { sessionService } from '../../session/SessionService'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'

/** The first steps come only once, so leaving them is asked about. */
export async function showSkipTutorialDialog() {
  const answer = await showConfirmDialog({
    title: translate('skip_tutorial'),
    content: translate('skip_tutorial_desc'),
    cancelLabel: translate('skip_tutorial_skip'),
    confirmLabel: translate('skip_tutorial_continue'),
  })
  if (answer === 'cancel') await sessionService.goToStartRoute()
}
