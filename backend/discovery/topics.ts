import type { FastifyInstance } from 'fastify'
import { characterItem, publicCharacters } from '../characters/records.ts'
import { filledText, paged, sources } from '../frame/checks.ts'
import { inLanguage, languageOfLink, shortNames } from '../frame/language.ts'
import { send } from '../frame/live.ts'
import { page, rest } from '../frame/rest.ts'
import { daysAgo, type Json, Refusal, type User, type Viewer } from '../frame/users.ts'
import { characterLabels, worldLabels } from '../world/labels.ts'
import { pictureAddress } from '../world/pictures.ts'
import { told } from '../world/told.ts'
import { publicWorlds, worldItem } from '../worldbooks/records.ts'

const row = { createTime: daysAgo(30), updateTime: daysAgo(2), deleted: 'NO', version: 1 }

const covers: Record<string, string> = {
  fantasy: 'scene-flying-books',
  mystery: 'scene-case-files',
  everyday: 'scene-tea-by-the-window',
  scifi: 'scene-upper-city',
}
rest('GET', '/v1/category/list', { query: { type: sources } }, ({ language, site, query }) =>
  (query.type === 'AI_ROLE' ? characterLabels : worldLabels)
    .filter(({ type }) => type === 'MAIN_TYPE')
    .map(({ id, words }) => ({
      ...row,
      id,
      name: inLanguage(language, words),
      image: pictureAddress(site, covers[id] ?? 'scene-lake-of-stars'),
    })),
)

const topics = [
  {
    id: 'lantern-nights',
    title: told('Lantern Nights | 灯夜 | 灯籠の夜'),
    about: told(
      'Seven evenings, one rule: whoever you meet has been waiting with a light on. Characters and worlds for the hours after ten. | 七个夜晚，一条规矩：你遇见的每个人，都给你留了灯。十点以后的角色与世界。 | 七つの夜、きまりはひとつ。出会う人はみな、灯りをつけて待っていた。夜十時からのキャラクターと世界。',
    ),
    holds: (labels: string[]) => labels.some((label) => ['night', 'ghost', 'eedo', 'cosy', 'comfort'].includes(label)),
  },
  {
    id: 'write-a-world',
    title: told('Write a World | 写一个世界 | 世界をひとつ書く'),
    about: told(
      'Begin with one odd sentence and see who moves in. These began like that. | 从一句怪话写起，看看谁会搬进来。下面这些都是这么开始的。 | 変な一文から始めて、誰が住みつくか見てみよう。ここにあるのは、みんなそうして始まった。',
    ),
    holds: (labels: string[]) => labels.some((label) => ['puzzle', 'beginner', 'game', 'secret'].includes(label)),
  },
]

rest('GET', '/v1/banner/list', {}, ({ language, site }) =>
  topics.map(({ id, title }, index) => ({
    ...row,
    id: `banner-${id}`,
    name: inLanguage(language, title),
    image: pictureAddress(site, `banner-${id}-${shortNames[language]}`),
    language,
    route: `/activity?id=${id}`,
    startTime: daysAgo(3),
    endTime: daysAgo(-18),
    sort: index,
    showState: 'SHOW',
  })),
)

const noTopic = { en: 'This event is over', zh: '该活动已结束', ja: 'このイベントは終了しました' }
function findTopic(id: string | undefined) {
  const topic = topics.find((topic) => topic.id === id)
  if (!topic) throw new Refusal(1004, noTopic)
  return topic
}
rest('GET', '/v1/activity/topic/:id', {}, ({ language, params, site }) => {
  const { id, title, about } = findTopic(params.id)
  return {
    activityId: id,
    title: `#${inLanguage(language, title)}`,
    introduce: inLanguage(language, about),
    introduceUrl: `${site}/app/topic?id=${id}&language=${shortNames[language]}`,
    language,
  }
})
rest('GET', '/v1/activity/list', { query: { ...paged, activityId: filledText } }, (viewer) => {
  const { holds } = findTopic(viewer.query.activityId)
  const ids = [...publicCharacters, ...publicWorlds].filter(({ labels }) => holds(labels)).map(({ id }) => id)
  return page(ids, viewer.query).list.map((id) => withCreator(characterItem(viewer, id) ?? worldItem(viewer, id)))
})
const withCreator = (item: Json | null) => item && { ...item, creatorId: (item.creator as Json | null)?.id }

/** A plain page about an event, for those who want to read more. */
export function serveTopicPage(server: FastifyInstance) {
  server.get('/app/topic', (request, reply) => {
    const { id, language: name } = request.query as { id?: string; language?: string }
    const topic = topics.find((topic) => topic.id === id)
    if (!topic) return reply.code(404).type('text/html; charset=utf-8').send('<h1>404</h1>')
    const language = languageOfLink(name)
    const title = inLanguage(language, topic.title)
    return reply
      .type('text/html; charset=utf-8')
      .send(`<!doctype html><html lang="${shortNames[language]}"><meta name="viewport" content="width=device-width"><title>${title}</title>
<style>body{background:#120f2c;color:#eee;font:17px/1.7 system-ui;padding:24px;max-width:36em;margin:auto}</style><h1>${title}</h1><p>${inLanguage(language, topic.about)}</p></html>`)
  })
}

const title = told('The night ferry runs again | 夜航船复航了 | 夜の渡し船、再開です')
const content = told(
  'New at the quay: memory scrolls last a week longer, and the fox at the shrine has learnt a second trick. Thank you for staying up with us. | 码头新消息：记忆卷轴多管用一周，神社那只狐狸学会了第二个把戏。谢谢你陪我们熬夜。 | 船着き場からのお知らせ。記憶スクロールが一週間長持ちするようになり、お社の狐は二つめの芸を覚えました。夜ふかしにおつきあいいただき、ありがとうございます。',
)
let released = 0
export function announce(to: User) {
  const id = `announcement-${++released}`
  send(to, 'announcement_release', ({ language }: Viewer) => ({
    id,
    language,
    title: inLanguage(language, title),
    content: inLanguage(language, content),
    version: 1,
  }))
}
