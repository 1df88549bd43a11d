import { isNative } from './platform'

// Pictures of the back end, kept on the device under their address. On the phone they are files that the phone itself
// downloads, so that any host may serve them; a browser keeps them in its database.

export interface PictureFile {
  /** What an image element shows it from, until `release`. */
  source: string
  release: () => void
  bytes: () => Promise<Blob>
}
interface KeptFile {
  key: string
  size: number
  time: number
}
interface PictureStore {
  find: (address: string) => Promise<PictureFile | undefined>
  download: (address: string, onProgress: (fraction: number) => void) => Promise<PictureFile>
  keyOf: (address: string) => string
  list: () => Promise<KeptFile[]>
  remove: (key: string) => Promise<void>
}

/** The host answered, but not with the picture. */
export class PictureRefused extends Error {}

const silenceLimit = 20_000
const largestPicture = 50_000_000
const mostKept = 300_000_000
const downloadsBetweenTidying = 100

const fractionOf = (loaded: number, total: number) => (total > 0 && loaded <= total ? loaded / total : undefined)

// ---- In a browser

const settled = <T>(request: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })
interface KeptPicture {
  address: string
  time: number
  blob: Blob
}
let database: Promise<IDBDatabase> | undefined
function openDatabase() {
  database ??= new Promise((resolve, reject) => {
    const request = indexedDB.open('pictures', 1)
    request.onupgradeneeded = () => request.result.createObjectStore('files', { keyPath: 'address' })
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })
  return database
}
const files = async (mode: IDBTransactionMode) => (await openDatabase()).transaction('files', mode).objectStore('files')

function fileOfBlob(blob: Blob): PictureFile {
  const source = URL.createObjectURL(blob)
  return { source, release: () => URL.revokeObjectURL(source), bytes: async () => blob }
}

/** Gives up when the host is silent for too long, when the bytes end early and when they never end. */
async function fetchPicture(address: string, onProgress: (fraction: number) => void): Promise<Blob> {
  const stop = new AbortController()
  let silence = setTimeout(() => stop.abort(), silenceLimit)
  try {
    const reply = await fetch(address, { signal: stop.signal, credentials: 'omit' })
    const type = reply.headers.get('content-type') ?? ''
    if (reply.status !== 200 || !reply.body || /^(text|application\/json)/.test(type)) throw new PictureRefused(`${reply.status} ${type}`)
    const total = reply.headers.has('content-encoding') ? 0 : Number(reply.headers.get('content-length'))
    const chunks: BlobPart[] = []
    let loaded = 0
    const reader = reply.body.getReader()
    for (let part = await reader.read(); !part.done; part = await reader.read()) {
      clearTimeout(silence)
      silence = setTimeout(() => stop.abort(), silenceLimit)
      chunks.push(part.value)
      loaded += part.value.length
      if (loaded > largestPicture) throw new PictureRefused('too large')
      const fraction = fractionOf(loaded, total)
      if (fraction !== undefined) onProgress(fraction)
    }
    if (loaded < total) throw new Error('ended early')
    return new Blob(chunks, { type })
  } finally {
    clearTimeout(silence)
    stop.abort()
  }
}

const browserStore: PictureStore = {
  keyOf: (address) => address,
  async find(address) {
    const kept: KeptPicture | undefined = await settled((await files('readonly')).get(address))
    return kept && fileOfBlob(kept.blob)
  },
  async download(address, onProgress) {
    const blob = await fetchPicture(address, onProgress)
    // A full or forbidden database only means that the next run downloads again.
    files('readwrite')
      .then((store) => settled(store.put({ address, time: Date.now(), blob } satisfies KeptPicture)))
      .catch(() => {})
    return fileOfBlob(blob)
  },
  async list() {
    const kept: KeptPicture[] = await settled((await files('readonly')).getAll())
    return kept.map(({ address, time, blob }) => ({ key: address, size: blob.size, time }))
  },
  async remove(key) {
    await settled((await files('readwrite')).delete(key))
  },
}

// ---- On the phone

const folder = 'pictures'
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
  fileAt: (name: string) => PictureFile
}
async function readFile(source: string) {
  const reply = await fetch(source)
  // The phone empties this folder when it runs out of room.
  if (!reply.ok) throw new Error('The file is gone')
  return reply.blob()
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
    const fraction = fractionOf(bytes, contentLength)
    if (fraction !== undefined) progressOf.get(url)?.(fraction)
  })
  const fileAt = (name: string): PictureFile => {
    const source = `${address}/${name}`
    return { source, release: () => {}, bytes: () => readFile(source) }
  }
  return { names: new Set(files.map((file) => file.name)), fileAt }
}
const theFolder = () => {
  pictureFolder ??= openFolder()
  return pictureFolder
}

const phoneStore: PictureStore = {
  keyOf: fileName,
  async find(address) {
    const { names, fileAt } = await theFolder()
    const name = fileName(address)
    return names.has(name) ? fileAt(name) : undefined
  },
  async download(address, onProgress) {
    const { names, fileAt } = await theFolder()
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
    return fileAt(name)
  },
  async list() {
    const { Directory, Filesystem } = await plugins()
    const { files } = await Filesystem.readdir({ path: folder, directory: Directory.Cache })
    return files.map(({ name, size, mtime }) => ({ key: name, size, time: mtime }))
  },
  async remove(key) {
    const { Directory, Filesystem } = await plugins()
    ;(await theFolder()).names.delete(key)
    await Filesystem.deleteFile({ path: `${folder}/${key}`, directory: Directory.Cache })
  },
}

const store = isNative ? phoneStore : browserStore

export const findPictureFile = (address: string) => store.find(address).catch(() => undefined)

let downloads = 0
/** Rejects with `PictureRefused` when the host has no picture there, and with another error when it is out of reach. */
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
