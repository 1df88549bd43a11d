import { wordsOf } from '../../i18n/words'

/** What a screen reader says where the screen has no words. */
export const spokenName = wordsOf({
  back: { en: 'Back', zh: '返回', ja: '戻る' },
  close: { en: 'Close', zh: '关闭', ja: '閉じる' },
  clear: { en: 'Clear', zh: '清空', ja: '消去' },
  search: { en: 'Search', zh: '搜索', ja: '検索' },
  more: { en: 'Show more', zh: '展开', ja: 'もっと見る' },
  less: { en: 'Show less', zh: '收起', ja: '折りたたむ' },
  delete: { en: 'Delete', zh: '删除', ja: '削除' },
  add: { en: 'Add', zh: '添加', ja: '追加' },
  loading: { en: 'Loading', zh: '加载中', ja: '読み込み中' },
  picture: { en: 'Picture', zh: '图片', ja: '画像' },
  retry: { en: 'Load again', zh: '重新加载', ja: '再読み込み' },
  zoom: { en: 'Zoom', zh: '缩放', ja: 'ズーム' },
})
