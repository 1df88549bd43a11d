import { bytesAt, cropPicture, fittedPicture, type Room, softCopy, topLeftSquare } from './pictureTools'

/** Work on a picture that would hold up the screen. A source is what an image element would show it from. */
export type PictureTask =
  | { kind: 'fitted'; source: string; room: Room }
  | { kind: 'softCopy'; source: string; width: number }
  | { kind: 'topLeftSquare'; source: string; sides: [smallest: number, largest: number] }
export type ResultOf<T extends PictureTask> = { fitted: string; softCopy: string; topLeftSquare: Blob }[T['kind']]

export async function runPictureTask(task: PictureTask): Promise<string | Blob> {
  if (task.kind === 'fitted') return fittedPicture(await bytesAt(task.source), task.room)
  if (task.kind === 'softCopy') return softCopy(await bytesAt(task.source), task.width)
  return cropPicture(await bytesAt(task.source), topLeftSquare, task.sides)
}
