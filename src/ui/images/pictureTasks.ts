import { cropPicture, softCopy, topLeftSquare } from './pictureTools'

/** Work on a picture that would hold up the screen. */
export type PictureTask = { kind: 'softCopy'; bytes: Blob; width: number } | { kind: 'topLeftSquare'; bytes: Blob; smallestSide: number }
export type ResultOf<T extends PictureTask> = T['kind'] extends 'softCopy' ? ImageData : Blob

export const runPictureTask = (task: PictureTask): Promise<ImageData | Blob> =>
  task.kind === 'softCopy' ? softCopy(task.bytes, task.width) : cropPicture(task.bytes, topLeftSquare, task.smallestSide)
