/*
 * Renders the notification switches from the sections it is given and keeps no state of its own. A
 * tap hands the unchanged item up through `onToggle`, so a switch looks different only once the
 * parent passes down sections with another status. Rows are keyed by type and id together, since
 * an id alone may occur twice, and a divider stands before each section but the first.
 */
import { Switch } from '@/common/ui/input/switch'
import { Divider } from '@/common/ui/kit/divider'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { isOn, type NotificationItemConfig, type NotificationSection } from './notification-config-api'

interface NotificationSectionsProps {
  sections: readonly NotificationSection[]
  /**
   * Gets the item as it was before the tap; the caller derives the wanted state from its status.
   */
  onToggle: (item: NotificationItemConfig) => void
}

/** The switches as the server groups them. */
export const NotificationSections = ({ sections, onToggle }: NotificationSectionsProps) =>
  sections.map(({ label, icon, items }, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: sections are known by their place
    <section key={index}>
      {index > 0 && <Divider size="HorizontalFilled" />}
      <header className="flex items-center gap-12 border-b border-line px-16 py-12">
        <SettingIcon url={icon} />
        <h2 className="text-16 font-bold">{label}</h2>
      </header>
      <ul className="divide-y divide-line pl-16">
        {items.map((item) => (
          <li key={`${item.type} ${item.id}`}>
            <NotificationConfigItem item={item} onToggle={() => onToggle(item)} />
          </li>
        ))}
      </ul>
    </section>
  ))

/** A tap anywhere on the row reaches the switch, which waits for the server to move. */
const NotificationConfigItem = ({
  item,
  onToggle,
}: {
  item: NotificationItemConfig
  onToggle: () => void
}) => (
  // biome-ignore lint/a11y/noLabelWithoutControl: it holds the switch
  <label className="flex min-h-56 items-center gap-12 py-12 pr-16 active:bg-surface">
    <SettingIcon url={item.icon} />
    <span className="min-w-0 grow font-bold">{item.title}</span>
    <Switch isOn={isOn(item)} onToggle={onToggle} label={item.title} />
  </label>
)

/**
 * The placeholder has the picture's own 24 by 24 size, so the text beside it keeps its place when
 * one gives way to the other.
 */
const SettingIcon = ({ url }: { url: string }) => (
  <GroceryPicture
    url={url}
    width={24}
    height={24}
    className="shrink-0"
    placeholder={<ZVResourceImage image="image_default" width={24} height={24} />}
  />
)
