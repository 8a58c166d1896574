/*
 * Lays a spinner over its parent, with the props as keys into two tables: one places the spinner
 * vertically, the other gives its size.
 */
import { BrandSpinner } from '../kit/brand-spinner'

interface LoadingProps {
  position?: keyof typeof places
  size?: keyof typeof sizes
}

/** Covers the nearest positioned parent while something is loaded. */
export const PageLoading = ({ position = 'center', size = 'medium' }: LoadingProps) => (
  <div className={`absolute inset-0 flex justify-center bg-white/4 py-12 ${places[position]}`}>
    <BrandSpinner size={sizes[size]} />
  </div>
)

const places = { top: 'items-start', center: 'items-center', bottom: 'items-end' }
/**
 * Without `as const` the values would widen to `string`.
 */
const sizes = { small: 'Small', medium: 'Medium', big: 'Big' } as const
