import { runPictureTask } from './pictureTasks'
import { answerCalls } from './workerCalls'

answerCalls(runPictureTask)
