import { goodsClient } from '@/common/services/goods-client'
import { finalUser, tirselTokenForApiDomain } from '@/common/session/final-user'
import { payingUser } from '@/common/session/goods-authorization'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { or, strict } from '@/platform/json/fields'
import { ok, type Result } from '@/platform/result/result'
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

type CategoriesAnswer = Result<readonly Category[], HttpFailure | Refusal>

/** All services; asks the server while none are known, or always. A failure leaves the known ones. */
export async function loadCategories({ fresh = false } = {}): Promise<CategoriesAnswer> {
  if (!fresh && categories.state.length > 0) return ok(categories.state)
  loading ??= refresh().finally(() => {
    loading = undefined
  })
  return loading
}

let loading: Promise<CategoriesAnswer> | undefined

async function refresh(): Promise<CategoriesAnswer> {
  const answer = await fetchCategories('zorvo-buyer-android-app')
  if (!answer.ok) return answer
  if (answer.value.length > 0) categories.update(answer.value.map(withOpenLink))
  return ok(categories.state)
}

/** The services of the web site, some of which the app doesn't offer. */
export const fetchWebCategories = () => fetchCategories('zorvo-buyer-web')

async function fetchCategories(platform: string): Promise<CategoriesAnswer> {
  const Authorization = tirselTokenForApiDomain(await payingUser())
  return goodsClient.get('payment/1.1/category', {
    query: { isActive: '1', platform },
    headers: { Authorization },
    as: or(strict.rows(Category), []),
  })
}

const gatewayHost = setting('pilotHosts.walletGateway', 'gateway.pilot.tirsel.example')
const webHost = setting('pilotHosts.marketplaceWeb', 'm.pilot.zorvo.example')

/** Links of the pilot environment name the wallet's gateway where the marketplace's site is meant. */
function withOpenLink(category: Category): Category {
  return { ...category, link: category.link?.replaceAll(gatewayHost, webHost) }
}
