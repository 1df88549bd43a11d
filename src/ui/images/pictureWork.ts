import { WorkerCalls } from '../../phone/workerCalls'
import { canvasInWorkers } from './canvas'
import { type PictureTask, type ResultOf, runPictureTask } from './pictureTasks'

const worker = new WorkerCalls<PictureTask>(
  () => new Worker(new URL('./picture.worker.ts', import.meta.url), { type: 'module', name: 'pixels' }),
)

/** Beside the page where the web view can do that. */
export const workOnPicture = <T extends PictureTask>(task: T): Promise<ResultOf<T>> =>
  canvasInWorkers ? worker.ask(task) : (runPictureTask(task) as Promise<ResultOf<T>>)
