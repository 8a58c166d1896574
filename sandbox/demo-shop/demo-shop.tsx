/*
 * Shows the products in a grid, from which the buy button pushes a second page with the ways to
 * pay. Choosing a way places the order there and hands the successful answer to onOrder, which the
 * first page only passes on. Each page fetches its list once, on mounting, and a failure at any
 * step ends in an alert that leaves the buyer on the same page.
 */
import { useEffect, useState } from 'react'
import { formatCurrency } from '@/platform/format/money'
import { joinAddress } from '@/platform/http/address'
import type { JsonObject } from '@/platform/json/json-object'
import { rootNavigator } from '@/platform/navigation/navigator'
import { walletWeb } from '@/wallet/base/kit/bank-page'
import { PageFrame } from '@/wallet/base/kit/page-frame'
import { Picture } from '@/wallet/base/kit/picture'
import { showAlert } from '@/wallet/base/kit/show-alert'
import { fetchProducts, fetchWays, type Product, placeOrder, type Way } from './demo-shop-api'

interface DemoShopProps {
  /** Opens the wallet for an order, with what the app would open it with. */
  onOrder: (parameters: JsonObject) => void
}

/** A shop for trying payments without a partner. */
export function DemoShop({ onOrder }: DemoShopProps) {
  const [products, setProducts] = useState<readonly Product[]>([])
  useEffect(() => {
    void fetchProducts().then((answer) => {
      if (answer.ok) setProducts(answer.value)
      else void showAlert({ message: answer.failure })
    })
  }, [])
  return (
    <PageFrame title="Đơn hàng" bar="blue" band="var(--color-primary)" className="bg-white">
      <ul className="grid grid-cols-2 gap-2 p-16">
        {products.map((product) => (
          <li key={product.Sku} className="flex aspect-[0.6] flex-col gap-8 rounded-10 bg-surface p-8">
            <Picture url={product.Image} width="100%" height={140} />
            <span className="line-clamp-2 grow text-14">{product.Name}</span>
            <b className="text-18">{formatCurrency(product.UnitPrice)} đ</b>
            <button
              type="button"
              onClick={() => void rootNavigator.push(<Ways product={product} onOrder={onOrder} />)}
              className="h-40 rounded-8 bg-primary font-bold text-14 text-white"
            >
              Mua ngay
            </button>
          </li>
        ))}
      </ul>
    </PageFrame>
  )
}

function Ways({ product, onOrder }: DemoShopProps & { product: Product }) {
  // Undefined until the answer comes, which keeps the frame loading; an empty list means that the
  // answer is there but offers nothing.
  const [ways, setWays] = useState<readonly Way[]>()
  const [isBusy, setIsBusy] = useState(false)
  useEffect(() => {
    void fetchWays().then((answer) => {
      // A failure sets a list too, because undefined would leave the page loading behind the alert
      // for good.
      setWays(answer.ok ? answer.value : [])
      if (!answer.ok) void showAlert({ message: answer.failure, code: 6 })
    })
  }, [])
  // Busy covers just the placing of the order. It is cleared before the outcome is handled, so
  // that the frame has stopped loading by the time the wallet or the alert opens.
  const order = async (way: Way) => {
    setIsBusy(true)
    const answer = await placeOrder(product, way)
    setIsBusy(false)
    if (answer.ok) onOrder(answer.value)
    else await showAlert({ message: answer.failure, code: 7 })
  }
  return (
    <PageFrame
      title="Chọn phương thức thanh toán"
      bar="blue"
      band="var(--color-primary)"
      className="bg-surface"
      isLoading={!ways || isBusy}
    >
      <ul className="flex flex-col gap-8 p-16">
        {ways?.map((way) => (
          <li key={`${way.method} ${way.bankId} ${way.cardId}`}>
            <button
              type="button"
              onClick={() => void order(way)}
              className="flex w-full items-center gap-8 rounded-8 bg-white p-12 text-left text-14"
            >
              <Picture url={pictureOf(way)} width={36} height={36} />
              {way.walletName || <span className="text-muted">{way.cardMask}</span>}
            </button>
          </li>
        ))}
      </ul>
    </PageFrame>
  )
}

/** The wallet's own pictures come as paths; those of banks have a smaller form. */
function pictureOf({ isWallet, walletImage = '', bankImage = '' }: Way): string {
  // Only an exact 0 picks the bank's picture; any other value, undefined too, picks the wallet's.
  const image = isWallet === 0 ? bankImage : walletImage
  // The lookahead keeps m/ from being added twice: Imgs/Bank/a.png becomes Imgs/Bank/m/a.png,
  // which would itself pass unchanged.
  const small = image.replace(/Imgs\/Bank\/(?!m\/)/, 'Imgs/Bank/m/')
  // Only a path with a leading slash needs the wallet's address in front; anything else is used as
  // it is.
  return small.startsWith('/') ? joinAddress(walletWeb(), small) : small
}
