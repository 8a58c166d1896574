/** Which of some pages is shown. */
export const DotIndicator = ({ count, selectedIndex }: { count: number; selectedIndex: number }) => (
  <div className="flex w-fit items-center" aria-hidden="true">
    {Array.from({ length: count }, (_, index) => (
      <span
        // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
        key={index}
        className={`m-[2.3px] rounded-full shadow-[0_1px_6px_#0000001f] transition-[width,height,background-color] duration-250 ${index === selectedIndex ? 'size-10 bg-white' : 'size-6 bg-white/25'}`}
      />
    ))}
  </div>
)
