import { told } from '../../told.ts'
import { core, extra, heard, type Plot, place, seen } from './types.ts'

export const lighthouse: readonly Plot[] = [
  {
    places: [
      place(
        'The keeper’s kitchen | 守塔人的厨房 | 灯台守の台所',
        'A kettle, a clock, and a floor that somebody has just wiped. | 一把水壶，一座钟，还有刚擦过的地板。 | やかんと時計、拭いたばかりの床。',
      ),
      place('The jetty | 栈桥 | 桟橋', 'Wet planks, one rope, no boat. | 湿木板，一根缆绳，没有船。 | 濡れた板、綱が一本、舟はない。'),
    ],
    clues: [
      core(
        0,
        'Two wet cups | 两只湿杯子 | 濡れた茶碗ふたつ',
        'I look through the kitchen. | 我在厨房里找一找。 | 台所を調べる。',
        'Two cups stand upside down on the rack, still wet. The log says that the last keeper lived here alone, and left eleven years ago. | 沥水架上倒扣着两只杯子，还是湿的。日志上写着：末任守塔人独居于此，十一年前离开。 | 水切り籠に茶碗がふたつ、伏せてある。まだ濡れている。日誌によれば、最後の灯台守は独り暮らしで、十一年前に去った。',
      ),
      seen(
        1,
        'The ferryman’s rope | 摆渡人的缆绳 | 渡し守の綱',
        'I go back and look at the jetty. | 我回栈桥看看。 | 桟橋へ戻って調べる。',
        'The rope has been cut, not untied. The knife was left on the post, politely, with its handle towards you. | 缆绳是割断的，不是解开的。刀留在木桩上，刀柄很有礼貌地朝着你。 | 綱はほどかれたのではなく、切られている。小刀は杭の上に、行儀よく柄をあなたのほうへ向けて置いてある。',
      ),
      extra(
        0,
        'Nine seconds | 九秒 | 九秒',
        'I time the light by my pulse. | 我数着脉搏给灯计时。 | 脈で灯の間隔を測る。',
        'Eleven, eleven, nine. The short turn comes whenever somebody stands behind the glass. | 十一，十一，九。每当有人站到玻璃后面，就会短那么一圈。 | 十一、十一、九。短い一周が来るのは、硝子の向こうに誰かが立つときだ。',
      ),
    ],
  },
  {
    opening: told(
      'The cellar smells of lamp oil, and the lamp has been electric since 1911. Forty cans stand along the wall. Thirty-nine are full. The fortieth is warm. Above you somebody sets one foot on the iron stair, and waits to see whether you heard. | 地窖里一股灯油味，可这灯从 1911 年起就用电了。墙边立着四十只油桶，三十九只是满的，第四十只是温的。头顶，有人把一只脚踩上铁梯，停住，想看看你听见没有。 | 地下室は灯油の匂いがする。灯は一九一一年から電気なのに。壁ぎわに缶が四十。三十九は満杯。四十個めは、温かい。頭上で誰かが鉄の階段に片足をかけ、聞こえたかどうか、待っている。',
    ),
    places: [
      place(
        'The oil cellar | 油窖 | 油の貯蔵庫',
        'Forty cans, one of them warm. | 四十只油桶，有一只是温的。 | 缶が四十。ひとつは温かい。',
      ),
      place(
        'The iron stair | 铁梯 | 鉄の階段',
        'It goes up further than the tower does. | 它比塔还高出一截。 | 塔より少し高くまで続いている。',
      ),
    ],
    clues: [
      core(
        0,
        'The delivery book | 送货簿 | 納品帳',
        'I read the delivery book. | 我翻开送货簿。 | 納品帳を読む。',
        'Oil comes every Thursday. It is signed for in your handwriting, and the signature gets better over the years. | 灯油每星期四送到。签收的是你的笔迹，而且一年比一年写得好。 | 油は毎週木曜に届く。受け取りの署名はあなたの字で、年ごとに上手くなっている。',
      ),
      heard(
        1,
        'Somebody else’s steps | 别人的脚步 | もうひとりの足音',
        'I climb, and count the steps. | 我往上爬，数着台阶。 | 段を数えながら上る。',
        'You stop at forty. The steps go on to forty-three. Then three of them come back down, so as not to be rude. | 你停在第四十级。脚步声走到了四十三。然后又退下来三级，免得失礼。 | あなたは四十段で止まる。足音は四十三まで行く。それから、失礼のないように三段下りてくる。',
      ),
      extra(
        0,
        'A child’s drawing | 孩子的画 | 子どもの絵',
        'I move the fortieth can. | 我挪开第四十只油桶。 | 四十個めの缶をどかす。',
        'Behind it a drawing is pinned to the wall: the tower, the sea, and two people inside the lamp. One of them wears your coat. | 后面的墙上钉着一幅画：塔，海，灯里站着两个人。其中一个穿着你的外套。 | 裏の壁に絵が留めてある。塔と海、灯の中に人がふたり。ひとりは、あなたの外套を着ている。',
      ),
    ],
  },
  {
    opening: told(
      'The lamp room is as hot as an oven. There is no horizon any more, only the beam, going round like somebody looking for their glasses. It passes over you, and stops. The switch is where the council said it would be. Somebody has worn it smooth. | 灯室热得像烤炉。海平线没有了，只剩光束一圈圈转着，像谁在找自己的眼镜。它扫过你，停住了。开关就在议会说的那个地方，已经被谁摸得光溜溜的。 | 灯室は窯のように暑い。水平線はもうない。光だけが、眼鏡を探す人のように回っている。あなたの上を過ぎ、止まる。スイッチは議会の言った場所にある。誰かの指で、つるつるに擦り減っている。',
    ),
    places: [
      place(
        'The lamp room | 灯室 | 灯室',
        'A lens as tall as you, and one switch. | 一块和你一般高的透镜，一个开关。 | 背丈ほどのレンズと、スイッチがひとつ。',
      ),
      place(
        'The gallery | 塔顶回廊 | 回廊',
        'Wind, a railing, and the whole sea listening. | 风，栏杆，还有整片听着的海。 | 風と手すり、耳をすます海。',
      ),
    ],
    clues: [
      core(
        0,
        'The name in the lens | 透镜里的名字 | レンズの中の名',
        'I look into the lens. | 我朝透镜里看。 | レンズを覗く。',
        'A name is scratched into the glass where only the light can read it. It isn’t yours. It is the one you were nearly given. | 玻璃上刻着一个名字，只有光读得到。那不是你的名字，是你差一点就叫了的那个。 | 光にしか読めない場所に、名前が刻んである。あなたの名ではない。もう少しで付けられるはずだった名だ。',
      ),
      seen(
        1,
        'The boat that is still out | 还没回来的船 | まだ戻らない舟',
        'I follow the beam out to sea. | 我顺着光束望向海上。 | 光の先の海を見る。',
        'At the very end of the beam a small boat is rowing. It has been rowing for eleven years. Every nine seconds it gets a little nearer. | 光束尽头，一条小船在划。它已经划了十一年。每隔九秒，就近一点点。 | 光のいちばん端で、小舟が漕いでいる。十一年漕いでいる。九秒ごとに、少しだけ近づく。',
      ),
      extra(
        0,
        'The keeper’s last page | 守塔人的最后一页 | 灯台守の最後の頁',
        'I search the keeper’s coat. | 我翻翻守塔人的外套。 | 灯台守の外套を探る。',
        '“Whoever comes to switch it off will want to,” it says. “Let them. Then look how dark it gets, and who is standing there.” | 上面写着：“来关灯的人，会很想关。让他关。然后看看有多黑，看看谁站在那儿。” | 「消しに来た者は、消したくなる。消させてやれ。それから、どれほど暗いか、そこに誰が立っているかを見ろ」とある。',
      ),
    ],
  },
]
