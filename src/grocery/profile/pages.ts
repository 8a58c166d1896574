/*
 * Adds four pages to the app's typed table and tells how to load them. Each import() sits inside a
 * function, so a page's code is fetched only when load is called.
 */
import type { PageEntries } from '@/grocery/base/grocery-pages'
import type { OnBoardingArguments } from './onboarding/on-boarding-arguments'

/**
 * Merges into the shared interface, which gives each page name its arguments and result.
 */
declare module '@/grocery/base/grocery-pages' {
  interface Pages {
    WebViewPage: { arguments: { url: string }; result: undefined }
    ogOnBoarding: { arguments: OnBoardingArguments; result: undefined }
    ogDetectRegion: { arguments: OnBoardingArguments; result: undefined }
    ogSelectRegion: { arguments: OnBoardingArguments; result: undefined }
  }
}

/**
 * `satisfies` checks the entries without widening their type.
 */
export default {
  WebViewPage: { load: () => import('./web-view/web-view-page'), route: { transition: 'none' } },
  ogOnBoarding: { load: () => import('./onboarding/on-boarding-page') },
  ogDetectRegion: { load: () => import('./onboarding/detect-region-page') },
  ogSelectRegion: { load: () => import('./onboarding/select-region-page') },
} satisfies PageEntries
