import { Switch } from '@/common/ui/input/switch'

interface RemindMeProps {
  isRemind: boolean
  /** Gets the wanted value; the switch waits for its owner to change it. */
  onChanged: (isRemind: boolean) => void
}

/** Whether the buyer is reminded every day. */
export const RemindMe = ({ isRemind, onChanged }: RemindMeProps) => (
  <div className="flex shrink-0 items-center gap-4 whitespace-nowrap text-faint max-[340px]:text-12">
    Nhắc tôi
    <Switch label="Nhắc tôi" isOn={isRemind} onToggle={() => onChanged(!isRemind)} />
  </div>
)
