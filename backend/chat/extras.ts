import { gone } from '../discovery/content.ts'
import { filledText } from '../frame/checks.ts'
import { rest } from '../frame/rest.ts'
import { hash, Refusal, type User } from '../frame/users.ts'
import { spendPaper } from '../wallet/paper.ts'
import { pictureAddress, pictures } from '../world/pictures.ts'
import { newId } from './messages.ts'
import { conversationsOf } from './store.ts'

// Words that are common in prompts. Others are not translated.
const glossary =
  `girl 女孩 少女|boy 男孩 少年|woman 女人 女性|man 男人 男性|cat 猫 猫|dog 狗 犬|fox 狐狸 狐|dragon 龙 竜|sea 大海 海|lighthouse 灯塔 灯台|rain 下雨 雨|snow 下雪 雪|night 夜晚 夜|moon 月亮 月|stars 星空 星空|forest 森林 森|castle 城堡 城|shrine 神社 神社|school 学校 学校|café 咖啡馆 喫茶店|train 火车 汽車|umbrella 雨伞 傘|lantern 灯笼 提灯|sword 剑 剣|crown 王冠 王冠|flower 花 花|smile 微笑 微笑み|long hair 长发 長い髪|short hair 短发 短い髪|red 红色 赤い|blue 蓝色 青い|white 白色 白い|black 黑色 黒い|gold 金色 金色の|window 窗边 窓辺|in 里的 の中の|and 和 と`
    .split('|')
    .map((entry) => {
      const [ja = '', zh = '', ...en] = entry.split(' ').reverse()
      return { en: en.reverse().join(' '), words: [zh, ja] }
    })
    .flatMap(({ en, words }) => words.map((word) => ({ en, word })))
    .sort((a, b) => b.word.length - a.word.length)

/** Translates a prompt into English, which the image generator understands. */
export function translated(text: string): string {
  if (!/[\u3040-\u9fff]/.test(text)) return text
  let left = text
  for (const { en, word } of glossary) left = left.replaceAll(word, ` ${en} `)
  return left
    .replace(/[，、。]/g, ', ')
    .replace(/\s+/g, ' ')
    .replace(/ ,/g, ',')
    .trim()
}
rest('POST', '/v1/translate', { body: { text: filledText }, multipart: true }, ({ body }) => translated(body.text))

const mostPictures = 3
const sheets = 4
const enough = {
  en: 'This message has all the pictures it can hold',
  zh: '这条消息的插图已达上限',
  ja: 'このメッセージの挿絵は上限に達しました',
}
const messagesOf = (user: User) => [...conversationsOf(user).values()].flatMap(({ messages }) => messages)

const wanted = { chapterId: filledText, roleId: filledText, recordId: filledText, content: filledText }
rest('POST', '/v1/chat/illustration', { body: wanted }, ({ user, site, body }) => {
  const message = messagesOf(user).find(({ id }) => id === body.recordId)
  if (!message) throw new Refusal(1004, gone)
  message.images ??= []
  if (message.images.length >= mostPictures) throw new Refusal(1034, enough)
  spendPaper(user, sheets)
  const scenes = pictures.filter(({ kind }) => kind === 'scene')
  const scene = scenes[(hash(body.content) + message.images.length) % scenes.length]
  const image = { id: newId('i'), image: pictureAddress(site, scene?.name ?? '') }
  message.images.push(image)
  return image
})
rest('DELETE', '/v1/chat/illustration/:id', {}, ({ user, params }) => {
  const message = messagesOf(user).find(({ images }) => images?.some(({ id }) => id === params.id))
  if (!message) throw new Refusal(1004, gone)
  message.images = message.images?.filter(({ id }) => id !== params.id)
})
