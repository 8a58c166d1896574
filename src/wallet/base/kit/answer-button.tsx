import { StatusIcon } from '@/common/ui/kit/status-icon'

interface AnswerButtonProps {
  isYes: boolean
  onTap: () => void
}

/** Answers whether a guide was of use. */
export const AnswerButton = ({ isYes, onTap }: AnswerButtonProps) => (
  <button
    type="button"
    onClick={onTap}
    className={`flex h-32 w-75 items-center justify-evenly rounded-8 border text-12 font-bold ${isYes ? 'border-success bg-success-tint text-success' : 'border-brand-line bg-brand-tint text-brand'}`}
  >
    <StatusIcon status={isYes ? 'success' : 'error'} />
    {isYes ? 'Có' : 'Không'}
  </button>
)
