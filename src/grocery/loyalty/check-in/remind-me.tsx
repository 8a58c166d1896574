import { ToggleButton } from '@/common/ui/input/toggle-button'

interface RemindMeProps {
  isRemind: boolean
  /** Gets the wanted value; the switch waits for its owner to change it. */
  onChanged: (isRemind: boolean) => void
}

/** Whether the buyer is reminded every day. */
export const RemindMe = ({ isRemind, onChanged }: RemindMeProps) => (
  <div className="flex items-center gap-4 text-faint">
    Nhắc tôi
    <ToggleButton
      isNewDesign
      label="Nhắc tôi"
      value={isRemind}
      onTap={() => onChanged(!isRemind)}
      activeColor="#f47c7b"
      inactiveColor="var(--color-line)"
      activeThumbColor="var(--color-brand)"
      inactiveThumbColor="var(--color-faint)"
    />
  </div>
)
