const special = /[\\^$.*+?()[\]{}|/]/g

/** How a text writes a keyword, whatever the capitals of either. */
export const spellingsOf = (keyword: string, text: string): string[] =>
  keyword ? (text.match(new RegExp(keyword.replace(special, '\\$&'), 'giu')) ?? []) : []
