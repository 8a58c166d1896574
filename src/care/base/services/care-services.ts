import { Domain } from '@/common/services/domain'
import { baseAddress } from '@/platform/settings/environment'
import { type CareApp, careApp } from '../care-app'

const marketplace = baseAddress('addresses.marketplaceApi', 'https://{env}zorvo.example/bapi', {
  pilot: 'production',
})
const stationClaims = baseAddress('addresses.stationClaims', 'https://station-claim.{env}zorvo.example', {
  pilot: 'production',
})
const customers = baseAddress('addresses.customerApi', 'https://capi.{env}zorvo.example', {
  pilot: 'production',
})
const buyerClaims = () => `${marketplace()}/claim`

/** The base addresses of the services that customer care asks. */
const services = {
  /** Claims: their list, details, files, decisions. */
  claims: { buyer: buyerClaims, station: stationClaims },
  /** Feedback that is sent. */
  cases: { buyer: buyerClaims, station: () => `${stationClaims()}/claim` },
  /** What feedback can be about. */
  categories: { buyer: customers, station: customers },
  /** Orders and shipments. */
  orders: { buyer: Domain.PROFILE_URL, station: Domain.PROFILE_URL },
  /** Who is signed in. */
  user: { buyer: Domain.OAUTH_URL, station: Domain.OG_SITE_URL },
  /** The buyer's account. */
  account: { buyer: marketplace, station: marketplace },
} satisfies Record<string, Record<CareApp, () => string>>

export type CareService = keyof typeof services

export const serviceAddress = (service: CareService): string => services[service][careApp]()
