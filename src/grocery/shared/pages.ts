import dialogs from './dialogs/pages'
import offers from './offers/pages'

export default { ...dialogs, ...offers }
