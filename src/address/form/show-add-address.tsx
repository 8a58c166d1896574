import { lazy } from 'react'
import { rootNavigator } from '@/platform/navigation/navigator'
import type { AddAddressProps } from './add-address'

const AddAddress = lazy(() => import('./add-address'))

/** Shows the form of a new address, or of a given one; answers with the id under which it was saved. */
export const showAddAddress = (props: AddAddressProps = {}) =>
  rootNavigator.push<string>(<AddAddress {...props} />, { name: 'AddAddress' })
