import { canvasInWorkers } from './canvas'
import { type PictureTask, type ResultOf, runPictureTask } from './pictureTasks'

interface Reply {
  id: number
  result?: ImageData | Blob
  error?: string
}
const waiting = new Map<number, { resolve: (result: never) => void; reject: (error: unknown) => void }>()
let lastId = 0
let worker: Worker | undefined

function startWorker() {
  const started = new Worker(new URL('./picture.worker.ts', import.meta.url), { type: 'module' })
  started.onmessage = ({ data: { id, result, error } }: MessageEvent<Reply>) => {
    const answer = waiting.get(id)
    waiting.delete(id)
    if (error === undefined) answer?.resolve(result as never)
    else answer?.reject(new Error(error))
  }
  started.onerror = (error) => {
    for (const { reject } of waiting.values()) reject(error)
    waiting.clear()
    worker = undefined
  }
  return started
}

/** Beside the page where the web view can do that. */
export function workOnPicture<T extends PictureTask>(task: T): Promise<ResultOf<T>> {
  if (!canvasInWorkers) return runPictureTask(task) as Promise<ResultOf<T>>
  worker ??= startWorker()
  const id = ++lastId
  worker.postMessage({ id, task })
  return new Promise((resolve, reject) => waiting.set(id, { resolve, reject }))
}
