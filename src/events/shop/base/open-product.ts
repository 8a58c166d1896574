import { sendEventToFireBase } from '@/common/tracking/tracking-manager'
import { router } from '@/platform/navigation/router'

/** Opens the link of a product's card. */
export function openProduct(link: string): void {
  if (link.trim() === '') return
  sendEventToFireBase({ Button: 'Product_card' }, 'shop_product_button')
  router.showDelay(link)
}
