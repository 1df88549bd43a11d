import { Random } from './brush.ts'
import type { Extra, Person } from './people.ts'

const skins = ['#fbe0d0', '#f4d0b4', '#e8c0a0', '#d8a078', '#b87850', '#8a5a44', '#6a4030', '#5a3626']
const hairs = [
  '#1a1220',
  '#2a1a1c',
  '#4a2a1c',
  '#7a4a2a',
  '#c8964a',
  '#e8c880',
  '#c85a2a',
  '#3a2450',
  '#5a8ac0',
  '#d87aa8',
  '#e4e0ee',
  '#2a7a6a',
]
const cloths = ['#3a5a8a', '#8a3a4a', '#4a7a5a', '#c8893a', '#6a4a8a', '#2a2e4a', '#d8c8b8', '#3a7a80', '#b85a7a', '#5a3a2a']
const eyes = ['#6a4a2a', '#4a8a6a', '#4a7ac0', '#7a5ae0', '#c88a2a', '#5a5a6a']

/** A person nobody has thought up: face, hair and clothes from a seed. */
export function invent(seed: string, sex: 'woman' | 'man'): Person {
  const random = new Random(`${seed} person`)
  const woman = sex === 'woman'
  const extras: Extra[] = []
  const worn: Extra[] = woman
    ? ['flower', 'earrings', 'roundGlasses', 'freckles', 'ribbon', 'beret', 'headphones', 'choker', 'catEars', 'circlet']
    : ['glasses', 'earrings', 'headphones', 'cap', 'scar', 'freckles', 'scarf', 'goggles', 'fedora', 'foxMask']
  extras.push(random.pick(worn))
  if (random.chance(0.4)) extras.push(random.pick(worn.slice(0, 4)))
  const hat = extras.some((extra) => ['beret', 'cap', 'fedora', 'goggles'].includes(extra))
  return {
    woman,
    age: random.chance(0.75) ? 1 : 2,
    skin: random.pick(skins),
    hair: random.pick(hairs),
    hairStyle: woman
      ? random.pick(['long', 'wavy', 'bob', 'bun', 'tail', 'twin', 'curly', 'braid', 'straight'] as const)
      : random.pick(['short', 'messy', 'slick', 'curly', 'short', 'tail'] as const),
    fringe: hat ? 'none' : woman ? random.pick(['full', 'side', 'middle'] as const) : random.pick(['side', 'spiky', 'side'] as const),
    turn: random.between(0.25, 0.6) * (random.chance(0.5) ? 1 : -1),
    eyes: random.pick(['open', 'open', 'half', 'closed'] as const),
    iris: random.pick(eyes),
    mouth: random.pick(['calm', 'smile', 'smile', 'grin'] as const),
    ...(!woman && random.chance(0.35) && { beard: random.pick(['short', 'stubble', 'stubble'] as const) }),
    outfit: woman
      ? random.pick(['sweater', 'gown', 'cloak', 'robe', 'hoodie', 'blazer'] as const)
      : random.pick(['sweater', 'coat', 'cloak', 'hoodie', 'uniform', 'blazer', 'robe'] as const),
    cloth: random.pick(cloths),
    cloth2: random.pick(cloths),
    trim: random.pick(['#e8c27a', '#f0a070', '#8ad0e0', '#f4e0c8', '#d8708a']),
    extras,
  }
}
