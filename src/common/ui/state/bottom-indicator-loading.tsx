import { LoadingIndicator } from '@/common/ui/kit/loading-indicators'

/** Stands at the end of a list that is still growing. */
export const BottomIndicatorLoading = () => <LoadingIndicator height={56} />
