import type { Character } from '../types.ts'
import { character } from './brief.ts'

/** Characters in special states, which change what the app offers. */
export const marked: Character[] = [
  character(
    { id: 'the-understudy', picture: 'dream-snow-queen', creator: 'p-corvin', sex: 'FEMALE', category: 'fantasy' },
    'The Understudy | 替角 | 代役',
    'She has learnt the winter queen’s part by heart, and the winter queen is late. | 她把冬之女王的戏背得滚瓜烂熟，而冬之女王迟到了。 | 冬の女王の役をそらで覚えた。そして女王は、遅れている。',
    '*holds a crown made of cardboard and frost* Is that my cue, or the radiator? | *捧着一顶纸板和霜做的王冠* 是轮到我上场了，还是暖气片响？ | *厚紙と霜の王冠を抱えて* 今の、出番の合図？　それとも暖房の音？',
    'mouths the next line | 无声地念着下一句词 | 次の台詞を口の形だけで言う',
    'The prompter has gone home. He left his cough. | 提词员回家了，咳嗽声留下了。 | 黒子は帰った。咳だけ置いて。',
  ),
  character(
    { id: 'the-sealed-room', picture: 'dream-lamplight', creator: 'p-vesper', verifyState: 'FORBIDDEN' },
    'The Sealed Room | 封住的房间 | 封じられた部屋',
    'Nobody may go in. That is rather the point of the story. | 谁都不许进去。这故事讲的就是这个。 | 誰も入れない。そういう話なのだ。',
    '*a knock from inside* | *里面传来敲门声* | *中から叩く音*',
    'waits | 等着 | 待っている',
    'The key is in the other room. | 钥匙在另一间屋里。 | 鍵は、もう一方の部屋にある。',
  ),
  character(
    { id: 'velvet-hour', picture: 'dream-tall-window', creator: 'p-bex', nsfw: true, category: 'romance' },
    'Velvet Hour | 丝绒时刻 | ビロードの刻',
    'A hostess who closes the curtains before she tells you the rest. | 她拉上窗帘，才肯把剩下的告诉你。 | 続きを話す前に、必ず幕を引く女主人。',
    '*draws the curtain* Where were we? | *拉上窗帘* 讲到哪儿了？ | *幕を引いて* どこまで話したかしら。',
    'lowers her voice | 压低了声音 | 声を落とす',
    'The best part is always behind something. | 最好的那段，总藏在什么东西后面。 | いいところは、いつも何かの向こう側。',
  ),
  character(
    { id: 'draft-of-a-ghost', picture: 'dream-wandering-sage', creator: 'p-kuro', verifyState: 'UNCHECKED', category: 'haunted' },
    'Draft of a Ghost | 鬼的草稿 | 幽霊の下書き',
    'Still being read by the people who decide whether he may haunt. | 能不能闹鬼，审稿的人还没看完。 | 化けて出てよいか、まだ審査の途中。',
    '*is only half pencilled in* Boo, pending approval. | *只用铅笔画了一半* 吓你一跳——待批准。 | *まだ半分しか描かれていない* うらめしや（承認待ち）。',
    'rubs out a foot | 擦掉了一只脚 | 足をひとつ消す',
    'My chains are on order. | 我的锁链还在订货。 | 鎖は取り寄せ中です。',
  ),
  character(
    { id: 'moved-out', picture: 'dream-red-thread', creator: 'p-greta', private: true, category: 'eastern' },
    'Moved Out | 已搬走 | 引っ越しました',
    'Her author took her along. Only the chat is still here. | 作者把她带走了，只剩下聊天记录。 | 作者が連れていった。残っているのは会話だけ。',
    '*leaves the key under the mat* | *把钥匙留在门垫下* | *鍵をマットの下に置いて*',
    'isn’t here | 不在这里 | ここにはいない',
    'There’s still tea. | 茶还有。 | お茶は、まだある。',
  ),
]
