import jsQR from 'jsqr'
import { answerCalls } from './workerCalls'

answerCalls(async ({ data, width, height }: ImageData) => jsQR(data, width, height)?.data)
