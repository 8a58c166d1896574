/*
 * Shows the parts of a group purchase: cards, clocks, progress circles, member rows, foot buttons
 * and loading views. Cards, rows and buttons are fed raw records through the same read functions,
 * so a specimen states only the fields that set it apart.
 */
import { CircleProgress } from '@/events/group-buy/blocks/circle-progress'
import { GroupCard } from '@/events/group-buy/blocks/group-card'
import { GroupClock } from '@/events/group-buy/blocks/group-clock'
import { MemberRow } from '@/events/group-buy/blocks/member-row'
import { FootButtonRow } from '@/events/group-buy/buying/foot-button-row'
import { FootButtons, Group, Member } from '@/events/group-buy/group-records'
import { LoadingCards, LoadingRows } from '@/events/group-buy/loading-views'

/**
 * Fields passed in are spread last and replace the defaults. With { time_remain: 0, is_owner: true
 * }, the card still has 3 of 5 customers and a total of 86,400.
 */
const group = (members: object) => (
  <GroupCard
    group={Group.read({
      name: 'Nhóm của một người có tên rất dài',
      time_total: 86_400,
      time_remain: 50_000,
      max_customer: 5,
      current_customer: 3,
      ...members,
    })}
  />
)

/**
 * Merges like the group helper, so a caller could replace even the name; both callers here only
 * add a field.
 */
const member = (members: object) => Member.read({ name: 'Minh Anh', sumary: 'Đã mua 2 sản phẩm', ...members })

/**
 * The invited group's 190,000 remaining exceeds the default total of 86,400, so a share computed
 * from the two would pass 1. The circles include both ends, 0 and 100. Among the foot buttons only
 * the last has a popover.
 */
export default {
  'A group that can be joined': group({}),
  'One of many days, by an invitation': group({ time_remain: 190_000, is_invited: true }),
  'The own group, which is over': group({ time_remain: 0, is_owner: true }),
  'The large clock': <GroupClock left={90_061_000} total={100_000} isLarge />,
  'A clock that runs out': <GroupClock left={59_000} total={0} />,
  'How much time is left': (
    <div className="flex gap-8">
      {[0, 25, 60, 100].map((value) => (
        <CircleProgress key={value} value={value} size={40} />
      ))}
    </div>
  ),
  'Who has begun the group': (
    <MemberRow member={member({ button: { text: 'Xem hồ sơ', link: '' } })} isOwner />
  ),
  'A member by invitation': <MemberRow member={member({ is_invited: true })} />,
  'Buttons at the foot, with a hint': (
    <div className="pt-80">
      <FootButtonRow
        data={FootButtons.read({
          buttons: [
            { text: 'Nhóm khác', type: 'secondary' },
            { text: 'Đã hết giờ', type: 'disable' },
            { text: 'Mời bạn bè', type: 'primary', popover: { title: 'Còn thiếu 2 người', time: 0 } },
          ],
        })}
      />
    </div>
  ),
  'While groups are being loaded': <LoadingCards />,
  'While members are being loaded': <LoadingRows />,
}
