// What was sent before the app ended, and never answered: these listen for the connection, and then look for it.

import '../characters/forms/api'
import '../coc/chapters/saveChapter'
import '../coc/sendNewCard'
import '../images/dreams/api'
import '../images/jobs/ImageJobManager'
import '../people/reports/api'
import '../profile/folders/api'
import '../worldbooks/api'
import '../worldbooks/edit/api'
import { settleCreations } from '../session/creations'

void settleCreations()
