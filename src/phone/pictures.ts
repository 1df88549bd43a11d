import { type BrowserPictureTask, type KeptFile, refused } from './browserPictures'
import { isNative } from './platform'
import { WorkerCalls } from './workerCalls'

// Pictures of the back end, kept on the device under their address. On the phone they are files that the phone itself
// downloads, so that any host may serve them; a browser keeps them in its database.

export interface PictureFile {
  /** What an image element shows it from, until `release`. */
  source: string
  release: () => void
}
interface PictureStore {
  find: (address: string) => Promise<PictureFile | undefined>
  download: (address: string, onProgress: (fraction: number) => void) => Promise<PictureFile>
  keyOf: (address: string) => string
  list: () => Promise<KeptFile[]>
  remove: (key: string) => Promise<void>
}

const mostKept = 300_000_000
const downloadsBetweenTidying = 100

// ---- In a browser

const worker = new WorkerCalls<BrowserPictureTask>(
  () => new Worker(new URL('./pictures.worker.ts', import.meta.url), { type: 'module', name: 'pictures' }),
)
const fileAt = (source: string): PictureFile => ({ source, release: () => void worker.ask({ kind: 'release', source }) })

const browserStore: PictureStore = {
  keyOf: (address) => address,
  async find(address) {
    const source = await worker.ask<string | undefined>({ kind: 'find', address })
    return source === undefined ? undefined : fileAt(source)
  },
  download: async (address, onProgress) => fileAt(await worker.ask<string>({ kind: 'download', address }, onProgress)),
  list: () => worker.ask({ kind: 'list' }),
  remove: (address) => worker.ask({ kind: 'remove', address }),
}

// ---- On the phone

const folder = 'pictures'
const silenceLimit = 20_000
const plugins = async () => ({ ...(await import('@capacitor/filesystem')), ...(await import('@capacitor/core')) })

/** 64 bits of the address, as a file's name. */
function fileName(address: string): string {
  let first = 0x811c9dc5
  let second = 0x9747b28c
  for (let at = 0; at < address.length; at++) {
    first = Math.imul(first ^ address.charCodeAt(at), 0x01000193)
    second = Math.imul(second ^ address.charCodeAt(at), 0x5bd1e995)
  }
  return [first, second].map((half) => (half >>> 0).toString(16).padStart(8, '0')).join('')
}

interface PictureFolder {
  names: Set<string>
  fileOf: (name: string) => PictureFile
}
const progressOf = new Map<string, (fraction: number) => void>()
let pictureFolder: Promise<PictureFolder> | undefined
async function openFolder(): Promise<PictureFolder> {
  const { Capacitor, Directory, Filesystem } = await plugins()
  const place = { path: folder, directory: Directory.Cache }
  await Filesystem.mkdir({ ...place, recursive: true }).catch(() => {})
  const { files } = await Filesystem.readdir(place)
  const address = Capacitor.convertFileSrc((await Filesystem.getUri(place)).uri)
  await Filesystem.addListener('progress', ({ url, bytes, contentLength }) => {
    if (bytes <= contentLength) progressOf.get(url)?.(bytes / contentLength)
  })
  return { names: new Set(files.map((file) => file.name)), fileOf: (name) => ({ source: `${address}/${name}`, release: () => {} }) }
}
const theFolder = () => {
  pictureFolder ??= openFolder()
  return pictureFolder
}

const phoneStore: PictureStore = {
  keyOf: fileName,
  async find(address) {
    const { names, fileOf } = await theFolder()
    const name = fileName(address)
    return names.has(name) ? fileOf(name) : undefined
  },
  async download(address, onProgress) {
    const { names, fileOf } = await theFolder()
    const { Directory, Filesystem } = await plugins()
    const name = fileName(address)
    const part = `${folder}/${name}.part`
    const directory = Directory.Cache
    progressOf.set(address, onProgress)
    try {
      const limits = { connectTimeout: silenceLimit, readTimeout: silenceLimit }
      await Filesystem.downloadFile({ url: address, path: part, directory, progress: true, ...limits })
      // Under its own name only once it is complete.
      await Filesystem.rename({ from: part, to: `${folder}/${name}`, directory, toDirectory: directory })
    } finally {
      progressOf.delete(address)
    }
    names.add(name)
    return fileOf(name)
  },
  async list() {
    const { Directory, Filesystem } = await plugins()
    const { files } = await Filesystem.readdir({ path: folder, directory: Directory.Cache })
    return files.map(({ name, size, mtime }) => ({ key: name, size, time: mtime }))
  },
  async remove(key) {
    const { Directory, Filesystem } = await plugins()
    const { names } = await theFolder()
    names.delete(key)
    await Filesystem.deleteFile({ path: `${folder}/${key}`, directory: Directory.Cache })
  },
}

// ---- For both

const store = isNative ? phoneStore : browserStore

/** The host answered, but not with a picture; any other error means that it is out of reach. */
export const isRefused = (error: unknown) => error instanceof Error && error.message.startsWith(refused)

export const findPictureFile = (address: string) => store.find(address).catch(() => undefined)

let downloads = 0
export async function downloadPictureFile(address: string, onProgress: (fraction: number) => void) {
  const file = await store.download(address, onProgress)
  if (++downloads % downloadsBetweenTidying === 0) void tidy()
  return file
}
export const removePictureFile = (address: string) => store.remove(store.keyOf(address)).catch(() => {})

/** The oldest go first when too much has gathered. */
async function tidy() {
  const kept = await store.list().catch(() => [])
  let total = kept.reduce((sum, file) => sum + file.size, 0)
  for (const { key, size } of kept.sort((a, b) => a.time - b.time)) {
    if (total <= mostKept) return
    await store.remove(key).catch(() => {})
    total -= size
  }
}
/** In bytes. */
export const pictureFilesSize = async () => (await store.list().catch(() => [])).reduce((sum, file) => sum + file.size, 0)
export async function removePictureFiles() {
  for (const { key } of await store.list().catch(() => [])) await store.remove(key).catch(() => {})
}
