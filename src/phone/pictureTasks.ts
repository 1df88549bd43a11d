import { browserPictures } from './browserPictures'
import type { KeptFile, OnProgress } from './keptPictures'
import { bytesAt, cropAvatar, fittedPicture, type Room, softCopy, topLeftSquare } from './pictureTools'

/** What a worker can make from a picture: copies, as `data:` addresses, or a file. */
export type Drawing = { kind: 'fitted'; room: Room } | { kind: 'soft'; width: number } | { kind: 'topLeftSquare' }
export type ResultOf<T extends Drawing> = { fitted: string; soft: string; topLeftSquare: Blob }[T['kind']]

export type PictureTask =
  | { kind: 'drawKept'; address: string; drawing: Drawing }
  | { kind: 'drawFile'; source: string; drawing: Drawing }
  | { kind: 'isKept' | 'bytes' | 'remove'; address: string }
  | { kind: 'keep'; address: string; bytes: Blob }
  | { kind: 'list' | 'clear' }

function draw(bytes: Blob, drawing: Drawing): Promise<string | Blob> {
  if (drawing.kind === 'fitted') return fittedPicture(bytes, drawing.room)
  if (drawing.kind === 'soft') return softCopy(bytes, drawing.width)
  return cropAvatar(bytes, topLeftSquare)
}

// biome-ignore lint/suspicious/noConfusingVoidType: some tasks have no result
export async function runPictureTask(task: PictureTask, onProgress?: OnProgress): Promise<string | Blob | KeptFile[] | boolean | void> {
  switch (task.kind) {
    case 'drawKept':
      return browserPictures.read(task.address, (bytes) => draw(bytes, task.drawing), onProgress)
    case 'drawFile':
      return draw(await bytesAt(task.source), task.drawing)
    case 'isKept':
      return browserPictures.has(task.address)
    case 'bytes':
      return browserPictures.read(task.address, async (bytes) => bytes, onProgress)
    case 'remove':
      return browserPictures.remove(task.address)
    case 'keep':
      return void (await browserPictures.keep(task.address, task.bytes))
    case 'list':
      return browserPictures.list()
    case 'clear':
      return browserPictures.clear()
  }
}
