import type { TrainContact } from '../train-order'
import { IdNumberField, NameField, ReachFields } from './person-fields'

interface ContactCardProps {
  contact: TrainContact
  onType: (texts: Partial<TrainContact>) => void
}

/** Who books, when it is none of the passengers. */
export const ContactCard = ({ contact, onType }: ContactCardProps) => (
  <section
    aria-label="Thông tin người đặt vé"
    className="flex flex-col gap-16 rounded-8 bg-white p-16 text-14 text-utility-ink"
  >
    <h2 className="border-line border-b pb-12 font-bold">Thông tin người đặt vé</h2>
    <NameField person={contact} onType={onType} />
    <IdNumberField person={contact} onType={onType} />
    <ReachFields person={contact} onType={onType} />
  </section>
)
