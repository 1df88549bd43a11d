import { KeptPictures, type OnProgress } from './keptPictures'

// Keeps pictures in the browser's database, by their address. Runs in a worker.

const silenceLimit = 20_000
export const largestPicture = 50_000_000
const reportsFrom = 300

/** Error messages that begin so mean that the host answered, but not with a picture. */
export const refused = 'refused:'

/** A limit for opening the database: if another window, or the page before a reload, still holds it, the browser may never answer. */
const longestWait = 2000

const settled = <T>(request: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
    setTimeout(reject, longestWait, new Error('The database is locked'))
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
    settled(request).then(resolve, reject)
  })
  return database
}
const files = async (mode: IDBTransactionMode) =>
  (await openDatabase()).transaction('files', mode, { durability: 'relaxed' }).objectStore('files')

let keptAddresses: Promise<Set<IDBValidKey>> | undefined
/** The stored addresses are kept in memory, since a look into the database would wait for all pictures that are being written. */
function addresses() {
  keptAddresses ??= files('readonly').then(async (store) => new Set(await settled(store.getAllKeys())))
  return keptAddresses
}
const has = async (address: string) => (await addresses()).has(address)
async function find(address: string) {
  if (!(await has(address))) return
  const kept: KeptPicture | undefined = await settled((await files('readonly')).get(address))
  return kept?.blob
}

/** Fails when the host is silent for too long, when the picture is cut off, or when it has no end. */
async function fetchPicture(address: string, report: OnProgress): Promise<Blob> {
  const stop = new AbortController()
  const began = performance.now()
  let silence = setTimeout(() => stop.abort(), silenceLimit)
  try {
    const reply = await fetch(address, { signal: stop.signal, credentials: 'omit', cache: 'no-store' })
    const type = reply.headers.get('content-type') ?? ''
    if (reply.status !== 200 || !reply.body || /^(text|application\/json)/.test(type)) throw new Error(`${refused} ${reply.status} ${type}`)
    const total = reply.headers.has('content-encoding') ? 0 : Number(reply.headers.get('content-length'))
    const chunks: BlobPart[] = []
    let loaded = 0
    const reader = reply.body.getReader()
    for (let part = await reader.read(); !part.done; part = await reader.read()) {
      clearTimeout(silence)
      silence = setTimeout(() => stop.abort(), silenceLimit)
      chunks.push(part.value)
      loaded += part.value.length
      if (loaded > largestPicture) throw new Error(`${refused} too large`)
      if (loaded <= total && performance.now() - began > reportsFrom) report(loaded / total)
    }
    if (loaded < total) throw new Error('The picture ended early')
    return new Blob(chunks, { type })
  } finally {
    clearTimeout(silence)
    stop.abort()
  }
}

async function keep(address: string, blob: Blob) {
  const store = await files('readwrite')
  await settled(store.put({ address, time: Date.now(), blob } satisfies KeptPicture))
  ;(await addresses()).add(address)
}

export const browserPictures = new KeptPictures<Blob>({
  keyOf: (address) => address,
  has,
  find,
  async download(address, onProgress) {
    const file = await fetchPicture(address, onProgress)
    return { file, kept: keep(address, file) }
  },
  keep,
  async list() {
    const kept: KeptPicture[] = await settled((await files('readonly')).getAll())
    return kept.map(({ address, time, blob }) => ({ key: address, size: blob.size, time }))
  },
  async remove(address) {
    ;(await addresses()).delete(address)
    await settled((await files('readwrite')).delete(address))
  },
})
