/*
 * Links an account by its number in two steps on one page: first the bank from tiles, then a form
 * for city, number and holder. The banks and cities are loaded together beforehand, and a failure
 * of either keeps the waiting page with its retry. Whether a bank is set decides which step shows.
 * Submitting hands everything to linkByNumber, which may give back an error for the number field.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { Icon } from '@/common/ui/media/icon'
import { mapResult, type Result } from '@/platform/result/result'
import { nameOnCard } from '../../base/card-check/name-on-card'
import type { WalletFailure } from '../../base/client/open-answer'
import { AwaitedPage } from '../../base/kit/awaited-page'
import { chooseFromList } from '../../base/kit/choose-from-list'
import { Field, FixedField } from '../../base/kit/field'
import { PageFrame } from '../../base/kit/page-frame'
import { useRequest } from '../../base/kit/use-request'
import { BankLogo } from '../../base/linked-banks/bank-logo'
import { nameOf } from '../../base/session/account-info'
import { walletSession } from '../../base/session/wallet-session'
import { BankTiles } from '../choice/bank-tiles'
import {
  type AtmBank,
  accountLength,
  type City,
  fetchAtmBanks,
  fetchCities,
  isLocal,
} from './account-by-number'
import { linkByNumber } from './link-by-number'
import { LinkFormFrame } from './link-form-frame'

interface Offer {
  banks: readonly AtmBank[]
  cities: readonly City[]
}

/** Links an account of any bank by its number. */
export default function ByNumberPage() {
  const { isLoading, send } = useRequest()
  const [offer, setOffer] = useState<Offer>()
  // Unset means that the tiles show. Going back from the form clears only this, so the offer isn't
  // loaded again.
  const [bank, setBank] = useState<AtmBank>()
  const [city, setCity] = useState<City>()
  const [number, setNumber] = useState('')
  // Passed as a function, so the name is worked out once and later typing isn't overwritten.
  const [holder, setHolder] = useState(ownName)
  const [error, setError] = useState<string>()

  const load = async () => {
    const answer = await send(fetchOffer)
    if (answer?.ok) setOffer(answer.value)
  }
  const begin = useEffectEvent(() => void load())
  useEffect(() => begin(), [])

  if (!offer) return <AwaitedPage title={title} isLoading={isLoading} onRetry={() => void load()} />
  if (!bank) {
    // At most one local bank gets a tile. With none the list is empty, and BankTiles then leaves
    // out the title as well.
    const local = offer.banks.filter(isLocal).slice(0, 1)
    // Taps give a place in this filtered list, not in the offer, so the bank must be read from
    // here.
    const others = offer.banks.filter((bank) => !isLocal(bank))
    return (
      <PageFrame title={title}>
        <p className="px-16 pt-12 text-14 leading-20 font-medium whitespace-pre-line">
          {'• Thẻ ATM do Ngân hàng Việt Nam phát hành \n• Tirsel hỗ trợ các ngân hàng sau :'}
        </p>
        <BankTiles title="Ngân hàng địa phương" banks={local} onTap={() => setBank(local[0])} />
        <BankTiles title="Chọn ngân hàng" banks={others} onTap={(at) => setBank(others[at])} />
      </PageFrame>
    )
  }

  // The least length holds back the button, the greatest limits the field. For mbBank that is 4 to
  // 13 digits, for bidv exactly 14, and for a bank without an entry 1 to 20.
  const [shortest, longest] = accountLength(bank.id)
  const chooseCity = async () => {
    const chosen = await chooseFromList({ title: 'Tỉnh/Thành phố', items: offer.cities, chosen: city?.id })
    // Leaving the list without a choice keeps the city chosen before.
    if (chosen) setCity(chosen)
  }
  const submit = async () => {
    // The setter goes along so that linkByNumber can change the holder's name in the form.
    const wrong = await linkByNumber({ bank, city, number, holder }, send, setHolder)
    // Also clears an earlier error, as the value is undefined when there is none to show.
    setError(wrong)
  }
  return (
    <LinkFormFrame
      title={title}
      isLoading={isLoading}
      isComplete={number.length >= shortest && holder !== '' && city !== undefined}
      onSubmit={() => void submit()}
      onBack={() => setBank(undefined)}
      button="Liên kết"
    >
      <FixedField
        title="Ngân hàng"
        value={bank.name}
        before={<BankLogo url={bank.imageUrl} />}
        onTap={() => setBank(undefined)}
        after={<Icon name="chevronDown" className="size-20 text-faint" />}
      />
      <FixedField
        title="Tỉnh/Thành phố"
        value={city?.name}
        placeholder="Chọn nơi mở tài khoản"
        onTap={() => void chooseCity()}
        after={<Icon name="chevronDown" className="size-20 text-faint" />}
      />
      <Field
        title="Số tài khoản"
        kind="digits"
        maxLength={longest}
        value={number}
        onChange={(text) => {
          setNumber(text)
          // The error belonged to the number as submitted, so it goes with the first change.
          setError(undefined)
        }}
        error={error}
      />
      <Field title="Họ tên chủ tài khoản" kind="name" maxLength={50} value={holder} onChange={setHolder} />
    </LinkFormFrame>
  )
}

const title = 'Liên kết tài khoản'

/**
 * Prefers the account's own name, but only where its further details are loaded. Otherwise the
 * session's full name is used, or an empty one.
 */
const ownName = () => {
  const { account, fullName = '' } = walletSession.state
  return nameOnCard(account?.moreInfo ? nameOf(account) : fullName)
}

/**
 * Both lists are required, because the form can't be completed without a city. If both requests
 * fail, the failure of the banks is returned.
 */
async function fetchOffer(): Promise<Result<Offer, WalletFailure>> {
  const [banks, cities] = await Promise.all([fetchAtmBanks(), fetchCities()])
  return banks.ok ? mapResult(cities, (all) => ({ banks: banks.value, cities: all })) : banks
}
