import { createHash } from 'node:crypto'
import type { Plugin } from 'vite'

/** The back ends that a build knows, with both ways of talking to them; of a developer's own computer, both lines. */
function backEnds(env: Record<string, string>): string[] {
  const addresses = Object.entries(env).filter(([name]) => /^VITE_(BACK_END|LINE\d_)/.test(name))
  return addresses.flatMap(([name, address]) => {
    const { protocol, hostname, host } = new URL(address.replace(/^ws/, 'http'))
    const place = name === 'VITE_BACK_END' ? `${hostname}:*` : host
    return [`${protocol}//${place}`, `${protocol.replace('http', 'ws')}//${place}`]
  })
}
const hashOf = (script: string) => `'sha256-${createHash('sha256').update(script).digest('base64')}'`

/**
 * What the built page may load and reach. On the phone it talks to its own back ends alone, and other pages open in a web view
 * of their own; a browser also fetches pictures, from any host, and shows pages in frames.
 */
export function contentPolicy(): Plugin {
  let reach: string[]
  return {
    name: 'content-policy',
    apply: 'build',
    configResolved({ mode, env }) {
      reach =
        mode === 'phone'
          ? [`connect-src 'self' data: blob: ${[...new Set(backEnds(env))].join(' ')}`, "frame-src 'none'"]
          : ["connect-src 'self' data: blob: https: http: wss: ws:", 'frame-src https: http:']
    },
    transformIndexHtml: {
      order: 'post',
      handler(html) {
        const ownScripts = Array.from(html.matchAll(/<script>(.*?)<\/script>/gs), ([, script = '']) => hashOf(script))
        const policy = [
          "default-src 'self'",
          ["script-src 'self'", ...ownScripts].join(' '),
          "style-src 'self' 'unsafe-inline'",
          "img-src 'self' data: blob: https: http:",
          "media-src 'self' data: blob: https: http:",
          ...reach,
          "object-src 'none'",
          "base-uri 'none'",
          "form-action 'none'",
        ]
        const place = '<meta name="viewport"'
        if (!html.includes(place)) throw new Error('index.html has no viewport to put the content policy before')
        return html.replace(place, () => `<meta http-equiv="Content-Security-Policy" content="${policy.join('; ')}" />\n    ${place}`)
      },
    },
  }
}
