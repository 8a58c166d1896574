import { Icon } from '@/common/ui/media/icon'

/** The mark of a choice. The row around it is what can be tapped. */
export const RadioButton = ({ isSelected }: { isSelected: boolean }) => (
  <Icon
    name={isSelected ? 'radioOn' : 'radioOff'}
    className={`mr-6 size-24 ${isSelected ? 'text-brand' : 'text-faint'}`}
  />
)
