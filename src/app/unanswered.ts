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
import { ApiService } from '../service/api/ApiService'
import { tellOnceSettled } from '../service/api/inOrder'
import { sentRequests } from '../service/api/sentRequests'
import { settleCreations } from '../session/creations'

void settleCreations()
// The app may have ended before it heard of these, so what it reads at its start may be the former state.
if (sentRequests(ApiService.userId ?? '').some(({ until }) => until > Date.now())) tellOnceSettled()
void keepAccount()
