import type { ReactNode } from 'react'
import { createRoot } from 'react-dom/client'
import { ProductRow, products } from './product-row'
import { UpperPage } from './upper-page'
import './bench.css'

/* The same products and the same upper page with nothing but React: what the module is compared with. */

const root = createRoot(document.getElementById('root') as HTMLElement)
const list = (
  <main className="h-dvh overflow-y-auto bg-surface">
    {products.map((product) => (
      <ProductRow key={product.id} {...product} />
    ))}
  </main>
)
const draw = (above?: ReactNode) =>
  root.render(
    <>
      {list}
      <div className="fixed inset-0 empty:hidden">{above}</div>
    </>,
  )
draw()

window.openAndClose = async () => {
  for (const above of [<UpperPage key="upper" />, undefined]) {
    draw(above)
    await new Promise((resolve) => setTimeout(resolve, 100))
  }
}
