import { computed, observable } from 'mobx'
import {
  downloadPictureFile,
  findPictureFile,
  type PictureFile,
  pictureFilesSize,
  removePictureFile,
  removePictureFiles,
} from '../../phone/pictures'
import { LatestFirst } from './latestFirst'
import { bytesAt } from './pictureTools'

/** Pictures that left the screen stay open for the way back. */
const mostIdle = 60
const retryOnReturnAfter = 10_000
const slowAfter = 400

const downloads = new LatestFirst(6)

/** A picture of the back end. All views of one address share it, and with it one download. */
export class Picture {
  @observable accessor status: 'waiting' | 'loading' | 'ready' | 'failed' = 'waiting'
  /** What has arrived, from 0 to 1; unknown when the host does not tell the size. */
  @observable accessor progress: number | undefined
  @observable private accessor isSlow = false
  private file?: PictureFile
  private users = 0
  private work?: Promise<void>
  private failedAt = 0
  private error?: unknown

  constructor(readonly address: string) {}

  get isWanted() {
    return this.users > 0
  }
  /** What the user should see in the picture's place. A picture that comes at once flashes nothing before it. */
  @computed get standIn(): 'placeholder' | 'retry' | undefined {
    if (this.status === 'failed') return 'retry'
    return this.isSlow ? 'placeholder' : undefined
  }
  /** Loads the picture and keeps it open until the returned function is called. */
  use(): () => void {
    this.users++
    idle.delete(this)
    pictures.set(this.address, this)
    if (this.status === 'waiting' || (this.status === 'failed' && Date.now() - this.failedAt > retryOnReturnAfter)) void this.load()
    let used = true
    return () => {
      if (!used) return
      used = false
      if (--this.users === 0) retire(this)
    }
  }
  /** The one load that is running, or a new one when there is nothing to show yet. */
  load(): Promise<void> {
    if (this.status === 'ready') return Promise.resolve()
    this.work ??= this.fetchFile().finally(() => {
      this.work = undefined
    })
    return this.work
  }
  private async fetchFile() {
    this.status = 'loading'
    this.progress = undefined
    const slow = setTimeout(() => {
      this.isSlow = true
    }, slowAfter)
    const download = () =>
      downloadPictureFile(this.address, (fraction) => {
        this.progress = fraction
      })
    try {
      this.file = (await findPictureFile(this.address)) ?? (await downloads.run(() => this.isWanted, download))
      this.status = this.file ? 'ready' : 'waiting'
    } catch (error) {
      this.fail(error)
    }
    clearTimeout(slow)
    if (!this.isWanted && pictures.get(this.address) !== this) this.close()
  }
  private fail(error: unknown) {
    this.error = error
    this.failedAt = Date.now()
    this.status = 'failed'
  }
  /** What is kept is no picture, or no longer there: the next try downloads it again. */
  async reject(error: unknown) {
    if (this.status !== 'ready') return
    this.close()
    await removePictureFile(this.address)
    this.fail(error)
  }
  /** Hands over what an image element shows the picture from, while it is in use. Rejects when the picture cannot be had. */
  async read<T>(reader: (source: string) => Promise<T>): Promise<T> {
    const wasKept = this.status === 'ready'
    return await this.readOnce(reader).catch(async (error) => {
      if (!wasKept) throw error
      await this.reject(error)
      return this.readOnce(reader)
    })
  }
  private async readOnce<T>(reader: (source: string) => Promise<T>) {
    await this.load()
    if (!this.file) throw this.error
    return reader(this.file.source)
  }
  close() {
    this.file?.release()
    this.file = undefined
    this.isSlow = false
    if (this.status === 'ready') this.status = 'waiting'
  }
}

const pictures = new Map<string, Picture>()
/** Oldest first. */
const idle = new Set<Picture>()

export function pictureOf(address: string): Picture {
  let picture = pictures.get(address)
  if (!picture) {
    picture = new Picture(address)
    pictures.set(address, picture)
    retire(picture)
  }
  return picture
}
function retire(picture: Picture) {
  idle.add(picture)
  if (idle.size <= mostIdle) return
  // Views may be drawing just now, and closing a picture tells them.
  if (!closesSoon) setTimeout(closeOldest, 0)
  closesSoon = true
}
let closesSoon = false
function closeOldest() {
  closesSoon = false
  for (const picture of idle) {
    if (idle.size <= mostIdle) return
    forget(picture)
  }
}
function forget(picture: Picture) {
  idle.delete(picture)
  if (pictures.get(picture.address) === picture) pictures.delete(picture.address)
  picture.close()
}

/** For works that no view has opened the picture for. */
export async function readPicture<T>(address: string, reader: (source: string) => Promise<T>): Promise<T> {
  const picture = pictureOf(address)
  const release = picture.use()
  try {
    return await picture.read(reader)
  } finally {
    release()
  }
}
/** The bytes behind an address, downloaded once. Rejects when they cannot be had. */
export const pictureBytes = (address: string) => readPicture(address, bytesAt)

/** Fetches a picture ahead of its view, with a second try. */
export async function prefetchPicture(address: string): Promise<Blob | undefined> {
  const bytes = () => pictureBytes(address)
  return bytes()
    .catch(bytes)
    .catch(() => undefined)
}

/** What the pictures take of the phone's storage, in bytes. */
export const pictureCacheSize = pictureFilesSize
/** Pictures on screen stay; they are downloaded again when they are next opened. */
export async function clearPictureCache() {
  for (const picture of [...idle]) forget(picture)
  await removePictureFiles()
}
