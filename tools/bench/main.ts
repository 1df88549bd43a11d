// Measures what must stay fast, on a processor slowed four times. It prints, and never fails.
// `npm run bench home chat` measures only these.

import { benchChat } from './chat.ts'
import { benchHome } from './home.ts'
import { benchImages } from './images.ts'
import { benchLists } from './lists.ts'
import { startBench, stopBench } from './measuring.ts'
import { benchRecords } from './records.ts'
import { benchStart } from './start.ts'

const measurements = { records: benchRecords, start: benchStart, lists: benchLists, images: benchImages, home: benchHome, chat: benchChat }
const wanted = process.argv.slice(2)

await startBench()
try {
  for (const [name, measure] of Object.entries(measurements)) if (!wanted.length || wanted.includes(name)) await measure()
} finally {
  await stopBench()
}
