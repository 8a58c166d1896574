/*
 * Opens the real wheel pages after preparing their files, and shows the prize dialog of the
 * missions' wheel for four sorts of prize. The prizes are raw records that pass through the same
 * reader as a server's answer before they reach the dialog.
 */
import { openPage } from '@/events/base/event-pages'
import { fetchWheel } from '@/events/wheel/base/wheel-api'
import { wheelPacks } from '@/events/wheel/base/wheel-files'
import type { WheelKind } from '@/events/wheel/base/wheel-kind'
import { Prize } from '@/events/wheel/base/wheel-records'
import { fetchWheelSettings } from '@/events/wheel/base/wheel-settings'
import { showMissionsPrize } from '@/events/wheel/play/prize-dialogs'
import { SpecimenButton } from '../../specimen-button'

/**
 * The steps run strictly in turn: settings, pack, wheel, page. Failed settings only skip the check
 * of the pack, and the wheel is still fetched; a failed wheel ends the run with no page opened.
 */
async function play(kind: WheelKind): Promise<void> {
  const settings = await fetchWheelSettings(kind)
  if (settings.ok) await wheelPacks[kind].check(settings.value.link, { version: settings.value.version })
  const wheel = await fetchWheel(kind)
  if (wheel.ok) await openPage('wheelLanding', { kind, link: {}, wheel: wheel.value })
}

/**
 * None of these sets an end date, so each takes the one spread in before it below; a date added
 * here would win.
 */
const prizes = {
  'A voucher': { type: 'VOUCHER_ZORVO', value: 50_000, min_order: 199_000, voucher_type: 2 },
  'A code for bills': { type: 'VOUCHER_CASHBACK_VEXO', value: 0, name: 'Mã tiện ích' },
  'A ticket': { type: 'TICKET', name: '1 vé quay số', title: 'Bạn nhận được <b>1 vé</b> dự thưởng' },
  'A letter': { type: 'COLLECTION', collection_item: { id: 1, text: 'Z', number: 'Z-204518' } },
}

export default {
  'The wheels, with their packs': (
    <div className="flex gap-8 p-16">
      <SpecimenButton onTap={() => play('sale')}>Sales</SpecimenButton>
      <SpecimenButton onTap={() => play('missions')}>Missions</SpecimenButton>
    </div>
  ),
  'What the missions’ wheel brings': (
    <div className="flex flex-wrap gap-8 p-16">
      {Object.entries(prizes).map(([name, prize]) => (
        <SpecimenButton
          key={name}
          onTap={() => showMissionsPrize(Prize.read({ voucher_end_date: 1_900_000_000, ...prize }))}
        >
          {name}
        </SpecimenButton>
      ))}
    </div>
  ),
}
