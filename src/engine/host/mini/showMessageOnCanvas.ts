const SIZE = 18;

/** Writes a message in the middle of an empty screen, if the game itself can't draw. */
export function showMessageOnCanvas(canvas: HTMLCanvasElement, sentence: string): void {
  const context = canvas.getContext('2d');
  if (!context) return;
  const { width, height } = canvas;
  context.fillStyle = '#000000';
  context.fillRect(0, 0, width, height);
  context.fillStyle = '#f4e8c8';
  context.font = `${Math.min(SIZE, width / sentence.length)}px sans-serif`;
  context.textAlign = 'center';
  context.fillText(sentence, width / 2, height / 2);
}
