import { createApp } from 'vue'
import Gallery from './Gallery.vue'
import '@/assets/theme/index.css'

createApp(Gallery).mount('#app')
