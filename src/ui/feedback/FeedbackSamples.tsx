import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { AppButton } from '../controls/AppButton'
import { Sample } from '../kitPage/Sample'
import { copyTextWithToast } from './copyText'
import { JobWait } from './jobWait'
import { whileLoading } from './loadingOverlay'
import { SkeletonPlaceholder } from './SkeletonPlaceholder'
import { showToast } from './toast'

const WaitSample = observer(function WaitSample() {
  const [wait] = useState(() => new JobWait('makeDream'))
  useEffect(() => {
    const timer = setInterval(() => wait.tickTo(wait.ticks + 1), 100)
    return () => clearInterval(timer)
  }, [wait])
  return (
    <p>
      {Math.round(wait.progress * 100)}% {wait.tip}
    </p>
  )
})

const load = () => void whileLoading(new Promise((done) => setTimeout(done, 1500)))

export default function FeedbackSamples() {
  return (
    <>
      <Sample title="Toast">
        <AppButton label="Short" onPressed={() => showToast('Copied successfully')} />
        <AppButton
          label="Long"
          onPressed={() =>
            showToast(
              'The character could not be saved, since a description of this length needs a quieter network. Please try again in a moment.',
            )
          }
        />
        <AppButton label="Copy" onPressed={() => copyTextWithToast('A text')} />
      </Sample>
      <Sample title="Loading">
        <AppButton label="Wait" onPressed={load} />
      </Sample>
      <Sample title="Waiting for a picture, five times as fast">
        <WaitSample />
      </Sample>
      <Sample title="Placeholders">
        <SkeletonPlaceholder>
          <p>A line of text that has not arrived yet</p>
          <p>And another</p>
        </SkeletonPlaceholder>
      </Sample>
    </>
  )
}
