import { told } from '../told.ts'

const narrator = (id: string, picture: string, name: string, about: string, manner: string) => ({
  id,
  picture,
  name: told(name),
  about: told(about),
  manner: told(manner),
})

/** The hosts of the games. */
export const narrators = [
  narrator(
    'n-wick',
    'the-lantern-monk',
    'Mother Wick | 灯芯婆婆 | 灯心ばあさん',
    'Tells it quietly, so that you hear the other thing. | 讲得很轻，好让你听见别的声音。 | 静かに語る。ほかの音が聞こえるように。',
    'Dread,Patient | 阴森,耐心 | 不穏,気長',
  ),
  narrator(
    'n-bracket',
    'archibald-plume',
    'Sir Bracket | 括号爵士 | かっこ卿',
    'Keeps the rules, loses the map, does all the voices. | 守规则，丢地图，所有角色都亲自配音。 | 規則は守り、地図はなくし、声色は全部やる。',
    'Fair,Funny | 公道,风趣 | 公平,愉快',
  ),
  narrator(
    'n-ash',
    'jonas-reed-2',
    'Ash | 阿灰 | 灰',
    'Short sentences. Long consequences. | 句子短，后果长。 | 文は短く、結果は長い。',
    'Hard-boiled | 冷硬 | ハードボイルド',
  ),
  narrator(
    'n-plum',
    'duchess-clover',
    'Aunt Plum | 梅子姨 | 梅おばさん',
    'Nobody goes hungry at her table, not even the villain. | 在她的桌上没人饿肚子，反派也一样。 | この卓では誰も飢えない。悪役でさえ。',
    'Cosy,Kind | 温馨,厚道 | ほのぼの,親切',
  ),
  narrator(
    'n-orrery',
    'pip-larkin',
    'ORRERY | 天仪 | オーラリー',
    'A ship’s mind with time to spare. Rounds in your favour. | 一艘船的头脑，闲得很。四舍五入总向着你。 | 暇を持て余した船の頭脳。端数は、あなたの得になるように丸める。',
    'Precise,Curious | 精确,好奇 | 精密,好奇心',
  ),
]
export const narratorById = new Map(narrators.map((narrator) => [narrator.id, narrator]))
