/*
 * Draws the top of the profile from the bloc's state: picture, name and rank over a backdrop that
 * fills the header. Until there is a config, the backdrop gets an empty url and the name is black;
 * afterwards both follow the config, with white handed over as the fallback for the name. The page
 * pulls its next block up by 24, so part of the deep bottom padding ends up under the order tabs.
 */
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { actionGotoUpdateUserInfo } from '@/grocery/base/core/grocery-channel'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { ProfileAvatar } from './profile-avatar'
import type { ProfileState } from './profile-bloc'
import { ProfileTier } from './profile-tier'

/** Who the buyer is, on the picture of their rank. It begins below the phone's status bar. */
export const ProfileHeader = ({ config, userName, avatar }: ProfileState) => (
  <header className="relative isolate flex items-center gap-12 px-16 pt-[calc(env(safe-area-inset-top)+56px)] pb-48">
    <ProfileHeaderBackground url={config?.profile.backgroundImage ?? ''} />
    <ProfileAvatar url={avatar} size={80} onTap={() => void actionGotoUpdateUserInfo('avatar')} />
    <div className="flex min-w-0 grow flex-col items-start gap-8">
      <h1
        className="max-w-full truncate text-16 font-bold"
        style={{ color: config ? hexToColor(config.profile.textColor, 'white') : 'black' }}
      >
        {userName}
      </h1>
      <ProfileTier config={config} />
    </div>
  </header>
)

/**
 * The negative z-index puts the picture under the header's text. It relies on `isolate` on the
 * header: without that stacking context the picture could slip behind the backgrounds of outer
 * elements.
 */
const ProfileHeaderBackground = ({ url }: { url: string }) => (
  <div className="absolute inset-0 -z-1 overflow-hidden *:size-full">
    <GroceryPicture
      url={url}
      fit="cover"
      className="size-full"
      placeholder={<ZVResourceImage image="img_bg_profile_default" fit="cover" className="size-full" />}
    />
  </div>
)
