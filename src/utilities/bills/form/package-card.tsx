/*
 * Shows each bill of a prepaid answer as a package to choose. The form keeps the choice as a place
 * in `found.bills`, because two packages may have the same price.
 */
import { Radio, RadioGroup } from '@/common/ui/input/radio-group'
import { formatAmountText } from '@/platform/format/money'
import { useBloc } from '@/platform/state/use-bloc'
import { trackPackage } from '../track-bills'
import type { BillForm } from './bill-form'
import { Card } from './card'

/** Of a prepaid television's packages the customer buys one. */
export function PackageCard({ form }: { form: BillForm }) {
  const { provider, code, found, packageAt } = useBloc(form)
  return (
    <Card title="Chọn gói cước phù hợp">
      <RadioGroup label="Gói cước">
        {found?.bills.map(({ package: name, amount = '' }, place) => (
          <Radio
            // biome-ignore lint/suspicious/noArrayIndexKey: packages have no ids
            key={place}
            isChosen={place === packageAt}
            onChoose={() => {
              // The place must count from the same unfiltered list that the form holds.
              form.choosePackage(place)
              // Tracking needs a provider, but the choice above doesn't. The amount is text:
              // '165000' is tracked as 165000 and a missing one as 0.
              if (provider) trackPackage(provider, code, Number(amount))
            }}
            className="items-start gap-8 rounded-8 p-12 shadow-[0_0_8px_#0000001a]"
          >
            <span>
              <b className="block leading-24">{name}</b>
              <span className="text-12">{formatAmountText(amount)}</span>
            </span>
          </Radio>
        ))}
      </RadioGroup>
    </Card>
  )
}
