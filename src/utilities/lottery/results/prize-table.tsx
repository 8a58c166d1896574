/*
 * Lays out a draw as a table with one row per prize, in the order that prizesOf gives; prizes that
 * the draw lacks get no row.
 */
import type { Draw } from '../lottery-api'
import { prizesOf } from './ticket-check'

/**
 * Styling depends on the exact titles in ticket-check: 'Mã ĐB' gets the narrow gap and the brand
 * colour, 'Đặc biệt' the wide gap and the brand colour, the others neither. Titles are also the
 * row keys, so they must stay distinct.
 */
export const PrizeTable = ({ draw }: { draw: Draw }) => (
  <section className="bg-white p-16 text-utility-ink">
    <h2 className="mb-16 font-bold text-16">{draw.title}</h2>
    <table className="w-full border-collapse text-14">
      <tbody>
        {prizesOf(draw).map(({ title, numbers }) => (
          <tr key={title}>
            <th scope="row" className="w-85 border border-[#979797] py-8 text-center font-normal">
              {title}
            </th>
            <td className="border border-[#979797] px-16 py-8">
              <div
                className={`flex flex-wrap justify-center gap-y-8 font-bold ${title === 'Mã ĐB' ? 'gap-x-6' : 'gap-x-30'} ${/ĐB|Đặc biệt/.test(title) ? 'text-brand' : ''}`}
              >
                {numbers.map((number, place) => (
                  // biome-ignore lint/suspicious/noArrayIndexKey: a number can be drawn twice
                  <span key={place}>{number}</span>
                ))}
              </div>
            </td>
          </tr>
        ))}
      </tbody>
    </table>
  </section>
)
