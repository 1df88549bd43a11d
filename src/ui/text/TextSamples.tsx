import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { textByLocale } from '../../i18n/translate'
import { AppButton } from '../controls/AppButton'
import { Sample } from '../kitPage/Sample'
import { FoldableText } from './FoldableText'
import { HighlightedText } from './HighlightedText'
import { OutlinedText } from './OutlinedText'
import { RevealText } from './RevealText'
import { SelectableText } from './SelectableText'
import { StreamingTextView } from './StreamingTextView'
import { ThemedText } from './ThemedText'

const story = () =>
  textByLocale(
    'The lantern had been burning for a hundred years when somebody finally knocked at the door of the lighthouse. She put down her cup, listened to the sea for a while, and decided that whoever came this far in such a storm deserved at least a chair, a blanket and one honest answer. “Come in,” she said, “but leave the rain outside.”',
    {
      zh: '灯塔里的那盏灯已经燃了一百年，终于有人敲响了门。她放下茶杯，听了一会儿海浪，心想：在这样的暴风雨里走到这儿的人，至少该有一把椅子、一条毯子和一个诚实的回答。“进来吧，”她说，“不过把雨留在外面。”门缓缓打开，冷风卷着盐的气息扑面而来，桌上的信纸一张接一张地飞了起来。',
      ja: '灯台の明かりが百年ともり続けたある夜、ようやく誰かが扉をたたいた。彼女はカップを置き、しばらく波の音に耳を澄ませてから思った。こんな嵐の中をここまで来た人には、せめて椅子と毛布と、正直な答えをひとつあげなくては。「お入りなさい」と彼女は言った。「ただし、雨は外に置いてきて」',
    },
  )

export default observer(function TextSamples() {
  const [round, setRound] = useState(0)
  const text = story()
  return (
    <>
      <Sample title="Display, title, body, secondary">
        <ThemedText size={32} display>
          {textByLocale('Night of Lanterns', { zh: '灯火之夜', ja: '灯火の夜' })}
        </ThemedText>
        <ThemedText size={18} weight={600}>
          {textByLocale('The lighthouse keeper', { zh: '守塔人', ja: '灯台守' })}
        </ThemedText>
        <ThemedText lineHeight={1.5} color="textBody">
          {text}
        </ThemedText>
        <ThemedText size={12} color="textSecondary">
          {text}
        </ThemedText>
      </Sample>
      <Sample title="Over a picture">
        <OutlinedText size={28} weight={600} color="#f8f1ff" strokeColor="accentDeep" strokeWidth={4}>
          {textByLocale('Odyssey', { zh: '远征', ja: '遠征' })}
        </OutlinedText>
      </Sample>
      <Sample title="Emphasised words">
        <ThemedText color="textBody">
          <HighlightedText text="One chair, one blanket, one honest answer" keywords={['honest answer', 'blanket']} weight={600} />
        </ThemedText>
      </Sample>
      <Sample title="Foldable">
        <FoldableText text={text} color="textBody" lineHeight={1.5} />
        <FoldableText text="Short enough to stand as it is." color="textBody" />
      </Sample>
      <Sample title="Selectable">
        <SelectableText>{text.slice(0, 60)}</SelectableText>
      </Sample>
      <Sample title="Letter by letter">
        <StreamingTextView key={`s${round}`} text={text} />
      </Sample>
      <Sample title="Line by line">
        <RevealText key={`r${round}`} text={`${text.slice(0, 90)}\n${text.slice(90, 180)}`} />
        <AppButton label="Again" onPressed={() => setRound(round + 1)} />
      </Sample>
    </>
  )
})
