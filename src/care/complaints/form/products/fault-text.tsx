import { StatusIcon } from '@/common/ui/kit/status-icon'

/** What is wrong with the part of a form above it. */
export const FaultText = ({ children }: { children: string | false | undefined }) =>
  children && (
    <p role="alert" className="mt-8 flex items-center gap-4 text-12 font-medium text-brand">
      <StatusIcon status="error" size={12} />
      {children}
    </p>
  )
