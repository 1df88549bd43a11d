import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { textByLocale } from '../../i18n/translate'
import { showToast } from '../feedback/toast'
import { Sample } from '../kitPage/Sample'
import { CountedTextInput } from './CountedTextInput'
import { FormLineInput } from './FormLineInput'
import { SearchBox } from './SearchBox'
import { TitledLineInput, TitledTextArea } from './titledInputs'

const longText = 'She kept the light, and the light kept her.\n'.repeat(6)

export default observer(function InputSamples() {
  const [name, setName] = useState('')
  const [about, setAbout] = useState(longText)
  const nameTitle = textByLocale('Name', { zh: '名字', ja: '名前' })
  const hint = textByLocale('How shall the world call this character, and what do only old friends say?', {
    zh: '这个世界该怎么称呼这个角色？',
    ja: 'このキャラクターを何と呼びましょうか？',
  })
  return (
    <>
      <Sample title="Search">
        <SearchBox value={name} hint={textByLocale('Search', { zh: '搜索', ja: '検索' })} onChanged={setName} onSubmitted={showToast} />
      </Sample>
      <Sample title="One line">
        <TitledLineInput title={nameTitle} value={name} hint={hint} maxLength={10} onChanged={setName} />
        <FormLineInput label="Fixed" value="Cannot be changed" enabled={false} />
      </Sample>
      <Sample title="Tall, unfolds, counts">
        <TitledTextArea
          title={textByLocale('Story', { zh: '故事', ja: '物語' })}
          value={about}
          hint={hint}
          maxLength={200}
          onChanged={setAbout}
        />
      </Sample>
      <Sample title="Counted">
        <CountedTextInput value={name} hint={hint} maxLength={10} height={41} oneLine onChanged={setName} />
        <CountedTextInput value={about} hint={hint} maxLength={300} height={140} showDelete onChanged={setAbout} />
      </Sample>
    </>
  )
})
