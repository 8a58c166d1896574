/*
 * Opens bottom sheets from buttons and shows folding lists in place, with sample data that is for
 * the most part built once on import. Station records are written as raw objects with snake case
 * fields, because they pass through an entity's `read` before a sheet gets them. `Open` turns an
 * opener into a button and drops its result, and `Names` fills a sheet with as many rows as asked.
 * `Folding` holds the only state here, a flag that is passed to two folding components at once.
 */
import { type ReactNode, useState } from 'react'
import { BigButton } from '@/common/ui/kit/buttons'
import { ExpandableContainer } from '@/common/ui/kit/expandable-container'
import { ExpandableList } from '@/common/ui/kit/expandable-list'
import { ChangedStationBottomSheet } from '@/grocery/base/core/change-station'
import ChangeStationBottomSheet from '@/grocery/base/dialogs/change-station-bottom-sheet'
import { showShowCaseBottomSheet } from '@/grocery/base/dialogs/show-case-bottom-sheet'
import { showStationOffBottomSheet } from '@/grocery/base/dialogs/show-station-off-bottom-sheet'
import { ValidationStation } from '@/grocery/base/dialogs/station-verdict'
import { ExpandedSection } from '@/grocery/base/ui/expanded-section'
import { showHtmlContentBottomSheet } from '@/grocery/base/ui/html-content-bottom-sheet'
import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import { rootNavigator } from '@/platform/navigation/navigator'
import { emoji } from '../../pictures'

/**
 * The stations share address, picture and opening hours; only code, name and distance tell them
 * apart. The distance is finished text such as '350 m', not a number, and is '' for a station
 * shown without one.
 */
const station = (code: string, name: string, distance_text: string) => ({
  code,
  region_id: '1',
  name,
  full_address: '12 Nguyễn Thị Minh Khai, Phường Đa Kao, Quận 1, Thành phố Hồ Chí Minh',
  distance_text,
  image_url: emoji('convenience-store', { background: '#e7effe' }),
  open_time: { text: '<b>Mở cửa</b> 07:00 - 22:00', color: '#1C8717' },
})

/**
 * Read once on import, so one entity serves each opening of the sheet. The first station is
 * selected and carries a warning; the second leaves both fields out, as the second button does
 * with `type`.
 */
const changed = ChangedStationBottomSheet.read({
  title: 'Bạn muốn nhận hàng ở đâu?',
  stations: [
    {
      label: 'Điểm nhận hàng hiện tại',
      is_selected: true,
      station: station('HCM01', 'Cửa hàng Đa Kao', '350 m'),
      message: { type: 'warning', description: 'Một số sản phẩm trong giỏ có thể <b>thay đổi giá</b>.' },
    },
    { label: 'Theo đường dẫn bạn vừa mở', station: station('HCM02', 'Cửa hàng Bến Thành', '') },
  ],
  action_buttons: [
    { type: 'primary', text: 'Xác nhận', action: 'confirm' },
    { text: 'Chọn điểm nhận khác', action: 'change-station' },
  ],
})

/**
 * The buttons are the parameter because they are all that differs between the two closed cases:
 * with `[stayOn, take]` the buyer may go on browsing, with `[take]` the recommended station is the
 * one choice. It is called within the tap, so each opening reads a new entity.
 */
const closed = (buttons: readonly object[]) =>
  ValidationStation.read({
    title: 'Điểm nhận hàng tạm ngưng phục vụ',
    description:
      'Cửa hàng Đa Kao đang sửa chữa đến <b>hết ngày 15/08</b>. Bạn vui lòng chọn điểm nhận hàng khác nhé.',
    recommended_stations: [station('HCM02', 'Cửa hàng Bến Thành', '1,2 km')],
    action_buttons: buttons,
    is_show: true,
  })
/**
 * This and `take` are raw records, not parsed buttons: they go into `action_buttons` above, and
 * `read` turns them into what the sheet uses.
 */
const stayOn = { text: 'Tiếp tục xem', action: 'continue_shopping' }
const take = { text: 'Chọn điểm này', action: 'select_station', type: 'primary' }

/**
 * One paragraph with a link and then the same item 24 times, which gives the sheet a long text
 * without writing it out.
 */
const rules = `<p>Áp dụng cho <b>đơn từ 150.000đ</b>, xem <a href="/grelby/dieu-khoan">điều khoản</a>.</p>
<ul>${'<li>Mỗi khách hàng dùng một lần trong ngày, không cộng dồn với ưu đãi khác</li>'.repeat(24)}</ul>`

/**
 * The fields the combo's items have in common; each item adds its own `name`. The spread has to
 * come first in an item, since later keys win: `{ ...combo, originalPrice: '', badges: [] }` drops
 * the old price and the badge but keeps '25.000đ' and 'x2'.
 */
