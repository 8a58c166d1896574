import type { ReactNode } from 'react'
import { InfoButton } from '@/common/ui/kit/info-button'
import { MainButton } from '../../base/kit/main-button'
import { PageFrame } from '../../base/kit/page-frame'
import { SecurityNote } from '../../base/kit/security-note'
import type { Guide } from '../help/guides'
import { showGuide } from '../help/show-guide'

interface LinkFormFrameProps {
  title?: string
  /** Explains how the bank links. */
  guide?: Guide | undefined
  isLoading: boolean
  /** All fields hold what they should. */
  isComplete: boolean
  onSubmit: () => void
  /** In place of closing the page. */
  onBack?: () => void
  button?: string
  children: ReactNode
}

/** The page on which the data of a card or an account is typed. */
export const LinkFormFrame = ({
  title = 'Nhập thông tin thẻ',
  guide,
  isLoading,
  isComplete,
  onSubmit,
  onBack,
  button = 'Tiếp tục',
  children,
}: LinkFormFrameProps) => (
  <PageFrame
    title={title}
    onBack={onBack}
    isLoading={isLoading}
    actions={
      guide
        ? [
            <InfoButton
              key="guide"
              label="Hướng dẫn liên kết"
              size={24}
              className="mr-12 block"
              onTap={() => showGuide(guide)}
            />,
          ]
        : []
    }
    footer={<MainButton label={button} isDisabled={!isComplete} onTap={onSubmit} />}
  >
    <div className="flex flex-col gap-8 py-8">{children}</div>
    <div className="px-16 pt-16">
      <SecurityNote />
    </div>
  </PageFrame>
)
