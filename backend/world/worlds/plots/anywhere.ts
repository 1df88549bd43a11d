import { told } from '../../told.ts'
import { core, extra, heard, type Plot, place, seen } from './types.ts'

const arrival = place(
  'Where it began | 开始的地方 | はじまりの場所',
  'Everything stands as you found it, except for one thing. | 一切都和你来时一样，只有一样不同。 | 何もかも来たときのまま。ひとつを除いて。',
)
const corner = place(
  'Where nobody goes | 没人去的地方 | 誰も行かない場所',
  'People lower their voices here without knowing why. | 人们到了这里会压低声音，自己也不知道为什么。 | ここへ来ると、誰もがわけもなく声を落とす。',
)

/** What can be found in every story that has no clues of its own. */
export const anywhere: readonly Plot[] = [
  {
    places: [arrival, corner],
    clues: [
      core(
        0,
        'A second set of footprints | 第二串脚印 | もう一組の足跡',
        'I look at the floor. | 我看看地面。 | 床を見る。',
        'Two sets of footprints lead here. One is yours. The other one fits you better. | 两串脚印通到这里。一串是你的。另一串更合你的脚。 | 足跡が二組、ここへ続いている。ひとつはあなたの。もうひとつのほうが、あなたの足に合う。',
      ),
      seen(
        0,
        'A letter in your hand | 你笔迹的信 | あなたの字の手紙',
        'I go through my own pockets. | 我翻翻自己的口袋。 | 自分のポケットを探る。',
        'There is a letter that wasn’t there this morning. The handwriting is yours. “Don’t trust whoever is kind first,” it says. | 里面多了一封信，今早还没有。是你的笔迹：“别相信第一个对你好的人。” | 今朝はなかった手紙がある。あなたの字だ。「最初に親切にした者を信じるな」とある。',
      ),
      extra(
        1,
        'A warm key | 一把温热的钥匙 | 温かい鍵',
        'I ask who was here before me. | 我问，在我之前来的是谁。 | 先に来ていたのは誰かと聞く。',
        '“Nobody,” comes the answer, a little too fast. On the spot where nobody stood lies a key. It is still warm. | “没人。”回答来得稍快了些。没人站过的地方躺着一把钥匙，还是温的。 | 「誰も」。答えが少し早すぎる。誰も立っていなかった場所に、鍵が落ちている。まだ温かい。',
      ),
    ],
  },
  {
    opening: told(
      'Something has changed while you weren’t looking. It takes you a moment. Everybody here has moved one place to the left, and the place beside you is free. It wasn’t free before. | 你没留神的时候，有什么变了。你过了一会儿才看出来：这里的每个人都往左挪了一个位子，而你旁边那个位子空着。刚才它没空。 | 目を離したすきに、何かが変わった。気づくまでに少しかかる。全員がひとつずつ左へずれ、あなたの隣が空いている。さっきまで、空いていなかった。',
    ),
    places: [arrival, corner],
    clues: [
      core(
        0,
        'Tomorrow’s photograph | 明天的照片 | 明日の写真',
        'I look at what lies on the free place. | 我看看空位上放着什么。 | 空いた席に置かれたものを見る。',
        'It is a photograph of this very moment. In it you are looking at a photograph. Behind you stands somebody who isn’t there yet. | 是一张照片，拍的就是此刻。照片里，你正看着一张照片。你身后站着一个人，而那人现在还没来。 | まさに今この瞬間の写真だ。写真の中で、あなたは写真を見ている。後ろに誰かが立っている。まだ、来ていない誰かが。',
      ),
      heard(
        1,
        'The missing minute | 少掉的一分钟 | 消えた一分',
        'I listen for what has stopped. | 我听听，是什么声音停了。 | 何の音がやんだのか、耳をすます。',
        'It was a clock. It goes on again now, one minute late. Everybody can say where they were, and every answer is exactly one minute short. | 是一座钟。它又走起来了，慢了一分钟。人人都说得出自己当时在哪儿，每个回答都刚好少一分钟。 | 時計だ。一分遅れて、また動きだす。みな自分のいた場所を言える。そしてどの答えも、ちょうど一分足りない。',
      ),
      extra(
        0,
        'A name crossed out twice | 划掉两次的名字 | 二度消された名前',
        'I ask to see the list. | 我要求看看名单。 | 名簿を見せてほしいと頼む。',
        'There is a list. Of course there is a list. One name has been crossed out twice, the second time so that it can be read again. | 有名单。当然有名单。有个名字被划掉了两次，第二次是为了让人重新看得清。 | 名簿はある。もちろん、ある。ひとつの名が二度消されている。二度めは、また読めるようにするために。',
      ),
    ],
  },
  {
    opening: told(
      'So this is where it has been leading. It’s smaller than you thought, as such places are. Somebody is waiting with their back to you, and with two cups of tea. “Sit down,” they say. “You always do.” | 原来一切都通向这里。它比你想的要小，这种地方总是这样。有人背对你等着，备了两杯茶。“坐吧，”那人说，“你每次都坐。” | すべてはここへ続いていたのだ。思ったより小さい。こういう場所は、いつもそうだ。誰かが背を向けて待っている。お茶がふたつ。「お座り」とその人は言う。「いつも座るのだから」。',
    ),
    places: [arrival, corner],
    clues: [
      core(
        0,
        'The second cup | 第二杯茶 | ふたつめの茶碗',
        'I look at the cups before I drink. | 我先看看杯子再喝。 | 飲む前に茶碗を見る。',
        'One has been drunk from already, on the side where you drink. It is the tea you had as a child and never found again. | 有一杯已经喝过了，喝的正是你习惯的那一边。茶是你小时候喝过、后来再没找到的那种。 | ひとつはもう口がつけてある。あなたがいつも飲む側に。子どもの頃に飲み、二度と見つからなかったお茶だ。',
      ),
      seen(
        0,
        'A borrowed face | 借来的脸 | 借りものの顔',
        'I walk round and look at the face. | 我绕过去，看看那张脸。 | 回りこんで顔を見る。',
        'It has been made of everyone you asked on the way here. The eyes are those of the first. Now you know who sent you. | 这张脸是用你一路问过的所有人拼成的。眼睛是第一个人的。现在你知道是谁派你来的了。 | ここまでに尋ねた全員でできた顔だ。目は最初のひとりのもの。誰があなたを寄こしたのか、これでわかった。',
      ),
      extra(
        1,
        'A way out | 一条出路 | 出口',
        'I look for another way out. | 我找找别的出路。 | ほかの出口を探す。',
        'There is one. It was there all along, behind what you took for a wall. Somebody has kept it dusted. | 有一条。它一直都在，就在你以为是墙的东西后面。有人常来擦灰。 | ある。ずっとあったのだ。壁だと思っていたものの裏に。誰かが埃を払いつづけている。',
      ),
    ],
  },
]
