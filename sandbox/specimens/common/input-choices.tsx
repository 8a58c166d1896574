import { useState } from 'react'
import { CircleCheckBox, CustomCheckBox } from '@/common/ui/input/custom-check-box'
import { CustomRadio, CustomRadioContact, FilterCustomCheckbox } from '@/common/ui/input/custom-radio'
import { QuantityPicker } from '@/common/ui/input/quantity-picker'
import { CitySearchBar, SearchBar } from '@/common/ui/input/search-bar'
import { ToggleButton } from '@/common/ui/input/toggle-button'

export default {
  'CustomCheckBox, CircleCheckBox': <CheckBoxes />,
  'CustomRadio, FilterCustomCheckbox, CustomRadioContact': <Radios />,
  'ToggleButton: old design, new design': <Toggles />,
  QuantityPicker: <Quantity />,
  'SearchBar, CitySearchBar': <Search />,
}

function CheckBoxes() {
  const [value, setValue] = useState(true)
  const [round, setRound] = useState(true)
  return (
    <div className="flex items-center gap-12">
      <CustomCheckBox value={value} onChanged={setValue} label="Đồng ý" />
      <CustomCheckBox value={!value} onChanged={(next) => setValue(!next)} label="Không đồng ý" size={18} />
      <CustomCheckBox
        value
        label="Không đổi được"
        checkedColor="var(--color-success)"
        className="rounded-full"
      />
      <CircleCheckBox value={round} onChanged={setRound} label="Chọn" />
      <CircleCheckBox value={!round} onChanged={(next) => setRound(!next)} label="Bỏ chọn" />
    </div>
  )
}

function Radios() {
  const [chosen, setChosen] = useState('Ông')
  const option = { groupValue: chosen, onChanged: setChosen }
  return (
    <div className="flex flex-col">
      <div className="flex">
        {['Ông', 'Bà'].map((title) => (
          <CustomRadio
            key={title}
            {...option}
            value={title}
            iconColor="white"
            activeCheckboxBackgroundColor="var(--color-primary)"
          >
            {title}
          </CustomRadio>
        ))}
      </div>
      {['Ông', 'Bà'].map((title) => (
        <FilterCustomCheckbox key={title} {...option} value={title}>
          {title}
        </FilterCustomCheckbox>
      ))}
      <div className="flex flex-col gap-12">
        <CustomRadioContact {...option} value="Ông">
          <b>Trần Minh</b> · 0901 234 567
        </CustomRadioContact>
        <CustomRadioContact {...option} value="Bà" className="items-start gap-8">
          <b>Lê Hoa</b> · 0907 654 321
          <br />
          12 Nguyễn Trãi, Quận 1
        </CustomRadioContact>
      </div>
    </div>
  )
}

function Toggles() {
  const [value, setValue] = useState(true)
  const toggle = { value, onTap: () => setValue(!value), label: 'Khứ hồi' }
  return (
    <div className="flex items-center gap-16">
      <ToggleButton {...toggle} />
      <ToggleButton {...toggle} value={!value} />
      <ToggleButton {...toggle} isNewDesign inactiveColor="#e7e8ea" inactiveThumbColor="#b7bbbf" />
      <ToggleButton
        {...toggle}
        value={!value}
        isNewDesign
        inactiveColor="#e7e8ea"
        inactiveThumbColor="#b7bbbf"
      />
    </div>
  )
}

function Quantity() {
  const [value, setValue] = useState(1)
  return (
    <div>
      <QuantityPicker
        value={value}
        minValue={1}
        maxValue={4}
        onPlus={() => setValue(value + 1)}
        onMinus={() => setValue(value - 1)}
      />
    </div>
  )
}

function Search() {
  const [text, setText] = useState<string>()
  return (
    <div className="flex flex-col gap-12 py-12">
      <div className="px-16">
        <SearchBar onChanged={setText} />
        <p className="mt-4 text-12 text-muted">{text === undefined ? 'Chưa tìm' : `Tìm “${text}”`}</p>
      </div>
      <CitySearchBar onChanged={setText} />
    </div>
  )
}
