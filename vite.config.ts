import { defineConfig } from 'vite';
import { target, transform } from './tools/build/olderBrowsers.ts';
import { packFiles } from './tools/build/packFiles.ts';
import { stampNames } from './tools/build/stampNames.ts';
import { tellLicenses } from './tools/build/tellLicenses.ts';

export default defineConfig({
  plugins: [tellLicenses(), stampNames(), packFiles()],
  build: {
    target,
    chunkSizeWarningLimit: 2500,
    rolldownOptions: {
      transform,
      output: {
        // The developers' overlay tells what figures do by their classes.
        keepNames: true,
      },
    },
  },
});
