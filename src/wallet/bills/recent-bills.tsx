import { useEffect } from 'react'
import { Avatar } from '@/common/ui/kit/avatar'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import type { BillKind, Provider } from './bills'
import { fetchRecentBills, type RecentBill } from './bills-api'

interface RecentBillsProps {
  kind: BillKind
  /** Only their bills can be found. */
  providers: readonly Provider[]
  onChoose: (provider: Provider, customerId: string) => void
}

/** Whose bills of a kind were paid lately; a tap finds the new ones. */
export function RecentBills({ kind, providers, onChoose }: RecentBillsProps) {
  const recent = useOwnBloc(() => new Fetched(() => fetchRecentBills(kind)))
  const { answer } = useBloc(recent)
  useEffect(() => void recent.load(), [recent])
  const customers = answer?.ok ? customersOf(answer.value, providers) : []
  if (customers.length === 0) return
  return (
    <section aria-label="Hóa đơn gần đây" className="border-surface border-b-8 pb-12">
      <h2 className="px-16 pt-12 pb-8 text-12 font-medium text-ink/50">Hóa đơn gần đây</h2>
      <ul className="flex gap-8 overflow-x-auto px-16">
        {customers.map(({ customerId, customerName, provider }) => (
          <li key={`${provider.id} ${customerId}`} className="w-180 shrink-0">
            <button
              type="button"
              onClick={() => onChoose(provider, customerId)}
              className="flex h-56 w-full items-center gap-8 rounded-8 border border-line px-8 text-left text-12 active:bg-surface"
            >
              <Avatar name={customerName || customerId} />
              <span className="min-w-0">
                <b className="block truncate">{customerName || provider.name}</b>
                <span className="mt-2 block truncate text-muted">{customerId}</span>
              </span>
            </button>
          </li>
        ))}
      </ul>
    </section>
  )
}

/** Each customer once. */
function customersOf(bills: readonly RecentBill[], providers: readonly Provider[]) {
  const found = bills.flatMap(({ providerId, customerId, customerName }) => {
    const provider = providers.find(({ id }) => id === providerId)
    return provider && customerId ? [{ provider, customerId, customerName }] : []
  })
  const places = found.map(({ provider, customerId }) => `${provider.id} ${customerId}`)
  return found.filter((_, place) => places.indexOf(places[place] ?? '') === place)
}
