import { observer } from 'mobx-react-lite'
import { Fragment, type MouseEvent, type ReactNode } from 'react'
import { isChineseLocale, isJapaneseLocale, type TextKey, translate } from '../../i18n/translate'
import type { WebDocKind } from '../../records/enums'
import { appConfig } from '../../service/config'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import { webDocTitle, webDocUrl } from '../../ui/web/documents'
import { openWebPage } from '../../ui/web/openers'
import styles from './dialogs.module.css'

function DocumentLink({ kind, children }: { kind: WebDocKind; children?: ReactNode }) {
  const open = (event: MouseEvent) => {
    event.preventDefault()
    void openWebPage(kind)
  }
  return (
    <a href={webDocUrl(kind)} onClick={open}>
      {children ?? webDocTitle(kind)}
    </a>
  )
}
/** In Chinese, there are spaces between the word and the titles beside it. */
const apart = (text: string) => (isChineseLocale() ? ` ${text} ` : text)

/** Beside the check box of the sign-in screen. */
export const AgreementText = observer(function AgreementText() {
  const links: [before: TextKey, kind: WebDocKind][] = isJapaneseLocale()
    ? [
        ['login_ppsa_prefix', 'SA'],
        ['comma', 'PP'],
        ['comma', 'CREATION_RULES'],
        ['and1', 'PUBLISH_GUIDE'],
      ]
    : [
        ['login_ppsa_prefix', 'PP'],
        ['and', 'SA'],
      ]
  return (
    <>
      {links.map(([before, kind]) => (
        <Fragment key={kind}>
          {before === 'and' ? apart(translate(before)) : translate(before)}
          <DocumentLink kind={kind} />
        </Fragment>
      ))}
      {translate('login_ppsa_suffix')}
    </>
  )
})

const documents = ['SA', 'PP', 'CREATION_RULES', 'PUBLISH_GUIDE'] as const

interface AgreementNoticeProps {
  lead: TextKey
  leftAligned?: boolean
  underlined?: boolean
}
const AgreementNotice = observer(function AgreementNotice({ lead, leftAligned, underlined }: AgreementNoticeProps) {
  const look = `${styles.notice} ${leftAligned ? styles.leftAligned : ''} ${underlined ? styles.underlined : ''}`
  if (isJapaneseLocale()) {
    return (
      <div className={look}>
        {translate(lead)}
        <div className={styles.documents}>
          {documents.map((kind) => (
            <DocumentLink key={kind} kind={kind} />
          ))}
        </div>
        {translate('login_ppsa_notice_subtitle_suffic')}
      </div>
    )
  }
  const quoted = (kind: WebDocKind) =>
    translate('login_ppsa_notice_guillemet_front') + webDocTitle(kind) + translate('login_ppsa_notice_guillemet_rear')
  const space = apart('').slice(0, 1)
  return (
    <div className={look}>
      {translate(lead) + space}
      <DocumentLink kind="SA">{quoted('SA')}</DocumentLink>
      {apart(translate('and'))}
      <DocumentLink kind="PP">{quoted('PP')}</DocumentLink>
      {space + translate('login_ppsa_notice_subtitle_suffic')}
    </div>
  )
})

/**
 * Asks for the consent to the terms. Resolves with whether the sign-in may continue by itself: in Chinese app markets, the
 * user has to start it again.
 */
export async function showPrivacyConsent(agree: () => void): Promise<boolean> {
  if (appConfig.releaseChannel === 'ANDROID_MARKET_CN') {
    await showConfirmDialog({
      title: translate('login_ppsa_notice_warm_tips'),
      content: <AgreementNotice lead="login_ppsa_notice_warm_subtitle_prefix" leftAligned underlined />,
      confirmLabel: translate('login_ppsa_notice_agree'),
      cancelLabel: translate('login_ppsa_notice_disagree'),
      onConfirm: agree,
    })
    return false
  }
  const answer = await showConfirmDialog({
    title: translate('login_ppsa_notice_dialog_title'),
    content: <AgreementNotice lead="login_ppsa_notice_subtitle_prefix" />,
    singleButtonLabel: translate('login_ppsa_notice_agree_and_login'),
    onConfirm: agree,
  })
  return answer === 'confirm'
}
