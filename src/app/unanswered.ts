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
import { isChanging, tellOnceSettled } from '../service/api/inOrder'
import { longestWork } from '../service/api/result'
import { changeSent, sentRequests } from '../service/api/sentRequests'
import { settleCreations } from '../session/creations'

const { userId = '' } = ApiService
// The app has ended since these were sent, so the back end does not work on them for much longer.
for (const sent of sentRequests(userId))
  if (sent.paper === undefined) changeSent(userId, { ...sent, until: Math.min(sent.until, Date.now() + longestWork) })
void settleCreations()
// The app may have ended before it heard of these, so what it reads at its start may be the former state.
if (isChanging(userId) || sentRequests(userId).some(({ until }) => until > Date.now())) tellOnceSettled()
void keepAccount()
