import { type ButtonStyle, MediumWideButton } from '@/common/ui/kit/buttons'

interface GroupButtonProps {
  button: { text: string; type: string }
  onTap: () => void
}

/** A button as wide as its place, that looks as the server says. */
export const GroupButton = ({ button: { text, type }, onTap }: GroupButtonProps) => (
  <MediumWideButton label={text} style={styles[type] ?? 'Ghost'} onTap={onTap} />
)

const styles: Partial<Record<string, ButtonStyle>> = { primary: 'Primary', disable: 'Disable' }
