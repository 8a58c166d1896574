export const FilterSign = () => (
  <svg
    viewBox="0 0 24 24"
    className="size-24"
    fill="none"
    stroke="currentColor"
    strokeWidth="2"
    strokeLinecap="round"
    aria-hidden="true"
  >
    <path d="M4 7h16M7 12h10M10 17h4" />
  </svg>
)

export const Star = () => (
  <svg viewBox="0 0 16 16" className="size-16 shrink-0 text-[#fdb022]" fill="currentColor" aria-hidden="true">
    <path d="M8 1.5l2 4.2 4.6.6-3.4 3.2.9 4.600L8 11.800l-4.1 2.3.9-4.600L1.4 6.3 6 5.700z" />
  </svg>
)

export const NoticeSign = () => (
  <svg
    viewBox="0 0 20 20"
    className="size-18 shrink-0"
    fill="none"
    stroke="currentColor"
    strokeWidth="1.5"
    strokeLinecap="round"
    strokeLinejoin="round"
    aria-hidden="true"
  >
    <path d="M3 8v4h3l6 4V4L6 8zM15 7.500a4 4 0 0 1 0 5" />
  </svg>
)

/** A bus on an empty road, where no trips are found. */
export const LostBus = () => (
  <svg viewBox="0 0 240 130" className="w-240 max-w-full" aria-hidden="true">
    <ellipse cx="120" cy="60" rx="104" ry="56" fill="#f2f3f4" />
    <path d="M14 112h212" stroke="#cfd2d4" strokeWidth="3" strokeLinecap="round" strokeDasharray="22 10" />
    <path
      d="M62 46a10 10 0 0 1 10-10h92a16 16 0 0 1 15.5 12l6 24a10 10 0 0 1 .5 3v17a6 6 0 0 1-6 6H68a6 6 0 0 1-6-6z"
      fill="#fff"
      stroke="#b7bbbf"
      strokeWidth="3"
    />
    <path d="M72 48h22v20H72zM100 48h22v20h-22zM128 48h22v20h-22zM156 48h9l7 20h-16z" fill="#dfe3e6" />
    <path d="M62 80h124" stroke="#ff4651" strokeWidth="5" />
    <g fill="#fff" stroke="#6f787e" strokeWidth="4">
      <circle cx="88" cy="99" r="10" />
      <circle cx="158" cy="99" r="10" />
    </g>
    <path
      d="M196 20a9 9 0 1 1 13 8c-3 2-4 3-4 7M205 43v.5"
      fill="none"
      stroke="#b7bbbf"
      strokeWidth="4"
      strokeLinecap="round"
    />
  </svg>
)
