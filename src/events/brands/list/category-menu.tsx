import { useState } from 'react'
import { Icon } from '@/common/ui/media/icon'
import { useBackHandler } from '@/platform/navigation/use-route'
import type { BrandCategory } from '../brand-api'
import { openCategory } from './open-category'

/** Unfolds all categories over the page. */
export function CategoryMenu({ categories }: { categories: readonly BrandCategory[] }) {
  const [isOpen, setIsOpen] = useState(false)
  useBackHandler(() => {
    setIsOpen(false)
    return isOpen
  })
  const choose = (id: number) => {
    setIsOpen(false)
    if (id !== 0) openCategory(id)
  }
  return (
    <div className="pointer-events-none absolute inset-0 z-3 flex flex-col">
      {isOpen && (
        <button
          type="button"
          aria-label="Đóng danh mục"
          className="pointer-events-auto absolute inset-0 bg-black/50"
          onClick={() => setIsOpen(false)}
        />
      )}
      <div
        inert={!isOpen}
        className={`pointer-events-auto relative grid max-h-full bg-white transition-[grid-template-rows] duration-200 ${isOpen ? 'grid-rows-[1fr]' : 'grid-rows-[0fr]'}`}
      >
        <div className="flex min-h-0 flex-col overflow-hidden">
          <p className="flex h-42 shrink-0 items-center border-line border-b-2 pl-14">Chọn danh mục</p>
          <ul className="grid grid-cols-2 gap-x-16 overflow-y-auto py-10 pr-21 pl-16">
            {categories.map(({ id, label }) => (
              <li key={id}>
                <button
                  type="button"
                  className={`min-h-44 w-full text-left ${id === 0 ? 'text-brand' : 'text-body'}`}
                  onClick={() => choose(id)}
                >
                  {label}
                </button>
              </li>
            ))}
          </ul>
        </div>
      </div>
      <button
        type="button"
        aria-label="Tất cả danh mục"
        aria-expanded={isOpen}
        className="pointer-events-auto absolute top-0 right-0 flex size-40 items-center justify-center bg-white shadow-[-6px_0_10px_-4px_#0000008a]"
        onClick={() => setIsOpen(!isOpen)}
      >
        <Icon
          name="chevronDown"
          className={`size-24 transition-transform duration-200 ${isOpen ? 'rotate-180' : ''}`}
        />
      </button>
    </div>
  )
}
