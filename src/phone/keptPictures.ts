// The rules for keeping downloaded pictures, whether in the phone's files or in a browser's database.

export type OnProgress = (fraction: number) => void
export interface KeptFile {
  key: string
  size: number
  time: number
}
export interface PictureStore<File> {
  has: (address: string) => Promise<boolean>
  find: (address: string) => Promise<File | undefined>
  /** Returns the file as soon as it was downloaded. It may still have to be stored. */
  download: (address: string, onProgress: OnProgress) => Promise<{ file: File; kept?: Promise<unknown> }>
  keep: (address: string, bytes: Blob) => Promise<unknown>
  keyOf: (address: string) => string
  list: () => Promise<KeptFile[]>
  remove: (key: string) => Promise<unknown>
}

const mostKept = 300_000_000
const downloadsBetweenTidying = 100
/** The start of the app has better things to do. */
const firstTidyingAfter = 10_000

/** What Android says, and browsers. An iPhone clears the cache itself. */
const lacksRoom = (error: unknown) => /ENOSPC|QuotaExceeded/.test(String(error))

export class KeptPictures<File> {
  private readonly underway = new Map<string, Promise<File>>()
  private downloads = 0
  private clearings = 0
  private makingRoom?: Promise<void>

  constructor(private readonly store: PictureStore<File>) {}

  has = (address: string) => this.store.has(address).catch(() => false)
  /** Reads a stored picture, or downloads it. Files that cannot be read are not kept. */
  async read<T>(address: string, reader: (file: File) => Promise<T>, onProgress?: OnProgress): Promise<T> {
    const kept = await this.store.find(address).catch(() => undefined)
    // A stored picture may be damaged, or the phone may have deleted it. Then it is downloaded again.
    if (kept) return this.readOrRemove(address, kept, reader).catch(() => this.readNew(address, reader, onProgress))
    return this.readNew(address, reader, onProgress)
  }
  private async readNew<T>(address: string, reader: (file: File) => Promise<T>, onProgress?: OnProgress) {
    const { clearings } = this
    const result = await this.readOrRemove(address, await this.download(address, onProgress), reader)
    // The store was cleared during the download, which was meant to include this picture.
    if (clearings !== this.clearings) void this.remove(address)
    return result
  }
  private async readOrRemove<T>(address: string, file: File, reader: (file: File) => Promise<T>) {
    try {
      return await reader(file)
    } catch (error) {
      await this.remove(address)
      throw error
    }
  }
  /** Several requests for one picture share a download. */
  private download(address: string, onProgress?: OnProgress): Promise<File> {
    const running = this.underway.get(address)
    if (running) return running
    const start = () => this.store.download(address, onProgress ?? (() => {}))
    const download = start().catch(async (error) => {
      if (!lacksRoom(error)) throw error
      await this.makeRoom()
      return start()
    })
    const file = download.then((done) => done.file)
    this.underway.set(address, file)
    // Errors are ignored: if the picture cannot be stored, the next run downloads it again.
    const keep = download
      .then((done) => done.kept)
      .catch(async (error) => {
        if (lacksRoom(error)) await this.makeRoom()
      })
    void keep.then(() => this.underway.delete(address))
    if (++this.downloads === 1) setTimeout(() => void this.tidy(), firstTidyingAfter)
    if (this.downloads % downloadsBetweenTidying === 0) void this.tidy()
    return file
  }
  /** For a device that is full: the oldest half of the pictures goes, once for all downloads that have failed. */
  private makeRoom() {
    this.makingRoom ??= this.tidy(0.5).finally(() => {
      this.makingRoom = undefined
    })
    return this.makingRoom
  }
  /** Deletes the oldest pictures when there are too many, or until only a part of them is left. */
  private async tidy(part = 1) {
    const kept = await this.list()
    let total = kept.reduce((sum, file) => sum + file.size, 0)
    const most = Math.min(mostKept, total * part)
    for (const { key, size } of kept.sort((a, b) => a.time - b.time)) {
      if (total <= most) return
      await this.store.remove(key).catch(() => {})
      total -= size
    }
  }
  keep = (address: string, bytes: Blob) => this.store.keep(address, bytes)
  list = () => this.store.list().catch(() => [])
  remove = async (address: string) => void (await this.store.remove(this.store.keyOf(address)).catch(() => {}))
  async clear() {
    this.clearings++
    for (const { key } of await this.list()) await this.store.remove(key).catch(() => {})
  }
}
