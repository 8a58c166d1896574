/*
 * Shows ticket shapes with a tear line, the divider drawn between two parts of a ticket, and text
 * with a highlighted keyword. Everything is static, and the surface-coloured backgrounds matter:
 * they let the cut-outs stand out from the white tickets.
 */
import { HighlightText } from '@/common/ui/media/highlight-text'
import { TicketCard } from '@/common/ui/media/ticket-card'
import { TicketDividePainter } from '@/common/ui/media/ticket-divide-painter'

/**
 * In the first card position 0.3 goes with the w-3/10 cell, so the separator falls on the edge of
 * the "20K" part; change both together. The flight and cinema dividers use the surface colour for
 * their lines, and drawLine={false} leaves the line out. The keyword is lower case while both
 * parts write "Hà", so it is found only when matching ignores case. The second part passes no
 * className and shows how plain text looks by default.
 */
export default {
  'TicketCard: torn across its width, and across its height': (
    <div className="-m-16 flex flex-col gap-16 bg-surface p-16">
      <TicketCard position={0.3} separatorColor="#cecece">
        <div className="flex h-96 items-center bg-white">
          <b className="w-3/10 text-center text-18 text-brand">20K</b>
          <p className="px-16 text-13 text-body">Giảm 20.000đ cho đơn từ 150.000đ</p>
        </div>
      </TicketCard>
      <TicketCard
        position={0.7}
        isVertical
        separatorColor="#cecece"
        border={{ color: '#ee2624', width: 1, isDotted: true }}
      >
        <div className="h-140 bg-white p-16">Vé may mắn số 0427</div>
      </TicketCard>
    </div>
  ),
  'TicketDividePainter: a bus, a cinema and a flight ticket': (
    <div className="-m-16 flex flex-col gap-16 bg-surface p-16">
      <div className="overflow-hidden rounded-8 bg-white py-16">
        <TicketDividePainter lineColor="#cecece" circleColor="var(--color-surface)" skipDashes={3} />
      </div>
      <div className="overflow-hidden rounded-8 bg-white py-16">
        <TicketDividePainter
          lineColor="var(--color-surface)"
          circleRadius={15}
          strokeWidth={2}
          dashLength={5}
        />
      </div>
      <div className="overflow-hidden rounded-8 bg-white py-16">
        <TicketDividePainter lineColor="var(--color-surface)" drawLine={false} />
      </div>
    </div>
  ),
  'HighlightText: “hà” in two parts': (
    <HighlightText
      keyword="hà"
      parts={[
        { text: 'Bến xe Hà Giang', className: 'text-ink', highlightClassName: 'font-bold text-[#00975b]' },
        { text: ' · Phường Nguyễn Trãi, Hà Giang', highlightClassName: 'font-bold' },
      ]}
    />
  ),
}
