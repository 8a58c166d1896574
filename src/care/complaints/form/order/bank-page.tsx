/*
 * Lets the buyer write the bank account for a refund and hands it back by closing with it. The
 * draft is one `BankAccount` in state: it starts from the account passed in, the text fields
 * change it one property at a time, and the bank list sets its bank. The banks are fetched on
 * opening and kept for later taps on the bank field. Confirming runs `accountProblem` over the
 * draft and closes only when it finds nothing.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { TextField } from '@/common/ui/input/text-field'
import { WideButton } from '@/common/ui/kit/buttons'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { hideKeyboard, useClose } from '@/platform/navigation/use-route'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { careFailureText } from '../../../base/services/care-failure'
import { CarePage } from '../../../base/ui/care-page'
import { OpeningField } from '../../../base/ui/select-field'
import { showCareMessage } from '../../../base/ui/show-care-message'
import { type Option, showOptions } from '../../../base/ui/show-options'
import { accountProblem, type BankAccount, fetchBanks } from './refund'

/**
 * Serves twice: as the draft of a buyer who has written nothing yet, and as the blank texts put in
 * when another bank replaces a chosen one. It has no bank, which is how `chooseBank` recognises a
 * first choice.
 */
const empty: BankAccount = { branch: '', holder: '', number: '' }

/** The bank account that gets the refund. */
export default function BankPage({ account: before = empty }: { account?: BankAccount | undefined }) {
  const close = useClose<BankAccount>()
  const [account, setAccount] = useState(before)
  // Stays undefined until a fetch succeeds, so after a failure the next tap on the bank field
  // tries again.
  const [banks, setBanks] = useState<readonly Option[]>()
  const { bank, branch, holder, number } = account
  const write = (field: 'branch' | 'holder' | 'number') => (text: string) =>
    setAccount((account) => ({ ...account, [field]: text }))

  // Returns the options besides storing them, because `chooseBank` still holds the `banks` of its
  // own render and would not see the new state.
  const load = async () => {
    const answer = await withSpinner(fetchBanks())
    if (!answer.ok) {
      await showCareMessage(careFailureText(answer.failure))
      return undefined
    }
    const options = answer.value.map(({ id, name, icon }) => ({
      key: String(id),
      text: name,
      imageUrl: icon,
    }))
    setBanks(options)
    return options
  }
  // `load` is a new function on each render; as an effect event it can be left out of the
  // dependencies, so the effect loads on opening and not after every keystroke.
  const start = useEffectEvent(load)
  useEffect(() => void start(), [])

  // A failed load, a list closed without a choice and the same bank chosen again all leave the
  // draft as it is.
  const chooseBank = useOneAtATime(async () => {
    hideKeyboard()
    const options = banks ?? (await load())
    const title = 'Chọn ngân hàng'
    const chosen =
      options && (await showOptions({ title, options, chosen: bank?.key, searchHint: 'Tìm ngân hàng' }))
    // An account belongs to its bank; who chooses that last has written of this one.
    if (chosen && chosen.key !== bank?.key) setAccount({ ...(bank ? empty : account), bank: chosen })
  })
  const confirm = () => {
    const problem = accountProblem(account)
    if (problem) void showCareMessage(problem)
    else close(account)
  }
  return (
    <CarePage
      title="Thông tin chuyển khoản"
      name="cec_bank_information_screen"
      footer={<WideButton label="Xác nhận" onTap={confirm} />}
    >
      <div className="flex flex-col gap-16 p-16">
        <OpeningField label="Tên ngân hàng" hint="Chọn ngân hàng" text={bank?.text} onTap={chooseBank} />
        <TextField
          label="Chi nhánh"
          placeholder="Nhập chi nhánh ngân hàng"
          maxLength={50}
          value={branch}
          onChange={write('branch')}
        />
        <TextField
          label="Tên tài khoản"
          placeholder="Nhập tên tài khoản"
          maxLength={30}
          value={holder}
          onChange={write('holder')}
        />
        <TextField
          label="Số tài khoản"
          placeholder="Nhập số tài khoản"
          inputMode="numeric"
          maxLength={30}
          value={number}
          onChange={write('number')}
        />
      </div>
    </CarePage>
  )
}
