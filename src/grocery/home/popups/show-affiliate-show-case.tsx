/*
 * Darkens the page, lifts a product's label out of it and explains it in a bubble above the label.
 * The caller measures the label and passes that rectangle along with an element to draw there
 * again; the texts and the optional picture come from `inAppGuidance`. One button only closes the
 * guide, the other goes on to the sheet with the mission's rule, which can also be opened without
 * the guide.
 */
import type { ReactNode } from 'react'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { showHtmlContentBottomSheet } from '@/grocery/base/ui/html-content-bottom-sheet'
import { useClose } from '@/platform/navigation/use-route'
import type { SharedInfo } from '../shared-info'
import { Arrow, ShowCaseButton, showCase, Tooltip } from './show-case'

/** Explains the mission label of a product. `element` draws the label as it lies at `place`. */
export const showAffiliateShowCase = (place: DOMRect, element: ReactNode, info: SharedInfo): void =>
  showCase(<AffiliateShowCase place={place} element={element} info={info} />, info.inAppGuidance.title)

interface AffiliateShowCaseProps {
  place: DOMRect
  element: ReactNode
  info: SharedInfo
}

function AffiliateShowCase({ place, element, info }: AffiliateShowCaseProps) {
  const close = useClose()
  const { title, content, image } = info.inAppGuidance
  // The guide closes before the sheet opens, so the sheet doesn't come to lie on top of it.
  const showRules = () => {
    close()
    void showMissionRule(info)
  }
  // Bubble and arrow are anchored by their bottom edges, so a longer text grows upwards and never
  // covers the label. With `place.top` at 300, the white box begins at 296, the arrow spans 280 to
  // 288 and the bubble ends at 280, right on the arrow. The box's padding makes up for its offset
  // of 4, which keeps the label where it lay.
  return (
    <>
      <div
        inert
        className="absolute overflow-hidden rounded-4 bg-white p-4"
        style={{ left: place.left - 4, top: place.top - 4, width: place.width + 8 }}
      >
        {element}
      </div>
      <Arrow style={{ left: place.left + 8, bottom: `calc(100% - ${place.top - 12}px)` }} />
      <Tooltip
        title={title}
        content={content}
        className={`w-290 ${image ? '[&>h2]:pr-54' : ''}`}
        style={{ left: 12, bottom: `calc(100% - ${place.top - 20}px)` }}
      >
        {image && (
          <GroceryPicture
            url={image}
            width={100}
            height={72}
            placeholder={null}
            className="absolute -top-40 -right-24"
          />
        )}
        <ShowCaseButton label="Bỏ qua" onTap={() => close()} />
        <ShowCaseButton label="Tìm hiểu ngay" onTap={showRules} />
      </Tooltip>
    </>
  )
}

/** What the buyer gets for a mission, and how. */
export const showMissionRule = ({ missionRule }: SharedInfo) =>
  showHtmlContentBottomSheet({ ...missionRule, buttonText: 'Đã hiểu' })
