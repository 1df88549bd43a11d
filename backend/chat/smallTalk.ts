import type { Language } from '../frame/language.ts'

/** What somebody said over some weeks, to fill the conversations of those who have been here before. */
export const smallTalk: Record<Language, string[]> = {
  ENGLISH: `Hi. Is it all right if I stay for a bit?
I’m Mira, by the way.
My sister says I talk to strangers too easily.
What are you doing?
I burnt the rice again.
Tell me something nobody asks you about.
haha okay, that’s fair
I couldn’t sleep, so I walked to the river and back.
Do you like thunderstorms?
I love the smell of old books.
My boss moved my desk next to the printer.
I think I was brave today. A bit.
What would you do?
It rained on my way home and I didn’t run.
Don’t laugh. I bought a hat.
Do you ever get bored of this place?
I miss having somewhere to be at six o’clock.
My cat sat on the letter. So I haven’t sent it.
I’m tired, but the good kind.
Good morning! I dreamt about a staircase.
Who taught you that?
I didn’t say what I meant yesterday.
There’s a song I can’t find. It goes up at the end.
I’m scared of the phone call tomorrow.
It went well!! I only dropped one thing.
What’s the worst advice you ever followed?
I made soup. It’s mostly pepper.
You remembered that?
I walked past my old school. They painted the gate.
Can I tell you a secret?
I told her. She already knew.
Thank you for yesterday.
I’m angry, and I don’t even know at whom.
Are you cold?
I saw a heron on a roof. Just standing there like a landlord.
My friend’s moving away on Sunday.
Nothing happened today. It was lovely.
I’m on the train. Everyone’s asleep but me.
If you could be anywhere tonight?
I found your kind of weather.
I cleaned the whole flat instead of writing one email.
Do you think people change?
I kept the ticket. I don’t know why.
The kettle broke. We had nine years together.
I lied and said I was busy.
What does it look like there right now?
I laughed so hard on the bus that a man moved seats.
I don’t have anything to say. I just wanted to say it here.
I finished the book. I hate the ending and I’ve read it twice.
Good night. Keep the light on.`.split('\n'),
  CHINESE: `嗨，我能在这儿待一会儿吗？
对了，我叫米拉。
我妹妹说我太容易跟陌生人聊天。
你在干什么呢？
我又把饭煮糊了。
讲点没人问过你的事吧。
哈哈好吧，算你有理
睡不着，我就走到河边又走回来。
你喜欢打雷下雨吗？
我喜欢旧书的味道。
老板把我的工位挪到打印机旁边了。
我觉得我今天挺勇敢的，一点点。
换作是你，会怎么办？
回家路上下雨了，我没跑。
不许笑，我买了顶帽子。
你在这儿会待腻吗？
我想念以前六点钟总有个地方要去的日子。
猫坐在信上了，所以我还没寄。
有点累，不过是好的那种累。
早上好！我梦见了一道楼梯。
这是谁教你的？
昨天我没把心里话说出来。
有首歌我怎么也找不到，结尾是往上走的。
明天那通电话，我有点怕。
很顺利！！我只碰掉了一样东西。
你听过的最烂的建议是什么？
我煮了汤，主要是胡椒。
这个你还记得？
路过以前的学校，大门重新刷了漆。
我能告诉你一个秘密吗？
我跟她说了，她早就知道。
昨天谢谢你。
我好生气，可又不知道在气谁。
你那边冷吗？
我看见一只苍鹭站在屋顶上，像个房东。
我朋友星期天要搬走了。
今天什么事也没发生，真好。
我在火车上，除了我大家都睡着了。
要是今晚能去任何地方，你去哪儿？
今天是你会喜欢的那种天气。
为了不写一封邮件，我把整个屋子都打扫了。
你觉得人会变吗？
那张票我还留着，不知道为什么。
水壶坏了，我们在一起九年。
我撒谎说我很忙。
你那儿现在是什么样子？
在公交上笑得太大声，有位大叔换了座位。
我没什么要说的，就是想在这儿说一句。
书看完了，我讨厌那个结局，可我看了两遍。
晚安，灯别关。`.split('\n'),
  JAPANESE: `こんばんは。少しここにいてもいい？
ミラっていいます。
私の妹に、知らない人と話しすぎって言われる。
今、何してるの？
またご飯を焦がした。
誰にも聞かれないことを教えて。
あはは、それはそうだね
眠れなくて、川まで歩いて戻ってきた。
雷は好き？
古い本の匂いが好き。
上司に席をプリンターの隣に移された。
今日はちょっとだけ勇気を出した。
あなたならどうする？
帰りに雨が降ったけど、走らなかった。
笑わないで。帽子を買ったの。
ここに飽きることってある？
六時に行く場所があった頃が懐かしい。
猫が手紙の上に座ってるから、まだ出してない。
疲れたけど、いい疲れ方。
おはよう！　階段の夢を見た。
それ、誰に教わったの？
昨日、言いたいことが言えなかった。
探してる曲があるの。最後が上がる曲。
明日の電話が怖い。
うまくいった！！　落としたのは一つだけ。
今までで一番ひどい助言は何だった？
スープを作った。ほぼ胡椒。
それ、覚えてたの？
昔の学校の前を通ったら、門が塗り直されてた。
秘密を言ってもいい？
彼女に話した。もう知ってたって。
昨日はありがとう。
怒ってるのに、誰に怒ってるのかわからない。
そっちは寒い？
屋根の上に青鷺がいた。大家さんみたいに立ってた。
友達が日曜に引っ越しちゃう。
今日は何も起きなかった。よかった。
電車の中。起きてるのは私だけ。
今夜どこへでも行けるなら、どこ？
今日はあなたの好きそうな天気だよ。
メール一通を書かないために、部屋を全部掃除した。
人って変わると思う？
あの切符、まだ持ってる。なんでだろう。
やかんが壊れた。九年一緒にいたのに。
忙しいって嘘をついた。
そっちは今、どんな景色？
バスで笑いすぎて、隣の人が席を替えた。
話すことはないんだけど、ここで言いたかった。
本を読み終えた。結末は嫌いなのに二回読んだ。
おやすみ。灯りは消さないで。`.split('\n'),
}
