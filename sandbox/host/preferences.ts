import type { HostAnswers } from '@/platform/host/contract'

/** The app's own preferences. */
export default { '/preferences': { setBool: null, setInt: null } } satisfies HostAnswers
