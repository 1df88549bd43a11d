import { createHash } from 'node:crypto'
import type { Plugin } from 'vite'

/** The addresses of the back ends for REST and live connections. On a developer's own computer, that includes the second server line. */
function backEnds(env: Record<string, string>): string {
  const addresses = Object.entries(env).filter(([name]) => /^VITE_(BACK_END|LINE\d_)/.test(name))
  const known = addresses.flatMap(([name, address]) => {
    const { protocol, hostname, host } = new URL(address.replace(/^ws/, 'http'))
    const place = name === 'VITE_BACK_END' ? `${hostname}:*` : host
    return [`${protocol}//${place}`, `${protocol.replace('http', 'ws')}//${place}`]
  })
  return [...new Set(known)].join(' ')
}
const hashOf = (script: string) => `'sha256-${createHash('sha256').update(script).digest('base64')}'`

/** On phones, pictures come from the app's own files, because the phone downloads them. Voice samples are played from their address. */
const onPhone = (env: Record<string, string>) => [
  "img-src 'self' data: blob:",
  `media-src 'self' data: blob: https: ${backEnds(env)}`,
  `connect-src 'self' data: blob: ${backEnds(env)}`,
  "frame-src 'none'",
]
const inBrowser = [
  "img-src 'self' data: blob: https: http:",
  "media-src 'self' data: blob: https: http:",
  "connect-src 'self' data: blob: https: http: wss: ws:",
  'frame-src https: http:',
]

export function withPolicy(html: string, mode: string, env: Record<string, string>): string {
  const ownScripts = Array.from(html.matchAll(/<script>(.*?)<\/script>/gs), ([, script = '']) => hashOf(script))
  const policy = [
    "default-src 'self'",
    ["script-src 'self'", ...ownScripts].join(' '),
    "style-src 'self' 'unsafe-inline'",
    ...(mode === 'phone' ? onPhone(env) : inBrowser),
    "object-src 'none'",
    "base-uri 'none'",
    "form-action 'none'",
  ]
  const place = '<meta name="viewport"'
  if (!html.includes(place)) throw new Error('index.html has no viewport to put the content policy before')
  return html.replace(place, () => `<meta http-equiv="Content-Security-Policy" content="${policy.join('; ')}" />\n    ${place}`)
}

/**
 * What the built page may load. On phones, it only talks to its own back ends, and other web pages open in a separate web
 * view. In a browser, it also loads pictures from any host, and shows web pages in frames.
 */
export function contentPolicy(): Plugin {
  let build: { mode: string; env: Record<string, string> }
  return {
    name: 'content-policy',
    apply: 'build',
    configResolved: ({ mode, env }) => {
      build = { mode, env }
    },
    transformIndexHtml: { order: 'post', handler: (html) => withPolicy(html, build.mode, build.env) },
  }
}
