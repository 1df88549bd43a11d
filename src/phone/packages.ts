import { isNative } from './platform'

const folder = 'app'
const filesystem = () => import('@capacitor/filesystem')
const chunkSize = 512 * 1024

/** A file that is written piece by piece. Earlier packages are removed when a new one starts. */
export async function createPackageFile(name: string) {
  const path = `${folder}/${name}`
  const inMemory: Uint8Array[] = []
  const { Directory, Filesystem } = await filesystem()
  const directory = Directory.Cache
  let waiting: Uint8Array[] = []
  let size = 0
  if (isNative) {
    await Filesystem.rmdir({ path: folder, directory, recursive: true }).catch(() => {})
    await Filesystem.writeFile({ path, directory, data: '', recursive: true })
  }
  async function flush() {
    const data = await base64(new Blob(waiting as BlobPart[]))
    waiting = []
    size = 0
    if (data) await Filesystem.appendFile({ path, directory, data })
  }
  return {
    async write(chunk: Uint8Array) {
      if (!isNative) return void inMemory.push(chunk)
      waiting.push(chunk)
      size += chunk.length
      if (size >= chunkSize) await flush()
    },
    /** Yields the file's address. */
    async finish(): Promise<string> {
      if (!isNative) return URL.createObjectURL(new Blob(inMemory as BlobPart[]))
      await flush()
      return (await Filesystem.getUri({ path, directory })).uri
    },
    async remove() {
      if (isNative) await Filesystem.deleteFile({ path, directory }).catch(() => {})
    },
  }
}
async function base64(blob: Blob): Promise<string> {
  const reader = new FileReader()
  return new Promise((done, fail) => {
    reader.onload = () => done((reader.result as string).split(',')[1] ?? '')
    reader.onerror = () => fail(reader.error)
    reader.readAsDataURL(blob)
  })
}

/** Hands a package to the phone's installer, which refuses one that bears another signature than this app. */
export async function installPackage(address: string) {
  if (!isNative) throw new Error('Packages are installed on a phone only')
  const { FileOpener } = await import('@capacitor-community/file-opener')
  await FileOpener.open({ filePath: address, contentType: 'application/vnd.android.package-archive' })
}
