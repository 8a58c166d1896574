import { GiftIcon } from './gift-icon'

/** Marks a line of the checkout or of an order as a gift. */
export const BadgeReward = () => (
  <span className="inline-flex h-18 w-73 items-center justify-center gap-4 rounded-4 bg-linear-to-r from-[#e0eaff] to-[#f4e9ff] text-12 font-medium text-[#6258bc]">
    <GiftIcon className="size-10" />
    Quà tặng
  </span>
)
