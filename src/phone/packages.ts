import { isNative } from './platform'

const folder = 'app'
const silenceLimit = 30_000
const filesystem = () => import('@capacitor/filesystem')

interface PackageDownload {
  address: string
  name: string
  signal: AbortSignal
  /** Called with the progress from 0 to 1, if the host says how large the file is. */
  onProgress: (fraction: number) => void
}
/** Hands the package to the phone's installer, which refuses one that bears another signature than this app. */
type Install = () => Promise<void>

const checkSize = (received: number, total: number) => {
  if (total > 0 && received !== total) throw new Error(`${received} of ${total} bytes arrived`)
}
const aborted = (signal: AbortSignal) =>
  new Promise<never>((_, reject) => signal.addEventListener('abort', () => reject(signal.reason), { once: true }))

/** The phone downloads the package, not the web view, so any host can serve it. */
async function downloadOnPhone({ address, name, signal, onProgress }: PackageDownload): Promise<Install> {
  const { Directory, Filesystem } = await filesystem()
  const directory = Directory.Cache
  await Filesystem.rmdir({ path: folder, directory, recursive: true }).catch(() => {})
  // The phone cannot cancel a download, so a cancelled one may still be writing. Each has its own folder.
  const ownFolder = `${folder}/${Date.now()}`
  const file = { path: `${ownFolder}/${name}`, directory }
  await Filesystem.mkdir({ path: ownFolder, directory, recursive: true })
  const remove = () => Filesystem.deleteFile(file).catch(() => {})
  let total = 0
  const progress = await Filesystem.addListener('progress', ({ url, bytes, contentLength }) => {
    if (url !== address || contentLength <= 0) return
    total = contentLength
    onProgress(bytes / contentLength)
  })
  const limits = { connectTimeout: silenceLimit, readTimeout: silenceLimit }
  const download = Filesystem.downloadFile({ ...file, url: address, progress: true, ...limits })
  try {
    await Promise.race([download, aborted(signal)])
    const { size, uri } = await Filesystem.stat(file)
    checkSize(size, total)
    return async () => {
      const { FileOpener } = await import('@capacitor-community/file-opener')
      await FileOpener.open({ filePath: uri, contentType: 'application/vnd.android.package-archive' })
    }
  } catch (error) {
    void download.then(remove, remove)
    throw error
  } finally {
    await progress.remove()
  }
}

/** A browser saves the package. */
async function downloadInBrowser({ address, name, signal, onProgress }: PackageDownload): Promise<Install> {
  const reply = await fetch(address, { signal })
  if (!reply.ok || !reply.body) throw new Error(reply.statusText || `HTTP ${reply.status}`)
  const total = Number(reply.headers.get('content-length') ?? 0)
  const parts: BlobPart[] = []
  let received = 0
  const reader = reply.body.getReader()
  for (let part = await reader.read(); !part.done; part = await reader.read()) {
    parts.push(part.value)
    received += part.value.length
    if (total) onProgress(received / total)
  }
  checkSize(received, total)
  return async () => {
    const link = document.createElement('a')
    link.href = URL.createObjectURL(new Blob(parts))
    link.download = name
    link.click()
    setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
  }
}

/** Rejects when the package does not arrive whole, and when the signal says stop. */
export const downloadPackage = isNative ? downloadOnPhone : downloadInBrowser
