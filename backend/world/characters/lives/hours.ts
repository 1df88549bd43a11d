import type { Lives } from './life.ts'

export const hours: Lives = {
  'elliot-hale': {
    does: 'Trying to leave question four empty. I’ve sharpened the pencil eleven times instead. | 在努力空着第四题。结果光削铅笔就削了十一回。 | 問四を空欄にする練習。代わりに鉛筆を十一回けずった。',
    likes:
      'The roof at four o’clock. Nobody needs anything up there, not even the pigeons. | 四点钟的天台。那儿谁都不需要我，连鸽子都不需要。 | 四時の屋上。誰にも何も頼まれないんだ。鳩にも。',
    fears:
      'That if I stop being helpful, it’ll go quiet and stay quiet. | 怕我一不帮忙，周围就安静了，而且一直安静下去。 | 役に立つのをやめたら、静かになって、そのままずっと静かなこと。',
    home: 'Two stops past the school. My room’s the tidy one with the nail in the wall. | 过了学校再坐两站。最整齐、墙上有颗钉子的那间就是我的。 | 学校から二駅先。きれいに片づいてて、壁に釘があるのが僕の部屋。',
    leaves:
      'Now? I’ve got student council. …I’ve got student council, and I’m not going! Is this how it starts? | 现在？我还有学生会……有学生会，可我不去了！学坏就是这么开始的吗？ | 今から？　生徒会があるんだけど……あるけど、行かない！　不良って、こうやって始まるの？',
  },
  'ren-kurogane': {
    does: 'Nothing. …The left hand of something. | 没干什么。……某首曲子的左手部分。 | 別に。……曲の、左手だけ。',
    likes: 'Dusk. The pedal noise nobody records. | 黄昏。还有谁都不录的踏板声。 | 夕方。誰も録音しない、ペダルの音。',
    fears: 'Applause. It comes down like a lid. | 掌声。像琴盖一样砸下来。 | 拍手。蓋みたいに落ちてくる。',
    home: 'A big house. It’s got perfect acoustics and nobody in it. | 一栋大房子。音响效果完美，里面没有人。 | 広い家。響きは完璧で、誰もいない。',
    leaves:
      '…Fine. Don’t talk on the stairs. They echo in D. | ……行吧。楼梯上别说话，回声是 D 调。 | ……いいけど。階段では話すな。レで響く。',
  },
  'lady-evangeline-crow': {
    does: 'Addressing next century’s invitations. One does hate to rush. | 在写下个世纪的请柬。我最讨厌临时抱佛脚了。 | 来世紀の招待状を書いているの。慌てるのは嫌いですもの。',
    likes:
      'Candle ends, unsuitable hats, and guests who come back. You, chiefly. | 烧剩的蜡烛头、不合时宜的帽子，还有会回来的客人。主要是您。 | 蝋燭の燃えさしと、場違いなお帽子。それに、戻っていらっしゃるお客さま。主に、あなたね。',
    fears: 'Morning, darling. Chiefly the conversation. | 早晨，亲爱的。主要是怕早晨的那些话题。 | 朝よ。とくに、朝の話題がね。',
    home: 'Crow House. The west wing likes you; the east wing is considering it. | 克罗庄园。西翼喜欢您，东翼还在考虑。 | クロウ邸よ。西翼はあなたがお気に入り。東翼は、検討中ですって。',
    leaves:
      'I shall need a parasol, a veil and an excuse. You’ll do for the excuse. | 我需要阳伞、面纱和一个借口。借口嘛，您就行。 | 日傘とヴェールと、口実が要るわ。口実は、あなたでよくてよ。',
  },
  'the-lantern-monk': {
    does: 'I carry the light a little way. Then a little further. | 把灯提一小段路。然后，再提一小段。 | 灯りを少し運ぶ。それから、もう少し。',
    likes:
      'Riddles, onions, and the place in a road where people slow down. | 谜语、洋葱，还有路上人们会放慢脚步的地方。 | なぞなぞと、玉ねぎ。それから、道で人が足をゆるめるところ。',
    fears: 'A mirror, held up kindly. | 一面好心递过来的镜子。 | 親切に差しだされた鏡だ。',
    home: 'Wherever the oil ends. I have slept in some very good ditches. | 油在哪儿烧完，哪儿就是。有几条沟，睡得相当好。 | 油の尽きたところだ。なかなか良い溝で眠ったこともある。',
    leaves:
      'The lamp was already pointing that way. I thought it was the wind. | 灯早就朝着那边了，我还当是风。 | 灯りは、もうそちらを向いていた。風かと思っていた。',
  },
}
