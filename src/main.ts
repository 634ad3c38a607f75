import { createApp } from 'vue'
import App from './App.vue'
import './assets/theme/index.css'
import { installBridge } from './common/plugins/bridge'
import { guardDoubleTaps } from './common/helpers/double-tap'
import { screens } from './pages/screens'
import { router, setScreens } from './router'
import { guardErrands } from './router/errands'
import { watchScreens } from './router/screen-area'

async function start() {
  // The bare flag, so that the build drops the debug backend and not only its call.
  if (__DEBUG__) (await import('./core/mock')).installMock()
  // The native app may call in as soon as its script has loaded, so the root view listens in the same run.
  installBridge()
  watchScreens()
  guardDoubleTaps()
  guardErrands()
  setScreens(screens)
  createApp(App).use(router).mount('#app')
}

start()
