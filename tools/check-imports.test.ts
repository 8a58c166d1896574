/*
 * Hands made-up files to faultsIn as a path and a text, so that no row reads the source tree. The
 * path alone decides the folder, the feature and whether the file counts as a test.
 */
import { expect, test } from 'vitest'
import { faultsIn } from './check-imports'

// The third value is a part of the expected fault, or undefined where the import is allowed.
// Wallet and address share rank 2, so neither may import the other, and the fault lists ranks 3
// and 4: common, platform.
test.each([
  // To the right, and in the own folder.
  ['src/app/a.ts', `import { x } from '@/grocery/home/x'`, undefined],
  ['src/main.tsx', `import { x } from '@/app/x'`, undefined],
  ['src/grocery/cart/a.ts', `import { x } from '../base/x'; import { y } from '@/wallet/pay/y'`, undefined],
  ['src/care/entry.tsx', `import { x } from './chats/x'`, undefined],
  ['src/care/chats/a.test.tsx', `import { x } from '../entry'`, undefined],
  ['src/common/ui/a.ts', `import { x } from '@/common/session/x'`, undefined],
  ['src/wallet/a.ts', `import { useState } from 'react'; import '@/common/x'`, undefined],
  ['src/wallet/a.test.ts', `import { x } from 'sandbox/answers/x'`, undefined],
  // Not so.
  ['src/platform/a.ts', `import { x } from '@/common/x'`, 'platform may only import from itself'],
  ['src/wallet/a.ts', `import type { X } from '@/address/x'`, 'wallet may only import common, platform'],
  ['src/grocery/cart/a.ts', `import { x } from '../home/x'`, 'grocery/cart may only import grocery/base'],
  ['src/events/shops/a.test.ts', `import '@/events/sales/x'`, 'events/shops may only import events/base'],
  ['src/address/base/a.ts', `const x = () => import('../map/x')`, 'address/base may only import from itself'],
  ['src/care/chats/a.ts', `import { x } from '../entry'`, 'care/chats may only import care/base'],
  ['src/grocery/a.tsx', `const x = () => import('@/app/x')`, 'grocery may only import wallet, address, care'],
  ['src/grocery/a/b.ts', `import { x } from '../../common/x'`, 'outside src/grocery, write "@/…"'],
  ['src/grocery/a.ts', `import { x } from 'sandbox/answers/x'`, 'only tests may use the sandbox'],
  ['src/grocery/a.ts', `import { x } from '../../sandbox/x'`, 'only tests may use the sandbox'],
  ['src/grocery/a.ts', `import { x } from '@/other/x'`, 'no rank for src/other'],
  ['src/grocery/a.ts', `export { x } from './x'`, 'exports what another file declares'],
  ['src/grocery/a.ts', `import { x } from './x'; export { x }`, 'exports what another file declares'],
])('%s with %s', (file, text, fault) => {
  const faults = faultsIn(file, `\n${text}`)
  // Exactly one fault may come back: a second one fails the row too.
  expect(faults).toEqual(fault === undefined ? [] : [expect.stringContaining(fault)])
  if (fault) expect(faults[0]).toMatch(`${file}:2 `)
})
