import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { textByLocale } from '../../i18n/translate'
import { SwitchControl } from '../controls/SelectableControl'
import { Sample } from '../kitPage/Sample'
import { EnumRadioGroup } from './EnumRadioGroup'
import { InlineSelect } from './InlineSelect'
import { SettingRow } from './SettingRow'
import { ThreeStepSelector } from './ThreeStepSelector'
import { TitledField } from './TitledField'
import { ValueRow } from './ValueRow'

const clues = [
  'Information',
  'Item',
  'Document',
  'Environment',
  'Interaction',
  'Event',
  'A clue whose kind takes more than one line to explain',
]
const itself = (text: string) => text
const ignore = () => {}

export default observer(function RowSamples() {
  const [clue, setClue] = useState<string>()
  const [size, setSize] = useState(1)
  const [on, setOn] = useState(false)
  const visibility = textByLocale(['Public', 'Private', 'Friends only'], {
    zh: ['公开', '私密', '仅好友'],
    ja: ['公開', '非公開', '友達のみ'],
  })
  return (
    <>
      <Sample title="Settings rows">
        <ValueRow title={textByLocale('Language', { zh: '语言', ja: '言語' })} value="English" onTap={ignore} />
        <ValueRow title="Notifications" trailing={<SwitchControl selected={on} label="Notifications" onChanged={setOn} />} onTap={ignore} />
      </Sample>
      <Sample title="Row of a form">
        <SettingRow title="Who can draw dreams" tip="Whoever may have pictures of the character drawn." onPressed={ignore}>
          Everyone
        </SettingRow>
      </Sample>
      <Sample title="One of a few">
        <TitledField title="Visibility" required>
          <EnumRadioGroup
            value={visibility[0]}
            options={visibility}
            labelOf={itself}
            onChanged={ignore}
            isEnabled={(option) => option !== visibility[2]}
          />
        </TitledField>
      </Sample>
      <Sample title="Unfolding choice">
        <TitledField title="Clue type" required>
          <InlineSelect value={clue} options={clues} labelOf={itself} placeholder="Choose a type" onChanged={setClue} maxListHeight={220} />
        </TitledField>
      </Sample>
      <Sample title="Three steps">
        <ThreeStepSelector label="Font size" value={size} onChanged={setSize} stepLabels={['Standard', 'Large', 'Largest']} />
      </Sample>
    </>
  )
})
