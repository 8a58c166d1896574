/**
 * Builds a fixed list of 1,000 products once, as the module loads, and draws any one of them as a
 * row, so that different lists can be measured over the same data.
 */
export const products = Array.from({ length: 1000 }, (_, id) => ({
  id,
  name: `Sữa tươi tiệt trùng ít đường hộp ${id + 1} lít, thùng 12 hộp`,
  price: 28_000 + id * 500,
  picture: `data:image/svg+xml,${encodeURIComponent(draw(id))}`,
}))

/** A row as listings have them: picture, name, two prices and a button. */
export function ProductRow({ name, price, picture }: (typeof products)[number]) {
  return (
    <article className="mb-8 flex gap-12 bg-white p-12">
      <img src={picture} alt="" width={96} height={96} className="rounded-8" />
      <div className="flex grow flex-col gap-4">
        <h2 className="line-clamp-2 text-14 leading-18 text-ink">{name}</h2>
        <p className="text-16 font-bold text-brand">{money.format(price)}</p>
        <s className="text-12 text-muted">{money.format(price * 1.2)}</s>
      </div>
      <button type="button" className="h-32 self-end rounded-4 bg-brand px-12 text-12 font-medium text-white">
        Thêm
      </button>
    </article>
  )
}

/**
 * One formatter serves all rows, since making one is costly. Đồng are shown without decimals, so
 * the raised price comes out rounded.
 */
const money = new Intl.NumberFormat('vi-VN', { style: 'currency', currency: 'VND' })

function draw(id: number): string {
  // 47 shares no factor with 360, so a picture comes back only after 360 rows: id 7 gives 329, id
  // 8 wraps round to 16.
  const hue = (id * 47) % 360
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96">
    <rect width="96" height="96" fill="hsl(${hue} 70% 85%)"/>
    <path d="M30 34l18-14 18 14v44H30z" fill="hsl(${hue} 60% 45%)"/>
  </svg>`
}
