import { actionCloseScreen } from '@/platform/host/native-methods'
import { rootNavigator } from '@/platform/navigation/navigator'
import { router } from '@/platform/navigation/router'
import { useBackHandler, useRoute } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { FootBlock } from './block-view'
import { fetchGroup } from './group-buy-api'
import { GroupBuyPage } from './group-buy-page'
import { GroupBuyView } from './group-buy-view'
import { LoadingBar, LoadingRows } from './loading-views'

/** One group: how much time it has, its members, and the way into it. */
export default function BuyingGroupPage({ groupId }: { groupId: string }) {
  const page = useOwnBloc(() => new GroupBuyPage(() => fetchGroup(groupId)))
  const { content } = useBloc(page)
  const route = useRoute()
  const backLink = content?.info.backLink

  /** From a page that the app has opened, the server may want the buyer to go on somewhere else. */
  async function exit(): Promise<void> {
    const next = backLink && (await router.pageFor({ url: backLink }))
    if (next) void rootNavigator.replace(route, next, { address: backLink })
    else await actionCloseScreen()
  }
  const goBack = () => {
    if (!backLink || rootNavigator.canPop) return false
    void exit()
    return true
  }
  useBackHandler(goBack)

  return (
    <GroupBuyView
      page={page}
      title={content?.info.title || 'Chi tiết nhóm'}
      onExit={exit}
      foot={<FootBlock page={page} />}
      loading={
        <>
          <LoadingBar className="h-92" />
          <LoadingBar className="m-16 h-50 rounded-4" />
          <LoadingRows />
        </>
      }
    />
  )
}
