import { wordsOf } from '../i18n/words'

/** Texts that only this feature needs. */
export const word = wordsOf({
  scan: { en: 'Scan a code', zh: '扫一扫', ja: 'コードを読み取る' },
  community: { en: 'Community', zh: '社区', ja: 'コミュニティ' },
  settings: { en: 'Settings', zh: '设置', ja: '設定' },
  editProfile: { en: 'Edit profile', zh: '编辑资料', ja: 'プロフィールを編集' },
  copyId: { en: 'Copy ID', zh: '复制 ID', ja: 'IDをコピー' },
  sheets: { en: 'Image sheets', zh: '相纸', ja: '映し紙' },
  moreActions: { en: 'More actions', zh: '更多操作', ja: 'その他の操作' },
  groups: { en: 'Groups', zh: '分组', ja: 'グループ' },
  sort: { en: 'Sort', zh: '排序', ja: '並べ替え' },
  works: { en: 'Creations', zh: '作品', ja: '作品' },
  likes: { en: 'Likes', zh: '点赞', ja: 'いいね' },
  avatar: { en: 'Your picture', zh: '你的头像', ja: 'あなたのアイコン' },
  changeAvatar: { en: 'Change picture', zh: '更换头像', ja: 'アイコンを変更' },
  medium: { en: 'Medium', zh: '中', ja: '中' },
})
