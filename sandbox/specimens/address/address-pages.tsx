import { showListAddress } from '@/address/book/show-list-address'
import { showAddAddress } from '@/address/form/show-add-address'
import { showPinMap } from '@/address/map/show-pin-map'
import { requestLocation } from '@/address/map/use-map-access'
import { chooseDistrict, chooseProvince, chooseWard } from '@/address/regions/choose-region'
import { showSearchAddress } from '@/address/search/show-search-address'
import { fakeHost } from '@/platform/host/fake-host'
import phone from '../../host/station'

const pages = {
  'Sổ địa chỉ': () => showListAddress(),
  'Thêm địa chỉ': () => showAddAddress(),
  'Ghim trên bản đồ': () => showPinMap(),
  'Ghim một địa chỉ': () =>
    showPinMap({
      address: '54 Liễu Giai, Phường Cống Vị, Quận Ba Đình, Hà Nội',
      isVerifyBuyerAddress: true,
      title: 'Xác nhận vị trí trên bản đồ',
    }),
  'Tìm địa chỉ': () => showSearchAddress(),
  'Tỉnh/Thành phố': () => chooseProvince('1'),
  'Quận/Huyện': () => chooseDistrict('1'),
  'Phường/Xã': () => chooseWard('101', '10101'),
  'Hỏi quyền vị trí': requestLocation,
}

const open = (page: () => unknown) => {
  fakeHost(phone)
  page()
}

export default {
  'Address book, pages': (
    <div className="flex flex-col items-start gap-8 text-info">
      {Object.entries(pages).map(([name, page]) => (
        <button key={name} type="button" onClick={() => open(page)}>
          {name}
        </button>
      ))}
    </div>
  ),
}
