import { BrandSpinner } from '@/common/ui/kit/brand-spinner'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'

/** Stands there while it is found out which page is to be shown; with a way out where that may take long. */
export function WaitingPage({ onBack }: { onBack?: () => void }) {
  return (
    <main className="flex size-full flex-col bg-white">
      {onBack && (
        <header className="flex h-44 shrink-0 border-line border-b">
          <button
            type="button"
            aria-label="Quay lại"
            className="flex w-48 items-center pl-16"
            onClick={onBack}
          >
            <ZVResourceImage image="icon24_back" width={24} height={24} iconColor="#6f787e" />
          </button>
        </header>
      )}
      <div role="status" aria-label="Đang tải" className="flex grow items-center justify-center">
        <BrandSpinner />
      </div>
    </main>
  )
}
