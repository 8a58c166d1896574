/*
 * Shows bottom-sheet pickers and the overlay for choosing a saved passenger. The pickers are built
 * inside tap handlers and handed to an action-sheet function, so each opening starts fresh. Form
 * and Gifts hold the little state that their views need, while the other selections go to a
 * handler that does nothing.
 */
import { useState } from 'react'
import { GiftCodeBottomSheet } from '@/common/redeem/gift-code-bottom-sheet'
import { showActionSheet, showTopupActionSheet } from '@/common/ui/popup/action-sheets'
import { CalendarDay } from '@/platform/format/calendar-day'
import { SavedPassenger } from '@/utilities/base/passengers/passenger-info'
import {
  SavedPassengerFields,
  SavedPassengerOverlay,
} from '@/utilities/base/passengers/saved-passenger-overlay'
import { FlexibleBottomDialog } from '@/utilities/base/pickers/flexible-bottom-dialog'
import { SimpleItemListDialog } from '@/utilities/base/pickers/simple-item-list-dialog'
import { emoji } from '../../pictures'
import { SpecimenButton } from '../../specimen-button'

const act = () => {}

/**
 * The passengers differ in what is known of them: the first has a phone and an email, the second
 * only a phone, the third only an email, and the last only a birthday. Code that shows them has to
 * cope with each gap.
 */
const passengers = [
  { lastName: 'Nguyễn', nameAndSubName: 'Thị Lan', phone: '0901234567', email: 'lan@thu.example' },
  { lastName: 'Trần', nameAndSubName: 'Minh', phone: '0912345678' },
  { lastName: 'Lê', nameAndSubName: 'Quốc Bảo', email: 'bao@thu.example' },
  { lastName: 'Phạm', nameAndSubName: 'Gia Hân', birthday: new CalendarDay(2020, 5, 4) },
].map((passenger) => SavedPassenger.make(passenger))

/**
 * Lets a passenger be chosen or a name be typed into the same field. It is rendered inside
 * SavedPassengerOverlay, which holds the list of passengers.
 */
function Form() {
  // Written by both the selection and the keyboard, so the later one wins. Choosing the first
  // passenger puts in "Thị Lan", without the last name. A passenger with no such name falls back
  // to an empty string, since undefined would turn the input into an uncontrolled one.
  const [name, setName] = useState('')
  return (
    <SavedPassengerFields onSelected={(passenger) => setName(passenger.nameAndSubName ?? '')}>
      <input
        value={name}
        placeholder="Chạm để chọn hành khách"
        aria-label="Tên đệm và tên"
        className="h-48 w-full rounded-8 border border-line px-12 text-14"
        onChange={({ target }) => setName(target.value)}
      />
    </SavedPassengerFields>
  )
}

/**
 * Wraps twelve sample rows in the gift sheet, enough to need scrolling. The amounts are made by
 * putting the row number before "0.000đ": the first row reads 10.000đ and the last 120.000đ.
 */
function Gifts() {
  // Goes one way only: onExpand sets it and nothing resets it, so the sheet stays expanded until
  // it is closed and mounted anew. The height factor follows it, from 0.5 to 0.25.
  const [isExpanded, setIsExpanded] = useState(false)
  return (
    <GiftCodeBottomSheet
      heightFactor={isExpanded ? 0.25 : 0.5}
      isExpanded={isExpanded}
      onExpand={() => setIsExpanded(true)}
      image={emoji('wrapped-gift', { width: 255, height: 162 })}
    >
      <h2 className="mb-16 text-center text-18 font-bold">Quà dành cho bạn</h2>
      {Array.from({ length: 12 }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: sample rows
        <p key={index} className="mx-16 border-line border-b py-16 text-14">
          Giảm {index + 1}0.000đ cho vé tàu
        </p>
      ))}
    </GiftCodeBottomSheet>
  )
}

/**
 * In the second FlexibleBottomDialog, index 1 of the items is "Trẻ em". Its selectedItem is a new
 * object and not one from the list, so comparing by identity wouldn't find it; the title is what
 * they share. The reference date for the passengers is taken when the module loads, so it doesn't
 * move on if the page stays open past midnight.
 */
export default {
  FlexibleBottomDialog: (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton
        onTap={() =>
          showTopupActionSheet(
            <FlexibleBottomDialog
              title="Chọn ghế chiều đi"
              items={[
                { title: 'Ngồi mềm điều hòa', subtitle: 'Còn 24 chỗ', imageUrl: emoji('seat') },
                { title: 'Nằm khoang 6', subtitle: 'Còn 3 chỗ', imageUrl: emoji('bed') },
                { title: 'Nằm khoang 4', imageUrl: emoji('bed') },
              ]}
              onSelected={act}
            />,
          )
        }
      >
        Có hình
      </SpecimenButton>
      <SpecimenButton
        onTap={() =>
          showTopupActionSheet(
            <FlexibleBottomDialog
              title="Đối tượng hành khách"
              items={['Người lớn', 'Trẻ em', 'Sinh viên', 'Người cao tuổi'].map((title) => ({ title }))}
              selectedItem={{ title: 'Sinh viên' }}
              hiddenIndex={1}
              onSelected={act}
            />,
          )
        }
      >
        Ẩn một dòng
      </SpecimenButton>
    </div>
  ),
  SimpleItemListDialog: (
    <SpecimenButton
      onTap={() =>
        showTopupActionSheet(
          <SimpleItemListDialog
            items={['SE1 · 20:50', 'SE3 · 19:20', 'SE5 · 15:30']}
            selected="SE3 · 19:20"
            onSelected={act}
          />,
        )
      }
    >
      Mở ra
    </SpecimenButton>
  ),
  GiftCodeBottomSheet: (
    <SpecimenButton onTap={() => showActionSheet(<Gifts />, { overlay: true })}>Mở ra</SpecimenButton>
  ),
  SavedPassengerOverlay: (
    <div className="h-360">
      <SavedPassengerOverlay passengers={passengers} referenceDate={CalendarDay.today()}>
        <Form />
      </SavedPassengerOverlay>
    </div>
  ),
}
