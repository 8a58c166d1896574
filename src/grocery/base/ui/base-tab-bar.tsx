interface BaseTabBarProps {
  titles: readonly string[]
  selectedIndex: number
  /** Told of every tap, also on the selected tab. */
  onTabChanged: (index: number) => void
  height?: number
}

/** Tabs of one width with a red line below the selected one. */
export const BaseTabBar = ({ titles, selectedIndex, onTabChanged, height = 48 }: BaseTabBarProps) => (
  <div
    role="tablist"
    className="flex shrink-0 bg-white shadow-[inset_0_0.2px_var(--color-muted),inset_0_-2px_var(--color-line)]"
    style={{ height }}
  >
    {titles.map((title, index) => (
      <button
        key={title}
        type="button"
        role="tab"
        aria-selected={index === selectedIndex}
        onClick={() => onTabChanged(index)}
        className="min-w-0 flex-1 border-b-3 border-transparent px-8 text-14 text-muted aria-selected:border-brand aria-selected:font-bold aria-selected:text-brand"
      >
        {title}
      </button>
    ))}
  </div>
)
