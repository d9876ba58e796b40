import { defineConfig } from 'vite';
import { packFiles } from './tools/build/packFiles.ts';
import { stampNames } from './tools/build/stampNames.ts';
import { tellLicenses } from './tools/build/tellLicenses.ts';

export default defineConfig({
  plugins: [tellLicenses(), stampNames(), packFiles()],
  build: {
    target: 'es2022',
    chunkSizeWarningLimit: 2500,
    rolldownOptions: {
      output: {
        // The developers' overlay tells what figures do by their classes.
        keepNames: true,
      },
    },
  },
});
