/*
 * The contract between the module and the native app that shows it. Each call stands beside the functions that make it
 * or hear it:
 *
 *     declare module '@/platform/host/contract' {
 *       interface HostCalls {
 *         '/native actionShare'(argument: [{ shareUrl: string }]): string
 *       }
 *     }
 *
 * A name is a channel's and a method's; `npm run contract` prints them all. A comment that begins with "First:" marks
 * what an app answers before anything else.
 */

/** What the module asks of the app: what it passes, and what the app answers. */
// biome-ignore lint/suspicious/noEmptyInterface: the files that make the calls add them.
export interface HostCalls {}

/** What the app tells the module. */
export interface ModuleCalls {
  /** First: opens the module with a route; a later one leads back to its first screen. */
  '/root onReset'(route: string | null): { contract: number }
}

/** Rises when an app that did all that was asked of it before has to do more. */
export const contractNumber = 1

export type ChannelName = ChannelIn<keyof HostCalls | keyof ModuleCalls>

/** What a call of a channel is made with: a method, its argument, and how long to wait. */
export type CallOf<Channel extends string> = {
  [Name in keyof HostCalls]: Name extends `${Channel} ${infer Method}`
    ? [method: Method, ...given: Given<HostCalls[Name]>]
    : never
}[keyof HostCalls]

/** The methods of a channel by which the app tells something. */
export type ToldBy<Channel extends string> = MethodIn<keyof ModuleCalls, Channel>

/** What an app answers, by channel and method: a value, or a function that gives it. */
export type HostAnswers = {
  [Channel in ChannelIn<keyof HostCalls>]?: {
    [Name in keyof HostCalls as MethodIn<Name, Channel>]?: AnswerTo<HostCalls[Name]>
  }
}

type AnswerTo<Call> = Call extends (...given: infer Arguments) => infer Answer
  ? (Answer extends void ? null : Answer) | ((...given: Arguments) => Answer | Promise<Answer>)
  : never

export interface CallOptions {
  /**
   * Milliseconds until the call counts as failed. For what the buyer doesn't see and must not wait for; a call that
   * shows a page has none.
   */
  timeLimit?: number
}

type Given<Call> = Call extends (argument: infer Argument) => unknown
  ? unknown extends Argument
    ? [argument?: null, options?: CallOptions]
    : [argument: Argument, options?: CallOptions]
  : never

type ChannelIn<Name> = Name extends `${infer Channel} ${string}` ? Channel : never
type MethodIn<Name, Channel extends string> = Name extends `${Channel} ${infer Method}` ? Method : never
