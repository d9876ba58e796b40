export interface Point {
  x: number;
  y: number;
}

export interface Rectangle {
  x: number;
  y: number;
  width: number;
  height: number;
}

export function setPoint(point: Point, x: number, y: number): Point {
  point.x = x;
  point.y = y;
  return point;
}
