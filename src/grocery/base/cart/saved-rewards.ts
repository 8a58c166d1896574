import { ofBuyer } from '@/common/session/buyer'
import { ok } from '@/platform/result/result'
import { Cubit } from '@/platform/state/cubit'
import { groceryDataClient } from '../core/grocery-client'
import { getProductsBuyTogetherSelected } from './buy-together'
import { cartNotices } from './cart-notices'
import type { CartProduct } from './cart-product'
import { isBuyTogether, type RewardEntity, RewardsEntity } from './reward-entity'
import { getClientSelectedProducts } from './saved-cart-totals'

/** A gift campaign with what the buyer takes of it; rewards of the cart, the checkout and the product page are some. */
export interface SavedBuyAGetB {
  readonly configId: string
  readonly isEnabled: boolean
  readonly unreceived: boolean
  readonly products: readonly {
    readonly campaignId: number
    readonly isSelected: boolean
    readonly isEnabled: boolean
  }[]
}

interface SavedRewards {
  /** The last answer for the ticked products. */
  readonly rewards: RewardsEntity
  /** What the server wants back with the next request. */
  readonly configs: RewardsEntity['configs']
  readonly buyAGetB: ReadonlyMap<string, SavedBuyAGetB>
}

export const savedRewards = ofBuyer(
  new Cubit<SavedRewards>({ rewards: RewardsEntity.make(), configs: [], buyAGetB: new Map() }),
)

/**
 * Asks what the ticked products bring, and keeps the answer. A failure leaves everything as it was; nothing comes when
 * the answer to a later request was here first.
 */
export async function fetchRewards(products?: readonly CartProduct[]) {
  const number = ++asked
  const body = {
    ...rewardParams(products),
    promotion_product_selected: getProductsBuyTogetherSelected(),
    version: '2',
  }
  const answer = await groceryDataClient.post('/reward-cart-new', body, {
    as: RewardsEntity,
  })
  if (!answer.ok) return answer
  if (number < answered) return undefined
  answered = number
  saveRewards(answer.value)
  return ok(savedRewards.state.rewards)
}

/** Fetches the rewards and tells the buyer what has changed with them. */
export async function showSnackBarRewards(): Promise<void> {
  const answer = await fetchRewards()
  if (answer?.ok && answer.value.messagePop !== '')
    cartNotices.send({ type: 'info', message: answer.value.messagePop, duration: 2000 })
}

/** What every request about gifts tells of the cart. */
export const rewardParams = (products: readonly CartProduct[] = getClientSelectedProducts()) => ({
  products: products.map(({ id, finalPrice, categoryId, quantityInCart }) => ({
    product_id: id,
    price: finalPrice,
    category_path: String(categoryId ?? null),
    quantity: quantityInCart,
  })),
  list_selected: listBuyAGetBSelected(),
  list_unreceived: listBuyAGetBUnreceived(),
  configs: savedRewards.state.configs,
})

/** The chosen gifts, by their campaigns' ids. */
export const listBuyAGetBSelected = (): readonly number[] =>
  giftsOf((reward, isSelected) => isSelected && !reward.unreceived)

/** Those that the buyer could have and hasn't chosen. */
export const listBuyAGetBUnreceived = (): readonly number[] => giftsOf((_, isSelected) => !isSelected)

/** Adds gifts that were chosen elsewhere, or replaces their earlier choice. */
export function updateListBuyAGetBWithRewards(rewards: readonly SavedBuyAGetB[]): void {
  savedRewards.update((saved) => ({ ...saved, buyAGetB: new Map([...saved.buyAGetB, ...byConfig(rewards)]) }))
}

/** Takes over the gifts of the checkout, which knows them best. */
export function syncListBuyAGetBWithData(
  gifts: readonly SavedBuyAGetB[],
  configs: RewardsEntity['configs'],
): void {
  savedRewards.update((saved) => ({ ...saved, configs, buyAGetB: new Map(byConfig(gifts)) }))
}

let asked = 0
let answered = 0

function saveRewards(answer: RewardsEntity): void {
  savedRewards.update(({ rewards: before }) => {
    const rewards = answer.rewards.map((reward) => withFormerChoice(reward, before.rewards))
    const gifts = rewards.filter((reward) => !isBuyTogether(reward))
    return { rewards: { ...answer, rewards }, configs: answer.configs, buyAGetB: new Map(byConfig(gifts)) }
  })
}

/** The server forgets that the buyer has declined to buy something together. */
function withFormerChoice(reward: RewardEntity, former: readonly RewardEntity[]): RewardEntity {
  const same = former.find(
    ({ campaignId, isEnabled }) => campaignId === reward.campaignId && isEnabled === reward.isEnabled,
  )
  return same && isBuyTogether(reward) ? { ...reward, unreceived: same.unreceived } : reward
}

function giftsOf(isWanted: (reward: SavedBuyAGetB, isSelected: boolean) => boolean): readonly number[] {
  return [...savedRewards.state.buyAGetB.values()]
    .filter(({ isEnabled }) => isEnabled)
    .flatMap((reward) =>
      reward.products.filter(({ isEnabled, isSelected }) => isEnabled && isWanted(reward, isSelected)),
    )
    .map(({ campaignId }) => campaignId)
}

const byConfig = (rewards: readonly SavedBuyAGetB[]) =>
  rewards.map((reward) => [reward.configId, reward] as const)
