import { createContext } from 'react'
import type { Navigator } from './navigator'
import type { Route } from './route'

/** The route that a view stands on, with its stack. */
export const RouteContext = createContext<{ navigator: Navigator; route: Route } | undefined>(undefined)
