import { createContext } from 'react'

/** The end of a page, right above the keyboard while that is open: for what helps typing. Sheets have none. */
export const AboveKeyboard = createContext<HTMLElement | null>(null)
