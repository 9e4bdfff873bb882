/** What the screens of other areas use of the account. */
export { ProgressiveProfilingErrorToast } from './survey/ProgressiveProfilingErrorToast';
export { ProgressiveProfilingWidget } from './survey/ProgressiveProfilingWidget';
