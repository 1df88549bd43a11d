import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { translate } from '../../i18n/translate'
import { AppButton } from '../../ui/controls/AppButton'
import { PageFrame } from '../../ui/controls/PageFrame'
import { PressFade } from '../../ui/controls/PressFade'
import { FormColumn } from '../../ui/forms/FormColumn'
import { dismissKeyboard } from '../../ui/forms/keyboard'
import { UnfinishedNote } from '../../ui/forms/UnfinishedNote'
import styles from './parts.module.css'

interface PartPageProps {
  title: string
  /** What is missing before the button can be pressed. */
  form: { unfinished: readonly string[] }
  buttonLabel: string
  onDone: () => void
  onDelete?: () => void
  children: ReactNode
}

const Bar = observer(function Bar({ form, buttonLabel, onDone }: PartPageProps) {
  const finish = () => {
    dismissKeyboard()
    onDone()
  }
  return (
    <>
      <UnfinishedNote form={form} />
      <AppButton label={buttonLabel} disabled={form.unfinished.length > 0} onPressed={finish} />
    </>
  )
})

/** A page on which a part of a chapter is written. */
export function PartPage(props: PartPageProps) {
  const { title, onDelete, children } = props
  const remove = onDelete && (
    <PressFade className={styles.delete} fingerSized onPressed={onDelete}>
      {translate('delete')}
    </PressFade>
  )
  return (
    <PageFrame title={title} trailing={remove}>
      <FormColumn bar={<Bar {...props} />}>{children}</FormColumn>
    </PageFrame>
  )
}
