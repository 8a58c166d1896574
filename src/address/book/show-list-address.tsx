import { lazy } from 'react'
import { rootNavigator } from '@/platform/navigation/navigator'
import type { ListAddressProps, ListAddressResult } from './list-address'

const ListAddress = lazy(() => import('./list-address'))

/** Lets the buyer choose one of their addresses; nothing when they turn back. */
export const showListAddress = (props: ListAddressProps = {}) =>
  rootNavigator.push<ListAddressResult>(<ListAddress {...props} />, { name: 'ListAddress' })
