import { isAlreadyOver18, saveAlreadyOver18 } from '../core/grocery-shared'
import type { WarningPopup } from '../goods/offer-records'

interface Over18Options {
  /** Asks in the words for the cart, else in those for the product's page. */
  isAddToCart?: boolean
}

/**
 * Whether the buyer may have a product: asks for the age where the product needs it, until the buyer has once
 * confirmed it. Nobody is asked who takes less of it.
 */
export async function checkOver18(
  { warningPopup }: { warningPopup: WarningPopup },
  { isAddToCart = false }: Over18Options = {},
): Promise<boolean> {
  const { isShow, text, secondaryText, btnText, secondaryBtnText } = warningPopup
  if (!isShow || isAlreadyOver18()) return true
  // Who taps a product with the keyboard open would be asked by the search, too.
  asking ??= ask().finally(() => {
    asking = undefined
  })
  return asking

  async function ask(): Promise<boolean> {
    const { showActionWithImageDialog } = await import('./show-action-dialog')
    const answer = await showActionWithImageDialog({
      htmlContent: isAddToCart ? secondaryText : text,
      labelPositive: btnText,
      labelNegative: secondaryBtnText,
      buttonRowStyle: 'expanded',
    })
    if (answer === 'positive') saveAlreadyOver18()
    return answer === 'positive'
  }
}

let asking: Promise<boolean> | undefined
