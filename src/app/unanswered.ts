// These look for what became of requests that were never answered, also in earlier runs of the app, once there is a connection.

import '../characters/forms/api'
import '../coc/chapters/saveChapter'
import '../coc/sendNewCard'
import '../images/dreams/api'
import '../images/jobs/ImageJobManager'
import '../people/reports/api'
import '../profile/folders/api'
import '../worldbooks/api'
import '../worldbooks/edit/api'
import { keepAccount } from '../profile/settings/lostDeletion'
import { settleCreations } from '../session/creations'

void settleCreations()
void keepAccount()
