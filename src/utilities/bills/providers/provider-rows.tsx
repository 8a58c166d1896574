/*
 * Draws the rows for providers and for groups of them. ProviderList and GroupList wrap each item
 * in a button that hands the whole item to onTap, and both rely on Row for the layout and on Logo
 * for the picture. ProviderRow can also be used by itself, without a button, and lets its caller
 * change the look.
 */
import type { ReactNode } from 'react'
import { Icon } from '@/common/ui/media/icon'
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import type { BillProvider } from './bill-providers'
import type { GroupOfProviders } from './provider-groups'

interface ProviderRowProps {
  provider: BillProvider
  hasChevron?: boolean
  hasDescription?: boolean
  /** Cuts the description to two lines. */
  isShort?: boolean
  /**
   * Replaces the default gap of Row rather than adding to it, so a caller that sets it has to
   * bring its own spacing.
   */
  className?: string
}

/**
 * The name and description are taken out of the provider, and the rest goes to Logo. A hidden
 * description is passed as an empty string, for which Row leaves out the second line.
 */
export const ProviderRow = ({
  provider: { providerName, description, ...provider },
  hasDescription = true,
  ...row
}: ProviderRowProps) => (
  <Row
    name={providerName}
    description={hasDescription ? description : ''}
    logo={<Logo {...provider} />}
    {...row}
  />
)

interface ListProps<T> {
  items: readonly T[]
  onTap: (item: T) => void
}

export const ProviderList = ({ items, onTap }: ListProps<BillProvider>) => (
  <ul className="px-16">
    {items.map((provider) => (
      <li key={`${provider.providerId} ${provider.productId}`}>
        <BouncingButton scaleFactor={0.98} onPressed={() => onTap(provider)} className={rowButton}>
          <ProviderRow provider={provider} />
        </BouncingButton>
      </li>
    ))}
  </ul>
)

/**
 * The chevron appears for groups of two or more, the same ones that open a second sheet when
 * tapped; a group of one is picked at once.
 */
export const GroupList = ({ items, onTap }: ListProps<GroupOfProviders>) => (
  <ul className="px-16">
    {items.map((group) => {
      const { key, name, description, logoUrl, providers } = group
      // Undefined for a group without providers, which then shows the group's own logo.
      const [first] = providers
      return (
        <li key={key}>
          <BouncingButton scaleFactor={0.98} onPressed={() => onTap(group)} className={rowButton}>
            <Row
              name={name}
              description={description}
              logo={
                first && logoUrl && isFramed(first.category) ? (
                  <Logo {...first} />
                ) : (
                  <Logo category="" logoUrl={logoUrl} />
                )
              }
              hasChevron={providers.length > 1}
            />
          </BouncingButton>
        </li>
      )
    })}
  </ul>
)

/**
 * Read when a list renders, by which time the module has been evaluated, so it may stand below the
 * components that use it.
 */
const rowButton = 'block w-full py-8 text-left'

interface RowProps extends Pick<ProviderRowProps, 'hasChevron' | 'isShort' | 'className'> {
  name: string
  description: string
  logo: ReactNode
}

const Row = ({
  name,
  description,
  logo,
  hasChevron = false,
  isShort = false,
  className = 'gap-8',
}: RowProps) => (
  <span className={`flex items-center text-14 text-utility-ink ${className}`}>
    {logo}
    <span className="min-w-0 grow">
      <span className="block">{name}</span>
      {description && (
        <span className={`block text-12 text-utility-muted ${isShort ? 'line-clamp-2' : ''}`}>
          {description}
        </span>
      )}
    </span>
    {hasChevron && <Icon name="chevronDown" className="size-20 -rotate-90 text-utility-muted" />}
  </span>
)

/**
 * Without a picture an empty box of the same size keeps the names aligned. An empty category, as
 * GroupList passes for a group's own logo, means no frame.
 */
const Logo = ({ category, logoUrl }: Pick<BillProvider, 'category' | 'logoUrl'>) =>
  logoUrl ? (
    <ImageEx
      url={logoUrl}
      className={`size-40 shrink-0 ${isFramed(category) ? 'rounded-4 border border-line p-4' : ''}`}
    />
  ) : (
    <span className="size-40 shrink-0" />
  )

/** Their logos come in all shapes. */
const isFramed = (kind: string) => kind === 'internet-bill' || kind === 'finance-bill'
