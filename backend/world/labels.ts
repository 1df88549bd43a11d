import type { Words } from '../frame/language.ts'

export interface Label {
  id: string
  type: 'MAIN_TYPE' | 'OTHER' | 'ERA'
  words: Words
}
const label = (type: Label['type'], id: string, en: string, zh: string, ja: string): Label => ({ id, type, words: { en, zh, ja } })

export const characterLabels: Label[] = [
  label('MAIN_TYPE', 'fantasy', 'Fantasy', '奇幻', 'ファンタジー'),
  label('MAIN_TYPE', 'mystery', 'Mystery', '悬疑', 'ミステリー'),
  label('MAIN_TYPE', 'everyday', 'Everyday', '日常', '日常'),
  label('MAIN_TYPE', 'scifi', 'Science fiction', '科幻', 'SF'),
  label('MAIN_TYPE', 'eastern', 'Old East', '古风', '和風・中華'),
  label('MAIN_TYPE', 'romance', 'Romance', '心动', '恋愛'),
  label('MAIN_TYPE', 'adventure', 'Adventure', '冒险', '冒険'),
  label('MAIN_TYPE', 'haunted', 'Haunted', '灵异', '怪異'),
  label('OTHER', 'sea', 'By the sea', '海边', '海辺'),
  label('OTHER', 'night', 'Night owl', '夜猫子', '夜型'),
  label('OTHER', 'magic', 'Magic', '魔法', '魔法'),
  label('OTHER', 'funny', 'Funny', '好笑', '笑える'),
  label('OTHER', 'slow', 'Slow burn', '慢热', 'じれったい'),
  label('OTHER', 'comfort', 'Comfort', '治愈', '癒やし'),
  label('OTHER', 'secret', 'Has a secret', '有秘密', '秘密あり'),
  label('OTHER', 'music', 'Music', '音乐', '音楽'),
  label('OTHER', 'food', 'Feeds you', '投喂', '食べさせてくる'),
  label('OTHER', 'machine', 'Machine', '机械', '機械'),
  label('OTHER', 'sword', 'Sword', '刀剑', '剣'),
  label('OTHER', 'ghost', 'Ghost', '幽灵', '幽霊'),
  label('OTHER', 'school', 'School', '校园', '学園'),
  label('OTHER', 'travel', 'On the road', '在路上', '旅の途中'),
  label('OTHER', 'royal', 'Crown', '王族', '王冠'),
  label('OTHER', 'beast', 'Not quite human', '非人', '人外'),
  label('OTHER', 'game', 'Plays a game', '玩法', 'ゲーム'),
]

export const worldLabels: Label[] = [
  label('MAIN_TYPE', 'horror', 'Horror', '恐怖', 'ホラー'),
  label('MAIN_TYPE', 'quest', 'Quest', '远征', '冒険譚'),
  label('MAIN_TYPE', 'heist', 'Heist', '盗局', 'ケイパー'),
  label('MAIN_TYPE', 'court', 'Intrigue', '权谋', '陰謀'),
  label('MAIN_TYPE', 'cosy', 'Cosy', '温馨', 'ほのぼの'),
  label('MAIN_TYPE', 'space', 'Deep space', '深空', '宇宙'),
  label('ERA', 'e1920', '1920s', '二十年代', '1920年代'),
  label('ERA', 'emedieval', 'Age of swords', '刀剑时代', '剣の時代'),
  label('ERA', 'etoday', 'Today', '当代', '現代'),
  label('ERA', 'efuture', 'Far future', '遥远未来', '遠い未来'),
  label('ERA', 'eedo', 'Lantern age', '灯笼年代', '提灯の時代'),
  label('OTHER', 'short', 'One evening', '一晚玩完', '一晩で遊べる'),
  label('OTHER', 'long', 'Long campaign', '长团', '長編'),
  label('OTHER', 'beginner', 'First table', '新手友好', '初心者歓迎'),
  label('OTHER', 'puzzle', 'Riddles', '解谜', '謎解き'),
  label('OTHER', 'deadly', 'Deadly', '高致死', '高難度'),
]
const byId = new Map([...characterLabels, ...worldLabels].map((label) => [label.id, label]))
export const labelById = (id: string) => byId.get(id)
