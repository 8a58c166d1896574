import { trackingDigitalCategory } from '@/common/tracking/digital-goods/digital-tracking'
import {
  getProductUrl,
  trackingCategoryView,
  trackingProductView,
} from '@/common/tracking/digital-goods/net-core-tracking'
import { setting } from '@/platform/settings/setting'
import type { Category } from '../base/catalogue/category'
import type { HeldCinemaOrder } from './cinema-order'
import { timeText } from './showing'

/* What the trackers hear of cinemas. */

export function trackHome({ id = '', link }: Category, { href, searchParams }: URL): void {
  trackingDigitalCategory(id, href)
  trackingCategoryView({ id, ...(link && { link }) }, searchParams.get('ref') ?? '')
}

/** A seat was tapped. */
export function trackSeats({ tickets, film, cinema, showing }: HeldCinemaOrder): void {
  const lowest = tickets.length > 0 ? Math.min(...tickets.map(({ price }) => price)) : undefined
  trackingProductView({
    item_category: 'cinema',
    amount: tickets.reduce((total, { price, quantity }) => total + price * quantity, 0),
    provider: cinema.name,
    price_before_promo: lowest,
    price: lowest,
    item_name: film.name,
    cinema_location: cinema.address,
    session_date: timeText(showing, 'dd-MM-yyyy'),
    session_time: timeText(showing),
    cinema_name: cinema.name,
    ...pictureAndPage(),
  })
}

const pictureAndPage = () => ({
  product_img_src: setting('pictures.cinemas', 'https://static.zorvo.example/cinemas/cinemas.png'),
  product_url: getProductUrl('/tien-ich/ve-xem-phim/'),
})
