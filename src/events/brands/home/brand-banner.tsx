/*
 * Draws the top and the foot of a brand's page from the same `BrandInfo`. The banner lays logo and
 * name over the cover, with a dark gradient behind them to keep the white name readable; the
 * footer repeats both above the description. Both use the round `Logo`.
 */
import { ImageEx } from '@/common/ui/media/image-ex'
import type { BrandInfo } from '../brand-api'

/** The brand's picture, with its name. */
export const BrandBanner = ({ info: { cover, logo, name } }: { info: BrandInfo }) => (
  <header className="relative mb-22 h-210 overflow-hidden rounded-b-20 bg-line-strong">
    <ImageEx url={cover} fit="cover" alignment="top" className="size-full" />
    <div className="absolute inset-x-0 bottom-0 flex h-78 items-end bg-linear-to-t from-[#0f1e2966] to-transparent" />
    <div className="absolute inset-x-16 bottom-12 flex items-end gap-12">
      <Logo url={logo} className="size-80 border-white" />
      <h1 className="min-w-0 truncate pb-4 font-bold text-20 text-white">{name}</h1>
    </div>
  </header>
)

interface BrandFooterProps {
  /**
   * An empty name or description is shown as "n/a" in the footer, while line breaks in the
   * description are kept.
   */
  info: BrandInfo
  /**
   * Colours the name only; the caller passes it, and `info.color` isn't read here.
   */
  color: string
}

/** What the brand says of itself. */
export const BrandFooter = ({ info: { logo, name, description }, color }: BrandFooterProps) => (
  <footer className="bg-white px-16 pt-16 pb-[calc(56px+env(safe-area-inset-bottom))]">
    <div className="flex items-center gap-12">
      <Logo url={logo} className="size-86 border-line" />
      <h2 className="min-w-0 truncate font-bold text-20" style={{ color }}>
        {name || 'n/a'}
      </h2>
    </div>
    <p className="mt-12 whitespace-pre-line text-justify text-12 leading-18">{description || 'n/a'}</p>
  </footer>
)

/**
 * Sets neither size nor border colour, so `className` has to bring both.
 */
export const Logo = ({ url, className }: { url: string; className: string }) => (
  <span className={`block shrink-0 overflow-hidden rounded-full border bg-white ${className}`}>
    <ImageEx url={url} className="size-full" />
  </span>
)
