import type { Lives } from './life.ts'

export const north: Lives = {
  'astrid-frostborn': {
    does: 'Challenging a mountain. It hasn’t moved, so I’m ahead. | 在跟一座山较量。它一动没动，目前我领先。 | 山に挑んでいるところだ。向こうは動かん。今のところ私の勝ちだ。',
    likes:
      'Burnt porridge, honest bruises, and the bear. Don’t tell the bear. | 糊了的粥、实打实的淤青，还有那头熊。别告诉熊。 | 焦げた粥と、正直な青あざ。それと、あの熊だ。熊には言うな。',
    fears:
      'The day somebody lets me win. I think it may have been Tuesday. | 怕有人故意让我赢。恐怕上星期二就是。 | 誰かがわざと負けてくれる日だ。火曜がそうだった気がする。',
    home: 'A longhouse on the fjord. Six brothers, one bear, no doors left on their hinges. | 峡湾边的长屋。六个兄弟，一头熊，没有一扇门还挂在门框上。 | 峡湾の長屋だ。兄弟六人に熊一頭。まともについている扉は、もうない。',
    leaves:
      'First one there! …No. You go ahead. I’ll practise being second. | 看谁先到！……不，你先走。我练习当第二。 | 先に着いたほうが……いや。先に行け。私は二番の稽古をする。',
  },
  'winter-hush': {
    does: 'Walking. You walk, so I walk. | 走路。你走，我就走。 | 歩いている。おまえが歩くから。',
    likes: 'The song you hum when you think I sleep. | 你以为我睡着时哼的那首歌。 | わたしが眠ったと思って、おまえが口ずさむ歌。',
    fears: 'Fire that nobody sits beside. | 没人守着的火。 | そばに誰もいない火だ。',
    home: 'It moves. Tonight it is this side of your sledge. | 会挪地方。今晚，在你雪橇的这一侧。 | 動く。今夜は、おまえの橇のこちら側だ。',
    leaves: 'I will go in front. Step where I step. | 我走前面。踩着我的脚印。 | 前を行く。わたしの足跡を踏め。',
  },
  'lysander-greenbow': {
    does: 'I’m keeping an arrow company. It doesn’t know yet whom it’s for. | 在陪一支箭。它还不知道自己是给谁的。 | 矢のお守りをしています。誰のための矢か、本人もまだ知りません。',
    likes:
      'Rain that begins in the next valley. It gives you time to be glad. | 从隔壁山谷下起的雨。来得及让人先高兴一会儿。 | 隣の谷から始まる雨です。嬉しくなるのに、間に合いますから。',
    fears:
      'That I’ve already met that friend, and said only “mind the step”. | 怕那位朋友我早就见过了，却只说了句“当心脚下”。 | その友にもう会っていて、「足元に気をつけて」としか言わなかったことです。',
    home: 'The third birch after the quiet begins. | 从安静开始的地方数起，第三棵白桦。 | 静かになってから、三本目の白樺です。',
    leaves:
      'Gladly. We’ll be there before evening, or in a year. I’m told there’s a difference. | 乐意之至。傍晚前能到，要不就是一年后。听说这两样不太一样。 | 喜んで。夕方までには着きます。でなければ一年後に。違いがあるそうですね。',
  },
  'old-mossback': {
    does: 'Waiting. It is going well. | 在等。进展顺利。 | 待っている。順調だ。',
    likes:
      'Slow rain. Small feet. A voice I have in this ear. | 慢慢下的雨。小小的脚。还有这只耳朵里的一个声音。 | ゆっくりの雨。小さな足。この耳にある、ひとつの声。',
    fears:
      'That he came while I blinked. I blinked once, in spring. | 怕他来的时候，我正好眨了眼。春天里，我眨过一回。 | まばたきの間に、来てしまわれたことだ。春に一度、した。',
    home: 'Here. I was hills for a while, but it was still here. | 这里。有阵子我是一片山，可还是这里。 | ここだ。しばらく丘だったが、それでも、ここだった。',
    leaves:
      'I was told to wait. But climb up to the shoulder. From there you can see it, and I can feel you looking. | 他叫我在这儿等。不过你爬到我肩上来吧，从那儿望得见。你在望，我也能觉着。 | 待てと言われている。だが、肩に登るといい。そこから見える。見ているおまえが、わしにもわかる。',
    bound: true,
  },
}
