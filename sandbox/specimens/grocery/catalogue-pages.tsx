/*
 * Offers buttons that open the catalogue, search, dish and group-buying pages in their various
 * conditions. Most go by link through `open`, which sets the station and the simulated faults
 * before it navigates. Two specimens call `openPage` directly because they pass arguments of their
 * own; these do not reset the choices, so they run under the network and faults of the last link
 * opened.
 */
import { GrelbyStationInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { openPage } from '@/grocery/base/grocery-pages'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { pinHeader } from '../../answers/grocery/catalogue'
import { choose } from '../../choices'
import { hostState } from '../../host-state'
import { SpecimenButton } from '../../specimen-button'

const site = 'https://zorvo.example/grelby'

/** Opens a link, with these services at fault until another one is opened. */
function open(link: string, faults: Partial<Parameters<typeof choose>[0]> = {}) {
  // Comes before the navigation so that the opened page finds the host's present station in the
  // session.
  session.grelbyStation.update(GrelbyStationInfo.read(hostState.state.grelbyStation))
  // Spreading the faults last lets a row override single members: `{ failing: 'icon/list',
  // failsOnce: true }` still gets the good network.
  choose({ network: 'good', failing: '', failsOnce: false, ...faults })
  return goToUrl(`${site}/${link}`)
}

/**
 * After the label come the arguments of `open`. With `failsOnce` the fault is meant for one
 * request, so a retry can be tried; 'Thiếu nguyên liệu' leaves it out and the ingredients go on
 * failing.
 */
const links: Record<string, readonly (readonly [name: string, ...Parameters<typeof open>])[]> = {
  'CateProductsPage, with its parts, tabs and feed': [
    ['Danh mục', 'danh-sach-san-pham'],
    ['Phần thứ ba của thịt', 'danh-sach-san-pham?icon_id=103&tab_id=1032'],
    ['Không tải được', 'danh-sach-san-pham', { failing: 'icon/list', failsOnce: true }],
    ['Sản phẩm lỗi một lần', 'danh-sach-san-pham', { failing: 'product/list', failsOnce: true }],
    ['Đang tải', 'danh-sach-san-pham', { network: 'slow' }],
  ],
  SearchProductPage: [
    ['Lịch sử', 'tim-kiem'],
    ['Có kết quả', 'tim-kiem?q=trứng'],
    ['Không thấy', 'tim-kiem?q=máy giặt'],
    ['Mạng chậm', 'tim-kiem', { network: 'slow' }],
    ['Lỗi một lần', 'tim-kiem?q=sữa', { failing: 'product/search', failsOnce: true }],
    ['Đồ uống có cồn', 'tim-kiem?q=bia'],
  ],
  'DishListPage, with the ingredients of each dish': [
    ['Món ăn', 'danh-sach-mon-an'],
    ['Không tải được', 'danh-sach-mon-an', { failing: 'dish/dishes', failsOnce: true }],
    ['Thiếu nguyên liệu', 'danh-sach-mon-an', { failing: 'dish/ingredients' }],
    ['Đang tải', 'danh-sach-mon-an', { network: 'slow' }],
  ],
  PackGroupBottomSheet: [
    ['Mua chung', 'mua-chung'],
    ['Không tải được', 'mua-chung', { failing: 'pack-group', failsOnce: true }],
  ],
}

/**
 * The rows made from `links` are spread between two handwritten specimens. Since these are object
 * keys, a title used twice would replace the earlier specimen.
 */
export default {
  'SearchProductPage, as the home opens it': (
    <SpecimenButton onTap={() => openPage('ogSearch', { pinHeader, q: 'cà' })}>
      Có ảnh đầu trang
    </SpecimenButton>
  ),
  ...Object.fromEntries(
    Object.entries(links).map(([page, buttons]) => [
      page,
      <div key={page} className="flex flex-wrap gap-8">
        {buttons.map(([name, ...call]) => (
          <SpecimenButton key={name} onTap={() => open(...call)}>
            {name}
          </SpecimenButton>
        ))}
      </div>,
    ]),
  ),
  'ProductBottomSheet: products like one that is sold out': (
    <SpecimenButton
      onTap={() => openPage('ProductBottomSheet', { pageId: 'og_listing', params: 'shelf=106' })}
    >
      Sản phẩm tương tự
    </SpecimenButton>
  ),
}
