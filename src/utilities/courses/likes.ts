import { goodsFailureText } from '@/common/services/goods-client'
import { buyerChanged, ofBuyer } from '@/common/session/buyer'
import { showToast } from '@/common/ui/toast/show-toast'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { ok, type Result } from '@/platform/result/result'
import { Cubit } from '@/platform/state/cubit'
import { useBloc } from '@/platform/state/use-bloc'
import type { Course } from './course'
import { changeLike, fetchLikedCourses } from './courses-api'

/** The courses that the buyer likes, the newest first; nothing until the service has told them. */
export const likes = ofBuyer(new Cubit<readonly Course[] | undefined>(undefined))

type Likes = Result<readonly Course[], HttpFailure | Refusal>

let request: Promise<Likes> | undefined
buyerChanged.listen(() => {
  request = undefined
})

/** Asks for them until they have come once. */
export function loadLikes(): Promise<Likes> {
  if (likes.state) return Promise.resolve(ok(likes.state))
  request ??= fetchLikedCourses().then((answer): Likes => {
    if (!answer.ok) {
      request = undefined
      return answer
    }
    likes.update(answer.value.list)
    return ok(answer.value.list)
  })
  return request
}

/** Until the likes are known, a course's own answer counts. */
export const useIsLiked = ({ id, liked = false }: Course): boolean =>
  useBloc(likes, { select: (courses) => courses?.some((course) => course.id === id) ?? liked })

const changing = new Set<number | undefined>()

/** Likes a course, or no longer. A second tap waits for the first one's answer in vain. */
export async function toggleLike(course: Course): Promise<void> {
  const { id } = course
  if (changing.has(id)) return
  changing.add(id)
  const failure = await change(course).finally(() => changing.delete(id))
  if (failure && failure.kind !== 'cancelled') showToast(goodsFailureText(failure), { status: 'error' })
}

async function change(course: Course): Promise<HttpFailure | Refusal | undefined> {
  const known = await loadLikes()
  if (!known.ok) return known.failure
  const isLiked = !known.value.some(({ id }) => id === course.id)
  const answer = await changeLike(course.id, isLiked)
  if (!answer.ok) return answer.failure
  likes.update((courses = []) => {
    const others = courses.filter(({ id }) => id !== course.id)
    return isLiked ? [course, ...others] : others
  })
  return undefined
}
