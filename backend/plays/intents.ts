import type { Language } from '../frame/language.ts'

export type Intent = 'fight' | 'hide' | 'listen' | 'talk' | 'take' | 'go' | 'look' | 'wait' | 'other'

const signs: [Intent, RegExp][] = [
  ['wait', /^(i )?(wait|do nothing|rest)\b|^我?(等|不动|歇)|待って|待つ|何もしない|休む/i],
  ['fight', /\b(attack|hit|fight|kill|punch|kick|stab|shoot|break|smash|force|strike)|攻击|打|杀|砸|踢|砍|射|撞|攻撃|殴|戦|斬|撃|壊|蹴/i],
  ['hide', /\b(hide|sneak|flee|run away|escape|crouch|slip past|duck)|躲|藏|逃|溜|潜|隠|忍び|かがむ|すり抜け/i],
  ['listen', /\b(listen|hear|eavesdrop)|听|聞き耳|耳を|聴/i],
  [
    'talk',
    /[?？“”"「」]|\b(ask|say|tell|talk|speak|shout|call|greet|answer|knock|bow|bluff)|问|说|告诉|喊|叫|回答|敲门|話|聞く|言う|尋ね|答え|叫|呼ぶ|告げ/i,
  ],
  ['take', /\b(take|grab|pick|steal|put on|pocket|keep)|拿|取|捡|偷|戴|取る|拾|盗|かぶる/i],
  ['look', /\b(look|search|examine|inspect|read|check|study|test|find|count|watch)|看|查|找|搜|读|翻|数|试|見|調べ|探|読|数え|確かめ|覗/i],
  [
    'go',
    /\b(go|walk|run|climb|enter|follow|leave|open|jump|turn|cross|sit)|去|走|跑|爬|进|跟|离开|开|跳|转|坐|行|進|歩|走|登|上る|入|追|出る|開け|跳|戻|座/i,
  ],
]
export const intentOf = (text: string): Intent => signs.find(([, sign]) => sign.test(text))?.[0] ?? 'other'

/** Turns "I open my bag." into "You open your bag.". A text that is not an action counts as spoken. */
const retold: Record<Language, (text: string) => string> = {
  ENGLISH: (text) => {
    const mine = /^(i|we)\b/i.test(text)
    const isDeed = mine || !['other', 'talk'].includes(intentOf(text))
    const bare = text.replace(/[“”"]/g, '').replace(/\.$/, '')
    if (/[“”"]/.test(text) || !isDeed || (!mine && text.endsWith('?')))
      return /[?!]$/.test(bare) ? `“${bare}” you ask.` : `“${bare},” you say.`
    const turned = bare
      .replace(/\b(I|we)(’m|'m| am)\b/gi, 'you are')
      .replace(/\b(I|we|me|us)\b/gi, 'you')
      .replace(/\b(my|our)\b/gi, 'your')
      .replace(/\bmyself\b/gi, 'yourself')
    const whole = mine ? turned : `you ${turned.charAt(0).toLowerCase()}${turned.slice(1)}`
    return `${whole.charAt(0).toUpperCase()}${whole.slice(1).replace(/[?!]$/, '')}.`
  },
  CHINESE: (text) => {
    const isDeed = text.startsWith('我') || !['other', 'talk'].includes(intentOf(text))
    if (/[“”]/.test(text) || !isDeed || (/[?？]$/.test(text) && !text.startsWith('我'))) return `“${text.replace(/[“”]/g, '')}”你说。`
    return `${text.startsWith('我') ? '' : '你'}${text.replaceAll('我', '你').replace(/[。！!.?？]*$/, '')}。`
  },
  JAPANESE: (text) => {
    const bare = text.replace(/[「」。]/g, '')
    if (/[?？「」]/.test(text) || !/[るうくすむぶぐつぬ]$/.test(bare)) return `「${bare}」と、あなたは言う。`
    return `あなたは${bare.replace(/^(私|僕|俺|わたし|ぼく)[はが、]*/, '')}。`
  },
}
const longest = 90
/** What the player did, as the one who leads the game repeats it; nothing for a long text. */
export function retell(language: Language, text: string): string {
  const said = text.trim()
  return !said || said.length > longest || said.includes('\n') ? '' : retold[language](said)
}
