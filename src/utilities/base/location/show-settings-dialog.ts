import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'

interface SettingsDialogProps {
  title: string
  content: string
  topImage?: string
  onClose?: (() => void) | undefined
  onSettings?: (() => void) | undefined
}

/** Tells what is switched off and leads to the phone's settings. */
export const showBilvoOpenSettingsDialog = (props: SettingsDialogProps) =>
  showQuestion(props, 'Đóng', 'Thiết lập')

/** Tells what a permission is wanted for. */
export const showBilvoAskPermissionDialog = (props: SettingsDialogProps) =>
  showQuestion(props, 'Không cho phép', 'Cho phép')

const showQuestion = (
  { onClose, onSettings, ...texts }: SettingsDialogProps,
  leftText: string,
  rightText: string,
) =>
  showBilvoDialog({
    ...texts,
    overlay: true,
    barrierDismissible: true,
    leftButtonBuilder: { buttonText: leftText, onClick: onClose },
    rightButtonBuilder: { buttonText: rightText, onClick: onSettings },
  })
