import { type ComponentType, useEffect, useReducer } from 'react'
import { LoadingIndicator } from '../../ui/lists/LoadingIndicator'
import styles from './MainPage.module.css'

const retryDelay = 3000

/** Makes a view whose code is loaded when it is first shown, or earlier by `preload`. */
export function lazyPart(load: () => Promise<{ default: ComponentType }>) {
  let View: ComponentType | undefined
  const preload = async () => {
    View ??= (await load()).default
  }
  function Part() {
    const [, redraw] = useReducer((count: number) => count + 1, 0)
    useEffect(() => {
      if (View) return
      let timer: ReturnType<typeof setTimeout>
      const attempt = () =>
        preload().then(redraw, () => {
          timer = setTimeout(attempt, retryDelay)
        })
      void attempt()
      return () => clearTimeout(timer)
    }, [])
    if (View) return <View />
    return (
      <div className={styles.loading}>
        <LoadingIndicator size={40} />
      </div>
    )
  }
  return Object.assign(Part, { preload })
}
