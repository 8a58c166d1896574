import { useState } from 'react'
import { SmallButton } from '@/common/ui/kit/buttons'
import { HtmlView } from '@/common/ui/media/html-view'
import { Icon } from '@/common/ui/media/icon'
import { ImageEx } from '@/common/ui/media/image-ex'
import { showToast } from '@/common/ui/toast/show-toast'
import { followShop, type OrderedShop } from './order-result-api'

/** What was ordered, by shop. */
export const OrderedShops = ({ shops }: { shops: readonly OrderedShop[] }) => (
  <ul className="divide-y divide-line">
    {shops.map((shop) => (
      <li key={shop.id} className="flex flex-col gap-12 p-16">
        <header className="flex items-center gap-8">
          {shop.logo && <ImageEx url={shop.logo} className="h-24 shrink-0" />}
          <h2 className="line-clamp-2 font-bold">{shop.name}</h2>
          {shop.icons.filter(Boolean).map((icon) => (
            <ImageEx key={icon} url={icon} className="h-16 shrink-0" />
          ))}
          <span className="ml-auto shrink-0">
            <FollowButton shop={shop} />
          </span>
        </header>
        {shop.deliveryTime && <b>{shop.deliveryTime}</b>}
        {shop.products.map(({ id, name, image, attributes }) => (
          <div key={`${id} ${attributes}`} className="flex gap-12">
            <ImageEx url={image} fit="cover" className="size-40 shrink-0 rounded-4" />
            <div className="min-w-0 grow">
              <HtmlView html={name} />
              <HtmlView html={attributes} className="text-12 text-muted" />
            </div>
          </div>
        ))}
      </li>
    ))}
  </ul>
)

function FollowButton({ shop: { id, name, isFollowed } }: { shop: OrderedShop }) {
  const [state, setState] = useState<'open' | 'asking' | 'followed'>(isFollowed ? 'followed' : 'open')
  if (state === 'followed') {
    return (
      <span role="img" aria-label={`Đang theo dõi ${name}`} className="block rounded-4 bg-surface p-6">
        <Icon name="check" className="size-16 text-muted" />
      </span>
    )
  }
  const follow = async () => {
    if (state === 'asking') return
    setState('asking')
    const isDone = await followShop(id)
    setState(isDone ? 'followed' : 'open')
    if (isDone) showToast('Đã theo dõi Shop.')
    else showToast('Theo dõi không thành công. Vui lòng thử lại.', { status: 'error' })
  }
  return <SmallButton label="Theo dõi" onTap={follow} />
}
