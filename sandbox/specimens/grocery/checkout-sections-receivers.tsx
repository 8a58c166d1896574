/*
 * Opens the receiver pages of the checkout from buttons and shows under them what came back, and
 * draws the customer's note as a row that can or can't be changed. Receivers and ReceivedInfo both
 * call connect before openPage, then put the awaited answer into their own state, which Actions
 * prints as JSON. Note needs no host call: its row hands each change straight back to the state it
 * is drawn from.
 */
import { type ReactNode, useState } from 'react'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { openPage } from '@/grocery/base/grocery-pages'
import { CustomerNote } from '@/grocery/base/receiver/customer-note'
import { CustomerNoteRow } from '@/grocery/base/receiver/customer-note-row'
import { fakeHost } from '@/platform/host/fake-host'
import grocery from '../../host/grocery'
import phone from '../../host/station'
import { buyer } from '../../host-state'

/**
 * Called on each press, not at import, so the fake host and the user's record are set again just
 * before a page opens.
 */
function connect() {
  // Where grocery and phone share a name, phone wins because it is spread last.
  fakeHost({ ...grocery, ...phone })
  session.user.update(UserInfo.make({ accessToken: buyer.access_token, fullName: buyer.full_name }))
}

const Actions = ({ children, result }: { children: ReactNode; result: unknown }) => (
  <div className="flex flex-col items-start gap-8 text-info">
    {children}
    <pre className="max-w-full text-12 whitespace-pre-wrap text-body">{JSON.stringify(result, null, 1)}</pre>
  </div>
)

function Receivers() {
  const [receiver, setReceiver] = useState({ hash: 'receiver-1', name: buyer.full_name, phone: buyer.phone })
  const open = async (isEditImmediately: boolean) => {
    connect()
    // The page wants the hash under the name receiverId, while name and phone go along under their
    // own names.
    const { hash: receiverId, ...person } = receiver
    const chosen = await openPage('SelectReceiverPage', { receiverId, ...person, isEditImmediately })
    // A return without a choice keeps the receiver as it was. A chosen one becomes the argument of
    // the next opening.
    if (chosen) setReceiver(chosen)
  }
  return (
    <Actions result={receiver}>
      <button type="button" onClick={() => open(false)}>
        Chọn người nhận
      </button>
      <button type="button" onClick={() => open(true)}>
        Sửa người đang chọn
      </button>
    </Actions>
  )
}

function ReceivedInfo() {
  const [told, setTold] = useState<readonly unknown[]>([])
  // The page may report several times while this component's closure stays the same, so each
  // report is added to the latest list. Spreading told itself would lose earlier ones.
  const tell = (news: unknown) => setTold((others) => [...others, news])
  const open = async (type: 'd2d' | 'station', isHideD2d = false) => {
    connect()
    const choice = await openPage('ReceivedInfoPage', {
      type,
      isHideD2d,
      addressIdSelected: '701',
      name: buyer.full_name,
      phoneNumber: buyer.phone,
      receiverId: 'receiver-1',
      stationCode: 'HN0042',
      cabinetType: 1,
      deliveryTimestamp: '',
      onUserInfoUpdated: tell,
    })
    // The page's final answer lands after the reports made before it. Null or undefined is listed
    // as 'quay lại', so leaving without a choice shows too.
    tell(choice ?? 'quay lại')
  }
  return (
    <Actions result={told}>
      <button type="button" onClick={() => open('station')}>
        Đến điểm nhận
      </button>
      <button type="button" onClick={() => open('d2d')}>
        Giao tận nơi
      </button>
      <button type="button" onClick={() => open('station', true)}>
        Chỉ đến điểm nhận
      </button>
    </Actions>
  )
}

function Note({ updatable }: { updatable: boolean }) {
  // The prop updatable counts only at the first render; after that the note is whatever onChanged
  // last gave.
  const [note, setNote] = useState(CustomerNote.make({ noteHint: 'Ví dụ: gọi trước khi giao', updatable }))
  return <CustomerNoteRow customerNote={note} onChanged={setNote} className="-mx-16 px-16" />
}

export default {
  'SelectReceiverPage, and who was chosen': <Receivers />,
  'ReceivedInfoPage, and what it told': <ReceivedInfo />,
  CustomerNoteRow: <Note updatable />,
  'CustomerNoteRow, fixed': <Note updatable={false} />,
}
