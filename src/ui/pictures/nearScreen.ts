type Follow = (isNear: boolean, width: number, height: number) => void

const followers = new WeakMap<Element, Follow>()
let observer: IntersectionObserver | undefined

const isOnScreen = ({ boundingClientRect: { top, right, bottom, left } }: IntersectionObserverEntry) =>
  bottom > 0 && top < innerHeight && right > 0 && left < innerWidth

function observe() {
  const tell = (entries: IntersectionObserverEntry[]) => {
    // There may be several entries for one element after a busy moment. The last one counts.
    const latest = [...new Map(entries.map((entry) => [entry.target, entry])).values()]
    // Pictures on screen are fetched before those around it.
    latest.sort((a, b) => Number(isOnScreen(b)) - Number(isOnScreen(a)))
    // Reads all sizes first: otherwise what the followers draw would cause a new layout for each of them. `clientWidth`
    // ignores running animations.
    const told = latest.map(({ target, isIntersecting }) => [target, isIntersecting, target.clientWidth, target.clientHeight] as const)
    for (const [target, ...place] of told) followers.get(target)?.(...place)
  }
  // `scrollMargin` does the same for lists that scroll by themselves. Older web views ignore it.
  const margins = { rootMargin: '400px', scrollMargin: '400px' }
  return new IntersectionObserver(tell, margins)
}

/** Tells when an element comes near the screen and when it leaves. One observer serves every picture. */
export function followNearness(element: Element, follow: Follow): () => void {
  observer ??= observe()
  followers.set(element, follow)
  observer.observe(element)
  return () => {
    followers.delete(element)
    observer?.unobserve(element)
  }
}
