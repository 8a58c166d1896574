export { default } from './dialogs/start'
