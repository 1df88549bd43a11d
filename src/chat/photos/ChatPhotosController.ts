import type { AssetName } from '../../ui/assetNames'
import { PagedListController } from '../../ui/lists/PagedListController'

const pageSize = 10
const pageCount = 6
const loadTime = 2000

/** The pictures of a chat. The back end does not store any yet, so packaged ones are shown. */
export class ChatPhotosController extends PagedListController<AssetName> {
  override onInit() {
    void this.loadOnce()
  }
  protected override async fetchPage(pageNumber: number) {
    await new Promise<void>((done) => this.after(loadTime, done))
    const list: AssetName[] = Array(pageSize).fill('assets/images/common/character.png')
    return { data: { list, hasNextPage: pageNumber < pageCount } }
  }
}
