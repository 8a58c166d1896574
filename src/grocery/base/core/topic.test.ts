import { expect, test } from 'vitest'
import { Topic } from './topic'

test('a message without a value brings the last one again, until nobody waits for it', () => {
  const [cart, home] = [new Topic<string>(), new Topic<string>()]
  const heard: unknown[] = []
  cart.send('early')
  const stop = cart.listen((value) => heard.push(value))
  cart.send()
  cart.send('next')
  cart.send()
  expect(heard).toEqual(['early', 'next', 'next'])

  home.send('for nobody')
  stop()
  home.listen((value) => heard.push(value))
  cart.listen((value) => heard.push(value))
  home.send()
  cart.send()
  expect(heard.slice(3)).toEqual([undefined, undefined])
})
