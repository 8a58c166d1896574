import { ToggleButton } from '@/common/ui/input/toggle-button'

interface GlimroSwitchProps {
  value: boolean
  onChanged: (isOn: boolean) => void
}

/** Takes as many points as the order allows, or none. */
export const GlimroSwitch = ({ value, onChanged }: GlimroSwitchProps) => (
  <ToggleButton
    isNewDesign
    label="Dùng tối đa Glimro"
    value={value}
    activeColor="#f47c7b"
    activeThumbColor="#ee2624"
    inactiveColor="#cfd2d4"
    onTap={() => onChanged(!value)}
  />
)
