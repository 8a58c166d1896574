/*
 * Lays a picture over a red ground and the page's content over both. The content's wrapper is
 * positioned too, or the absolute picture would be painted above it.
 */
import type { ReactNode } from 'react'
import { wheelSettings } from '../base/wheel-settings'
import { WheelAppBar } from '../kit/wheel-app-bar'
import { WheelPicture } from '../kit/wheel-picture'

/** The picture behind all pages of the missions. */
export const MissionsGround = ({ children }: { children: ReactNode }) => (
  <div className="relative size-full overflow-hidden bg-[#9b0505]">
    <WheelPicture
      wheel="missions"
      name="local/background_mission.png"
      fit="cover"
      className="absolute inset-0 size-full"
    />
    <div className="relative size-full">{children}</div>
  </div>
)

/**
 * A `hasActions` that is left out is not passed on, so the default of `WheelAppBar` holds.
 */
export const MissionsBar = (props: { hasActions?: boolean }) => (
  <WheelAppBar wheel="missions" walletAddress={wheelSettings.missions.state?.myVoucherUrl} {...props} />
)
