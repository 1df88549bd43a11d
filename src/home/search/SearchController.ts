import { observable, observableRef } from 'mobx'
import { CharacterSearchController } from '../../characters/lists/CharacterSearchController'
import { Controller } from '../../kit/controller'
import { readSearchHistory, saveSearchHistory } from '../../service/storedValues'
import { TabController } from '../../ui/panels/TabController'
import { WorldBookSearchController } from '../../worldbooks/lists/WorldBookSearchController'
import { UserSearchController } from './UserSearchController'

const historyLength = 20

/** Finds world books, characters and people by a keyword, and remembers what was looked for. */
export class SearchController extends Controller {
  @observable accessor text: string
  /** The search history is shown in place of results. */
  @observable accessor historyPanelVisible = true
  @observable accessor historyEditing = false
  /** Newest first. */
  @observableRef accessor searchHistory: readonly string[] = readSearchHistory() ?? []
  readonly worldBooks = this.child(new WorldBookSearchController())
  readonly characters = this.child(new CharacterSearchController('NORMAL'))
  readonly users = this.child(new UserSearchController())
  readonly sandboxes = this.child(new CharacterSearchController('SANDBOX'))
  private readonly lists = [this.worldBooks, this.characters, this.users, this.sandboxes]
  /** Each list is searched when its tab is first opened for a keyword. */
  readonly tabs = new TabController(this.lists.length, () => this.historyPanelVisible || this.submitSearch())

  constructor(text?: unknown) {
    super()
    this.text = typeof text === 'string' ? text : ''
  }

  onSearchTextChanged = (text: string) => {
    this.text = text
    if (!text) this.historyPanelVisible = true
  }
  submitSearch = ({ force = false } = {}) => {
    const query = this.text.trim()
    if (!query) return
    this.historyPanelVisible = false
    this.historyEditing = false
    this.addSearchHistoryEntry(query)
    void this.lists[this.tabs.index]?.searchKeyword(query, { force })
  }

  private addSearchHistoryEntry(query: string) {
    if (this.searchHistory[0] !== query) this.keepHistory([query, ...this.searchHistory.filter((entry) => entry !== query)])
  }
  private keepHistory(entries: readonly string[]) {
    this.searchHistory = entries.slice(0, historyLength)
    saveSearchHistory([...this.searchHistory])
  }
  searchHistoryEntry = (entry: string) => {
    this.text = entry
    this.submitSearch({ force: true })
  }
  setHistoryEditing = (editing: boolean) => {
    this.historyEditing = editing
  }
  deleteHistoryEntry = (entry: string) => this.keepHistory(this.searchHistory.filter((other) => other !== entry))
  clearSearchHistory = () => {
    this.keepHistory([])
    this.historyEditing = false
  }
}
