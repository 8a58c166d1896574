// The same must hold in a browser.
import './answer-with.test'
