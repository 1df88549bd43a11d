import { told, toldList } from '../world/told.ts'
import type { Intent } from './intents.ts'

type Lines = ReturnType<typeof toldList>

/** What happens when there is no risk. */
export const reactions: Record<Intent, Lines> = {
  look: toldList(
    'At first there is only what ought to be there. Then you see that the dust has been arranged.; You look until things begin to look back. One of them blinks. | 起初，该有的都有。然后你发现，灰尘是摆出来的。; 你一直看，看到东西也开始看你。其中一样眨了眨眼。 | はじめは、あるべきものしか見えない。やがて、埃が並べられていると気づく。; 見ているうちに、ものが見返してくる。ひとつが、まばたきをした。',
  ),
  listen: toldList(
    'Nothing, and then the sort of quiet that has just stopped doing something.; Somebody breathes in time with you. When you hold your breath, they are a little late. | 没有声音。接着是那种刚刚停下什么事的安静。; 有人跟着你的节奏呼吸。你屏住气，那边慢了半拍。 | 何も聞こえない。それから、何かをやめたばかりの静けさ。; 誰かが、あなたに合わせて息をしている。止めると、向こうは少し遅れた。',
  ),
  talk: toldList(
    'The answer comes a little late. “That’s what you said last time,” it goes, not unkindly.; Nobody answers. But somebody has stopped chewing. | 回答来得稍晚了些。“上次你也是这么说的。”倒也不凶。; 没人回答。不过，有谁停下了嘴里的咀嚼。 | 答えは少し遅れて来る。「前にもそう言った」。意地悪な声ではない。; 誰も答えない。ただ、誰かが噛むのをやめた。',
  ),
  go: toldList(
    'The way is longer than it was, and it has the decency to look embarrassed.; You get there sooner than you should. Somebody has taken out a piece of the way. | 这段路比刚才长了，它自己也显得有点难为情。; 你到得比该到的早。有人把路抽走了一截。 | 道はさっきより長い。道のほうも、ばつが悪そうだ。; 着くのが早すぎる。誰かが道を一切れ、抜いていった。',
  ),
  take: toldList(
    'It comes away easily, as things do that want to be taken. It’s warm.; It is heavier than it looks, and it has your initials on the back. | 一拿就下来了，想被人拿走的东西都这样。它是温的。; 它比看上去沉，背面刻着你的姓名缩写。 | あっさり外れる。持っていかれたいものは、いつもそうだ。温かい。; 見た目より重い。裏に、あなたの頭文字がある。',
  ),
  fight: toldList(
    'It gives way at once, which is worse. Behind it everything holds its breath.; You hit hard and well. It says “ow”, after a while, out of politeness. | 它一下就垮了，这反倒更糟。后面的一切都屏住了气。; 你这一下又狠又准。过了一会儿，它出于礼貌说了声“哎哟”。 | あっけなく崩れる。そのほうが悪い。奥のすべてが息をひそめている。; 強く、うまく当たる。しばらくして、礼儀として「痛い」と返ってくる。',
  ),
  hide: toldList(
    'You make yourself small. Somebody beside you moves up to give you room.; You are out of sight. Then you hear them counting, quite slowly, from a hundred. | 你缩成一团。旁边有人挪了挪，给你让出地方。; 没人看得见你了。接着你听见有人在慢慢倒数，从一百开始。 | 身を縮める。隣の誰かが、場所を空けてくれる。; 見えないはずだ。すると、百から数える声がする。ゆっくりと。',
  ),
  wait: toldList(
    'Time passes. It is in no hurry, and neither is whatever is standing behind you.; You wait. So does it. It has had more practice.; Nothing happens, very close to your ear. | 时间过去了。它不着急，站在你身后的那个，也不着急。; 你等着。它也等着。它更有经验。; 什么也没发生——就在你耳边。 | 時が過ぎる。時は急がない。後ろに立っているものも、急がない。; あなたは待つ。向こうも待つ。向こうのほうが、慣れている。; 何も起こらない。あなたの耳の、すぐそばで。',
  ),
  other: toldList(
    'It is a strange thing to do, and it works, in a way: everybody stops to look.; Nobody had thought of that. Somebody makes a note. | 这么做有点怪，却也算奏效：大家都停下来看。; 谁也没想到这一招。有人记了下来。 | 妙なことをする。それはそれで効いた。皆が手を止めて見ている。; 誰も思いつかなかった手だ。誰かが書きとめる。',
  ),
}

