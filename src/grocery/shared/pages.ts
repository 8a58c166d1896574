/*
 * Joins three tables of pages into one; for a key in several, the last one spread wins.
 */
import dialogs from './dialogs/pages'
import listingSheets from './listing-sheets/pages'
import offers from './offers/pages'

export default { ...dialogs, ...offers, ...listingSheets }
