/** Paints an ellipse with a soft edge. Colours go from 0 to 255. */
export function softSpot(draw: CanvasRenderingContext2D, [x, y]: readonly [number, number], [halfWidth, halfHeight]: readonly [number, number], colour: readonly number[], alpha = 1): void {
  const soft = draw.createRadialGradient(0, 0, 0, 0, 0, 1);
  for (let i = 0; i <= 8; i++) soft.addColorStop(i / 8, `rgba(${colour.join()},${alpha * (0.5 + 0.5 * Math.cos((i / 8) * Math.PI))})`);
  draw.save();
  draw.translate(x, y);
  draw.scale(halfWidth, halfHeight);
  draw.fillStyle = soft;
  draw.fillRect(-1, -1, 2, 2);
  draw.restore();
}

export function canvas(width: number, height: number): CanvasRenderingContext2D {
  return Object.assign(document.createElement('canvas'), { width, height }).getContext('2d')!;
}
