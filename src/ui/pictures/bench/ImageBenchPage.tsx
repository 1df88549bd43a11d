import { VList } from 'virtua'
import { DreamRecord } from '../../../records/imageJobs'
import { DreamImageCell } from '../DreamImageCell'
import { NetworkImageView } from '../NetworkImageView'
import { samplePictures } from '../samplePictures'
import styles from './ImageBenchPage.module.css'

interface ImageBenchArguments {
  /** Coloured boxes are what the grids of pictures are measured against. */
  kind?: 'boxes' | 'pictures' | 'covered'
  count?: string
}

const columns = 3
const ignore = () => {}
/** The number makes each address different, so that each picture is downloaded. */
const address = (index: number) => `${samplePictures[index % samplePictures.length]}?cell=${index}`

/** A long grid for measuring how pictures scroll. */
export default function ImageBenchPage({ arguments: args }: { arguments?: unknown }) {
  const { kind = 'pictures', count = '500' } = (args ?? {}) as ImageBenchArguments
  const dreams = Array.from({ length: Number(count) }, (_, index) =>
    DreamRecord.fromJson({ id: `bench ${index}`, image: address(index), nsfw: kind === 'covered' ? 'YES' : 'NO' }),
  )
  const cell = (dream: DreamRecord, index: number) => {
    if (kind === 'boxes') return <div key={index} className={styles.cell} style={{ background: `hsl(${index * 7} 40% 40%)` }} />
    if (kind === 'covered') return <DreamImageCell key={index} dream={dream} onTap={ignore} />
    return <NetworkImageView key={index} className={styles.cell} url={address(index)} width={100} height={160} alignment="top" />
  }
  const rows = Array.from({ length: Math.ceil(dreams.length / columns) }, (_, row) => row * columns)
  return (
    <VList className={styles.list} data={rows} data-bench-grid>
      {(first) => (
        <div key={first} className={styles.row}>
          {dreams.slice(first, first + columns).map((dream, index) => cell(dream, first + index))}
        </div>
      )}
    </VList>
  )
}
