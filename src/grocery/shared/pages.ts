export { default } from './dialogs/pages'
