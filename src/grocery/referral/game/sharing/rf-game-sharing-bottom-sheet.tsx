/*
 * Shows the steps of an invitation above a sheet with the ways to share, all from the sharingData
 * that the page was opened with. It shares nothing itself: a tap closes the page with the chosen
 * method as its result, and whoever opened it carries on from there. The flare and the picture
 * behind the steps lie beneath the content as decoration.
 */
import { Fragment } from 'react'
import { CloseButton } from '@/common/ui/kit/close-button'
import { HtmlView } from '@/common/ui/media/html-view'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { SlideIn } from '@/common/ui/motion/appear'
import { Flare } from '@/grocery/base/effects/flare'
import type { ArgumentsOf, ResultOf } from '@/grocery/base/grocery-pages'
import { SharingMethodRow } from '@/grocery/base/share/sharing-method-row'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { useClose } from '@/platform/navigation/use-route'
import type { RFGameSharingBottomSheetEntity } from './sharing-bottom-sheet-entity'

/** Explains how friends are invited, and asks in which way. */
export default function RFGameSharingBottomSheet({
  sharingData,
}: ArgumentsOf<'ogReferralGameSharingBottomSheet'>) {
  // Both ways out give an object: the close button an empty one, a tap on a method one with
  // sharingMethod. Whoever awaits the result tells them apart by that field.
  const close = useClose<ResultOf<'ogReferralGameSharingBottomSheet'>>()
  return (
    <main className="relative flex size-full flex-col overflow-hidden bg-black/54">
      <Flare url={sharingData.flareBackground} />
      <div className="relative flex min-h-0 flex-1 items-end justify-center pb-32">
        <InvitingSteps {...sharingData} />
      </div>
      <div className="relative">
        <SlideIn duration={200} offset={{ x: 0, y: 1 }} easing="ease-in">
          <section className="rounded-t-8 bg-white pt-16 pb-[calc(32px+env(safe-area-inset-bottom))]">
            <header className="mb-16 flex h-44 items-center border-b border-line px-12">
              <CloseButton onClose={() => close({})} className="m-4" />
              <h1 className="flex-1 pr-32 text-center text-16 leading-22 font-medium">Mời bạn bè</h1>
            </header>
            <SharingMethodRow
              methods={sharingData.sharingMethods}
              onTap={(sharingMethod) => close({ sharingMethod })}
            />
          </section>
        </SlideIn>
      </div>
    </main>
  )
}

/**
 * The picture is stretched over the whole section and taken out of the flow, so the aspect ratio
 * of the section decides the size and the texts sit at its bottom. Heading and list are positioned
 * as well, since an absolutely positioned picture would otherwise be painted over them. Arrows go
 * before each step but the first: three steps get two arrows.
 */
const InvitingSteps = ({ popupBackground, guideTitle, guidelines }: RFGameSharingBottomSheetEntity) => (
  <section className="relative mx-35 flex aspect-306/336 w-full flex-col justify-end pb-48">
    <div aria-hidden="true" className="absolute inset-0">
      <GroceryPicture url={popupBackground} fit="fill" placeholder={null} className="size-full" />
    </div>
    <h2 className="relative mb-16 px-16 text-center text-16 font-bold text-[#3aaa35]">{guideTitle}</h2>
    <ol className="relative flex justify-center px-12">
      {guidelines.map(({ icon, description }, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: steps are known by their place
        <Fragment key={place}>
          {place > 0 && <Arrow />}
          <li className="flex min-w-0 flex-1 flex-col items-center gap-8">
            <GroceryPicture
              url={icon}
              width={40}
              height={40}
              placeholder={<ZVResourceImage image="icon_logo_zorvo" width={40} height={40} />}
            />
            <HtmlView html={description} className="text-center text-12 leading-16 text-body" />
          </li>
        </Fragment>
      ))}
    </ol>
  </section>
)

/**
 * A list item because an ordered list may hold nothing else beside its steps, and hidden from
 * screen readers so that it is not taken for a step. Its fixed height keeps it from stretching
 * with the steps, so a long description does not move the arrow down.
 */
const Arrow = () => (
  <li aria-hidden="true" className="flex h-40 w-6 shrink-0 items-center">
    <svg viewBox="0 0 6 14" aria-hidden="true" className="h-14 w-6 fill-[#f4a66e]">
      <path d="M5.76 7C6 7.56 6 8.26 5.76 8.82L1.86 14.4C1.2 15.4 0 14.8 0 13.6V2.2C0 1 1.2.4 1.86 1.4Z" />
    </svg>
  </li>
)
