import { type PictureTask, runPictureTask } from './pictureTasks'

addEventListener('message', async ({ data: { id, task } }: MessageEvent<{ id: number; task: PictureTask }>) => {
  try {
    postMessage({ id, result: await runPictureTask(task) })
  } catch (error) {
    postMessage({ id, error: String(error) })
  }
})
