/** A tab's label, as wide as it is in bold, so that nothing moves when it is chosen. */
export const TabTitle = ({ title }: { title: string }) => (
  <span
    data-title={title}
    className="inline-grid whitespace-nowrap after:invisible after:h-0 after:overflow-hidden after:font-bold after:content-[attr(data-title)]"
  >
    {title}
  </span>
)
