import { wordsOf } from '../../i18n/words'

export const word = wordsOf({
  refused: {
    en: 'To scan a code, let Nuvra use the camera.',
    zh: '扫码需要使用相机，请允许 Nuvra 访问相机。',
    ja: 'コードを読み取るには、Nuvraにカメラの使用を許可してください。',
  },
  missing: {
    en: 'The camera cannot be used right now. You can still choose a picture with a code.',
    zh: '暂时无法使用相机，你仍可以从相册选择带有二维码的图片。',
    ja: '今はカメラを使えません。コードの写った画像を選ぶことはできます。',
  },
  noCode: { en: 'There is no code in this picture', zh: '图片中没有找到二维码', ja: 'この画像にコードは見つかりませんでした' },
  showLarge: { en: 'Show larger', zh: '查看大图', ja: '大きく表示' },
  copyNumber: { en: 'Copy group number', zh: '复制群号', ja: 'グループ番号をコピー' },
})
