import { filledText, jsonText, text } from '../frame/checks.ts'
import { wait } from '../frame/control.ts'
import { inLanguage } from '../frame/language.ts'
import { rest } from '../frame/rest.ts'
import { Refusal } from '../frame/users.ts'
import { everybodysSkills, professionSkills, strangeWorkings, thingWorkings } from './suggestions.ts'

const thinkingTime = 700
const offeredSkills = 9

/** The same word always leads to the same idea. */
const seedOf = (word: string) => [...word].reduce((sum, letter) => (sum * 31 + (letter.codePointAt(0) ?? 0)) % 9973, 7)

const noCareer = { en: 'Name a profession first', zh: '请先输入职业', ja: '職業を入力してください' }
rest('GET', '/v1/player/card/generate/skill', { query: { inputContent: text } }, async ({ query, language }) => {
  const career = query.inputContent.trim().toLowerCase()
  if (!career) throw new Refusal(1001, noCareer)
  await wait(thinkingTime)
  const own = professionSkills.filter(({ keywords }) => keywords.test(career)).flatMap(({ skills }) => inLanguage(language, skills))
  const common = inLanguage(language, everybodysSkills)
  const start = seedOf(career) % common.length
  const skillNames = [...new Set([...own.slice(0, offeredSkills), ...common.slice(start), ...common.slice(0, start)])]
  return { skillNames: skillNames.slice(0, offeredSkills) }
})

interface Item {
  name: string
  effect: string
}
const noItem = { en: 'Name the item first', zh: '请先为道具命名', ja: '先にアイテムの名前を入力してください' }
rest('GET', '/v1/player/card/generate/effect', { query: { inputContent: jsonText } }, async ({ query, language }) => {
  const { items } = JSON.parse(query.inputContent) as { items: Item[] }
  if (!items?.length || !items.every(({ name }) => filledText.test(name))) throw new Refusal(1001, noItem)
  await wait(thinkingTime)
  const finished = items.map(({ name, effect }) => {
    const word = name.toLowerCase()
    const working = thingWorkings.find(({ keywords }) => keywords.test(word)) ?? strangeWorkings[seedOf(word) % strangeWorkings.length]
    return {
      name,
      effect: effect.trim() || (working ? inLanguage(language, working.effect) : ''),
      cost: working ? inLanguage(language, working.cost) : '',
    }
  })
  return { items: finished }
})
