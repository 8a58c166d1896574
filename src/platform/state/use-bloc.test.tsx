import { memo, StrictMode, useEffect } from 'react'
import { expect, test, vi } from 'vitest'
import { render, renderHook } from 'vitest-browser-react'
import { Cubit } from './cubit'
import { Provide, useProvided } from './provide'
import { Signal } from './signal'
import { useBloc, useBlocListener, useOwnBloc, useSignal } from './use-bloc'

class Cart extends Cubit<{ items: readonly string[]; isLoading: boolean }> {
  constructor(...items: string[]) {
    super({ items, isLoading: false })
  }

  add(item: string) {
    this.update((cart) => ({ ...cart, items: [...cart.items, item] }))
  }

  load(isLoading: boolean) {
    this.update((cart) => ({ ...cart, isLoading }))
  }
}

test('a view is drawn again only when the part that it selects has changed', async () => {
  const cart = new Cart('cam')
  const drawn: string[] = []
  const { act, rerender } = await renderHook(
    (start = '') => {
      const select = ({ items }: Cart['state']) => ({ found: items.filter((item) => item.startsWith(start)) })
      drawn.push(useBloc(cart, { select }).found.join())
    },
    { initialProps: 'c' },
  )
  await act(() => cart.load(true))
  await act(() => cart.add('hành'))
  await act(() => cart.add('cà chua'))
  await rerender('h')
  expect(drawn).toEqual(['cam', 'cam,cà chua', 'hành'])
})

test('what is selected may be another thing each time', async () => {
  const cart = new Cart()
  const { act, result } = await renderHook(() =>
    useBloc(cart, { select: ({ items }) => ({ count: items.length, add: () => cart.add('cam') }) }),
  )
  await act(() => result.current.add())
  expect(result.current.count).toBe(1)
})

test('a view keeps its drawing for states that it does not want', async () => {
  const cart = new Cart('cam')
  const { act, rerender, result } = await renderHook(
    (bloc = cart) => useBloc(bloc, { when: ({ isLoading }) => !isLoading }).items.join(),
    { initialProps: cart },
  )
  await act(() => cart.load(true))
  await act(() => cart.add('hành'))
  await rerender(cart)
  expect(result.current).toBe('cam')
  await act(() => cart.load(false))
  expect(result.current).toBe('cam,hành')
  await rerender(new Cart('bưởi'))
  expect(result.current).toBe('bưởi')
})

test('listeners hear what React folds into one drawing, with the props of the last one', async () => {
  const cart = new Cart()
  const opened = new Signal<string>()
  const heard: string[] = []
  const drawn: number[] = []
  const { act, rerender, unmount } = await renderHook(
    (name = '') => {
      drawn.push(useBloc(cart).items.length)
      useBlocListener(cart, ({ items }) => heard.push(`${name}: ${items.length}`), { now: true })
      useSignal(opened, (page) => heard.push(`${name}: ${page}`))
    },
    { initialProps: 'một' },
  )
  await rerender('hai')
  await act(() => {
    for (const item of ['cam', 'hành', 'cà chua']) cart.add(item)
    opened.send('giỏ hàng')
  })
  await unmount()
  cart.add('bưởi')
  opened.send('trang chủ')
  expect(drawn).toEqual([0, 0, 3])
  expect(heard).toEqual(['một: 0', 'hai: 1', 'hai: 2', 'hai: 3', 'hai: giỏ hàng'])
})

test('a view disposes its own holder when it goes, and not when strict mode tries it out', async () => {
  const { result, unmount } = await renderHook(
    () => {
      const cart = useOwnBloc(() => new Cart())
      useEffect(() => cart.add('cam'), [cart])
      return { cart, items: useBloc(cart).items.join() }
    },
    { wrapper: StrictMode },
  )
  const { cart, items } = result.current
  expect(items).toBe('cam,cam')
  expect(cart.isDisposed).toBe(false)
  await unmount()
  expect(cart.isDisposed).toBe(true)
})

const Items = memo(({ drawn }: { drawn: (items: string) => void }) => {
  const items = useProvided(Cart).state.items.join()
  drawn(items)
  return items
})

test('views find the nearest holder of a class, and are left alone while it stays', async () => {
  const drawn = vi.fn()
  const page = (outer: Cart, ...inner: Cart[]) => (
    <Provide blocs={[outer]}>
      <Provide blocs={inner}>
        <Items drawn={drawn} />
      </Provide>
    </Provide>
  )
  const cart = new Cart('cam')
  const screen = await render(page(cart))
  await screen.rerender(page(cart))
  await screen.rerender(page(cart, new Cart('bưởi')))
  expect(drawn.mock.calls).toEqual([['cam'], ['bưởi']])
})
