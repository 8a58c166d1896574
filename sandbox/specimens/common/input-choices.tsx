/*
 * Shows check boxes, radios, switches, steppers and search fields in working order. The controls
 * are controlled, so each group keeps its value in a small component and passes it down with a
 * callback. Several controls in a group often share one value, which makes a change in one visible
 * in the others.
 */
import { useState } from 'react'
import { CheckBox } from '@/common/ui/input/check-box'
import { Radio, RadioGroup } from '@/common/ui/input/radio-group'
import { SearchField, SearchFieldButton } from '@/common/ui/input/search-field'
import { Stepper } from '@/common/ui/input/stepper'
import { Switch } from '@/common/ui/input/switch'

export default {
  CheckBox: <CheckBoxes />,
  'RadioGroup and Radio': <Radios />,
  Switch: <Switches />,
  'Stepper: up to 4, small, with a first tap, disabled': <Steppers />,
  'SearchField, SearchFieldButton': <Search />,
}

function CheckBoxes() {
  // One flag drives the first two boxes in opposite ways. It starts true, so the second box is
  // clear; ticking that one passes next as true, stores false and so clears the first. The last
  // two boxes have no onChange and keep their state.
  const [isChecked, setIsChecked] = useState(true)
  return (
    <div className="flex flex-col gap-12">
      <CheckBox isChecked={isChecked} onChange={setIsChecked}>
        Đồng ý với điều khoản
      </CheckBox>
      <div className="flex gap-12">
        <CheckBox label="Chọn" isChecked={!isChecked} onChange={(next) => setIsChecked(!next)} />
        <CheckBox label="Không đổi được" isChecked />
        <CheckBox label="Không chọn được" isChecked={false} />
      </div>
    </div>
  )
}

function Radios() {
  // The option's own text is the value, so the starting text must equal one of the options or no
  // radio would be chosen. The same holds for contact.
  const [title, setTitle] = useState('Ông')
  const [contact, setContact] = useState('Trần Minh')
  return (
    <div className="flex flex-col gap-24">
      <RadioGroup label="Danh xưng" className="flex gap-36">
        {['Ông', 'Bà'].map((option) => (
          <Radio key={option} isChosen={option === title} onChoose={() => setTitle(option)}>
            {option}
          </Radio>
        ))}
      </RadioGroup>
      <RadioGroup label="Người nhận">
        {['Trần Minh', 'Lê Hoa', 'Đã khoá'].map((name) => (
          <Radio
            key={name}
            isChosen={name === contact}
            onChoose={() => setContact(name)}
            isEnabled={name !== 'Đã khoá'}
            className="items-start gap-8"
          >
            <span>
              <b>{name}</b> · 0907 654 321
              <br />
              12 Nguyễn Trãi, Quận 1
            </span>
          </Radio>
        ))}
      </RadioGroup>
    </div>
  )
}

function Switches() {
  const [isOn, setIsOn] = useState(true)
  // Both switches flip the same flag and one shows its opposite, so exactly one of them is on.
  const toggle = () => setIsOn(!isOn)
  return (
    <div className="flex gap-16">
      <Switch isOn={isOn} onToggle={toggle} label="Khứ hồi" />
      <Switch isOn={!isOn} onToggle={toggle} label="Một chiều" />
    </div>
  )
}

function Steppers() {
  const [value, setValue] = useState(1)
  // The four steppers share one value, and a step of true takes it from 1 to 2. No range is
  // checked here: the limits 1 and 4 go to the first stepper alone, which has to hold to them
  // itself.
  const stepper = { value, onStep: (isIncrease: boolean) => setValue(value + (isIncrease ? 1 : -1)) }
  return (
    <div className="flex items-center gap-24">
      <Stepper {...stepper} min={1} max={4} />
      <Stepper {...stepper} size={24} />
      <Stepper {...stepper} size={28} addLabel="Thêm vào giỏ" />
      <Stepper {...stepper} size={28} isDisabled addLabel="Thêm vào giỏ" />
    </div>
  )
}

function Search() {
  // Typing in the field also changes the text on the button, and a tap on the button empties both.
  const [text, setText] = useState('')
  return (
    <div className="flex flex-col gap-12">
      <SearchField value={text} onChange={setText} hint="Tìm kiếm tiện ích" />
      <SearchFieldButton text={text} hint="Mở trang tìm kiếm" onTap={() => setText('')} />
    </div>
  )
}
