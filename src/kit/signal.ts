/** A broadcast: every current listener gets every value, in order. */
export class Signal<T> {
  private listeners = new Set<(value: T) => void>()

  /** Returns the end of the listening. */
  listen(listener: (value: T) => void): () => void {
    const own = (value: T) => listener(value)
    this.listeners.add(own)
    return () => this.listeners.delete(own)
  }
  emit(value: T) {
    for (const listener of [...this.listeners]) {
      if (!this.listeners.has(listener)) continue
      try {
        listener(value)
      } catch (error) {
        // One listener's fault is reported, and kept from the others.
        queueMicrotask(() => {
          throw error
        })
      }
    }
  }
}
