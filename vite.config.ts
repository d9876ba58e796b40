import { defineConfig } from 'vite';
import { stampNames } from './tools/build/stampNames.ts';

export default defineConfig({
  plugins: [stampNames()],
  build: {
    target: 'es2022',
    chunkSizeWarningLimit: 1200,
    // The game finds classes by written-out names, but error reports read better with the real ones.
    rolldownOptions: { output: { keepNames: true } },
  },
  server: { port: 5173 },
});
