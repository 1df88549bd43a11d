import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { textByLocale } from '../../i18n/translate'
import type { AssetName } from '../../ui/assetNames'
import { AssetImage } from '../../ui/controls/AssetImage'
import styles from './ComingView.module.css'

interface Told {
  icon: AssetName
  title: readonly [en: string, zh: string, ja: string]
  text: readonly [en: string, zh: string, ja: string]
}
const places = {
  following: {
    icon: 'assets/images/main/tab_chat_selected.png',
    title: ['The messenger is on the way', '信使正在路上', '使者がこちらへ向かっています'],
    text: [
      'New works of the people you follow will soon arrive here.',
      '你关注的人有了新作品，很快就会送到这里。',
      'フォローしている人の新しい作品が、まもなくここに届きます。',
    ],
  },
} satisfies Record<string, Told>

const inLanguage = ([en, zh, ja]: Told['text']) => textByLocale(en, { zh, ja })

interface ComingViewProps {
  place: keyof typeof places
  children?: ReactNode
}

/** Stands where a part of the app will open later. */
export const ComingView = observer(function ComingView({ place, children }: ComingViewProps) {
  const { icon, title, text } = places[place]
  return (
    <section className={styles.page}>
      <div className={styles.emblem}>
        <AssetImage name={icon} size={44} />
      </div>
      <h2 className={styles.title}>{inLanguage(title)}</h2>
      <p className={styles.text}>{inLanguage(text)}</p>
      {children}
    </section>
  )
})
