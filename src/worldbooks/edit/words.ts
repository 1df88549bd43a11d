import { wordsOf } from '../../i18n/words'

export const word = wordsOf({
  cover: { en: 'Cover', zh: '封面', ja: 'カバー' },
  hiddenCharacter: {
    en: 'A private or rejected character takes part, so this world stays private.',
    zh: '参与角色中有未公开或未通过审核的角色，因此世界书只能保持私密。',
    ja: '非公開または審査を通っていないキャラクターが登場するため、公開できません。',
  },
  uploading: { en: 'Uploading', zh: '正在上传', ja: 'アップロード中' },
})
