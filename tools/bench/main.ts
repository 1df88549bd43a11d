// Measures what must stay fast, on a processor slowed four times. It prints, and never fails.
import { startBench, stopBench } from './browser.ts'
import { benchStart } from './start.ts'

await startBench()
try {
  await benchStart()
} finally {
  await stopBench()
}
