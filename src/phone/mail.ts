const patience = 1500

/** Another app, or another window, comes to the front. */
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

/** Begins a mail in the user's own app for it. False when none has opened, of which a page is told nothing. */
export function writeMail(address: string, { subject, body }: { subject: string; body: string }): Promise<boolean> {
  const left = isLeft()
  const link = document.createElement('a')
  link.href = `mailto:${address}?subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(body)}`
  link.click()
  return left
}
