import { largestPicture, refused } from './browserPictures'
import { canvasInWorkers } from './canvas'
import { dataAddressOf } from './dataAddress'
import { makeFolder } from './files'
import { type KeptFile, KeptPictures, type OnProgress } from './keptPictures'
import { type Drawing, type PictureTask, type ResultOf, runPictureTask } from './pictureTasks'
import { isNative, platform } from './platform'
import { WorkerCalls } from './workerCalls'

// Stores pictures from the back end on the device, by their address. On phones, the phone itself downloads them as files, so
// any host can serve them. A browser keeps them in its database.

export type { Drawing }

const worker = new WorkerCalls<PictureTask>(
  () => new Worker(new URL('./pictures.worker.ts', import.meta.url), { type: 'module', name: 'pictures' }),
)
/** In a worker, if the web view can draw there. */
const ask = <R>(task: PictureTask, onProgress?: OnProgress) =>
  canvasInWorkers ? worker.ask<R>(task, onProgress) : (runPictureTask(task, onProgress) as Promise<R>)

// ---- On the phone

const folder = 'pictures'
const silenceLimit = 20_000
const limits = {
  connectTimeout: silenceLimit,
  readTimeout: silenceLimit,
  // A running download cannot be stopped, so this limits how much is requested.
  headers: { Range: `bytes=0-${largestPicture - 1}` },
}
/** On iPhones, progress reports would open a connection for every picture that is never closed. */
const progress = platform === 'android'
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
  sourceOf: (name: string) => string
}
const progressOf = new Map<string, (fraction: number) => void>()
let pictureFolder: Promise<PictureFolder> | undefined
async function openFolder(): Promise<PictureFolder> {
  const { Capacitor, Directory, Filesystem } = await plugins()
  const place = { path: folder, directory: Directory.Cache }
  await makeFolder(folder)
  const { files } = await Filesystem.readdir(place)
  const address = Capacitor.convertFileSrc((await Filesystem.getUri(place)).uri)
  await Filesystem.addListener('progress', ({ url, bytes, contentLength }) => {
    if (bytes <= contentLength) progressOf.get(url)?.(bytes / contentLength)
  })
  return { names: new Set(files.map((file) => file.name)), sourceOf: (name) => `${address}/${name}` }
}
const theFolder = () => {
  pictureFolder ??= openFolder()
  return pictureFolder
}

const phonePictures = new KeptPictures<string>({
  keyOf: fileName,
  has: async (address) => (await theFolder()).names.has(fileName(address)),
  async find(address) {
    const { names, sourceOf } = await theFolder()
    const name = fileName(address)
    return names.has(name) ? sourceOf(name) : undefined
  },
  async download(address, onProgress) {
    const { names, sourceOf } = await theFolder()
    const { Directory, Filesystem } = await plugins()
    const name = fileName(address)
    const part = `${folder}/${name}.part`
    const directory = Directory.Cache
    progressOf.set(address, onProgress)
    try {
      const download = () => Filesystem.downloadFile({ url: address, path: part, directory, progress, ...limits })
      await download().catch(async (error) => {
        // On Android, the cache can be cleared while the app is open, and the folder goes with it.
        if (!String(error).includes('ENOENT')) throw error
        names.clear()
        await makeFolder(folder)
        return download()
      })
      // The file gets its real name only when it is complete.
      await Filesystem.rename({ from: part, to: `${folder}/${name}`, directory, toDirectory: directory })
    } finally {
      progressOf.delete(address)
    }
    names.add(name)
    return { file: sourceOf(name) }
  },
  async keep(address, bytes) {
    const { names } = await theFolder()
    const { Directory, Filesystem } = await plugins()
    const name = fileName(address)
    const data = (await dataAddressOf(bytes)).replace(/^.*,/, '')
    await Filesystem.writeFile({ path: `${folder}/${name}`, data, directory: Directory.Cache, recursive: true })
    names.add(name)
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
})

// ---- For both

/** The host answered, but not with a picture; any other error means that it is out of reach. */
export const isRefused = (error: unknown) => error instanceof Error && error.message.startsWith(refused)

export const isKept = (address: string) => (isNative ? phonePictures.has(address) : ask<boolean>({ kind: 'isKept', address }))

/** Creates a copy or a part of a picture, in a worker. */
export function drawPicture<T extends Drawing>(address: string, drawing: T, onProgress?: OnProgress): Promise<ResultOf<T>> {
  if (!isNative) return ask({ kind: 'drawKept', address, drawing }, onProgress)
  return phonePictures.read(address, (source) => ask<ResultOf<T>>({ kind: 'drawFile', source, drawing }), onProgress)
}

/** Calls the reader with an address for an image element, which is valid until the reader has finished. */
export async function readPicture<T>(address: string, reader: (source: string) => Promise<T>, onProgress?: OnProgress): Promise<T> {
  if (isNative) return phonePictures.read(address, reader, onProgress)
  const source = URL.createObjectURL(await ask<Blob>({ kind: 'bytes', address }, onProgress))
  try {
    return await reader(source)
  } catch (error) {
    await ask({ kind: 'remove', address })
    throw error
  } finally {
    URL.revokeObjectURL(source)
  }
}

/** For a picture that the user has uploaded, so that it need not be downloaded again. */
export async function keepPicture(address: string, bytes: Blob) {
  await (isNative ? phonePictures.keep(address, bytes) : ask<void>({ kind: 'keep', address, bytes })).catch(() => {})
}

/** What the pictures take of the phone's storage, in bytes. */
export async function keptPicturesSize() {
  const files = await (isNative ? phonePictures.list() : ask<KeptFile[]>({ kind: 'list' }))
  return files.reduce((sum, file) => sum + file.size, 0)
}
export const removeKeptPictures = () => (isNative ? phonePictures.clear() : ask<void>({ kind: 'clear' }))
