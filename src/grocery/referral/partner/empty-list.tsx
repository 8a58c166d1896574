/*
 * Fills the place of a list that has no entries with a picture, a title from the caller and a
 * fixed encouragement.
 */
import { showZenDeskScreen } from '@/common/help/zen-desk-screen'
import { PartnerPicture } from './partner-picture'

interface EmptyListProps {
  /**
   * Without a link, or with an empty one, the button to the instructions is left out instead of
   * leading nowhere.
   */
  title: string
  /** An article of the help centre. */
  guidelineLink: string | undefined
}

/** Invites the partner to earn something. */
export const EmptyList = ({ title, guidelineLink }: EmptyListProps) => (
  <div className="flex flex-col items-center gap-8 px-16 py-32 text-center">
    <PartnerPicture name="icons/icon66_nodata.svg" width={66} height={66} className="mb-8" />
    <h2 className="text-16 font-medium">{title}</h2>
    <p className="text-muted">Giới thiệu bạn bè mua Grelby để tận hưởng niềm vui cộng tiền thưởng nhé.</p>
    {guidelineLink && (
      <button type="button" onClick={() => void showZenDeskScreen(guidelineLink)} className="p-8 text-info">
        Xem hướng dẫn
      </button>
    )}
  </div>
)
