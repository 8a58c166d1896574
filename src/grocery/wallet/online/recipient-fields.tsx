import { useId } from 'react'
import { CustomRadio } from '@/common/ui/input/custom-radio'
import { ToggleButton } from '@/common/ui/input/toggle-button'
import { useTyping } from '@/common/ui/input/use-typing'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { Icon } from '@/common/ui/media/icon'
import { goToPage } from '@/grocery/base/core/go-to-page'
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
  const { phone, isLoading, accounts, selected, isKept, error } = useBloc(recipient)
  const id = useId()
  const change = (text: string) => {
    onKeep(false)
    void recipient.setPhone(text)
  }
  const findKept = async () => {
    const account = await goToPage('GrelbyWalletRecentContactList', {
      onRemoved: (removed) => recipient.forget(removed),
    })
    if (!account) return
    onKeep(false)
    recipient.setKept(account)
  }
  const typing = useTyping({ value: phone, onChange: change, format: phoneDigits })
  return (
    <>
      <div>
        <div className="mb-8 flex justify-between text-body">
          <label htmlFor={id}>Số điện thoại người nhận</label>
          {!isLocked && (
            <button type="button" onClick={() => void findKept()} className="-m-8 p-8 text-info">
              Danh sách đã lưu
            </button>
          )}
        </div>
        <div
          className={`flex h-48 items-center rounded-4 border border-line-strong px-12 ${isLocked ? 'bg-surface' : 'focus-within:border-info'}`}
        >
          <input
            {...typing}
            id={id}
            inputMode="tel"
            placeholder="Nhập số điện thoại người nhận"
            readOnly={isLocked}
            aria-invalid={error !== ''}
            onBlur={() => recipient.checkPhone()}
            className="min-w-0 grow bg-transparent font-bold outline-none placeholder:font-normal read-only:text-muted"
          />
          {phone !== '' && !isLocked && (
            <button
              type="button"
              aria-label="Xoá số điện thoại"
              onClick={() => change('')}
              className="-m-8 p-8"
            >
              <Icon name="clear" className="size-20 text-muted" />
            </button>
          )}
        </div>
        {error && (
          <p role="alert" className="mt-8 flex items-center gap-4 text-12 font-medium text-brand">
            <StatusIcon status="error" size={12} />
            {error}
          </p>
        )}
      </div>
      {isLoading && <Shimmer className="h-48 rounded-4" />}
      {accounts.length > 0 && (
        <fieldset>
          <legend className="mb-8 text-body">Họ và tên</legend>
          {accounts.length === 1 ? (
            <p className="truncate rounded-4 bg-surface px-12 py-14 font-bold text-muted">{selected?.name}</p>
          ) : (
            accounts.map((account) => (
              <CustomRadio
                key={account.userId}
                groupValue={selected}
                value={account}
                checkboxSize={20}
                iconColor="white"
                activeCheckboxBackgroundColor="var(--color-info)"
                onChanged={(chosen) => chosen && recipient.select(chosen)}
              >
                {account.name}
              </CustomRadio>
            ))
          )}
        </fieldset>
      )}
      {selected && !isKept && (
        <div className="flex items-center justify-between gap-12">
          Lưu người nhận vào danh bạ nạp tiền
          <ToggleButton
            label="Lưu người nhận"
            value={isToBeKept}
            activeColor="#56ba78"
            onTap={() => onKeep(!isToBeKept)}
          />
        </div>
      )}
    </>
  )
}
