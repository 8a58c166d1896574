import type { Carrier } from '@/checkout/base/shipping'

/** Couriers who come within hours. */
export const comesAtOnce = ({ code }: Pick<Carrier, 'code'>): boolean =>
  code === 'ecom_shipping_dispatch_instant' || code === 'ecom_shipping_zorvo_instant'

/** They have to know where on the map the buyer lives. */
export const needsPin = (carrier: Pick<Carrier, 'code'>): boolean =>
  comesAtOnce(carrier) || carrier.code === 'ecom_shipping_dispatch_cpn'
