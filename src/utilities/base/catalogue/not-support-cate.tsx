/*
 * Explains in an empty state that a service is to be used on the web, and offers two ways there.
 * The domain inside the description opens the service's link as it is, while the wide button opens
 * it with a reference added. Both pass through one function, which reports a launch that didn't
 * succeed.
 */
import { Domain } from '@/common/services/domain'
import { WideButton } from '@/common/ui/kit/buttons'
import { ImageEx } from '@/common/ui/media/image-ex'
import { EmptyState } from '@/common/ui/state/empty-state'
import { launchUrl } from '@/platform/device/launch-url'
import { reportError } from '@/platform/report/report-error'

interface NotSupportCateProps {
  category: {
    link?: string | undefined
    availableMobile?: AvailableMobile | undefined
  }
  isCentered?: boolean
}

/** What the service says where it can't be used here. */
interface AvailableMobile {
  title?: string | undefined
  titleBtn?: string | undefined
  domainName?: string | undefined
  /** "[DOMAIN]" in it is the place of the link. */
  description?: string | undefined
  imageUrl?: string | undefined
}

/** Sends the buyer to the web for a service that the module doesn't have. */
export function NotSupportCate({ category, isCentered }: NotSupportCateProps) {
  const { link = '', availableMobile: notice } = category
  // The title and the button's label have defaults, but without a description there is no content,
  // and so no domain to tap.
  return (
    <EmptyState
      isCentered={isCentered ?? false}
      paddingTopTile={24}
      paddingTopContent={16}
      paddingTopAction={32}
      image={<ImageEx url={notice?.imageUrl} className="w-[calc(100%-68px)]" />}
      title={<h2 className="text-20 font-bold text-body">{notice?.title ?? 'Thông báo'}</h2>}
      content={notice?.description !== undefined && <Description {...notice} onTap={() => open(link)} />}
      action={
        <WideButton
          label={notice?.titleBtn ?? `Mở ${new URL(Domain.WEB_URL()).host}`}
          onTap={() => open(withReference(link))}
        />
      }
    />
  )
}

function Description({ description = '', domainName, onTap }: AvailableMobile & { onTap: () => void }) {
  // "Vào [DOMAIN] để mua" splits into "Vào " and " để mua", between which the button with the
  // domain stands. Without the mark, the second part is undefined.
  const [before, after] = description.split('[DOMAIN]')
  const hasPlace = after !== undefined
  return (
    <p className="text-14 font-medium">
      {hasPlace && before}
      <button type="button" className="text-info" onClick={onTap}>
        {domainName}
      </button>
      {after}
    </p>
  )
}

/**
 * The taps don't wait for this promise, so a launch that is answered with false would go unnoticed
 * if it weren't reported here.
 */
async function open(url: string): Promise<void> {
  if (!(await launchUrl(url))) reportError(new Error(`Could not launch ${url}`))
}

/** Tells the site where the buyer comes from. */
function withReference(link: string): string {
  // The fragment is taken off first because a query must stand before it: "/ve?from=SGN#gia"
  // becomes "/ve?from=SGN&ref=…#gia", and "/ve" becomes "/ve?ref=…".
  const [address = '', fragment] = link.split('#')
  const reference = 'ref=android_app_browser&source=android_app_browser'
  const marked = `${address}${address.includes('?') ? '&' : '?'}${reference}`
  return fragment === undefined ? marked : `${marked}#${fragment}`
}
