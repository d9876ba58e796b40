"""Parts of outdoor scenes: ground, black water, reeds, dead trees, stones, boardwalks, the moon."""
import math
import random

import bpy
from mathutils import Vector, noise

from .shapes import box, chance, lathe, mesh, paint, tube
from .stage import colour


def ground(height_at, material, left=-48, right=48, near=-14, far=60, steps=190):
    """The ground. `height_at(x, y)` gives its height; everything below 0 is water."""
    vertices = [(left + (right - left) * i / (steps - 1), near + (far - near) * j / (steps - 1)) for j in range(steps) for i in range(steps)]
    faces = [(k, k + 1, k + steps + 1, k + steps) for j in range(steps - 1) for k in range(j * steps, j * steps + steps - 1)]
    mesh([(x, y, height_at(x, y)) for x, y in vertices], faces, material, smooth=True)


def waves(x, y, size=.09, height=.9, level=-.28):
    """The height of uneven marshy ground, for use in `height_at`."""
    return noise.fractal(Vector((x * size, y * size, 1.7)), 1, 2, 4) * height + level


def hill(x, y, at, height, wide, deep=None):
    return height * math.exp(-(((x - at[0]) / wide) ** 2 + ((y - at[1]) / (deep or wide)) ** 2))


def water(tint='#0a1a1d', level=0.0):
    material = bpy.data.materials.new('water')
    material.use_nodes = True
    nodes, links = material.node_tree.nodes, material.node_tree.links
    surface = nodes['Principled BSDF']
    surface.inputs['Base Color'].default_value = colour(tint)
    surface.inputs['Roughness'].default_value = .12
    surface.inputs['Specular'].default_value = .6
    ripple, bump = nodes.new('ShaderNodeTexNoise'), nodes.new('ShaderNodeBump')
    stretch, place = nodes.new('ShaderNodeMapping'), nodes.new('ShaderNodeTexCoord')
    ripple.inputs['Scale'].default_value = 3
    stretch.inputs['Scale'].default_value = (.35, 1.6, 1)
    bump.inputs['Strength'].default_value = .16
    links.new(place.outputs['Object'], stretch.inputs[0])
    links.new(stretch.outputs[0], ripple.inputs['Vector'])
    links.new(ripple.outputs['Fac'], bump.inputs['Height'])
    links.new(bump.outputs[0], surface.inputs['Normal'])
    mesh([(-120, -20, level), (120, -20, level), (120, 200, level), (-120, 200, level)], [(0, 1, 2, 3)], material)


def moon(place, radius, tint='#f3ecc9'):
    lathe(place, [(.01, 0), (radius, .01)], paint(tint, glow=1.05, stains=.10, stain_size=.05), sides=64, turn=(90, 0, 0))


def dead_tree(place, height, material, radius=None, forks=5, lean=(0, 0), seed=1, spread=.9):
    own = random.Random(seed)

    def grow(start, direction, length, thickness, left):
        points, radii = [start], [thickness]
        for i in range(4):
            direction = (direction + Vector((own.uniform(-.45, .45), own.uniform(-.45, .45), own.uniform(-.15, .25)))).normalized()
            start = start + direction * length / 4
            points.append(start)
            radii.append(thickness * (1 - .16 * (i + 1)))
        tube(points, radii, material, 3)
        if left <= 0:
            return
        for i in range(own.choice([2, 2, 3])):
            branch = (direction + Vector((own.uniform(-1, 1), own.uniform(-1, 1), own.uniform(-.2, .6))) * spread).normalized()
            grow(points[-1] if i < 2 else points[-2], branch, length * own.uniform(.6, .82), thickness * .36 * own.uniform(.9, 1.15), left - 1)

    grow(Vector(place), Vector((lean[0], lean[1], 1)).normalized(), height * .42, radius or height * .06, forks)


def reeds(count, where, material, tall=(.5, 1.4), width=.025, seed=3, heads=None):
    """Reeds as one mesh. `where(chance)` returns a position or None. `heads` is the material of the bulrushes' heads."""
    own = random.Random(seed)
    vertices, faces, head_vertices, head_faces = [], [], [], []
    for _ in range(count):
        foot = where(own)
        if not foot:
            continue
        lean, length, turn = own.uniform(0, 6.28), own.uniform(*tall), own.uniform(0, 6.28)
        bow, first = own.uniform(.05, .5) * length, len(vertices)
        dx, dy = math.cos(turn) * width * length, math.sin(turn) * width * length
        for i in range(5):
            u = i / 4
            x, y = foot[0] + math.cos(lean) * bow * u * u, foot[1] + math.sin(lean) * bow * u * u
            z, half = foot[2] + length * u * (1 - .15 * u), 1 - u ** 2
            vertices += [(x - dx * half, y - dy * half, z), (x + dx * half, y + dy * half, z)]
        faces += [(first + 2 * i, first + 2 * i + 1, first + 2 * i + 3, first + 2 * i + 2) for i in range(4)]
        if heads and own.random() < .2:
            first, top = len(head_vertices), foot[2] + length * .78
            for i in range(6):
                angle = i / 6 * 6.283
                hx, hy = x * .6 + foot[0] * .4 + math.cos(angle) * .024, y * .6 + foot[1] * .4 + math.sin(angle) * .024
                head_vertices += [(hx, hy, top - .1), (hx, hy, top + .16)]
            head_faces += [(first + 2 * i, first + (2 * i + 2) % 12, first + (2 * i + 3) % 12, first + 2 * i + 1) for i in range(6)]
    mesh(vertices, faces, material)
    if head_vertices:
        mesh(head_vertices, head_faces, heads)


def boardwalk(start, length, width, material, bend=.25, rise=.3):
    """A boardwalk of loose planks that leads from the viewer into the picture."""
    for i in range(int(length / .44)):
        y = i * .44
        box((start[0] + chance.uniform(-.06, .06) + math.sin(y * .5) * bend, start[1] + y, rise + chance.uniform(-.02, .02)),
            (width + chance.uniform(-.15, .15), .36, .09), material,
            turn=(chance.uniform(-2, 2), chance.uniform(-2, 2), chance.uniform(-3, 3)), bevel=.02)


def gravestone(place, material):
    box((place[0], place[1], place[2] + .35), (.62, .2, 1.1 + chance.random() * .4), material,
        turn=(chance.uniform(-8, 8), chance.uniform(-12, 12), chance.uniform(-25, 25)), bevel=.08, taper=.82)


def bat(place, span, material, turn=(0, 0, 0), lift=.25):
    """A bat as a flat silhouette. `lift` raises the tips of its wings."""
    wing = [(.06, .10), (.20, .16 + lift * .4), (.50, .12 + lift), (.38, -.02 + lift * .5), (.28, .05 + lift * .3), (.19, -.08 + lift * .1), (.10, .0), (.05, -.14)]
    outline = [(-x, z) for x, z in wing][::-1] + [(-.03, .17), (0, .12), (.03, .17)][::1] + wing
    mesh([(x * span, 0, z * span) for x, z in outline], [tuple(range(len(outline)))], material, place=place, turn=turn)