const combo = {
  price: '25.000đ',
  originalPrice: '32.000đ',
  quantityText: 'x2',
  badges: [{ text: 'Giữ lạnh', backgroundColor: '#e7effe', textColor: '#133096' }],
  isDisabled: false,
}

/**
 * The sheets open through their `show…` functions, except for the change of station, which is
 * pushed on the root navigator as a 'sheet' and so sets `dismissible` there. The list sheets
 * differ in length too: 40 rows in the one with default dragging, 5 in the one that can't be
 * dragged or dismissed.
 */
export default {
  'showOGBottomSheet: with a list inside': (
    <div className="flex flex-wrap gap-8">
      <Open label="Danh mục" open={() => showOGBottomSheet(<Names count={40} />, { label: 'Danh mục' })} />
      <Open
        label="Không kéo được"
        open={() =>
          showOGBottomSheet(<Names count={5} />, {
            enableDrag: false,
            isDismissible: false,
          })
        }
      />
      <Open
        label="Điều kiện"
        open={() =>
          showHtmlContentBottomSheet({ title: 'Điều kiện áp dụng', content: rules, buttonText: 'Đã hiểu' })
        }
      />
      <Open
        label="Hướng dẫn"
        open={() =>
          showShowCaseBottomSheet({
            title: 'Chia sẻ nhận quà',
            imageUrl: emoji('wrapped-gift', { width: 375, height: 300, background: '#fef2f2' }),
            onLearnMore: () => {},
          })
        }
      />
    </div>
  ),
  'Stations: closed for now, closed for good, another one’s link': (
    <div className="flex flex-wrap gap-8">
      <Open label="Tạm ngưng" open={() => showStationOffBottomSheet(closed([stayOn, take]))} />
      <Open label="Ngưng hẳn" open={() => showStationOffBottomSheet(closed([take]))} />
      <Open
        label="Đổi điểm nhận"
        open={() =>
          rootNavigator.push(<ChangeStationBottomSheet bottomSheet={changed} />, {
            kind: 'sheet',
            dismissible: false,
          })
        }
      />
    </div>
  ),
  'ExpandableList: open, closed': (
    <div className="flex flex-col gap-12">
      <ExpandableList
        isExpanded
        arrow={{ side: 'left', offset: 24 }}
        title="Combo gồm <b>3 sản phẩm</b>"
        iconUrl={emoji('package')}
        items={[
          { ...combo, name: 'Sữa tươi tiệt trùng có đường 1 lít' },
          { ...combo, name: 'Trứng gà hộp 10 quả', originalPrice: '', badges: [] },
          { ...combo, name: 'Bánh mì gối lạt', isDisabled: true, badges: [] },
        ]}
      />
      <ExpandableList isExpanded={false} title="Quà tặng kèm" items={[{ ...combo, name: 'Nước suối' }]} />
    </div>
  ),
  'ExpandableContainer, ExpandedSection': <Folding />,
}

/**
 * Takes an opener with any result, a promise or not. `void` drops it, so the button gets undefined
 * back and doesn't wait for the sheet to close.
 */
function Open({ label, open }: { label: string; open: () => unknown }) {
  return <BigButton label={label} onTap={() => void open()} />
}

/**
 * Indexes run from 0 to `count - 1` and are shown one higher, so a count of 40 gives rows 1 to 40.
 * A count of 0 gives an empty list.
 */
function Names({ count }: { count: number }): ReactNode {
  return (
    <ul className="px-16 py-8">
      {Array.from({ length: count }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a list that never changes
        <li key={index} className="border-b border-line py-12">
          Gian hàng số {index + 1}
        </li>
      ))}
    </ul>
  )
}

function Folding() {
  // Set only by the lower button. The header calls the `toggle` it is given by the container,
  // which doesn't go through `setIsOpen`, so a tap on the header leaves the `ExpandedSection`
  // below as it was. For the same reason the arrow turns by the builder's `isExpanded` and not by
  // this flag.
  const [isOpen, setIsOpen] = useState(true)
  // One element can stand in both places, because React treats it as a description and mounts it
  // separately in each.
  const text = <p className="rounded-8 bg-surface p-12">Nhận hàng trong 2 giờ tại 350 cửa hàng gần bạn.</p>
  return (
    <>
      <ExpandableContainer
        isExpanded={isOpen}
        headerBuilder={(isExpanded, toggle) => (
          <button type="button" onClick={toggle} className="flex w-full py-8 text-14 font-bold">
            Giao nhanh
            <span className={`ml-auto transition-transform duration-300 ${isExpanded ? 'rotate-180' : ''}`}>
              ▾
            </span>
          </button>
        )}
      >
        {text}
      </ExpandableContainer>
      <button type="button" onClick={() => setIsOpen(!isOpen)} className="py-12 text-14 text-info">
        Mở, đóng cả hai
      </button>
      <ExpandedSection isExpanded={isOpen}>{text}</ExpandedSection>
    </>
  )
}
