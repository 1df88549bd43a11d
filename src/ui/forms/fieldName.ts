import { createContext } from 'react'

/** The title above an input, which names it for a screen reader. */
export const FieldName = createContext<string | undefined>(undefined)
