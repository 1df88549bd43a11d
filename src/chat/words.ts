import { wordsOf } from '../i18n/words'

/** What a screen reader says, and the few texts that stand nowhere else. */
export const chatWord = wordsOf({
  send: { en: 'Send', zh: '发送', ja: '送信' },
  sendAgain: { en: 'Not sent. Tap to try again', zh: '未发送，点按重试', ja: '未送信です。タップして再送' },
  operations: { en: 'Message options', zh: '消息操作', ja: 'メッセージの操作' },
  retry: { en: 'Another reply', zh: '换一条回复', ja: '別の返事をもらう' },
  typing: { en: 'is typing', zh: '正在输入', ja: 'が入力中' },
  toLatest: { en: 'To the latest message', zh: '回到最新消息', ja: '最新のメッセージへ' },
  share: { en: 'Share', zh: '分享', ja: '共有' },
  dream: { en: 'Draw a dream', zh: '绘制梦境', ja: 'ドリームを描く' },
  options: { en: 'Chat options', zh: '聊天选项', ja: 'チャットの設定' },
  listen: { en: 'Listen', zh: '播放语音', ja: '音声を聞く' },
})
