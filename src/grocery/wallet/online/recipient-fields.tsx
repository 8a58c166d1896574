import { Radio } from '@/common/ui/input/radio-group'
import { Switch } from '@/common/ui/input/switch'
import { TextField } from '@/common/ui/input/text-field'
import { openPage } from '@/grocery/base/grocery-pages'
import { Shimmer } from '@/grocery/base/ui/shimmer'
import { useBloc } from '@/platform/state/use-bloc'
import { phoneDigits, type RecipientCubit } from './recipient-cubit'

interface RecipientFieldsProps {
  recipient: RecipientCubit
  /** The phone number can't be changed. */
  isLocked: boolean
  /** Whether the buyer wants to find this recipient again. */
  isToBeKept: boolean
  onKeep: (isToBeKept: boolean) => void
}

export function RecipientFields({ recipient, isLocked, isToBeKept, onKeep }: RecipientFieldsProps) {
  const { phone, isLoading, accounts, selected, isKept, error, canRetry } = useBloc(recipient)
  const change = (text: string) => {
    onKeep(false)
    void recipient.setPhone(text)
  }
  const findKept = async () => {
    const account = await openPage('GrelbyWalletRecentContactList', {
      onRemoved: (removed) => recipient.forget(removed),
    })
    if (!account) return
    onKeep(false)
    recipient.setKept(account)
  }
  return (
    <>
      <div className="relative">
        <TextField
          label="Số điện thoại người nhận"
          value={phone}
          onChange={change}
          format={phoneDigits}
          error={error}
          inputMode="tel"
          placeholder="Nhập số điện thoại người nhận"
          readOnly={isLocked}
          onBlur={() => recipient.checkPhone()}
          isClearable
        />
        {!isLocked && (
          <button
            type="button"
            onClick={() => void findKept()}
            className="absolute -top-8 -right-8 p-8 text-info"
          >
            Danh sách đã lưu
          </button>
        )}
      </div>
      {canRetry && (
        <button
          type="button"
          onClick={() => void recipient.setPhone(phone)}
          className="-my-12 self-start py-12 text-info"
        >
          Thử lại
        </button>
      )}
      {isLoading && <Shimmer className="h-48 rounded-4" />}
      {accounts.length > 0 && (
        <fieldset>
          <legend className="mb-8 text-body">Họ và tên</legend>
          {accounts.length === 1 ? (
            <p className="truncate rounded-4 bg-surface px-12 py-14 font-bold text-muted">{selected?.name}</p>
          ) : (
            accounts.map((account) => (
              <Radio
                key={account.userId}
                isChosen={account === selected}
                onChoose={() => recipient.select(account)}
                className="items-center gap-8 py-8"
              >
                {account.name}
              </Radio>
            ))
          )}
        </fieldset>
      )}
      {selected && !isKept && (
        <div className="flex items-center justify-between gap-12">
          Lưu người nhận vào danh bạ nạp tiền
          <Switch label="Lưu người nhận" isOn={isToBeKept} onToggle={() => onKeep(!isToBeKept)} />
        </div>
      )}
    </>
  )
}
