/** Stands below the last deal of a list; a short one ends without words. */
export function ListEnd({ count }: { count: number }) {
  if (count > 0 && count <= 6) return <div className="h-16" />
  return (
    <p className="flex items-center gap-10 px-16 py-20 text-center text-14 text-[#686868] before:h-1 before:grow before:bg-current after:h-1 after:grow after:bg-current">
      {count === 0 ? 'Không tìm thấy sản phẩm nào.' : 'Bạn đã đến cuối danh sách sản phẩm'}
    </p>
  )
}
