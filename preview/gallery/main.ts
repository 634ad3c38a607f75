/*
 * Mounts the gallery of shared controls as an app of its own.
 */
import { createApp } from 'vue'
import Gallery from './Gallery.vue'
import { guardDoubleTaps } from '@/common/helpers/double-tap'
import '@/assets/theme/index.css'

guardDoubleTaps()
createApp(Gallery).mount('#app')
