import { useRef, useState } from 'react'
import { Sample } from '../kitPage/Sample'
import { AppButton } from './AppButton'
import { ChapterMapPopIn, type PopInHandle } from './ChapterMapPopIn'
import { DashedBorderBox } from './DashedBorderBox'
import { DashedLine } from './DashedLine'
import { PlayPanel } from './PlayPanel'
import styles from './ShapeSamples.module.css'
import { StepProgressOutline } from './StepProgressOutline'
import { ThinDivider } from './ThinDivider'

export default function ShapeSamples() {
  const [shown, setShown] = useState(true)
  const panel = useRef<PopInHandle>(null)
  return (
    <>
      <Sample title="Dashed">
        <DashedBorderBox className={styles.box} color="accentText">
          Add
        </DashedBorderBox>
        <DashedBorderBox className={styles.box} dash={[6, 3]} radius={10} strokeWidth={2}>
          Add
        </DashedBorderBox>
        <DashedLine color="textSecondary" />
        <ThinDivider />
      </Sample>
      <Sample title="Progress around a card: 0, 4 and 10 of ten">
        {[0, 4, 10].map((steps) => (
          <div key={steps} className={styles.card}>
            <StepProgressOutline steps={steps} />
            {steps}
          </div>
        ))}
      </Sample>
      <Sample title="Journal">
        <PlayPanel title="Journal of the voyage">We reached the lighthouse at dusk.</PlayPanel>
      </Sample>
      <Sample title="Unfolding panel">
        {shown && (
          <ChapterMapPopIn ref={panel} className={styles.panel} onDismissed={() => setShown(false)}>
            Map
          </ChapterMapPopIn>
        )}
        <AppButton label={shown ? 'Close' : 'Open'} onPressed={() => (shown ? panel.current?.close() : setShown(true))} />
      </Sample>
    </>
  )
}
