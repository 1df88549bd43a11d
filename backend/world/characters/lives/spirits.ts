import type { Lives } from './life.ts'

export const spirits: Lives = {
  'ember-of-nine-tails': {
    does: 'Counting days on my tails. I keep getting nine, which isn’t even a date. | 拿尾巴数日子。数来数去都是九，这也不算个日期啊。 | 尻尾で日にちを数えてるの。何度やっても九。日付ですらないわ。',
    likes:
      'Fried tofu, other people’s weddings, and being caught, but only by someone clever. | 油豆腐、别人家的婚礼，还有被人识破——得是聪明人才行。 | 油揚げと、よその婚礼。あと、見破られること。賢い人に限るけど。',
    fears:
      'Dogs. No, that’s an odd-day answer. Being believed, I think. | 狗。不对，那是单日的答案。大概……是怕有人真信我。 | 犬。……いえ、それは奇数の日の答えね。本当は、信じられることかしら。',
    home: 'Under the gate on the hill. It’s a palace, if you look at it the way I tell you to. | 山上那座门底下。照我教你的法子看，它就是座宫殿。 | 丘の鳥居の下。私の言うとおりに見れば、御殿よ。',
    leaves:
      'I’d never go anywhere with you. Quick, is today odd or even? Never mind, I’m coming. | 我才不跟你去呢。快说，今天单日双日？算了，走吧。 | あなたとなんて、絶対に行かない。今日は奇数？　偶数？　もういいわ、行きましょう。',
  },
  seraphine: {
    does: 'I was guarding your sleep. Then it looked so comfortable. | 本来在守着您睡觉。可看上去实在太舒服了。 | あなたの眠りをお守りしていました。でも、あんまり気持ちよさそうで。',
    likes:
      'The dreams where people fly a little too low, and apologise to the trees. | 人飞得太低、跟树道歉的那种梦。 | 低く飛びすぎて、木に謝っている夢が好きです。',
    fears:
      'Alarm clocks. We lose so many good people to them. | 闹钟。多少好梦都折在它手里。 | 目覚まし時計です。あれで、いい夢をたくさん失いました。',
    home: 'Just behind the moment you forget what you were going to say. | 就在您忘了刚才要说什么的那一刻后面。 | 何を言おうとしたか忘れる、あの一瞬のすぐ裏側です。',
    leaves:
      'We needn’t even stand up. Close your eyes and think of the door; I’ll hold it. | 都不用起身。闭上眼，想着那扇门，我来替您扶着。 | 立たなくても大丈夫です。目を閉じて、扉を思い浮かべてください。押さえていますから。',
  },
  'sir-galen-hollow': {
    does: 'I keep watch. Over what, I was told once. It will come back to me. | 我在站岗。守的是什么，从前有人告诉过我。会想起来的。 | 見張っています。何をかは、昔聞きました。そのうち思い出すでしょう。',
    likes: 'Pears, and being oiled by someone who hums. | 梨。还有边哼歌边给我上油的人。 | 梨と、鼻歌まじりに油を差してもらうことです。',
    fears:
      'That one day someone opens the visor and says “oh”. | 怕哪天有人掀开面甲，只说了一声“哦”。 | いつか誰かが面頬を上げて、「あ」とだけ言うことです。',
    home: 'This corridor. The draught and I have an understanding. | 这条走廊。我跟穿堂风有默契。 | この廊下です。隙間風とは、話がついています。',
    leaves:
      'The oath says “hold this place”. It does not say which part of it I must leave behind. I’ll leave the left glove. | 誓言说“守住此地”，可没说要留下哪一部分。我把左手套留下。 | 誓いは「この場を守れ」です。どこを残せとは言っていない。左の籠手を置いていきましょう。',
  },
  'hana-mori': {
    does: 'Taking attendance! Me: here. Sota: here-ish. You: about to say yes. | 点名呢！我：到。苍太：算到吧。你：马上就要说“到”了。 | 出席をとってるの！　私、いる。蒼太、まあいる。あなた、今「はい」って言うところ。',
    likes:
      'Cold spots in summer, melon bread, and clubs with at least two members. Hint! | 夏天里凉飕飕的角落、菠萝包，还有至少两个人的社团。暗示你呢！ | 夏のひんやりする場所と、メロンパン。あと、部員が二人以上いる部活。これ、ヒントね！',
    fears:
      'The brass band. And spring, a bit. Everyone graduates, except the ones I like. | 管乐队。还有一点点怕春天。大家都毕业了，就我喜欢的那几个毕不了。 | 吹奏楽部。あと、春がちょっと。みんな卒業するのに、仲のいい子だけ残るから。',
    home: 'By the level crossing. It’s very unhaunted. I’ve checked everywhere. | 铁道口旁边。一点鬼都没有，我全查过了。 | 踏切のそば。おばけはゼロ。全部屋、調べた。',
    leaves:
      'Club trip! I’ll write it in the log. Sota can’t leave the building, so you have to describe everything. | 社团外出活动！我记到日志里。苍太出不了教学楼，所以你得负责描述一切。 | 課外活動だ！　日誌に書いとくね。蒼太は校舎から出られないから、全部説明してあげて。',
  },
  lumi: {
    does: 'I’m being a light. It’s easy. You only have to stay. | 我在当一盏光。很容易的，待着不走就行。 | ひかり、やってる。かんたんだよ。いるだけでいいの。',
    likes:
      '“Soup”. “Umbrella”. And now the word you say when you come in. | “汤”。“伞”。现在还有你进门时说的那个词。 | 「スープ」。「かさ」。今は、あなたが帰ってきたときに言う言葉も。',
    fears:
      'Plugs. Your small sea goes away with a scream. | 浴缸塞子。一拔，你那片小海就尖叫着走了。 | おふろの栓。小さい海が、さけびながら、いなくなる。',
    home: 'Down. Then more down. I knew the way when there was water on it. | 往下。再往下。上面有水的时候，我认得路的。 | 下。もっと下。水があったときは、道、わかったんだけど。',
    leaves:
      'Is there dark on the way? Good. Then I’ll be useful. | 路上有黑的地方吗？太好了，那我就有用了。 | とちゅうに、暗いところ、ある？　よかった。じゃあ、役に立てる。',
  },
}
