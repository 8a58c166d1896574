/** The lid opens, the card climbs out, the envelope leaves it alone, and it grows. Answers how to end it early. */
export function openEnvelope(scene: HTMLElement, onFinished: (cardHeight: number) => void): () => void {
  const { run, cancel } = direct(scene)
  run('lid', turnOver, { duration: 600 })
  run('cover', vanish, { delay: 600, duration: 0 })
  run('card', climb([0, 0], [0.155, -5], [0.31, 0], [0.612, -45], [1, 0]), { delay: 600, duration: 1290 })
  run('front', moveDown('45%'), { delay: 990, duration: 400 })
  run('back', moveDown('145%'), { delay: 990, duration: 400 })
  run('back', vanish, { delay: 1390, duration: 500, easing: 'ease-in' })
  run('front', vanish, { delay: 1390, duration: 500, easing: 'ease-in' })
  // What lies over the card doesn't fade with the rest: the last one counts.
  run('cover-front', vanish, { delay: 1390, duration: 0 })
  run('ornament', [{ opacity: 0 }, { opacity: 1 }], { delay: 1390, duration: 500 })

  const { scale, height, fullHeight } = measure(scene)
  const grow = [
    { transform: `scale(${scale})`, height: `${height}px` },
    { transform: 'none', height: `${fullHeight}px` },
  ]
  run('letter', grow, { delay: 1390, duration: 500 }, () => onFinished(fullHeight))
  return cancel
}

/** The lid opens, and the card shows no more than its upper part. */
export function peepOut(scene: HTMLElement, onFinished: () => void): () => void {
  const { run, cancel } = direct(scene)
  run('lid', turnOver, { duration: 600 })
  run('cover', vanish, { delay: 600, duration: 0 })
  run('lower-lid', vanish, { delay: 600, duration: 700, easing: 'ease-in' })
  run('card', climb([0, 0], [2 / 7, -5], [4 / 7, 0], [1, -40]), { delay: 600, duration: 700 }, () =>
    onFinished(),
  )
  return cancel
}

/** The card is as wide as the envelope allows, and then as high as its text needs and the screen has room for. */
function measure(scene: HTMLElement) {
  const letter = scene.querySelector<HTMLElement>('[data-part~=letter]')
  const text = letter?.querySelector('[data-part~=text]')
  const height = scene.offsetHeight
  const overflow = text ? text.scrollHeight - text.clientHeight : 0
  return {
    scale: (scene.offsetWidth - 24) / (letter?.offsetWidth ?? scene.offsetWidth),
    height,
    fullHeight: Math.min(height + overflow, 612, window.innerHeight - 132),
  }
}

const turnOver = [{ transform: 'none' }, { transform: 'rotateX(180deg)' }]
const vanish = [{ opacity: 1 }, { opacity: 0 }]
const moveDown = (distance: string) => [{ transform: 'none' }, { transform: `translateY(${distance})` }]
const climb = (...steps: readonly (readonly [offset: number, height: number])[]) =>
  steps.map(([offset, height]) => ({ offset, transform: `translateY(${height}%)` }))

/** Moves the parts of a scene, which their elements name. */
function direct(scene: HTMLElement) {
  const running: Animation[] = []
  return {
    run(part: string, frames: Keyframe[], timing: KeyframeAnimationOptions, onFinished?: () => void) {
      for (const element of scene.querySelectorAll(`[data-part~=${part}]`)) {
        const animation = element.animate(frames, { fill: 'both', ...timing })
        if (onFinished) animation.onfinish = onFinished
        running.push(animation)
      }
    },
    cancel() {
      for (const animation of running) animation.cancel()
    },
  }
}
