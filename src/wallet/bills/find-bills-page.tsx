import { useEffect, useState } from 'react'
import { InfoButton } from '@/common/ui/kit/info-button'
import { useClose } from '@/platform/navigation/use-route'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { FixedField } from '../base/kit/field'
import { WaitingDots } from '../base/kit/loading-marks'
import { MainButton } from '../base/kit/main-button'
import { PageFrame } from '../base/kit/page-frame'
import { Picture } from '../base/kit/picture'
import { showAlert } from '../base/kit/show-alert'
import { showPictureHelp } from '../base/kit/show-help'
import { showWalletSheet } from '../base/kit/show-wallet-sheet'
import { tellIfSessionOver } from '../base/kit/tell-failure'
import { useRequest } from '../base/kit/use-request'
import { openPage } from '../base/wallet-pages'
import { type BillKind, billKinds, type Provider } from './bills'
import { fetchProviders, findBills } from './bills-api'
import { RecentBills } from './recent-bills'

/** Finds a customer's unpaid bills. */
export default function FindBillsPage({ kind: given }: { kind?: BillKind }) {
  const [kind, setKind] = useState<BillKind>(given ?? 'electric-bill')
  const [chosen, setChosen] = useState<Provider>()
  const [code, setCode] = useState('')
  const [error, setError] = useState('')
  const { isLoading, send } = useRequest()
  const catalogue = useOwnBloc(() => new Fetched(async () => tellIfSessionOver(await fetchProviders())))
  const { isLoading: isWaiting, answer } = useBloc(catalogue)
  useEffect(() => void catalogue.load(), [catalogue])

  const providers = answer?.ok ? answer.value.filter(({ category }) => category === kind) : []
  // Where there is only one, there is nothing to choose.
  const provider = chosen ?? (providers.length === 1 ? providers[0] : undefined)

  const chooseProvider = async () => {
    if (!answer?.ok) return catalogue.load()
    const next = await showWalletSheet<Provider>(<Providers providers={providers} />, {
      title: 'Chọn nhà cung cấp',
    })
    if (next) setChosen(next)
    setError('')
  }
  const find = async (provider: Provider, code: string) => {
    const found = await send(() => findBills(kind, provider, code), {
      isTold: ({ kind }) => kind === 'empty' || kind === 'refused',
    })
    if (!found) return
    if (found.ok && found.value.list.some(({ amount }) => amount > 0))
      void openPage('billing_payment_confirm', { bills: { ...found.value, kind, provider } })
    else if (found.ok || found.failure.kind === 'empty')
      void showAlert({
        title: 'Hoá đơn đã thanh toán',
        message: 'Bạn đã thanh toán hoá đơn hoặc chưa đến kỳ thanh toán tiếp theo',
        button: 'Đã hiểu',
      })
    else if (found.failure.kind === 'refused') setError(found.failure.message)
  }

  const { words, sample } = billKinds[kind]
  return (
    <PageFrame
      title={`Thanh toán ${words}`}
      actions={[
        <InfoButton
          key="help"
          label="Hướng dẫn lấy mã khách hàng"
          size={24}
          className="mr-16"
          onTap={() =>
            void showPictureHelp(
              <Picture url={`assets/images/${sample}.png`} className="aspect-3/4 w-full" />,
            )
          }
        />,
      ]}
      footer={
        isLoading ? (
          <div className="flex h-48 items-center justify-center">
            <WaitingDots />
          </div>
        ) : (
          <MainButton
            label="Tiếp tục"
            isDisabled={!code || !provider}
            onTap={() => provider && void find(provider, code)}
          />
        )
      }
    >
      {!given && (
        <fieldset className="flex gap-8 p-16" disabled={isLoading}>
          <legend className="sr-only">Loại hóa đơn</legend>
          {Object.entries(billKinds).map(([id, { name }]) => (
            <button
              key={id}
              type="button"
              aria-pressed={id === kind}
              onClick={() => {
                setKind(id as BillKind)
                setChosen(undefined)
                setError('')
              }}
              className="h-40 flex-1 rounded-8 border border-line text-14 aria-pressed:border-wallet aria-pressed:bg-wallet-tint aria-pressed:font-bold aria-pressed:text-wallet"
            >
              {name}
            </button>
          ))}
        </fieldset>
      )}
      <RecentBills
        key={kind}
        kind={kind}
        providers={providers}
        onChoose={(provider, customerId) => {
          if (isLoading) return
          setChosen(provider)
          setCode(customerId)
          setError('')
          void find(provider, customerId)
        }}
      />
      <FixedField
        title="Nhà cung cấp"
        value={provider?.name}
        placeholder={placeholderOf(isWaiting, answer?.ok, providers.length)}
        onTap={() => !isLoading && void chooseProvider()}
      />
      <label className="block pt-40 text-center">
        <span className="text-16 font-bold">Mã khách hàng</span>
        <input
          value={code}
          onChange={({ target }) => {
            setCode(target.value.toUpperCase())
            setError('')
          }}
          disabled={isLoading}
          placeholder="Nhập mã danh bộ"
          maxLength={50}
          autoComplete="off"
          autoCorrect="off"
          autoCapitalize="characters"
          spellCheck={false}
          enterKeyHint="done"
          className="mx-auto mt-24 block h-48 w-280 text-center text-28 font-medium outline-none placeholder:text-ink/10"
        />
      </label>
      <p role="alert" className="mx-32 mt-8 line-clamp-3 text-center text-14 font-medium text-error">
        {error}
      </p>
    </PageFrame>
  )
}

function placeholderOf(isWaiting: boolean, isKnown: boolean | undefined, count: number): string {
  if (isWaiting) return 'Đang tải...'
  if (!isKnown) return 'Không tải được. Chạm để thử lại'
  return count === 0 ? 'Chưa có nhà cung cấp' : 'Chọn nhà cung cấp'
}

function Providers({ providers }: { providers: readonly Provider[] }) {
  const close = useClose<Provider>()
  return (
    <ul className="min-h-200 pb-16">
      {providers.map((provider) => (
        <li key={provider.id}>
          <button
            type="button"
            onClick={() => close(provider)}
            className="min-h-48 w-full border-line border-b px-16 py-8 text-left text-14 active:bg-surface"
          >
            {provider.name}
          </button>
        </li>
      ))}
    </ul>
  )
}
