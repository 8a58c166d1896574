// Serves the module for development and opens the sandbox, where there is a screen to open it on.
import { createServer } from 'vite'

const { platform, env, argv } = process
const hasScreen = platform !== 'linux' || Boolean(env.DISPLAY || env.WAYLAND_DISPLAY)

const server = await createServer({
  server: { open: hasScreen && '/sandbox/', host: argv.includes('--host') },
})
await server.listen()
const { local = [], network = [] } = server.resolvedUrls ?? {}
for (const address of [...local, ...network]) console.log(`The sandbox: ${address}sandbox/`)
