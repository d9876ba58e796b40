import './engine/host/mini/drawing.ts';
import { engine } from './engine/Engine.ts';
import { fetchFile } from './engine/host/mini/fetchFile.ts';
import { ownRuntime } from './engine/host/mini/findRuntime.ts';
import { GLOBALS } from './engine/host/mini/globals.ts';
import { hostCanvas } from './engine/host/mini/hostCanvas.ts';
import { openSound } from './engine/host/mini/openSound.ts';
import { usePackages } from './engine/host/mini/packages.ts';
import { showMessageOnCanvas } from './engine/host/mini/showMessageOnCanvas.ts';
import { startRenderer } from './engine/render2d/Renderer2D.ts';
import { sounds } from './engine/sound/sounds.ts';
import { DEPLOYMENT_FILE, type Deployment } from './hosts/Deployment.ts';
import { platformOf } from './hosts/platformOf.ts';
import { Main } from './main.ts';
import { lookForServerAt } from './services/server/settings.ts';
import { GameConst } from './shell/GameConst.ts';

async function readDeployment(): Promise<Deployment> {
  const bytes = await fetchFile(DEPLOYMENT_FILE);
  if (bytes === 'missing') throw new Error(`The package lacks ${DEPLOYMENT_FILE}.`);
  return JSON.parse(new TextDecoder().decode(bytes)) as Deployment;
}

/** Starts the game on mini-game hosts. */
async function start(canvas: HTMLCanvasElement): Promise<void> {
  const deployment = await readDeployment();
  usePackages(deployment.packages);
  lookForServerAt(deployment.server);
  GameConst.CDN = deployment.network;
  GLOBALS['platform'] = platformOf(deployment, ownRuntime);
  await startRenderer(canvas);
  sounds.attach(openSound());
  const main = new Main();
  engine.run();
  await main.start();
}

const canvas = hostCanvas();
start(canvas).catch((error: unknown) => {
  console.error(error);
  showMessageOnCanvas(canvas, '此设备无法显示游戏画面，请更新应用和系统后重试。');
});
