import { expect, test } from 'vitest'
import { playerLineOf } from './inputs'
import { cocOptionsOf, cocParts, cocTurnOf, dndParts } from './replies'

test.each([
  ['a whole reply', '{"e_hostNarration":" Night. "}', 'Night.'],
  ['plain text', 'The lamp goes out.', '(unsupported_message)'],
  ['a reply cut behind the narration', '{"e_hostNarration":"He says: \\"Go\\"\\nand goes.","b_char', 'He says: "Go"\nand goes.'],
  ['a reply cut within it', '{"e_hostNarration":"He sa', '(unsupported_message)'],
  ['a part of the wrong kind', '{"e_hostNarration":"Night.","optionsModule":{"userOptions":[1]}}', 'Night.'],
])('%s', (_case, content, text) => expect(cocParts(content, true)).toEqual([{ kind: 'narration', text }]))

test('a DND reply in the order in which it is told', () => {
  const reply = {
    dmDialog: 'Rain.',
    npcDialog: [{ name: 'Ann', dialog: 'Yes' }, { name: 'Bo' }],
    exploreState: [],
    optionsModule: { optionsPrompt: 'And?', userChoices: [' Go '] },
    rollCheck: { isNeedsRoll: true, rollType: 'UserRoll' },
  }
  expect(dndParts(JSON.stringify(reply), true)).toEqual([
    { kind: 'narration', text: 'Rain.' },
    { kind: 'npc', text: 'AnncolonYes\n\nBocolon' },
    { kind: 'options', prompt: 'And?', options: [{ text: 'Go' }, { die: 'D20' }] },
  ])
  const promptless = { ...reply, optionsModule: { userChoices: ['Go'] } }
  expect(dndParts(JSON.stringify(promptless), true).map(({ kind }) => kind)).toEqual(['narration', 'npc'])
})

test.each([
  ['1D6', 'D6'],
  ['2D6', 'D100'],
  [undefined, 'D100'],
])('a roll of %s is offered after three choices', (rollType, die) => {
  const turn = {
    a_gameMechanics: { b_rollCheck: { isNeedsRoll: true, rollType } },
    optionsModule: { optionsPrompt: '', userOptions: ['a', 'b', 'c', 'd', 'e'] },
  }
  const options = cocOptionsOf(cocTurnOf(JSON.stringify(turn)))?.options
  expect(options).toEqual([{ text: 'a' }, { text: 'b' }, { text: 'c' }, { die }])
})

test.each([
  ['{"type":"start","text":""}', undefined],
  ['{"type":"text","text":" Go "}', { text: 'Go' }],
  ['{"type":"dice","diceType":"1D20","dice":12}', { dice: '🎲 12' }],
  ['{"type":"wave","to":"Ann"}', { text: '{type: wave, to: Ann}' }],
  ['Hello', { text: 'Hello' }],
  ['[1]', { text: '[1]' }],
])('the move %s', (content, line) => expect(playerLineOf(content)).toEqual(line))
