import type { PageData } from './envelope'
import { type ApiResult, mapData } from './result'

export interface Thing {
  id?: string
}
/** For lists that begin with the newest: what was just created is on the first page. */
export const pageList = <T>(page: Promise<ApiResult<PageData<T>>>): Promise<ApiResult<readonly T[]>> => mapData(page, ({ list }) => list)
/** Turns a request for one thing into a list of at most one. */
export const listOf = <T>(read: Promise<ApiResult<T | undefined>>): Promise<ApiResult<readonly T[]>> =>
  mapData(read, (thing) => (thing === undefined ? [] : [thing]))
const mostPages = 100
/**
 * Reads all pages of a list, or those up to the thing with this id. It stops at a page with nothing new, even if the back end
 * says that there are more.
 */
export async function everyPage<T extends Thing>(
  fetchPage: (pageNum: number) => Promise<ApiResult<PageData<T>>>,
  id?: string,
): Promise<ApiResult<readonly T[]>> {
  const all = new Map<unknown, T>()
  for (let pageNum = 1; ; pageNum++) {
    const { error, data } = await fetchPage(pageNum)
    if (error) return { error }
    const { size } = all
    for (const thing of data.list) all.set(thing.id ?? thing, thing)
    if (!data.hasNextPage || all.has(id) || all.size === size || pageNum === mostPages) return { data: [...all.values()] }
  }
}
