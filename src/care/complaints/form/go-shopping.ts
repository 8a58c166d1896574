import { careApp } from '../../base/care-app'
import { careLinks, leaveFor } from '../../base/care-links'

/** Leaves a form for the grocery's home, and the module with it. In a station's app only the form closes. */
export const goShopping = async (leave: () => void): Promise<void> =>
  careApp === 'buyer' ? leaveFor(careLinks.groceryHome()) : leave()
