// Runs slow tasks in a worker: each gets one answer, and can report progress. Waking a thread takes longer than sending the
// message, so tasks that come together are sent together.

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

/** Collects values until `start` calls back, and then sends them all. */
function collect<T>(send: (all: T[]) => void, start: (flush: () => void) => void) {
  let gathered: T[] = []
  const flush = () => {
    const all = gathered
    gathered = []
    send(all)
  }
  return (item: T) => {
    if (gathered.push(item) === 1) start(flush)
  }
}

export class WorkerCalls<T> {
  private worker?: Worker
  private waiting = new Map<number, Waiting>()
  private lastId = 0
  private readonly send = collect<Question<T>>((questions) => {
    this.worker ??= this.open()
    this.worker.postMessage(questions)
  }, queueMicrotask)

  constructor(private start: () => Worker) {}

  ask<R>(task: T, onReport?: (value: number) => void): Promise<R> {
    const id = ++this.lastId
    this.send({ id, task })
    return new Promise((resolve, reject) => this.waiting.set(id, { resolve, reject, onReport }))
  }
  private open() {
    const worker = this.start()
    worker.onmessage = ({ data }: MessageEvent<Answer[]>) => {
      for (const answer of data) this.take(answer)
    }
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

/** About one frame, so that a row of pictures wakes the page only once. */
const answersWait = 16

/** For the worker's side. */
export function answerCalls<T>(run: (task: T, report: (value: number) => void) => Promise<unknown>) {
  const answer = collect<Answer>(
    (answers) => postMessage(answers),
    (flush) => setTimeout(flush, answersWait),
  )
  addEventListener('message', ({ data }: MessageEvent<Question<T>[]>) => {
    for (const { id, task } of data) {
      run(task, (report) => answer({ id, report })).then(
        (result) => answer({ id, result }),
        (error) => answer({ id, error: error instanceof Error ? error.message : String(error) }),
      )
    }
  })
}
