import { ConfirmationDialog } from '@/common/ui/kit/confirmation-dialog'
import { showDialog } from '@/platform/navigation/show-dialog'
import { useClose } from '@/platform/navigation/use-route'
import type { Question } from '../group-records'

/** Asks what the server wants to be asked. Answers whether the buyer agrees. */
export async function askFirst(question: Question): Promise<boolean> {
  const answer = await showDialog<boolean>(<Popup question={question} />, {
    barrier: 'rgb(15 30 41 / 40%)',
    transition: 'fade',
    duration: 150,
    label: question.title,
  })
  return answer === true
}

function Popup({ question: { title, description, button } }: { question: Question }) {
  const close = useClose<boolean>()
  return (
    <ConfirmationDialog
      title={title}
      content={description.join('\n')}
      firstButtonLabel={button.cancel || 'Huỷ'}
      secondButtonLabel={button.confirm || 'Đồng ý'}
      onTapFirstButton={() => close(false)}
      onTapSecondButton={() => close(true)}
    />
  )
}
