import { Icon } from '@/common/ui/media/icon'
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { useBloc } from '@/platform/state/use-bloc'
import { isLoan } from '../bill-kind'
import { ProviderRow } from '../providers/provider-rows'
import type { BillForm } from './bill-form'
import { Card } from './card'

/** Who sends the bill. For electricity there is nothing to choose. */
export function ProviderCard({ form, onTap }: { form: BillForm; onTap: () => void }) {
  const { provider, missing } = useBloc(form)
  const { id: kind = '' } = form.category
  const isFixed = kind === 'electric-bill'
  const icon = icons.get(kind)
  return (
    <Card title="Nhà cung cấp">
      <BouncingButton onPressed={isFixed ? undefined : onTap} className="block w-full text-left">
        {provider ? (
          <ProviderRow
            provider={provider}
            hasChevron={!isFixed}
            hasDescription={!isLoan(kind)}
            isShort
            className={icon ? 'gap-16' : 'gap-8'}
          />
        ) : (
          <span className="flex items-center gap-16">
            {icon && <ImageEx url={icon} className="size-40" />}
            <span className={`grow ${icon ? 'text-utility-muted' : 'font-semibold text-18'}`}>
              Chọn nhà cung cấp
            </span>
            <Icon name="chevronDown" className="size-20 -rotate-90 text-utility-muted" />
          </span>
        )}
      </BouncingButton>
      {missing === 'provider' && (
        <p role="alert" className="mt-12 text-12 text-brand">
          Vui lòng chọn nhà cung cấp.
        </p>
      )}
    </Card>
  )
}

const icons = new Map([
  ['water-bill', 'assets/payment/water_group.png'],
  ['internet-bill', 'assets/payment/internet_group.png'],
  ['finance-bill', 'assets/payment/lending_default.png'],
])
