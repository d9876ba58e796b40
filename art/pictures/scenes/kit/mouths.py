"""Repaints a hider's mouth on a copy of the skin: found by where on the face its triangles lie, in metres of the model."""
import numpy as np

from .brush import rgb, smooth

MIDDLE = 1.10  # height of the mouth


def mouth(figure, feeling):
    """feeling: laugh or fright."""
    mesh = next(part for part in figure.root.children_recursive if part.type == 'MESH')
    node = next(node for node in mesh.material_slots[0].material.node_tree.nodes if node.type == 'TEX_IMAGE')
    skin = node.image = node.image.copy()
    width, height = skin.size
    pixels = np.empty(width * height * 4, np.float32)
    skin.pixels.foreach_get(pixels)
    pixels = pixels.reshape(height, width, 4)
    rows, columns, x, z = _face(mesh.data, width, height)
    cheek = (np.abs(x) > .030) & (np.abs(x) < .045) & (np.abs(z - MIDDLE) < .015)
    colours = _laid(pixels[rows, columns, :3], np.median(pixels[rows, columns][cheek], axis=0)[:3], smooth(1.25, .9, np.hypot(x / .034, (z - 1.099) / .0165)))
    pixels[rows, columns, :3] = {'laugh': _laugh, 'fright': _fright}[feeling](colours, x, z)
    skin.pixels.foreach_set(pixels.ravel())
    skin.update()
    skin.pack()


def _laid(colours, over, share):
    colour = rgb(over) if isinstance(over, str) else over
    return colours + (colour - colours) * np.clip(share, 0, 1)[:, None]


def _laugh(colours, x, z):
    """A slice of melon: straight above, round below, with teeth and a tongue."""
    lip = 1.107 + 5 * x ** 2
    inside = smooth(1.06, .96, np.hypot(x / .030, (z - 1.1085) / .027)) * smooth(.0008, -.0008, z - lip)
    colours = _laid(colours, '#57131c', inside)
    colours = _laid(colours, '#e0747a', inside * smooth(1.05, .9, np.hypot(x / .018, (z - 1.084) / .0095)))
    colours = _laid(colours, '#fff8ee', inside * smooth(-.0065, -.0050, z - lip) * smooth(.024, .022, np.abs(x)))
    return _laid(colours, '#6e2229', smooth(.0030, .0016, np.abs(z - lip)) * smooth(.034, .031, np.abs(x)))


def _fright(colours, x, z):
    """A small dark oval, wider at its foot."""
    inside = smooth(1.08, .94, np.hypot(x / (.017 + .10 * np.maximum(0, MIDDLE - z)), (z - 1.098) / .0145))
    colours = _laid(colours, '#4a1018', inside)
    return _laid(colours, '#c8606a', inside * smooth(1.0, .8, np.hypot(x / .013, (z - 1.089) / .005)))


def _face(mesh, width, height):
    """Pixels of the skin round the mouth: rows, columns, and where on the figure each lies."""
    mesh.calc_loop_triangles()
    corners, places = mesh.uv_layers[0].data, np.array([vertex.co for vertex in mesh.vertices])
    found = []
    for triangle in mesh.loop_triangles:
        x, y, z = places[list(triangle.vertices)].T
        if z.max() < MIDDLE - .05 or z.min() > MIDDLE + .04 or np.abs(x).min() > .06 or y.max() > -.06:
            continue
        a, b, c = np.array([corners[loop].uv for loop in triangle.loops]) * (width, height) - .5
        area = (b[0] - a[0]) * (c[1] - a[1]) - (c[0] - a[0]) * (b[1] - a[1])
        if abs(area) < 1e-6:
            continue
        low = np.maximum(0, np.floor(np.minimum(np.minimum(a, b), c)).astype(int) - 1)
        high = np.ceil(np.maximum(np.maximum(a, b), c)).astype(int) + 2
        row, column = np.mgrid[low[1]:min(height, high[1]), low[0]:min(width, high[0])]
        second = ((column - a[0]) * (c[1] - a[1]) - (c[0] - a[0]) * (row - a[1])) / area
        third = ((b[0] - a[0]) * (row - a[1]) - (b[1] - a[1]) * (column - a[0])) / area
        first = 1 - second - third
        inside = np.minimum(np.minimum(first, second), third) > -.08
        found.append([values[inside] for values in (row, column, first * x[0] + second * x[1] + third * x[2], first * z[0] + second * z[1] + third * z[2])])
    return [np.concatenate(values) for values in zip(*found)]
