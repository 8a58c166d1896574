/*
 * Shows saving packs: the list, a pack's page, and the cards and empty state drawn alone. The
 * buttons go through openList, openPack or openOwn, and each of these ends in prepare followed by
 * openPage. The cards take entities built by pack from the sample answers, with a few fields
 * changed to reach a given state. openOwn is the one opener that also adds to the sample orders,
 * because a bought pack is found through its order.
 */
import { type ArgumentsOf, openPage } from '@/grocery/base/grocery-pages'
import { EconomyPackEntity } from '@/grocery/promotions/packs/economy-pack-entity'
import { EconomyPackSection } from '@/grocery/promotions/packs/list/economy-pack-section'
import { EmptyPacks } from '@/grocery/promotions/packs/list/empty-packs'
import { PurchasedEconomyPackItem } from '@/grocery/promotions/packs/list/purchased-economy-pack-item'
import type { JsonObject } from '@/platform/json/json-object'
import { orders } from '../../answers/grocery/order-store'
import { addPackOrders } from '../../answers/grocery/sample-orders'
import { rowOfPack, savingPackOf } from '../../answers/grocery/saving-packs'
import { type Choices, choose } from '../../choices'
import { connectPhone } from '../../connect-phone'
import { emoji } from '../../pictures'
import { SpecimenButton } from '../../specimen-button'

/**
 * changes is spread over the sample row before it is read, so pack('3', { is_disable: true,
 * is_bought: true }) keeps the name and price of pack 3 and alters just those two fields.
 */
const pack = (id: string, changes: JsonObject = {}) =>
  EconomyPackEntity.read({ ...rowOfPack(savingPackOf(id)), ...changes })

/**
 * Runs before openPage in both openers, so that the page's first request already meets the faults.
 */
function prepare(faults: Partial<Choices>): void {
  connectPhone()
  choose({ network: 'good', failing: '', failsOnce: false, ...faults })
}

/**
 * Both arguments may be left out: openList() opens the list as it comes, while openList({}, …)
 * changes only the faults.
 */
function openList(args: ArgumentsOf<'ogEconomyPackList'> = {}, faults: Partial<Choices> = {}): void {
  prepare(faults)
  void openPage('ogEconomyPackList', args)
}

/**
 * args has no default, unlike in openList, since a pack's page needs a packageId.
 */
function openPack(args: ArgumentsOf<'ogEconomyPackDetail'>, faults: Partial<Choices> = {}): void {
  prepare(faults)
  void openPage('ogEconomyPackDetail', args)
}

/** The buyer's own pack with this id. */
function openOwn(packageId: string): void {
  // Has to come before the search below: without the pack orders there would be none to find, and
  // the page would be opened with an empty order number.
  addPackOrders()
  // Takes the first order whose pack has this id. Orders without a pack are passed over by the
  // optional chaining.
  openPack({ packageId, orderNumber: orders.find((order) => order.pack?.id === packageId)?.number ?? '' })
}

/**
 * Gives the part of the choices that prepare lays over its defaults: failing('campaigns/config')
 * yields { failing: 'campaigns/config', failsOnce: true }.
 */
const failing = (path: string) => ({ failing: path, failsOnce: true })

/**
 * Pack 2 is opened in two ways: openOwn passes the buyer's order number along, openPack leaves it
 * out, and that is the only difference in the arguments. The cards further down are built at
 * module load and do not pass through prepare.
 */
export default {
  'The list of packs': (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={() => openList()}>Đang bán</SpecimenButton>
      <SpecimenButton onTap={() => openList({ tab: 'purchased' })}>Đã mua</SpecimenButton>
      <SpecimenButton onTap={() => openList({}, failing('campaigns/config'))}>Không tải được</SpecimenButton>
      <SpecimenButton onTap={() => openList({}, { network: 'slow' })}>Đang tải</SpecimenButton>
    </div>
  ),
  'A pack’s page': (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={() => openPack({ packageId: '1' })}>Đang bán</SpecimenButton>
      <SpecimenButton onTap={() => openOwn('2')}>Đã mua</SpecimenButton>
      <SpecimenButton onTap={() => openOwn('3')}>Đã nhận đủ</SpecimenButton>
      <SpecimenButton onTap={() => openPack({ packageId: '2' })}>Không mua được nữa</SpecimenButton>
      <SpecimenButton onTap={() => openPack({ packageId: '4' })}>Cần đổi điểm nhận</SpecimenButton>
      <SpecimenButton onTap={() => openPack({ packageId: '5' })}>Ngừng bán</SpecimenButton>
      <SpecimenButton onTap={() => openPack({ packageId: '1' }, failing('saving-packages'))}>
        Không tải được
      </SpecimenButton>
    </div>
  ),
  'Packs on sale: open, closed, bought': (
    <div className="-m-16">
      <EconomyPackSection
        id="1"
        name="Mỗi tuần một giỏ"
        description="Hàng tươi đến điểm nhận của bạn, bốn lần."
        packages={[
          pack('1'),
          pack('2', { is_disable: true }),
          pack('3', { is_disable: true, is_bought: true }),
        ]}
      />
    </div>
  ),
  'Bought packs: running, received': (
    <div className="flex flex-col gap-8">
      <PurchasedEconomyPackItem pack={pack('2', { price_per_receipt: '' })} />
      <PurchasedEconomyPackItem pack={pack('3', { is_delivery_completed: true })} />
    </div>
  ),
  'No pack': (
    <div className="-m-16">
      <EmptyPacks
        empty={{
          image: emoji('package', { width: 640, height: 360, background: '#FEF6F1' }),
          title: 'Bạn chưa có gói nào',
          description: 'Mua một lần, nhận hàng tươi nhiều lần với giá tốt hơn.',
          buttonText: 'Xem gói đang bán',
        }}
      />
    </div>
  ),
}
