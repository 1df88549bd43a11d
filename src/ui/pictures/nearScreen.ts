type Follow = (isNear: boolean, width: number, height: number) => void

const followers = new WeakMap<Element, Follow>()
let observer: IntersectionObserver | undefined

const isOnScreen = ({ boundingClientRect: { top, right, bottom, left } }: IntersectionObserverEntry) =>
  bottom > 0 && top < innerHeight && right > 0 && left < innerWidth

function observe() {
  const tell = (entries: IntersectionObserverEntry[]) => {
    // After a busy moment there may be several of one element, of which the last holds.
    const latest = [...new Map(entries.map((entry) => [entry.target, entry])).values()]
    // What the user looks at is fetched before what lies around it.
    latest.sort((a, b) => Number(isOnScreen(b)) - Number(isOnScreen(a)))
    // All sizes first: what the followers draw would make the browser lay the page out again for each of them.
    // They are those of the layout, whatever a running animation makes of them.
    const told = latest.map(({ target, isIntersecting }) => [target, isIntersecting, target.clientWidth, target.clientHeight] as const)
    for (const [target, ...place] of told) followers.get(target)?.(...place)
  }
  // The second margin looks past the edges of lists that scroll by themselves; older web views ignore it.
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
