// Work that would hold up the screen is asked of a worker: one question, one answer, and reports on the way.

interface Question<T> {
  id: number
  task: T
}
interface Answer {
  id: number
  report?: number
  result?: unknown
  error?: string
}
interface Waiting {
  resolve: (result: never) => void
  reject: (error: unknown) => void
  onReport?: (value: number) => void
}

export class WorkerCalls<T> {
  private worker?: Worker
  private waiting = new Map<number, Waiting>()
  private lastId = 0

  constructor(private start: () => Worker) {}

  ask<R>(task: T, onReport?: (value: number) => void): Promise<R> {
    this.worker ??= this.open()
    const id = ++this.lastId
    this.worker.postMessage({ id, task } satisfies Question<T>)
    return new Promise((resolve, reject) => this.waiting.set(id, { resolve, reject, onReport }))
  }
  private open() {
    const worker = this.start()
    worker.onmessage = ({ data }: MessageEvent<Answer>) => this.take(data)
    worker.onerror = (event) => {
      for (const { reject } of this.waiting.values()) reject(new Error(event.message))
      this.waiting.clear()
      this.worker = undefined
    }
    return worker
  }
  private take({ id, report, result, error }: Answer) {
    const asked = this.waiting.get(id)
    if (report !== undefined) return asked?.onReport?.(report)
    this.waiting.delete(id)
    if (error === undefined) asked?.resolve(result as never)
    else asked?.reject(new Error(error))
  }
}

/** For the worker's side. */
export function answerCalls<T>(run: (task: T, report: (value: number) => void) => Promise<unknown>) {
  const answer = (content: Answer) => postMessage(content)
  addEventListener('message', ({ data: { id, task } }: MessageEvent<Question<T>>) => {
    run(task, (report) => answer({ id, report })).then(
      (result) => answer({ id, result }),
      (error) => answer({ id, error: error instanceof Error ? error.message : String(error) }),
    )
  })
}
