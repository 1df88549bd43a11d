/** A broadcast: every current listener gets every value, in order. */
export class Signal<T> {
  private listeners = new Set<(value: T) => void>()

  /** Returns a function that ends this. */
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
        // An error in one listener is reported, but does not keep the others from being called.
        queueMicrotask(() => {
          throw error
        })
      }
    }
  }
}

/** Several signals, by name. `M` says what each of them carries, so the compiler checks both senders and listeners. */
export class Signals<M> {
  private readonly signals: { [K in keyof M]?: Signal<M[K]> } = {}

  private of<K extends keyof M>(name: K): Signal<M[K]> {
    this.signals[name] ??= new Signal<M[K]>()
    return this.signals[name]
  }
  listen<K extends keyof M>(name: K, listener: (value: M[K]) => void) {
    return this.of(name).listen(listener)
  }
  emit<K extends keyof M>(name: K, value: M[K]) {
    this.of(name).emit(value)
  }
}
