import { showWheelDialog, type WheelDialogOptions } from '../kit/wheel-dialog'

/** Explains something in small letters. */
export const showInfo = (text: string, options: Omit<WheelDialogOptions, 'content'>) =>
  showWheelDialog('missions', {
    ...options,
    content: (
      <p className="whitespace-pre-line text-center font-semibold text-14 text-body leading-18">{text}</p>
    ),
  })
