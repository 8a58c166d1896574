/*
 * Opens the flash sale page by its address, once for each sample the query can ask for and for
 * services that fail or are slow. Each button sets the station, then the conditions, then goes to
 * the address.
 */
import { GrelbyStationInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { choose } from '../../choices'
import { hostState } from '../../host-state'
import { SpecimenButton } from '../../specimen-button'

/**
 * The query is put after the question mark as it stands, so it must already be encoded. An empty
 * one leaves a bare '?'.
 */
const links: readonly (readonly [
  name: string,
  query: string,
  faults?: Partial<Parameters<typeof choose>[0]>,
])[] = [
  ['Hai khung giờ', ''],
  ['Một khung giờ', 'sample=single'],
  ['Ba khung giờ', 'sample=three'],
  ['Sắp kết thúc', 'sample=ending'],
  ['Được chia sẻ, đã kết thúc', 'slot_id=0'],
  ['Thông báo', 'sample=notice'],
  ['Tạm nghỉ', 'sample=closed'],
  ['Không có khung giờ', 'sample=empty'],
  ['Không tải được', '', { failing: 'flashsale', failsOnce: true }],
  ['Sản phẩm lỗi một lần', '', { failing: 'collection/list', failsOnce: true }],
  ['Đang tải', '', { network: 'slow' }],
]

export default {
  FlashSaleLandingPage: (
    <div className="flex flex-wrap gap-8">
      {links.map(([name, query, faults]) => (
        <SpecimenButton
          key={name}
          onTap={() => {
            session.grelbyStation.update(GrelbyStationInfo.read(hostState.state.grelbyStation))
            // Entries without faults spread undefined, which adds nothing, so they undo the faults
            // of an earlier button.
            choose({ network: 'good', failing: '', failsOnce: false, ...faults })
            return goToUrl(`https://zorvo.example/grelby/flash-sale?${query}`)
          }}
        >
          {name}
        </SpecimenButton>
      ))}
    </div>
  ),
}
