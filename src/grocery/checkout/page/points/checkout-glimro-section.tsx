import { InfoButton } from '@/common/ui/kit/info-button'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { HtmlView } from '@/common/ui/media/html-view'
import type { GlimroInfo } from '@/grocery/base/glimro/glimro-info'
import { showHtmlContentBottomSheet } from '@/grocery/base/ui/html-content-bottom-sheet'
import { useProvided } from '@/platform/state/provide'
import { useBloc } from '@/platform/state/use-bloc'
import { CheckoutBloc } from '../checkout-bloc'
import { GlimroAvailable } from './glimro-available'
import { GlimroSwitch } from './glimro-switch'
import { showInputGlimroPage } from './show-input-glimro-page'

/** Lets the buyer pay with points, or says why that isn't possible. */
export function CheckoutGlimroSection({ glimro }: { glimro: GlimroInfo }) {
  const checkout = useProvided(CheckoutBloc)
  const isUseAll = useBloc(checkout, { select: (state) => state.isUseAllGlimro })
  const { glimroMax, messageHideUseGlimro, glimroBenefit, glimroUseString } = glimro
  const isUsable = messageHideUseGlimro === ''

  const changeAmount = async () => {
    const points = await showInputGlimroPage(glimro, { isUseAll })
    if (points !== undefined) await checkout.spendGlimro(points)
  }
  return (
    <section className="bg-white px-16 pt-8 pb-16">
      <div className="flex min-h-40 items-center justify-between gap-8">
        <h2 className="flex items-center gap-4 text-12 font-medium text-body">
          GLIMRO CÓ THỂ DÙNG
          {isUsable && glimroBenefit.title && glimroBenefit.content && (
            <InfoButton
              label={glimroBenefit.title}
              onTap={() => void showHtmlContentBottomSheet({ ...glimroBenefit, buttonText: 'Đã hiểu' })}
            />
          )}
        </h2>
        {isUsable && (
          <div className="flex shrink-0 items-center gap-8">
            <GlimroAvailable glimro={glimro} className="text-faint" />
            <span data-guidance="glimro" className="flex">
              <GlimroSwitch
                value={isUseAll}
                onChanged={(isOn) => void checkout.spendGlimro(isOn ? glimroMax : 0)}
              />
            </span>
          </div>
        )}
      </div>
      {isUsable ? (
        <div className="flex h-24 items-center justify-between">
          <p className="text-body">
            Dùng: <span className="font-medium">{glimroUseString || '0'}</span>
          </p>
          {glimroMax > 0 && (
            <button type="button" className="-m-8 p-8 text-info" onClick={() => void changeAmount()}>
              Thay đổi
            </button>
          )}
        </div>
      ) : (
        <div className="mt-4 flex gap-12 rounded-8 bg-warning-tint p-12">
          <StatusIcon status="warning" />
          <HtmlView html={messageHideUseGlimro} className="min-w-0 text-muted" />
        </div>
      )}
    </section>
  )
}
