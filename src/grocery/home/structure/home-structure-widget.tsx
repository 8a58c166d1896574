import { Scroller } from '@/common/ui/scroll/scroller'
import { WidgetEmpty } from '@/grocery/shared/kit/widget-empty'
import { useProvided } from '@/platform/state/provide'
import { useBloc } from '@/platform/state/use-bloc'
import { HomeBlock } from '../home-block'
import { HomeV2Bloc } from '../home-v2-bloc'

/** The home's blocks from top to bottom. */
export function HomeStructureWidget() {
  const home = useProvided(HomeV2Bloc)
  const content = useBloc(home, { select: (state) => state.content })
  switch (content.kind) {
    case 'HomeV2InitialLoading':
      return <div role="status" className="h-full" />
    case 'HomeV2GetConfigsErrorState':
      return (
        <WidgetEmpty
          image="img_chi_dai_cry"
          title="Không tải được dữ liệu"
          message="Thử lại sau bạn nhé"
          buttonText="Thử lại"
          onPressed={() => void home.reloadAppConfig()}
        />
      )
    case 'HomeV2GetConfigsSuccessState':
      return (
        <Scroller className="h-full">
          {content.config.widgets.map((block, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: blocks have no names of their own
            <HomeBlock key={`${index} ${block.type}`} block={block} load={content.load} />
          ))}
        </Scroller>
      )
  }
}