/** How a throw of the dice went. */
export const outcomes = {
  triumph: toldList(
    'It could not have gone better, and for once somebody saw it.; For a moment you are exactly as good as you tell people. | 再顺利不过了，而且难得有人看见。; 有那么一瞬，你跟你自己吹的一样好。 | これ以上ない出来だ。しかも珍しく、見ていた人がいる。; 一瞬だけ、あなたは自分で言うとおりの腕前になる。',
  ),
  success: toldList(
    'It works. Not elegantly, but it works.; You manage, and you’re careful not to look surprised. | 成了。不漂亮，但是成了。; 你办到了，还小心地没露出惊讶。 | うまくいく。美しくはないが、うまくいく。; やりとげる。驚いた顔をしないように気をつけながら。',
  ),
  failure: toldList(
    'It doesn’t work, and it makes a noise while it doesn’t.; Almost. Almost is a cold place to stand. | 没成，而且没成的时候还弄出了响声。; 差一点。“差一点”这地方，站着挺冷。 | うまくいかない。うまくいかないうえに、音を立てる。; 惜しい。「惜しい」は、立っているには寒い場所だ。',
  ),
  disaster: toldList(
    'It goes wrong the way a dropped tray goes wrong: at length.; You will tell this differently later. For now it hurts. | 砸了，像打翻一整盘杯子那样，久久不停。; 以后你会换个讲法的。眼下，先疼着。 | お盆を落としたように失敗する。長々と。; いつか別の話し方をするだろう。今は、ただ痛い。',
  ),
} satisfies Record<string, Lines>
export type Outcome = keyof typeof outcomes

/** The next thing on a quest: what happens, and three things that one could do about it. */
const scene = (happens: string, ...options: string[]) => ({ happens: told(happens), options: options.map(told) })
export const scenes = [
  scene(
    'Round the next corner somebody has laid a table for you, and started without you. | 转过下一个拐角，有人给你摆好了桌子，已经先吃上了。 | 次の角を曲がると、誰かがあなたの食卓を整え、先に食べはじめている。',
    'I sit down and eat. | 我坐下来吃。 | 座って食べる。',
    'I ask whose table it is. | 我问这是谁的桌子。 | 誰の食卓かと尋ねる。',
    'I take the bread and go on. | 我拿上面包继续走。 | パンを取って先へ行く。',
  ),
  scene(
    'A door stands in the open without a wall. There is light under it, and the shadow of two feet. | 空地上立着一扇门，没有墙。门缝底下透着光，还有两只脚的影子。 | 壁もないところに扉が立っている。下から灯りが漏れ、二本の足の影がある。',
    'I knock. | 我敲门。 | ノックして呼ぶ。',
    'I walk round it. | 我绕到门后去。 | 裏側へ歩いて回る。',
    'I listen at the door. | 我贴着门听。 | 扉に耳をあてる。',
  ),
  scene(
    'A toll keeper the size of a cupboard holds out a hand. “One secret,” he says. “Or one tooth.” | 一个橱柜那么大的收路费的人伸出手。“一个秘密，”他说，“或者一颗牙。” | 戸棚ほどもある関守が手を出す。「秘密をひとつ」と言う。「でなければ、歯を一本」。',
    'I tell him a small secret. | 我告诉他一个小秘密。 | 小さな秘密をひとつ話す。',
    'I bluff. | 我编一个，说得像真的。 | はったりを言う。',
    'I slip past him. | 我从他身边溜过去。 | 脇をすり抜ける。',
  ),
  scene(
    'The bridge is sound. It is the river that has a few planks missing. | 桥是好的。缺了几块板的，是河。 | 橋は無事だ。板が何枚か抜けているのは、川のほうだ。',
    'I run and jump. | 我助跑，跳过去。 | 走って跳ぶ。',
    'I test it with a stone. | 我扔块石头试试。 | 石を投げて確かめる。',
    'I look for another way. | 我找找别的路。 | 別の道を探す。',
  ),
  scene(
    'A child you have never seen takes your hand. “You’re late,” it says. “The others have gone ahead.” | 一个从没见过的孩子牵住你的手。“你来晚了，”孩子说，“别人都先走了。” | 見たことのない子どもが、あなたの手を取る。「遅いよ」と言う。「みんな先に行っちゃった」。',
    'I ask who the others are. | 我问别人是谁。 | みんなとは誰かと尋ねる。',
    'I go with the child. | 我跟孩子走。 | その子と一緒に行く。',
    'I hide and watch where it goes. | 我躲起来，看它往哪儿去。 | 隠れて、行き先を見る。',
  ),
  scene(
    'At your feet lies a sword with a price tag on it. The price has been reduced, twice. | 你脚边躺着一把剑，挂着价签。降过价了，降了两回。 | 足もとに、値札のついた剣が落ちている。値下げしてある。二度も。',
    'I take the sword. | 我拿起剑。 | 剣を取る。',
    'I read the small print. | 我看看小字。 | 小さな字を読む。',
    'I leave it and go on. | 我不碰它，继续走。 | 置いたまま先へ進む。',
  ),
  scene(
    'Behind you somebody claps slowly, three times. When you turn round there is only a hat. | 身后有人慢慢地拍了三下手。你回过头，只有一顶帽子。 | 後ろで誰かがゆっくり三度、手を叩く。振り向くと、帽子だけがある。',
    'I put the hat on. | 我戴上帽子。 | 帽子をかぶる。',
    'I bow and say thank you. | 我鞠个躬，说谢谢。 | 礼をして、ありがとうと言う。',
    'I strike at the air above it. | 我朝帽子上方打一拳。 | 帽子の上の空気を殴る。',
  ),
  scene(
    'It begins to rain upwards. High above, somebody is wringing out a cloth and singing out of tune. | 雨开始往上下。高处有人在拧抹布，唱歌跑着调。 | 雨が上に向かって降りだす。高いところで誰かが布を絞り、調子はずれに歌っている。',
    'I shout up to them. | 我朝上面喊。 | 上に向かって叫ぶ。',
    'I climb after the rain. | 我跟着雨往上爬。 | 雨を追って登る。',
    'I drink some of it. | 我喝一口雨。 | 雨を飲んでみる。',
  ),
  scene(
    'The guards are asleep, all but one, and she is writing a letter. “How do you spell ‘nevertheless’?” she asks. | 守卫都睡着了，只有一个醒着，在写信。“‘尽管如此’的‘尽’怎么写？”她问。 | 番兵は眠っている。ひとりを除いて。彼女は手紙を書いている。「『それでも』って、どう書くんだっけ」と聞く。',
    'I tell her. | 我告诉她。 | 教えると話しかける。',
    'I sneak past while she writes. | 我趁她写字溜过去。 | 書いている間に忍び足で通る。',
    'I look at whom the letter is for. | 我看看信是写给谁的。 | 宛名を見る。',
  ),
  scene(
    'And there it is, what you came for. It’s smaller than in the songs, and it is looking at you. | 它就在那儿，你为之而来的东西。比歌里唱的小，而它正看着你。 | そこにある。あなたが求めて来たものが。歌にあるより小さく、こちらを見ている。',
    'I speak to it. | 我对它说话。 | 話しかける。',
    'I take it. | 我拿起它。 | 手に取る。',
    'I turn back, just this once. | 我回头走，就这一次。 | 一度だけ、引き返す。',
  ),
]

