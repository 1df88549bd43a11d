import { type TextKey, translate, translateWithArgs } from '../../i18n/translate'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'

async function askToDelete(title: string, content: TextKey) {
  const confirmLabel = translate('chapter_confirm_delete')
  return (await showConfirmDialog({ title, content: translate(content), confirmLabel })) === 'confirm'
}
export const askToDeleteScene = (index: number) =>
  askToDelete(translateWithArgs('chapter_scene_delete_confirm_title', index + 1), 'chapter_scene_delete_confirm_content')
export const askToDeletePoint = () =>
  askToDelete(translate('chapter_scene_explore_delete_confirm_title'), 'chapter_scene_explore_delete_confirm_content')
export const askToDeleteClue = (index: number) =>
  askToDelete(translateWithArgs('chapter_clue_delete_confirm_title', index + 1), 'chapter_scene_delete_confirm_content')
