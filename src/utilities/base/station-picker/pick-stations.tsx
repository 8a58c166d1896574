import { Fragment, type ReactNode, useEffect, useState } from 'react'
import { BasePaymentMain } from '@/common/ui/frame/base-payment-main'
import { LoadingIndicator } from '@/common/ui/kit/loading-indicators'
import { Scroller } from '@/common/ui/scroll/scroller'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { useClose } from '@/platform/navigation/use-route'
import type { Result } from '@/platform/result/result'
import { Fetched } from '@/platform/state/fetched'
import { useBloc } from '@/platform/state/use-bloc'
import {
  exchanged,
  isWholeTrip,
  offeredStations,
  type StationChoice,
  type TripStations,
  withStation,
} from './station-choice'
import type { StationKind } from './station-kind'
import { StationPair, type StationWords } from './station-pair'

export interface StationGroup<S> {
  title: string
  stations: readonly S[]
}

interface PickStationsProps<S> {
  kind: StationKind<S>
  words: StationWords
  /** What the page is opened with. */
  choice: StationChoice<S>
  load: () => Promise<Result<readonly S[], HttpFailure | Refusal>>
  /** Puts what is offered under headings, for instance those searched for lately. Without it they stand in one list. */
  group?: (stations: readonly S[], choice: StationChoice<S>) => readonly StationGroup<S>[]
  /** What a station's card shows. */
  card: (station: S, typed: string) => ReactNode
}

/** The page on which both ends of a trip are chosen. It is closed with them as soon as there are two. */
export function PickStations<S>({ kind, words, load, group, card, ...opened }: PickStationsProps<S>) {
  const close = useClose<TripStations<S>>()
  const [choice, setChoice] = useState(opened.choice)
  const [typed, setTyped] = useState({ start: '', end: '' })
  const [stations] = useState(() => new Fetched(load))
  useEffect(() => void stations.load(), [stations])
  const { isLoading, answer } = useBloc(stations)

  const { picking } = choice
  const search = typed[picking]
  const change = (next: StationChoice<S>) =>
    isWholeTrip(next) ? close({ start: next.start, end: next.end }) : setChoice(next)

  const list = () => {
    if (!answer?.ok) {
      if (isLoading) return <LoadingIndicator height={300} />
      return <ErrorLoadingPage onRetry={() => void stations.load()} />
    }
    const offered = offeredStations(answer.value, choice, search, kind)
    if (offered.length === 0) {
      return <p className="p-32 text-center text-14 text-muted">Không tìm thấy kết quả phù hợp</p>
    }
    const groups = group?.(offered, choice) ?? [{ title: '', stations: offered }]
    return (
      // The second half of a double tap falls on the next end's list: that takes none at first.
      <Scroller
        key={picking}
        className="px-16 pt-14 pb-[max(16px,env(safe-area-inset-bottom))] animate-[untouchable_600ms]"
      >
        {groups.map(({ title, stations }) => (
          <Fragment key={title}>
            {title && <h2 className="py-4 text-14 font-medium text-utility-ink">{title}</h2>}
            <ul>
              {stations.map((station, index) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: some services send a station twice
                <li key={index} className="my-6">
                  <button
                    type="button"
                    onClick={() => change(withStation(choice, station))}
                    className="block w-full rounded-4 bg-white px-16 py-14 text-left shadow-[0_1px_2px_#0000001f] active:bg-surface"
                  >
                    {card(station, search)}
                  </button>
                </li>
              ))}
            </ul>
          </Fragment>
        ))}
      </Scroller>
    )
  }

  return (
    <BasePaymentMain type="withBar" title={words[picking].hint}>
      <div className="flex size-full flex-col">
        <div className="bg-white pt-8 shadow-[0_1px_2px_#0000001f]">
          <StationPair
            kind={kind}
            words={words}
            start={choice.start}
            end={choice.end}
            onTap={(picking) => setChoice({ ...choice, picking })}
            onSwap={() => change(exchanged(choice))}
            search={{
              picking,
              typed: search,
              onType: (text) => setTyped({ ...typed, [picking]: text }),
            }}
            nameClassName="text-18 font-bold text-utility-ink"
            subNameClassName="text-14 text-utility-ink"
            nameAndSubnameMargin={4}
          />
        </div>
        <div className="min-h-0 grow">{list()}</div>
      </div>
    </BasePaymentMain>
  )
}
