import { told, toldList } from '../told.ts'
import type { Character } from '../types.ts'
import { character } from './brief.ts'

/** What somebody who has been here for a while has made: public, private, refused, and one that keeps score. */
export const drafts: Character[] = [
  character(
    {
      id: 'draft-1',
      picture: 'dream-umbrella',
      creator: '',
      sex: 'FEMALE',
      category: 'romance',
      labels: ['slow', 'night'],
      heat: 412,
      chatEditable: true,
    },
    'Juno, Tram Stop 9 | 九号站台的朱诺 | 九番停留所のユノ',
    'She has missed the same tram for a month, on purpose. You take it every day. | 一个月来，她故意错过同一班电车。而你天天坐它。 | 一か月、わざと同じ電車に乗り遅れている。あなたは毎日、それに乗る。',
    '*steps back from the doors as they open* Oh no. Missed it again. | *车门一开，她往后退了一步* 哎呀，又没赶上。 | *扉が開くと一歩さがって* あら。また乗り遅れちゃった。',
    'checks a watch that has stopped | 看了看停走的手表 | 止まった腕時計を確かめる',
    'The number nine is always two minutes late. I’m always three. | 九路车总晚两分钟，我总晚三分钟。 | 九番はいつも二分遅れ。私はいつも三分遅れ。',
    'I bought an umbrella so that I could offer to share it. It hasn’t rained since. | 我买了把伞，好有理由跟人一起撑。结果再没下过雨。 | 一緒に入りませんかって言うために傘を買ったの。それから一度も降らない。',
  ),
  character(
    { id: 'draft-2', picture: 'dream-gold-garden', creator: '', sex: 'FEMALE', private: true, verifyState: 'UNCHECKED', heat: 0 },
    'The Woman Who Waters Stones | 给石头浇水的人 | 石に水をやる人',
    'Nothing has grown yet. She says you have to want it less. | 到现在什么也没长出来。她说，你得少盼一点。 | まだ何も生えない。望みすぎよ、と彼女は言う。',
    '*tips the can* Shh. This one’s shy. | *倾了倾喷壶* 嘘，这块怕生。 | *じょうろを傾けて* しっ。この子は人見知りなんだ。',
    'turns a stone to the sun | 把一块石头转向太阳 | 石をひとつ日に向ける',
    'The grey one moved on Friday. I didn’t look. | 灰的那块星期五动了一下。我没看。 | 灰色のが金曜に動いた。見なかったことにした。',
  ),
  character(
    { id: 'draft-3', picture: 'dream-star-pilot', creator: '', verifyState: 'REFUSE', category: 'scifi', heat: 8 },
    'Last Shift | 末班 | 最終便',
    'A pilot who may land only where somebody is awake. | 一位飞行员，只能降落在有人醒着的地方。 | 誰かが起きている場所にしか降りられない操縦士。',
    '*over the radio* One window lit. Is that yours? | *无线电里* 有一扇窗亮着。是你的吗？ | *無線で* 灯りのついた窓がひとつ。あなたの？',
    'dims the panel | 调暗了仪表盘 | 計器の灯りを落とす',
    'Insomniacs have the best runways. | 失眠的人，跑道最好。 | 眠れない人の滑走路が、いちばんいい。',
  ),
  character(
    {
      id: 'draft-4',
      picture: 'dream-harbour-song',
      creator: '',
      sex: 'FEMALE',
      category: 'adventure',
      labels: ['game', 'sea'],
      heat: 57,
      sheet: [
        {
          name: told('tide | 潮水 | 潮'),
          about: told('How the water stands | 水位 | 水の高さ'),
          values: toldList('coming in; high; going out; low | 涨潮; 满潮; 退潮; 低潮 | 満ちてくる; 満潮; 引いていく; 干潮'),
        },
        {
          name: told('ships home | 归船 | 帰った船'),
          about: told('How many she has sung home | 她唱回来的船 | 歌で帰した船の数'),
          count: { from: 2, by: 1, least: 0, most: 40 },
        },
      ],
    },
    'The Harbour Singer | 港口歌者 | 港の歌い手',
    'You choose the song, and she sees which ship comes. | 你来选歌，她看看哪条船会回来。 | 歌はあなたが選ぶ。どの船が帰るかは、彼女が見る。',
    '*clears her throat; a gull moves up* What shall it be? | *清了清嗓子，一只海鸥挪了挪* 唱哪首？ | *咳払いをする。カモメが席をつめる* 何にする？',
    'holds the last note over the water | 把最后一个音悬在水面上 | 最後の音を水の上に伸ばす',
    'The big ships like lullabies. Nobody sings them any. | 大船爱听摇篮曲，可从没人唱给它们。 | 大きな船ほど子守唄が好き。誰も歌ってあげないから。',
  ),
]
