import { AppBar } from '@/common/ui/frame/app-bar'

/** Stands for an address that this version of the module doesn't know. */
export const MissingPage = () => (
  <main className="flex size-full flex-col bg-white">
    <AppBar title="Sự kiện" />
    <p className="flex grow items-center justify-center p-24 text-center text-14 text-body">
      Tính năng này sẽ sớm ra mắt.
    </p>
  </main>
)
