/*
 * Lists pictures that carry a title but no premise, each built by one call of a small helper that
 * fills in the common fields. The items fall into two groups: names starting with "scene-" set at
 * most a flip or a wide format, while those starting with "dream-" add a drift and either an
 * invented person or a creature. entries.ts turns each item into one WebP file named after it, so
 * names must stay unique. Position matters too, since the fifth item gets a size of its own there;
 * new items are best added after it.
 */
import type { Genre, Scene, Texts } from './kinds.ts'

/**
 * Joins what is painted with what is listed. entries.ts takes out name, genre, mood, title and
 * wide, and spreads the remaining scene fields into the work, so a listing field added here must
 * be taken out there as well or it ends up in the work. Unlike a World, a Dream has no tags or
 * premise: its single tag is its place, so "scene-harbour-lights" is tagged "harbour". Leaving out
 * wide means a tall picture, 800 by 1200 except for the fifth item, and setting it to true means
 * 1200 by 800.
 */
type Dream = Scene & { name: string; genre: Genre; mood: string; title: Texts; wide?: boolean }

/**
 * Takes its arguments by position. The compiler checks place, tone and genre against their types,
 * but name, mood and the three titles are plain strings, so swapping two of them goes unnoticed;
 * the titles must come in the order English, Chinese, Japanese. The optional last argument is
 * spread at the end, so a place or tone given there would win over the positional one. For
 * "scene-harbour-lights" it is { wide: true }, which adds that one field and leads to a 1200 by
 * 800 picture; left out, it is an empty object and adds nothing.
 */
const dream = (
  name: string,
  place: Scene['place'],
  tone: Scene['tone'],
  genre: Genre,
  mood: string,
  en: string,
  zh: string,
  ja: string,
  more: Partial<Scene> & { wide?: boolean } = {},
): Dream => ({ name, place, tone, genre, mood, title: { en, zh, ja }, ...more })

