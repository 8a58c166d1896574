import { useState } from 'react'
import { ActionArrow } from '@/common/ui/kit/action-arrow'
import { ExpandingButton } from '@/common/ui/kit/expanding-button'
import { RadioDot, SelectMark } from '@/common/ui/kit/select-mark'
import { TitleContentRow } from '@/common/ui/kit/title-content-row'
import { emoji } from '../../pictures'

const banks = ['Ngân hàng Bắc Á', 'Ngân hàng thương mại cổ phần Phát triển nhà Đồng bằng sông Cửu Long']

export default {
  SelectMark: (
    <div className="-m-16 flex flex-col gap-8 bg-surface p-16">
      {banks.map((bank) => (
        <SelectMark
          key={bank}
          title={bank}
          leftIcon={<span className="block size-24 rounded-full border-2 border-faint" />}
          rightIcon={<img src={emoji('bank')} alt="" />}
        />
      ))}
    </div>
  ),
  'ZvdsSelectRadio, in a list': <SortOptions />,
  TitleContentRow: (
    <div className="-m-16 flex flex-col gap-8 bg-surface py-16">
      <TitleContentRow
        items={[
          { title: 'Mã đơn hàng', content: '2406150012' },
          { title: 'Người nhận', content: 'Nguyễn Thị Minh Khai' },
        ]}
        contentColor="var(--color-ink)"
      />
      <TitleContentRow
        items={[{ title: 'Chi tiết giao dịch', content: 'Xem chi tiết' }]}
        icon={<ActionArrow size={18} color="var(--color-info)" />}
        onTap={() => {}}
      />
    </div>
  ),
  ExpandingButton: <More />,
}

function SortOptions() {
  const [chosen, setChosen] = useState('Đề cử')
  return ['Đề cử', 'Shop gần nhất'].map((option) => (
    <button
      key={option}
      type="button"
      aria-pressed={option === chosen}
      className="block w-full text-left"
      onClick={() => setChosen(option)}
    >
      <RadioDot style={option === chosen ? 'alt_selected' : 'alt_unselect'} title={option} />
    </button>
  ))
}

function More() {
  const [isExpanded, setIsExpanded] = useState(false)
  return <ExpandingButton isExpanded={isExpanded} onTap={() => setIsExpanded(!isExpanded)} />
}
