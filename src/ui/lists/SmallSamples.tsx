import { observableShallow } from 'mobx'
import { observer } from 'mobx-react-lite'
import { type CSSProperties, useState } from 'react'
import { PressFade } from '../controls/PressFade'
import { EditableItemList } from './EditableItemList'
import styles from './ListSamples.module.css'
import { CarouselController, PagedCarousel } from './PagedCarousel'

const clues = ['A letter without a sender', 'Salt on the window sill', 'The stopped clock']

class Clues {
  @observableShallow accessor texts = clues.slice(0, 2)
  add = () => {
    this.texts.push(clues[this.texts.length] ?? 'One more clue')
  }
  remove = (index: number) => {
    this.texts.splice(index, 1)
  }
}
export const EditableSample = observer(function EditableSample() {
  const [list] = useState(() => new Clues())
  return (
    <section aria-label="Clues">
      <EditableItemList
        items={list.texts}
        itemBuilder={(index, text) => (
          <input
            className={styles.field}
            aria-label={`Clue ${index + 1}`}
            value={text}
            onChange={(event) => {
              list.texts[index] = event.target.value
            }}
          />
        )}
        onAddItem={list.add}
        onRemoved={list.remove}
        maxCount={3}
      />
    </section>
  )
})

const hues = [250, 285, 215]
export const CarouselSample = observer(function CarouselSample() {
  const [carousel] = useState(() => new CarouselController(1))
  return (
    <section aria-label="Worlds">
      <PagedCarousel
        itemCount={hues.length}
        controller={carousel}
        itemBuilder={(index) => (
          <div className={styles.card} style={{ height: 140, '--hue': hues[index] } as CSSProperties}>
            World {index + 1}
          </div>
        )}
      />
      <div className={styles.buttons}>
        <PressFade className={styles.button} onPressed={carousel.previousPage}>
          Previous
        </PressFade>
        <PressFade className={styles.button} onPressed={carousel.nextPage}>
          Next
        </PressFade>
        <span>{carousel.index + 1}</span>
      </div>
    </section>
  )
})