/** Places without a story of their own, for dreams, albums and chat backgrounds. */
export const scenes: Dream[] = [
  dream('scene-harbour-lights', 'harbour', 'night', 'romance', 'calm', 'Harbour lights', '港口灯火', '港の灯', { wide: true }),
  dream('scene-snowed-in', 'pass', 'dusk', 'cosy', 'warm', 'The cabin before the storm', '风雪前的小屋', '吹雪の前の小屋', { flip: true }),
  dream('scene-glade-of-the-stag', 'forest', 'moss', 'fantasy', 'sacred', 'Glade of the white stag', '白鹿林地', '白鹿の森'),
  dream('scene-tea-by-the-window', 'cafe', 'mint', 'cosy', 'cosy', 'Tea by the window', '窗边的茶', '窓辺のお茶'),
  dream('scene-castle-in-the-mist', 'castle', 'night', 'fantasy', 'dreamy', 'Castle in the mist', '雾中城堡', '霧の城'),
  dream(
    'scene-first-balloon',
    'balloons',
    'dawn',
    'adventure',
    'free',
    'First balloon of the morning',
    '清晨的第一只热气球',
    '朝いちばんの気球',
  ),
  dream(
    'scene-velvet-curtain',
    'theatre',
    'violet',
    'romance',
    'glamorous',
    'Behind the velvet curtain',
    '天鹅绒幕后',
    'ビロードの幕の向こう',
  ),
  dream('scene-ringed-world', 'alien', 'violet', 'science fiction', 'awed', 'Under a ringed world', '环行星之下', '環のある星の下で'),
  dream('scene-night-market', 'market', 'night', 'historical', 'lively', 'The night market', '夜市', '夜の市'),
  dream(
    'scene-window-seat',
    'carriage',
    'dawn',
    'cosy',
    'restful',
    'Window seat to the mountains',
    '开往群山的靠窗座',
    '山へ向かう窓際の席',
  ),
  dream('scene-thunder-falls', 'falls', 'mint', 'adventure', 'fresh', 'At Thunder Falls', '雷鸣瀑布', '雷鳴の滝', { wide: true }),
  dream('scene-old-churchyard', 'graves', 'night', 'horror', 'eerie', 'The old churchyard', '老教堂墓园', '古い教会墓地'),
  dream('scene-case-files', 'office', 'sepia', 'noir', 'smoky', 'Case files, half past two', '凌晨两点半的卷宗', '午前二時半の調書'),
  dream('scene-big-top', 'circus', 'dusk', 'adventure', 'joyful', 'Last night of the big top', '大帐篷的最后一夜', '大天幕の最後の夜', {
    flip: true,
  }),
  dream('scene-flying-books', 'library', 'teal', 'fantasy', 'curious', 'Where the books fly', '书飞起来的地方', '本が飛ぶところ', {
    flip: true,
  }),
  dream('scene-beacon', 'lighthouse', 'dusk', 'adventure', 'hopeful', 'The beacon at dusk', '暮色灯塔', '夕暮れの灯台', { flip: true }),
  dream('scene-sky-kingdom', 'islands', 'rose', 'fantasy', 'soaring', 'The sky kingdom', '天空王国', '空の王国', { wide: true }),
  dream('scene-eleven-to-two', 'clockwork', 'teal', 'adventure', 'wistful', 'Inside the great clock', '大钟之内', '大時計の中'),
  dream('scene-lake-of-stars', 'valley', 'teal', 'romance', 'peaceful', 'Lake of stars', '星之湖', '星の湖'),
  dream('scene-wyrm-moon', 'dragon', 'night', 'fantasy', 'epic', 'Wyrm before the moon', '月前之龙', '月を背にした竜', { flip: true }),
  dream('scene-whale-road', 'sunken', 'teal', 'fantasy', 'weightless', 'On the whale road', '鲸之路', '鯨の道', { wide: true }),
  dream('scene-green-path', 'bamboo', 'gold', 'historical', 'quiet', 'The bamboo path at noon', '正午竹径', '真昼の竹の道', { flip: true }),
  dream('scene-rose-window', 'hall', 'blood', 'fantasy', 'grave', 'Beneath the rose window', '玫瑰窗下', '薔薇窓の下'),
  dream('scene-pink-summer', 'meadow', 'mint', 'romance', 'sunny', 'The summer we stayed', '留下来的那个夏天', 'とどまった夏', {
    flip: true,
  }),
  dream(
    'scene-upper-city',
    'neonStreet',
    'ocean',
    'science fiction',
    'restless',
    'Lower city, upper lights',
    '下城，高处的灯',
    '下層街、上の灯',
    { flip: true },
  ),
  dream('scene-gondola', 'canal', 'gold', 'romance', 'golden', 'One gondola left', '最后一艘贡多拉', '最後のゴンドラ', { wide: true }),
  dream('scene-geode', 'cave', 'violet', 'adventure', 'glittering', 'Inside the geode', '晶洞之中', '晶洞の中', { flip: true }),
  dream('scene-after-class', 'classroom', 'rose', 'school', 'nostalgic', 'After class', '放学后', '放課後', { flip: true }),
  dream('scene-express-to-winter', 'viaduct', 'ice', 'adventure', 'crisp', 'Express to winter', '开往冬天的快车', '冬行きの急行'),
  dream(
    'scene-stargazers',
    'observatory',
    'violet',
    'romance',
    'tender',
    'Two stargazers, one telescope',
    '一架望远镜，两个看星人',
    '望遠鏡ひとつ、星見ふたり',
    { flip: true },
  ),
  dream('dream-umbrella', 'alley', 'dusk', 'romance', 'wistful', 'Waiting without an umbrella', '没带伞的等待', '傘のない待ち合わせ', {
    drift: 'rain',
    invent: 'woman',
  }),
  dream('dream-lamplight', 'office', 'ember', 'noir', 'secretive', 'A face by lamplight', '灯下的面孔', '灯りのそばの顔', {
    drift: 'dust',
    invent: 'man',
  }),
  dream('dream-snow-queen', 'castle', 'ice', 'fantasy', 'cold', 'If I ruled the winter', '如果我统治冬天', 'もし冬を治めたら', {
    drift: 'snow',
    invent: 'woman',
  }),
  dream('dream-summer-school', 'meadow', 'dawn', 'school', 'bright', 'Skipping the last lesson', '逃掉最后一节课', '最後の授業をさぼって', {
    drift: 'petals',
    invent: 'man',
  }),
  dream('dream-gold-garden', 'greenhouse', 'gold', 'romance', 'soft', 'The gardener’s secret', '园丁的秘密', '庭師の秘密', {
    drift: 'petals',
    invent: 'woman',
  }),
  dream('dream-star-pilot', 'orbit', 'violet', 'science fiction', 'brave', 'Pilot of the last shift', '末班飞行员', '最終便の操縦士', {
    drift: 'dust',
    invent: 'man',
  }),
  dream('dream-harbour-song', 'harbour', 'teal', 'adventure', 'salty', 'She sang the ships home', '她唱着歌引船归港', '歌で船を帰した人', {
    drift: 'dust',
    invent: 'woman',
  }),
  dream('dream-wandering-sage', 'falls', 'sepia', 'historical', 'wise', 'The sage who laughed', '大笑的隐士', '笑う仙人', {
    drift: 'leaves',
    invent: 'man',
  }),
  dream('dream-red-thread', 'shrine', 'ember', 'historical', 'fated', 'The red thread', '红线', '赤い糸', {
    drift: 'petals',
    invent: 'woman',
  }),
  dream('dream-tall-window', 'tavern', 'teal', 'cosy', 'dozy', 'Half asleep at the inn', '在客栈半梦半醒', '宿でうとうと', {
    drift: 'dust',
    creature: { kind: 'beast', coat: '#c88a50', pale: '#fff0dc', eyes: '#7ac070', ears: 'cat', collar: '#3a6a9a' },
  }),
]
