import { StatusIcon } from '@/common/ui/kit/status-icon'

/** A bubble above a part of the page, pointing down to it from the left. */
export const PopupWarning = ({ text }: { text: string }) => (
  <div
    role="alert"
    className="absolute bottom-[calc(100%-12px)] left-16 z-1 flex w-[calc(66%-16px)] items-start gap-12 rounded-8 bg-white p-12 shadow-[0_0_8px_rgb(158_158_158/60%)] after:absolute after:top-full after:left-24 after:size-12 after:-translate-y-1/2 after:rotate-45 after:bg-white"
  >
    <StatusIcon status="warning" />
    <p className="text-body">{text}</p>
  </div>
)
