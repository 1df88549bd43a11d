import type { FastifyInstance } from 'fastify'
import { languageOfLink, shortNames, type Words } from './frame/language.ts'

// The service's own site, as far as the app opens its pages.

const titles: Record<string, Words> = {
  privacy: { en: 'Privacy Policy', zh: '隐私政策', ja: 'プライバシーポリシー' },
  terms: { en: 'Terms of Service', zh: '服务条款', ja: '利用規約' },
  'adventure-manual': { en: 'Adventure Manual', zh: '冒险手册', ja: '冒険の手引き' },
  welcome: { en: 'Nuvra', zh: 'Nuvra', ja: 'Nuvra' },
  'legal-notice': { en: 'Specified Commercial Transactions Act', zh: '特定商业交易法公示', ja: '特定商取引法に基づく表記' },
  'creation-rules': { en: 'Content Creation Guidelines', zh: '内容创作准则', ja: '創作ガイドライン' },
  'publish-guide': { en: 'Content Publication Agreement', zh: '内容发布协议', ja: 'コンテンツ公開規約' },
  community: { en: 'Discord', zh: 'Discord', ja: 'Discord' },
  download: { en: 'Get Nuvra', zh: '下载Nuvra', ja: 'Nuvra を入手' },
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
  for (const [path, names] of Object.entries(titles)) {
    const serve = (address: string, language?: keyof Words) =>
      server.get(address, ({ headers }, reply) => {
        const spoken = language ?? shortNames[languageOfLink(headers['accept-language']?.slice(0, 2))]
        return reply.type('text/html').send(page(names[spoken], notes[spoken], spoken))
      })
    // Some documents have one address for all languages.
    serve(`/${path}`)
    serve(`/${path}-ja`, 'ja')
    for (const language of ['en', 'zh', 'ja'] as const) serve(`/${language}/${path}`, language)
  }
}
