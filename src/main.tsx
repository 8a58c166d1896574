import { startModule } from '@/app/start-module'

startModule()
