import { asList, filledText, genders, numberText, optional, paged, roleTypes, sortTypes, text, texts } from '../frame/checks.ts'
import { inLanguage } from '../frame/language.ts'
import { pageOf, rest } from '../frame/rest.ts'
import { hash, type Json, Refusal, type Viewer } from '../frame/users.ts'
import { characterLabels } from '../world/labels.ts'
import type { Character } from '../world/types.ts'
import { unknownCharacter } from './own.ts'
import { characterRecord, deletedIds, isPublished, labelRecord, offeredTo, ownCharacters, publicCharacters } from './records.ts'

const kind = optional(roleTypes)

rest('GET', '/v1/ai/role/:id', {}, (viewer) => {
  const id = viewer.params.id as string
  const record = deletedIds.has(id) ? null : characterRecord(viewer, id)
  if (!record) throw new Refusal(1004, unknownCharacter)
  return record
})

const ofKind = (type: 'NORMAL' | 'SANDBOX' | null | undefined) => (character: Character) =>
  !type || (type === 'SANDBOX') === !!character.sheet
const write = (viewer: Viewer) => (character: Character) => characterRecord(viewer, character.id)
const byHeat = (a: Character, b: Character) => b.heat - a.heat
const byAge = (a: Character, b: Character) => (hash(a.id) % 90) - (hash(b.id) % 90)

rest('GET', '/v1/ai/role/random', { query: { excludeIds: optional(texts), limit: numberText } }, (viewer) => {
  const seen = new Set(asList(viewer.query.excludeIds))
  const unseen = publicCharacters.filter(offeredTo(viewer)).filter(({ id }) => !seen.has(id))
  const order = (character: Character) => hash(character.id + viewer.user.id)
  return unseen
    .sort((a, b) => order(a) - order(b))
    .slice(0, Number(viewer.query.limit))
    .map(write(viewer))
})

const sorted = { ...paged, sortType: optional(sortTypes), aiRoleType: kind }
rest('GET', '/v1/ai/role/recommend', { query: sorted }, (viewer) => {
  const { sortType, aiRoleType } = viewer.query
  const found = publicCharacters.filter(offeredTo(viewer)).filter(ofKind(aiRoleType))
  if (sortType) found.sort(sortType === 'LATEST' ? byAge : byHeat)
  return pageOf(found, viewer.query, write(viewer))
})

const category = { ...paged, categoryId: optional(text), aiSex: optional(genders), aiRoleType: kind }
rest('GET', '/v1/ai/role/page/category', { query: category }, (viewer) => {
  const { categoryId, aiSex, aiRoleType } = viewer.query
  const found = publicCharacters
    .filter(offeredTo(viewer))
    .filter(ofKind(aiRoleType))
    .filter((character) => (!categoryId || character.category === categoryId) && (!aiSex || character.sex === aiSex))
  return pageOf(found.sort(byHeat), viewer.query, write(viewer))
})

rest('GET', '/v1/label/keyword', { query: { ...paged, name: filledText, roleType: kind } }, (viewer) => {
  const wanted = viewer.query.name.trim().toLowerCase()
  const found = publicCharacters.filter(ofKind(viewer.query.roleType)).filter((character) => {
    const { name, story } = inLanguage(viewer.language, character)
    const labels = [character.category, ...character.labels].map((id) => labelRecord(viewer.language, id).name)
    return [name, story, character.en.name, ...labels].some((part) => String(part).toLowerCase().includes(wanted))
  })
  const { roleType } = viewer.query
  const own = [...ownCharacters(viewer.user).keys()]
    .map((id) => characterRecord(viewer, id) as Json)
    .filter((record) => isPublished(record) && (!roleType || record.aiRoleType === roleType))
    .filter(({ aiName, backStory }) => `${aiName} ${backStory}`.toLowerCase().includes(wanted))
  return pageOf([...own, ...found.map(write(viewer))], viewer.query, (record) => record)
})

rest('GET', '/v1/ai/role/label/list', {}, ({ language }) => characterLabels.map(({ id }) => labelRecord(language, id)))
