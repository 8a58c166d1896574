/**
 * Draws the two tabs that switch between domestic and international flights; the choice is held by
 * the parent, and a tap only reports its value, even on the tab already selected.
 */
interface FormTabsProps {
  isInternational: boolean
  onChange: (isInternational: boolean) => void
}

export const FormTabs = ({ isInternational, onChange }: FormTabsProps) => (
  <div role="tablist" className="mb-15 flex gap-60">
    {tabs.map(({ isAbroad, label, side }) => (
      <button
        key={label}
        type="button"
        role="tab"
        aria-selected={isAbroad === isInternational}
        onClick={() => onChange(isAbroad)}
        className={`group mt-14 flex flex-1 flex-col text-16 text-muted transition-transform duration-70 active:scale-95 aria-selected:font-bold aria-selected:text-ink ${side}`}
      >
        {label}
        <span className="mt-3 h-4 w-0 rounded-2 bg-primary transition-[width] duration-180 ease-out group-aria-selected:w-43" />
      </button>
    ))}
  </div>
)

/**
 * The sides push both labels towards the middle of the row, where they meet across the gap.
 */
const tabs = [
  { isAbroad: false, label: 'Nội địa', side: 'items-end' },
  { isAbroad: true, label: 'Quốc tế', side: 'items-start' },
]
