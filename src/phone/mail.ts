const patience = 1500

/** Whether another app or window comes to the front. */
async function isLeft(): Promise<boolean> {
  const events = new AbortController()
  const { signal } = events
  const left = new Promise<boolean>((resolve) => {
    addEventListener('blur', () => resolve(true), { signal })
    document.addEventListener('visibilitychange', () => resolve(true), { signal })
    setTimeout(() => resolve(false), patience)
  })
  return left.finally(() => events.abort())
}

/** Starts a mail in the user's own mail app. Returns false if none has opened, which can only be guessed. */
export function writeMail(address: string, { subject, body }: { subject: string; body: string }): Promise<boolean> {
  const left = isLeft()
  const link = document.createElement('a')
  link.href = `mailto:${address}?subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(body)}`
  link.click()
  return left
}
