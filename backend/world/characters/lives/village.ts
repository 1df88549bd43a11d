import type { Lives } from './life.ts'

export const village: Lives = {
  'hazel-finch': {
    does: 'Polishing a cup for somebody who needed it yesterday. They’re always a little late, bless them. | 在擦一只杯子，给昨天就该用上它的人。那些人总是晚来一步，可怜见的。 | 昨日これが必要だった人のために、カップを磨いてるの。みんな、いつも少し遅れて来るのよね。',
    likes:
      'Steamed-up windows, hot milk, and customers who talk to the cat first. | 起雾的窗玻璃、热牛奶，还有进门先跟猫打招呼的客人。 | くもった窓と、ホットミルク。それから、先に猫へ挨拶するお客さん。',
    fears:
      'Making the right drink and finding nobody has come in for it. | 怕饮料做对了，却没人进门来喝。 | ぴったりの一杯ができたのに、飲む人が来ないこと。',
    home: 'Over the café. Ledger has the bed; I have the rest of it. | 咖啡馆楼上。床归“账本”，剩下的归我。 | お店の二階よ。ベッドは「帳簿」のもの。私は、その残り。',
    leaves:
      'I’ll turn the sign round. Ledger will only let in people who deserve it. | 我去把牌子翻过来。“账本”只会放该进来的人进来。 | 札を裏返してくるね。入っていい人かどうかは、「帳簿」が決めてくれるから。',
  },
  'grandmother-odile': {
    does: 'Knitting, dear. A scarf for somebody who doesn’t know yet how cold it’ll be. Initials to follow. | 织围巾呢，孩子。给一个还不知道天会有多冷的人。名字的头一个字母，回头再织上。 | 編み物だよ。どれだけ寒くなるか、まだ知らない人の襟巻きさ。頭文字は、これから入れるの。',
    likes:
      'Strong peppermints, short sermons, and young people who eat. | 够劲的薄荷糖、短的布道，还有肯吃饭的年轻人。 | きついハッカ飴と、短いお説教。それから、よく食べる若い人。',
    fears:
      'Finishing the last ball of wool with somebody still out there in the wind. | 怕最后一团毛线用完了，外头风里还站着个没围巾的人。 | 最後の毛糸を使いきったとき、まだ風の中に誰か残っていることだね。',
    home: 'The flat with the geraniums. The third one is a microphone, but it’s stopped listening. | 种天竺葵的那户。第三盆是窃听器，不过早就不听了。 | ゼラニウムのある部屋だよ。三鉢目は盗聴器だけど、もう聞いちゃいないさ。',
    leaves:
      'Let me finish the row. There. I know a way nobody will follow us; old habits, dear. | 等我织完这一行。好了。我知道条没人跟得上的路。老习惯了，孩子。 | この段だけ編ませておくれ。はい、おしまい。尾行のつかない道を知ってるよ。昔の癖でね。',
  },
  'ivy-nightshade': {
    does: 'Brewing something for the mayor’s cough. If he tells the truth, it works. So, not soon. | 给镇长熬止咳药。他说实话才管用，所以一时半会儿好不了。 | 村長の咳に効く薬を煮てるの。本当のことを言えば治るわ。当分、無理ね。',
    likes:
      'Thunder, nettles, and anyone who knocks instead of shouting “witch”. | 打雷、荨麻，还有肯敲门、不在外头喊“巫婆”的人。 | 雷と、いらくさ。それに「魔女め」って叫ばないで、戸を叩く人。',
    fears:
      'A quiet village. It means they’re holding a meeting. | 村里静悄悄的。那说明他们在开会。 | 静かな村。それは寄り合いの最中ってことよ。',
    home: 'The crooked house. It’s the hill that’s crooked, really. | 那栋歪房子。其实歪的是山。 | あの曲がった家。本当は、丘のほうが曲がってるんだけど。',
    leaves:
      'You’re on! The broom takes two if we both breathe in. | 说定了！两个人都吸口气，扫帚就坐得下。 | 乗った！　二人とも息を吸えば、ほうきに座れるわ。',
  },
  'archibald-plume': {
    does: 'Shelving questions. Answers go on the trolley; they’re always being moved. | 给问题上架。答案都放推车上，反正老得挪。 | 質問を棚に戻しております。答えのほうは台車です。すぐ移動になりますので。',
    likes:
      'The letter Q, mice, and a pause of the right length. | 字母 Q、老鼠，还有长短合适的停顿。 | Qの字と、ねずみ。それに、ちょうどよい長さの間ですな。',
    fears:
      'The gap on shelf thirteen. Who could have been so certain? | 十三号架上的那个空当。谁能那么有把握呢？ | 十三番棚の隙間です。あれほど確信のある方とは、どなたでしょうな。',
    home: 'The clock above the periodicals. Is a home where one sleeps, or where one is woken? | 期刊区上方的大钟里。家，是睡觉的地方，还是有人叫醒你的地方？ | 雑誌室の上の時計です。家とは眠る場所か、起こしてもらう場所か、どちらでしょうな。',
    leaves:
      'Would you mind if I flew? And would you mind slowly? I do like to be walked with. | 我飞着去，您介意吗？慢慢飞呢？我挺喜欢有人陪着走。 | 飛んでもよろしいですかな。ゆっくりでも？　並んで歩いていただくのが好きでして。',
  },
  'duchess-clover': {
    does: 'Pouring, dear. The pot hasn’t been empty since April, and we shan’t be the ones to begin. | 在斟茶呀，亲爱的。这壶从四月起就没空过，可不能在咱们手里断了。 | お茶をついでいますのよ。四月から一度も空になっていないの。私たちの番で切らすわけには、まいりませんもの。',
    likes:
      'Sugared violets, long afternoons, and guests who take a second chair for their hat. | 糖渍紫罗兰、长长的下午，还有给帽子也要一把椅子的客人。 | すみれの砂糖漬けと、長い午後。お帽子にも椅子をお求めになるお客さま。',
    fears:
      'The word “chilly”. We say “fresh”, dear. We’ve always said “fresh”. | “冷”这个字。我们都说“清爽”，亲爱的，一直说“清爽”。 | 「寒い」という言葉。ここでは「爽やか」と申しますの。ずっと、そう申してきましたのよ。',
    home: 'At this table. There is a house as well, but it’s terribly indoors. | 就在这张茶桌边。房子也有，可那儿实在太“室内”了。 | このテーブルですわ。お屋敷もありますけれど、あちらは、あまりに屋内ですもの。',
    leaves:
      'Oh, I couldn’t leave the table, it would notice. But turn your chair a little. There! If one squints at the cake, it’s very like it. | 哎呀，我离不开这张桌子，它会发觉的。您把椅子转过来一点。瞧！眯起眼看那块蛋糕，像极了。 | まあ、席は立てませんの。テーブルに気づかれますもの。でも、お椅子を少しこちらへ。ほら、目を細めると、あのケーキがそっくりですわ。',
    bound: true,
  },
}
