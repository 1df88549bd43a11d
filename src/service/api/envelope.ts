import { isMap } from '../../kit/json'
import { integer, type RecordClass, readerOf, text, truth, type Written } from '../../records/record'
import { ApiError, failedHere, success, unknownError } from './result'

/** The form of every reply, over REST and over the socket. */
interface Envelope {
  code?: number
  msg?: string
  data?: unknown
}
const optional = <T>(kind: { read(value: unknown, key: string): T | undefined }, value: unknown, key: string) =>
  value == null ? undefined : kind.read(value, key)

/** Throws when a key holds another type than it should. */
export function readEnvelope(body: unknown): Envelope {
  if (!isMap(body)) return {}
  return { code: optional(integer, body.code, 'code'), msg: optional(text, body.msg, 'msg'), data: body.data }
}
export const isEnvelopeSuccess = (envelope: Envelope) => envelope.code === success

export const errorFromEnvelope = ({ code, msg }: Envelope) => new ApiError(msg || (() => unknownError.message), code ?? failedHere)

/** Turns the reply's data into what the caller works with. */
export type DataReader<T> = (data: unknown) => T

export interface PageData<T> {
  list: T[]
  total?: number
  pageNum?: number
  hasNextPage?: boolean
}

export const recordOf = <R>(type: RecordClass<R>): DataReader<R> => readerOf(type)
export const optionalRecordOf = <R>(type: RecordClass<R>): DataReader<R | undefined> => {
  const read = readerOf(type)
  return (data) => (data == null ? undefined : read(data))
}
/** For replies that contain all fields of one record. */
export const wholeRecordOf = <R extends Written>(type: RecordClass<R>): DataReader<R | undefined> => {
  const read = optionalRecordOf(type)
  return (data) => {
    const record = read(data)
    return record && Object.assign(record, { isWhole: true })
  }
}
export const listOfRecords = <R>(type: RecordClass<R>): DataReader<R[]> => {
  const read = readerOf(type)
  return (data) => (Array.isArray(data) ? data.map(read) : [])
}
/** Leaves out records that cannot be read, so that one broken record does not hide all the others. */
export const readableRecords = <R>(type: RecordClass<R>): DataReader<R[]> => {
  const read = readerOf(type)
  return (data) =>
    (Array.isArray(data) ? data : []).flatMap((record) => {
      try {
        return read(record)
      } catch (error) {
        console.warn('Left out a record of the wrong form', error)
        return []
      }
    })
}
export const pageOf = <R>(type: RecordClass<R>): DataReader<PageData<R>> => {
  const readList = listOfRecords(type)
  return (data) => {
    if (!isMap(data)) return { list: [] }
    const { list, total, pageNum, hasNextPage } = data
    return {
      list: readList(list),
      total: optional(integer, total, 'total'),
      pageNum: optional(integer, pageNum, 'pageNum'),
      hasNextPage: optional(truth, hasNextPage, 'hasNextPage'),
    }
  }
}
export const textData: DataReader<string | undefined> = (data) => (typeof data === 'string' ? data : undefined)
export const noData: DataReader<undefined> = () => undefined
