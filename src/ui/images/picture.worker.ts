import { answerCalls } from '../../phone/workerCalls'
import { runPictureTask } from './pictureTasks'

answerCalls(runPictureTask)