export const finds = toldList(
  'a coin with two tails; half a map; a whistle that only dogs obey; somebody else’s luck, folded small; a spoon that has seen things | 一枚两面都是反面的硬币; 半张地图; 只有狗听话的哨子; 别人的运气，叠得小小的; 一把见过世面的勺子 | 裏しかない硬貨; 半分の地図; 犬だけが従う笛; 小さく畳んだ、誰かの運; いろいろ見てきた匙',
)
export const words = {
  prompt: told('What do you do? | 你怎么做？ | どうする？'),
  roll: told('This could go either way. Let the dice say. | 这事两说。让骰子来定吧。 | どちらに転ぶかわからない。賽に聞こう。'),
  rollFor: told('Roll for it, or try something else. | 掷骰，或者换个办法。 | 賽を振るか、別の手を試すか。'),
  solved: told(
    'The pieces lie side by side now, and they fit. You could leave it there. Nobody ever has. | 碎片现在排在一起，严丝合缝。你大可以就此打住。可从来没人打住过。 | 欠片がそろい、ぴたりと合う。ここでやめてもいい。やめた者は、まだいない。',
  ),
  hidden: told(
    'It stays hidden. Whatever is hiding it has begun to enjoy itself. | 它还藏着。把它藏起来的那个，开始觉得有趣了。 | 隠れたままだ。隠しているものが、楽しみはじめている。',
  ),
  health: told('Health | 体力 | 体力'),
  way: told('The way | 路程 | 道のり'),
  bag: told('In the bag | 行囊 | 持ち物'),
  spotHidden: told('Spot Hidden | 侦查 | 目星'),
  listen: told('Listen | 聆听 | 聞き耳'),
  askAround: told('I ask whoever is nearest. | 我问离得最近的人。 | いちばん近くの人に尋ねる。'),
  waitAndSee: told('I wait and see what happens. | 我等着，看会怎样。 | 何が起きるか待ってみる。'),
}
