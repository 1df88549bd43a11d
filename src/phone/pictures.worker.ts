import { runBrowserPictureTask } from './browserPictures'
import { answerCalls } from './workerCalls'

answerCalls(runBrowserPictureTask)
