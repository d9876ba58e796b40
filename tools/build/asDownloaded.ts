import { packModel } from './packModel.ts';
import { cached } from './cached.ts';
import { smallPicture } from './smallPicture.ts';

export interface File {
  extension: string;
  content: Buffer;
}

/** A file as players download it: pictures as WebP where that's smaller, and models packed. */
export async function asDownloaded({ extension, content }: File): Promise<File> {
  if (extension === '.glb') return { extension, content: await cached('model1', content, () => packModel(content)) };
  return asSmallPicture({ extension, content });
}

/** A file for mini-game hosts: pictures as WebP where that's smaller, but no packed models, which not every host can read. */
export async function asSmallPicture({ extension, content }: File): Promise<File> {
  const picture = await smallPicture(extension, content);
  return picture ? { extension: '.webp', content: picture } : { extension, content };
}
