import { goodsClient } from '@/common/services/goods-client'
import { finalUser, tirselTokenForApiDomain } from '@/common/session/final-user'
import { payingUser } from '@/common/session/goods-authorization'
import { strict } from '@/platform/json/fields'
import { setting } from '@/platform/settings/setting'
import { Cubit } from '@/platform/state/cubit'
import { Category } from './category'

/** The utilities' services as they were told last to the account that is signed in. */
export const categories = new Cubit<readonly Category[]>([])

let account: unknown
finalUser.subscribe(({ id, user }) => {
  if (id !== 'OK' || user.merchantUser?.userId === account) return
  account = user.merchantUser?.userId
  categories.update([])
})

/** All services; asks the server while none are known, or always. A failure leaves the known ones. */
export async function getCategoryGroup({ forceUpdate = false } = {}): Promise<readonly Category[]> {
  if (forceUpdate || categories.state.length === 0) {
    const fetched = await fetchCategories('zorvo-buyer-android-app')
    if (fetched && fetched.length > 0) categories.update(fetched.map(withOpenLink))
  }
  return categories.state
}

/** The services of the web site, some of which the app doesn't offer; nothing when they can't be had. */
export const fetchWebCategories = () => fetchCategories('zorvo-buyer-web')

async function fetchCategories(platform: string): Promise<readonly Category[] | undefined> {
  const Authorization = tirselTokenForApiDomain(await payingUser())
  const answer = await goodsClient.get('payment/1.1/category', {
    query: { isActive: '1', platform },
    headers: { Authorization },
    as: strict.list(Category),
  })
  return answer.ok ? answer.value : undefined
}

const gatewayHost = setting('pilotHosts.walletGateway', 'gateway.pilot.tirsel.example')
const webHost = setting('pilotHosts.marketplaceWeb', 'm.pilot.zorvo.example')

/** Links of the pilot environment name the wallet's gateway where the marketplace's site is meant. */
function withOpenLink(category: Category): Category {
  return { ...category, link: category.link?.replaceAll(gatewayHost, webHost) }
}
