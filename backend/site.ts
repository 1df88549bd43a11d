import type { FastifyInstance } from 'fastify'
import type { Words } from './frame/language.ts'

// The service's own site, as far as the app opens its pages.

const titles: Record<string, Words> = {
  privacy: { en: 'Privacy Policy', zh: '隐私政策', ja: 'プライバシーポリシー' },
  terms: { en: 'Terms of Service', zh: '服务条款', ja: '利用規約' },
  'adventure-manual': { en: 'Adventure Manual', zh: '冒险手册', ja: '冒険の手引き' },
  welcome: { en: 'Nuvra', zh: 'Nuvra', ja: 'Nuvra' },
  'legal-notice': { en: 'Legal Notice', zh: '法律声明', ja: '特定商取引法に基づく表記' },
  'creation-rules': { en: 'Creation Guidelines', zh: '创作规范', ja: '創作ガイドライン' },
  'publish-guide': { en: 'Publishing Guide', zh: '发布指南', ja: '公開ガイド' },
  community: { en: 'Community', zh: '社区', ja: 'コミュニティ' },
  download: { en: 'Get Nuvra', zh: '下载 Nuvra', ja: 'Nuvra を入手' },
}
const notes: Words = {
  en: 'This page is published on the site of the service. Here, a stand-in keeps its place.',
  zh: '正式页面发布在服务的网站上，这里由替代页面占位。',
  ja: '正式なページはサービスのサイトで公開されます。ここでは仮のページを表示しています。',
}

const page = (title: string, note: string, language: keyof Words) => `<!doctype html>
<html lang="${language}">
<meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>body{margin:0;padding:32px 24px;background:#0a0a0e;color:#d9d9d9;font:16px/1.7 system-ui,sans-serif}h1{color:#fff;font-size:24px}</style>
<h1>${title}</h1>
<p>${note}</p>`

export function serveSite(server: FastifyInstance) {
  for (const [path, names] of Object.entries(titles))
    for (const language of ['en', 'zh', 'ja'] as const) {
      const html = page(names[language], notes[language], language)
      const addresses = [`/${language}/${path}`, ...(language === 'en' ? [`/${path}`] : []), ...(language === 'ja' ? [`/${path}-ja`] : [])]
      for (const address of addresses) server.get(address, (_request, reply) => reply.type('text/html').send(html))
    }
}
