import { Color } from '../../engine/math/Color.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import { Collider } from '../../engine/physics/Collider.ts';
import { MeshRenderer } from '../../engine/scene/MeshRenderer.ts';
import type { Node3D } from '../../engine/scene/Node3D.ts';
import type { MeshData } from '../../engine/scene/MeshData.ts';
import type { PixelLine } from '../../engine/scene/PixelLine.ts';
import type { Matrix4 } from '../../engine/math/Matrix4.ts';
import { DegToRad, RadToDeg } from '../numbers/values.ts';

// Draws senses, ranges and paths for developers. Callers check their own flags first.

type Lines = PixelLine | null | undefined;

const GROUND = 0.1;
const ARC_STEP = 10;
const MOST_ARC_STEPS = 18;

const end = new Vector3();

export function linearPoint(lines: Lines, from: Vector3, to: Vector3, color: Color): void {
  lines?.addLine(from, to, color, color);
}

export function linearDirection(lines: Lines, from: Vector3, direction: Vector3, color: Color, length = 2): void {
  if (!lines) return;
  end.copy(direction).normalize().multiplyScalar(length).add(from);
  lines.addLine(from, end, color, color);
}

/** A circle on the ground round the lines' own origin. */
export function drawCircle(lines: PixelLine, radius = 0.5, segments = 32, color: Color = Color.GREEN): void {
  const at = (i: number) => {
    const angle = (i * 2 * Math.PI) / segments;
    return new Vector3(radius * Math.cos(angle), GROUND, radius * Math.sin(angle));
  };
  for (let i = 0; i < segments; i++) lines.addLine(at(i), at(i + 1), color, color);
}

/** Draws a sector, such as a field of view or the range of a blow. */
export function drawPie(lines: PixelLine, direction: Vector3, length: number, halfAngle: number, color: Color, origin?: Vector3): void {
  const centre = origin?.clone() ?? new Vector3(0, GROUND, 0);
  const heading = RadToDeg(Math.atan2(direction.x, direction.z));
  const toward = (angle: number) => new Vector3(Math.sin(DegToRad(angle)), 0, Math.cos(DegToRad(angle)));
  linearDirection(lines, centre, direction, Color.GREEN, length);
  linearDirection(lines, centre, toward(heading + halfAngle), color, length);
  linearDirection(lines, centre, toward(heading - halfAngle), color, length);
  const rim = (angle: number) => toward(angle).multiplyScalar(length).add(centre);
  const last = heading + halfAngle;
  for (let step = 0, from = heading - halfAngle; step < MOST_ARC_STEPS && from + ARC_STEP <= last + 1e-9; step++, from += ARC_STEP) {
    lines.addLine(rim(from), rim(from + ARC_STEP), color, color);
  }
}

/** The edges of every mesh and mesh collider below the node. */
export function linearModel(node: Node3D, lines: PixelLine, color: Color): void {
  const mesh = node.getComponent(MeshRenderer)?.mesh ?? node.getComponent(Collider)?.mesh;
  if (mesh) linearModelByMesh(mesh, lines, color, node.transform.worldMatrix);
  for (const child of node.children) linearModel(child, lines, color);
}

export function linearModelByMesh({ positions, indices }: MeshData, lines: PixelLine, color: Color, matrix: Matrix4): void {
  const corner = (i: number) => new Vector3(positions[i * 3], positions[i * 3 + 1], positions[i * 3 + 2]).applyMatrix4(matrix);
  for (let i = 0; i + 2 < indices.length; i += 3) {
    const [a, b, c] = [corner(indices[i]!), corner(indices[i + 1]!), corner(indices[i + 2]!)];
    lines.addLine(a, b, color, color);
    lines.addLine(b, c, color, color);
    lines.addLine(c, a, color, color);
  }
}
