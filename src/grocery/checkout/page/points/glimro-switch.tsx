import { Switch } from '@/common/ui/input/switch'

interface GlimroSwitchProps {
  value: boolean
  onChanged: (isOn: boolean) => void
}

/** Takes as many points as the order allows, or none. */
export const GlimroSwitch = ({ value, onChanged }: GlimroSwitchProps) => (
  <Switch label="Dùng tối đa Glimro" isOn={value} onToggle={() => onChanged(!value)} />
)
