/*
 * Draws a section's heading and a card for each pack. A disabled pack gets no tap handler and lies
 * under a pale overlay, while other packs open through openPack. The note of a disabled pack is
 * made invisible rather than removed, so it still takes its width and names are cut at the same
 * place.
 */
import type { EconomySection } from '../economy-packs-api'
import { openPack } from './open-pack'
import { PackCard } from './pack-card'

/** Packs on sale that belong together. */
export const EconomyPackSection = ({ name, description, packages }: EconomySection) => (
  <section className="bg-white p-16">
    {name && <h2 className="truncate text-16 leading-22 font-bold">{name}</h2>}
    {description && <p className="mt-4 text-muted">{description}</p>}
    <ul className="flex flex-col gap-8 not-first:mt-12">
      {packages.map((pack) => (
        <li key={pack.id}>
          <PackCard
            pack={pack}
            note={<span className={`shrink-0 text-info ${pack.isDisable ? 'invisible' : ''}`}>Chi tiết</span>}
            onTap={pack.isDisable ? undefined : () => openPack(pack)}
            overlay={pack.isDisable && <DisableOverlay isBought={pack.isBought} />}
          />
        </li>
      ))}
    </ul>
  </section>
)

/**
 * It needs a positioned parent, which PackCard's article is. The mark for bought packs appears
 * only on disabled ones, since the overlay isn't drawn for others.
 */
const DisableOverlay = ({ isBought }: { isBought: boolean }) => (
  <div className="absolute inset-0 rounded-8 bg-white/70">
    {isBought && (
      <span className="absolute top-12 right-12 rounded-full bg-[#fde5e4] px-8 py-2 text-12 leading-16 font-bold text-brand">
        Đã mua
      </span>
    )}
  </div>
)
