/*
 * Offers a button for each way into the address pages, since these open on the phone-sized screen
 * and not in place. A press sets up the fake host and then runs the chosen function.
 */
import { openAddressPage } from '@/address/base/address-pages'
import { chooseDistrict, chooseProvince, chooseWard } from '@/address/book/form/choose-region'
import { requestLocation } from '@/address/map/use-map-access'
import { fakeHost } from '@/platform/host/fake-host'
import phone from '../../host/station'

/**
 * Functions, so that nothing opens before a press. The region choosers get the codes of what lies
 * above them.
 */
const pages = {
  'Sổ địa chỉ': () => openAddressPage('ListAddress'),
  'Thêm địa chỉ': () => openAddressPage('AddAddress'),
  'Ghim trên bản đồ': () => openAddressPage('PinMapPage'),
  'Ghim một địa chỉ': () =>
    openAddressPage('PinMapPage', {
      address: '54 Liễu Giai, Phường Cống Vị, Quận Ba Đình, Hà Nội',
      isVerifyBuyerAddress: true,
      title: 'Xác nhận vị trí trên bản đồ',
    }),
  'Tìm địa chỉ': () => openAddressPage('SearchAddressPage'),
  'Tỉnh/Thành phố': () => chooseProvince('1'),
  'Quận/Huyện': () => chooseDistrict('1'),
  'Phường/Xã': () => chooseWard('101', '10101'),
  'Hỏi quyền vị trí': requestLocation,
}

/**
 * The host comes first, because a page may ask it for something as soon as it opens.
 */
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
