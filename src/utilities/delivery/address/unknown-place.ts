/** What the buyer reads when nobody finds their address on the map. */
export const unknownPlace = {
  title: 'Chưa tìm thấy địa chỉ của bạn',
  content: 'Xem và chọn lại vị trí của bạn trên bản đồ để Zorvo giúp bạn nhận hàng dễ dàng hơn nhé.',
}
