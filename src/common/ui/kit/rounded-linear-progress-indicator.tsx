/** A bar with round ends. `value` is between 0 and 1. */
export const RoundedLinearProgressIndicator = ({ value }: { value: number }) => (
  <div className="h-8 w-full overflow-hidden rounded-full bg-[#fdede2]">
    <div className="h-full rounded-full bg-[#f1893f]" style={{ width: `${value * 100}%` }} />
  </div>
)
