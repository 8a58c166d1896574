import { useState } from 'react'
import { WideButton } from '@/common/ui/kit/buttons'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { Icon } from '@/common/ui/media/icon'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { useBackHandler, useClose } from '@/platform/navigation/use-route'
import { type ChangedStationBottomSheet, hasNotice } from '../core/change-station'
import type { GroceryStation } from '../core/grocery-station'
import { LiteHtml } from '../ui/lite-html'
import { NoticeBar } from '../ui/notice-bar'

type ChangedStation = ChangedStationBottomSheet['stations'][number]

interface ChangeStationBottomSheetProps {
  bottomSheet: ChangedStationBottomSheet
}

/** Lets the buyer say which station counts, for who followed a link of another one. */
export default function ChangeStationBottomSheet({ bottomSheet }: ChangeStationBottomSheetProps) {
  const { title, stations, buttons } = bottomSheet
  const [selected, setSelected] = useState(stations.find(({ isSelected }) => isSelected))
  const close = useClose<GroceryStation | 'changeStation'>()
  useBackHandler(() => true)

  const act = (action: string) => {
    if (action === 'confirm') close(selected?.station)
    else close(action === 'change-station' ? 'changeStation' : undefined)
  }

  const message = selected?.message
  return (
    <section className="flex min-h-0 flex-col rounded-t-8 bg-white pb-[env(safe-area-inset-bottom)]">
      <h2 className="shrink-0 py-16 pr-8 pl-16 text-16 font-bold">{title}</h2>
      <div className="min-h-0 overflow-y-auto overscroll-contain px-16">
        <ul className="flex flex-col gap-16 py-16">
          {stations.map((station) => (
            <li key={station.station.code}>
              <StationItem
                {...station}
                isSelected={station === selected}
                onTap={() => setSelected(station)}
              />
            </li>
          ))}
        </ul>
        {message && hasNotice({ ...message, duration: '' }) && (
          <NoticeBar type={message.type} message={message.description} />
        )}
      </div>
      <div className="flex shrink-0 flex-col gap-8 px-16 pt-16 pb-8">
        {buttons.map(({ text, type, action }) => (
          <WideButton
            key={`${action} ${text}`}
            style={type === 'primary' ? 'Primary' : 'Secondary'}
            label={text}
            onTap={() => act(action)}
          />
        ))}
      </div>
    </section>
  )
}

function StationItem({ label, station, isSelected, onTap }: ChangedStation & { onTap: () => void }) {
  const { name, address, openTime, distanceText } = station
  return (
    <button
      type="button"
      aria-pressed={isSelected}
      onClick={onTap}
      className={`w-full rounded-4 border-2 bg-white pb-12 pl-16 text-left ${isSelected ? 'border-brand' : 'border-transparent shadow-[0_0_6px_rgb(0_0_0/12%)]'}`}
    >
      <span className="flex items-center pt-10 pr-12">
        <span className="grow truncate text-12 font-medium">{label}</span>
        <span className="size-24">{isSelected && <Icon name="check" className="size-24 text-brand" />}</span>
      </span>
      <span className="mt-4 block pr-48 font-bold">{name}</span>
      <span className="mt-4 block pr-48 text-12">{address}</span>
      <span className="mt-8 flex items-center pr-12 text-12">
        <span className="min-w-0 grow" style={{ color: hexToColor(openTime.color, 'inherit') }}>
          <LiteHtml html={openTime.text} className="truncate" />
        </span>
        {distanceText && (
          <span className="flex shrink-0 items-center gap-4 font-bold text-muted">
            <ZVResourceImage image="icon16_location" width={16} height={16} />
            {distanceText}
          </span>
        )}
      </span>
    </button>
  )
}
