import { randomAlphanumeric } from '../../kit/text'
import { ApiService } from '../../service/api/ApiService'
import { longestWork, mayHaveArrived, repeatIfLost } from '../../service/api/result'
import { UnsentTexts } from '../../session/UnsentTexts'
import { deleteAccount, restoreAccount } from '../../signin/api'

// Without an answer to the deletion of their account, users are told that it has failed, and stay. The back end may still carry
// it out, and they would lose the account a week later. So it is restored then, if need be by the next run of the app.

const laterPause = 60_000

/** Holds a mark of the last deletion for as long as nobody knows what became of it. */
const doubt = () => new UnsentTexts('account deletion')
let restored: Promise<unknown> | undefined

export async function askForDeletion(name: string) {
  // A restore that is on its way would undo it.
  await restored
  const kept = doubt()
  let isLost = !!kept.read().typed
  kept.keepTyped(randomAlphanumeric(8))
  const reply = await repeatIfLost(async () => {
    const reply = await deleteAccount(name)
    isLost ||= !!reply.error && mayHaveArrived(reply.error)
    return reply
  })
  if (reply.error && isLost) void keepAccount()
  else kept.forget()
  return reply
}

/** Restores the account once a lost deletion must have been carried out, unless its user has asked for it again. */
export async function keepAccount() {
  const isOver = ApiService.followSession()
  const kept = doubt()
  const { typed: mark } = kept.read()
  for (let pause = longestWork; mark; pause = laterPause) {
    await new Promise((resolve) => setTimeout(resolve, pause))
    if (isOver() || kept.read().typed !== mark) return
    const reply = restoreAccount()
    restored = reply
    const { error } = await reply
    if (!error || !mayHaveArrived(error)) return kept.forget()
  }
}
