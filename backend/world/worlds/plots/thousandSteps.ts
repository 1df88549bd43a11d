import { told } from '../../told.ts'
import { core, extra, heard, type Plot, place, seen } from './types.ts'

export const thousandSteps: readonly Plot[] = [
  {
    places: [
      place(
        'The first landing | 第一处平台 | 最初の踊り場',
        'A bench, a water bowl, and a list of rules in a child’s writing. | 一条长凳，一碗水，一张孩子写的规矩。 | 長椅子と水の鉢、子どもの字の決まりごと。',
      ),
      place(
        'The fox’s step | 狐狸坐的那一级 | 狐の段',
        'Crumbs, and three hairs the colour of persimmons. | 饭粒，还有三根柿子色的毛。 | ごはん粒と、柿色の毛が三本。',
      ),
    ],
    clues: [
      core(
        0,
        'The rules | 规矩 | 決まりごと',
        'I read the rules. | 我读读规矩。 | 決まりごとを読む。',
        '“One: say it out loud. Two: carry somebody else’s as well. Three: no pushing.” Under it, two hundred visitors have written their thanks. | “一，大声说出来。二，再帮别人捎一个。三，不许推。”下面有两百位香客写了谢谢。 | 「一、声に出す。二、だれかのも一緒に持つ。三、押さない」。その下に、二百人がお礼を書いている。',
      ),
      seen(
        1,
        'A folded wish | 叠好的愿望 | 畳まれた願い',
        'I look under the fox’s tail. | 我看看狐狸尾巴底下。 | 狐のしっぽの下を見る。',
        'A slip of paper, folded small. “For my brother’s knee,” it says. She has been sitting on it so that the wind won’t take it. | 一张叠得小小的纸：“保佑我哥的膝盖。”她一直坐在上面，免得被风吹走。 | 小さく畳んだ紙。「兄の膝がよくなりますように」。風に飛ばされないように、彼女がずっと座っていたのだ。',
      ),
      extra(
        0,
        'The good water | 好喝的水 | おいしい水',
        'I taste the water. | 我尝一口水。 | 水を飲んでみる。',
        'Cold, and very slightly of plums. Your knees feel as they did when you were nine. | 冰凉，带一丝梅子味。你的膝盖，仿佛回到了九岁。 | 冷たくて、かすかに梅の味。膝が、九つの頃に戻ったようだ。',
      ),
    ],
  },
  {
    opening: told(
      'Five hundred. The cicadas have changed key. An old man sits on the step with a teapot and an empty cup. He has been coming down since spring, he says, but people keep stopping to talk. “Yours is a heavy one,” he adds, and means the wish. | 第五百级。蝉换了个调。台阶上坐着一位老人，一把茶壶，一只空杯。他说自己从春天就开始下山了，可总有人停下来聊天。“你这个挺沉。”他又说。他指的是愿望。 | 五百段。蝉の調子が変わった。老人が急須と空の茶碗を置いて座っている。春から下りているのだが、皆が立ち止まって話しかけるという。「重いのを持っているね」。願いのことだ。',
    ),
    places: [
      place(
        'The tea step | 喝茶的那一级 | お茶の段',
        'The tea stays hot as long as somebody listens. | 只要有人听，茶就一直是热的。 | 誰かが聞いているかぎり、お茶は冷めない。',
      ),
      place(
        'The turning place | 掉头的地方 | 引き返す場所',
        'Six hundred steps up. Many footprints end here, and most of them look cheerful. | 第六百级。许多脚印在这儿打住，多半看着挺高兴。 | 六百段め。多くの足跡がここで終わる。たいてい、楽しそうに。',
      ),
    ],
    clues: [
      core(
        0,
        'What the old man carries | 老人带着的东西 | 老人の荷物',
        'I ask the old man what he carries. | 我问老人带着什么。 | 老人に、何を持っているのか聞く。',
        '“Nothing, now,” he says. “I went up with forty years of being right.” He pours you the whole pot. | “现在什么也没有了，”他说，“上山的时候，我背着四十年的‘我没错’。”他把整壶茶都倒给了你。 | 「今は何も」と彼は言う。「登るときは、四十年分の『私が正しい』を背負っていた」。急須を空になるまで注いでくれる。',
      ),
      heard(
        1,
        'Somebody’s song | 谁的歌 | だれかの歌',
        'I listen to the wind at the turning place. | 我在掉头的地方听风。 | 引き返す場所で、風に耳をすます。',
        'Further up somebody is singing the song your grandmother hummed over the dishes. They have got the third line wrong in the same way. | 上头有人在唱外婆洗碗时哼的那首歌。第三句也唱错了，错得一模一样。 | もっと上で、祖母が皿を洗いながら歌っていた歌がする。三行めを、同じように間違えて。',
      ),
      extra(
        0,
        'The second cup | 第二只杯子 | ふたつめの茶碗',
        'I look at the empty cup. | 我看看那只空杯。 | 空の茶碗を見る。',
        'It has your family’s chip in the rim. “It came down by itself,” says the old man. “Cups do.” | 杯沿上有个豁口，跟你家那只一样。“它自己下山来的，”老人说，“杯子嘛，都这样。” | 縁に、あなたの家のと同じ欠けがある。「ひとりで下りてきたんだ」と老人。「茶碗は、そういうものさ」。',
      ),
    ],
  },
  {
    opening: told(
      'Nine hundred and ninety-nine. There is no thousandth step. There is a view, a small shrine with its door ajar, and the fox, who got here first and has kept you the last rice ball. The sun is about to touch the sea. “Now,” she says, “don’t blink.” | 第九百九十九级。没有第一千级。只有一片风景，一座虚掩着门的小神龛，和那只狐狸。她先到了，还给你留了最后一个饭团。太阳就要碰到海了。“听好，”她说，“别眨眼。” | 九百九十九段。千段めは、ない。あるのは眺めと、扉の少し開いた小さな祠と、先に着いた狐。最後のおにぎりを取っておいてくれた。日が海に触れようとしている。「さあ」と狐が言う。「まばたきしないでね」。',
    ),
    places: [
      place(
        'The view | 风景 | 眺め',
        'Your house is down there. Somebody has put the light on. | 你家就在下面。有人把灯打开了。 | 下にあなたの家が見える。誰かが灯りをつけた。',
      ),
      place('The shrine | 神龛 | 祠', 'Barely room for one wish at a time. | 一次只放得下一个愿望。 | 願いがひとつ、やっと入る広さ。'),
    ],
    clues: [
      core(
        1,
        'The visitors’ book | 留言簿 | 参拝帳',
        'I open the shrine’s door. | 我推开神龛的门。 | 祠の扉を開ける。',
        'Inside is no god, but a book. Every wish that was ever carried up for somebody else has been ticked off, in a paw-shaped ink. | 里面没有神，只有一本簿子。凡是替别人捎上来的愿望，都打了勾，勾是爪印形的。 | 中にいるのは神さまではなく、帳面だ。だれかのために運ばれた願いには、みな印がついている。肉球の形の印が。',
      ),
      seen(
        0,
        'The thousandth step | 第一千级 | 千段め',
        'I watch the place where the sun goes down. | 我盯着太阳落下的地方。 | 日の沈むところを見つめる。',
        'For as long as the last light lies on the sea, there is one more step, and it leads home. It is exactly as wide as two people. | 最后一道光铺在海上的时候，多出了一级台阶，通向家里。宽窄正好够两个人走。 | 最後の光が海に伸びているあいだだけ、もう一段ある。家へ続いている。ちょうど、ふたりで並べる幅で。',
      ),
      extra(
        0,
        'The last rice ball | 最后一个饭团 | 最後のおにぎり',
        'I share the rice ball with the fox. | 我和狐狸分饭团。 | おにぎりを狐と分ける。',
        'She takes the bigger half and looks guilty, and then she gives you the plum. It is the best part. You both know it. | 她拿了大的那一半，有点心虚，又把梅子给了你。那是最好吃的部分。你们俩都知道。 | 狐は大きいほうを取り、ばつの悪い顔をして、梅干しをくれる。いちばんおいしいところだ。ふたりとも知っている。',
      ),
    ],
  },
]
