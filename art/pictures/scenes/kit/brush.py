"""Image filters for painted pictures: tones, ink lines, mist, light. All take and return arrays with values from 0 to 1."""
import numpy as np
from scipy.ndimage import uniform_filter

_LATTICE = np.random.RandomState(5).uniform(-1, 1, (256, 256)).astype(np.float32)


def smooth(low, high, value):
    t = np.clip((value - low) / (high - low), 0, 1)
    return t * t * (3 - 2 * t)


def rgb(hex_code):
    return np.array([int(hex_code[i:i + 2], 16) / 255 for i in (1, 3, 5)], np.float32)


def film(linear):
    """The tone curve that the game's renderer also uses."""
    return np.clip((linear * (2.51 * linear + .03)) / (linear * (2.43 * linear + .59) + .14), 0, 1)


def to_display(linear):
    linear = np.clip(linear, 0, 1)
    return np.where(linear <= .0031308, linear * 12.92, 1.055 * linear ** (1 / 2.4) - .055).astype(np.float32)


def normalised(vectors):
    length = np.linalg.norm(vectors, axis=2, keepdims=True)
    return np.where(length > .3, vectors / np.maximum(length, 1e-6), (0, 0, 1)).astype(np.float32)


def blur(values, radius):
    size = (2 * radius + 1, 2 * radius + 1) + (1,) * (values.ndim - 2)
    for _ in range(3):
        values = uniform_filter(values, size, mode='nearest')
    return values


def fire(passes):
    """Returns the flames' colour and a mask for them. On figures everything that glows counts, and elsewhere only what is brighter than a
    window.
    """
    glow = passes['glow'][..., :3]
    flames = glow * ((passes['figure'][..., :1] > .5) | (glow.max(2, keepdims=True) > 2.2))
    return flames, smooth(.12, .45, blur(flames.max(2), 1))[..., None]


def noise(x, y, octaves=4):
    total, strength = np.zeros(np.broadcast(x, y).shape, np.float32), .5
    for _ in range(octaves):
        x0, y0 = np.floor(x), np.floor(y)
        u, v = x - x0, y - y0
        u, v = u * u * (3 - 2 * u), v * v * (3 - 2 * v)
        i, j = x0.astype(int) & 255, y0.astype(int) & 255
        i1, j1 = (i + 1) & 255, (j + 1) & 255
        top = _LATTICE[j, i] * (1 - u) + _LATTICE[j, i1] * u
        bottom = _LATTICE[j1, i] * (1 - u) + _LATTICE[j1, i1] * u
        total += strength * (top * (1 - v) + bottom * v)
        x, y, strength = x * 2.03 + 17, y * 2.03 + 31, strength * .5
    return total


def without_sparks(colours):
    """Removes noise: limits each pixel to the brightness of its second brightest neighbour."""
    brightness = colours.sum(2)
    padded = np.pad(brightness, 1, mode='edge')
    height, width = brightness.shape
    around = np.stack([padded[1 + dy:1 + dy + height, 1 + dx:1 + dx + width]
                       for dy in (-1, 0, 1) for dx in (-1, 0, 1) if dx or dy])
    limit = np.partition(around, 6, axis=0)[6]
    return colours * np.where(brightness > limit + .02, limit / np.maximum(brightness, 1e-6), 1)[..., None]


def brush_patches(colours, reach):
    """Gives areas the look of brush strokes: each pixel gets the mean colours of the four squares that it's a corner of. Squares with little
    contrast count most.
    """
    if not reach:
        return colours
    size = reach + 1
    mean = uniform_filter(colours, (size, size, 1), mode='nearest')
    square = uniform_filter(colours * colours, (size, size, 1), mode='nearest')
    spread = np.maximum(0, square - mean * mean).sum(2)
    weight = 1 / (1e-5 + spread) ** 2
    total, weights = 0, 0
    for rows in corner_indices(colours.shape[0], size):
        for columns in corner_indices(colours.shape[1], size):
            square_weight = weight[rows][:, columns][..., None]
            total = total + mean[rows][:, columns] * square_weight
            weights = weights + square_weight
    return (total / weights).astype(np.float32)


def corner_indices(length, size):
    """For each pixel along one axis: the centres of the square that ends there and of the one that begins there."""
    places = np.arange(length)
    return np.clip(places - (size - 1) // 2, 0, length - 1), np.clip(places + size // 2, 0, length - 1)


def few_tones(colours, distance, x, y, o):
    """Reduces the picture to a few tones, as in gouache, with hatching in dark areas."""
    brightness = colours @ np.array([.3, .55, .15], np.float32)
    tone = brightness ** .6
    wobble = noise(x * .11, y * .11, 3)
    level = tone * o['steps'] + wobble * o['roughness'] * np.where(distance > .985, .15, 1)
    whole = np.floor(level)
    tone = tone + ((whole + smooth(.3, .7, level - whole)) / o['steps'] - tone) * o['step']
    stroke = ((x * .8 + y * .6) / 5.2 + wobble * .7) % 1
    depth = np.maximum(0, o['hatch_below'] ** .6 - tone) * (distance < .97)
    tone = tone * (1 - o['hatch'] * smooth(0, .25, depth) * smooth(.35, .6, np.abs(stroke - .5) * 2))
    factor = np.maximum(0, tone) ** (1 / .6) / np.maximum(1e-4, brightness)
    return np.minimum(1.4, colours * factor[..., None])


def quill_lines(colours, normals, distance, x, y, o):
    """Draws ink lines at outlines and where a surface changes its direction."""
    thick = (noise(x * .03, y * .03, 2) > .08)
    edge = np.zeros_like(distance)
    for step in (1, 2):
        jump, turn = np.zeros_like(distance), np.zeros_like(distance)
        for axis in (0, 1):
            before, after = np.roll(distance, step, axis), np.roll(distance, -step, axis)
            jump = np.maximum(jump, np.abs(before + after - 2 * distance) / (distance * .06 + .004))
            turn = np.maximum(turn, 1 - (np.roll(normals, step, axis) * np.roll(normals, -step, axis)).sum(2))
        found = np.maximum(smooth(.5, 1.6, jump), smooth(.25, .9, turn) * o['crease'])
        edge = np.where(thick == (step == 2), found, edge)
    edge[:2], edge[-2:], edge[:, :2], edge[:, -2:] = 0, 0, 0, 0
    edge = np.minimum(1, edge * .75 + blur(edge, 1) * .5)
    edge = edge * o['ink'] * (1 - smooth(.1, .75, distance) * .8) * (.75 + .5 * noise(x * .05, y * .05, 2))
    return colours + (rgb(o['ink_colour']) - colours) * np.clip(edge, 0, 1)[..., None]


def misty(colours, distance, x, y, height, o):
    if not o['fog'] and not o['mist']:
        return colours
    band = np.exp(-(((y / height - o['horizon']) / .2) ** 2))
    drift = noise(x * .004, y * .016, 5)
    fog = (1 - np.exp(-distance * 2.6)) * o['fog'] * np.where(distance > .985, band, 1) * (.72 + .5 * drift)
    fog = np.maximum(fog, o['mist'] * band * smooth(.05, .5, distance) * smooth(-.25, .35, drift))
    far, near = (rgb(c) for c in o['fog_colours'])
    tint = far + (near - far) * band[..., None]
    return colours + (tint - colours) * np.clip(fog, 0, .97)[..., None]


def screen(colours, light):
    return 1 - (1 - np.minimum(1, colours)) * (1 - np.clip(light, 0, 1))


def light_shaft(colours, x, y, at, reach, colour, strength):
    """Draws rays from a point. `at` and `reach` are shares of the picture's width and height."""
    height, width = x.shape
    dx, dy = x - at[0] * width, y - at[1] * height
    length = np.hypot(dx, dy) + 1e-3
    fan = noise(dx / length * 4 + 40, dy / length * 4 + 9, 1) * 1.4 + noise(dx / length * 11 + 90, dy / length * 11 + 7, 1) * .8
    fall = np.maximum(0, 1 - length / (reach * height)) ** 1.6
    light = strength * (.35 + .65 * smooth(-.05, .4, fan)) * fall
    return screen(colours, rgb(colour) * light[..., None])


def wisps(colours, unit, count, left, right, top, bottom, colour, size=5, seed=9):
    """Draws small floating lights in a rectangle, which is given in shares of the picture."""
    height, width, _ = colours.shape
    chance = np.random.RandomState(seed)
    colours = np.minimum(colours, 1)
    tint = rgb(colour)
    for _ in range(count):
        cx = int((left + chance.rand() * (right - left)) * width)
        cy = int((top + chance.rand() * (bottom - top)) * height)
        radius = size * unit * (.5 + chance.rand())
        reach = int(radius * 4) + 1
        rows, columns = slice(max(0, cy - reach), cy + reach), slice(max(0, cx - reach), cx + reach)
        y, x = np.mgrid[rows, columns]
        y, x = y[:height - rows.start, :width - columns.start], x[:height - rows.start, :width - columns.start]
        away = np.hypot(x - cx, y - cy) / radius
        glow = np.minimum(1, np.exp(-away * away * 3) * 1.6 + .28 * np.exp(-away * .9)) * (1 - smooth(3, 4, away))
        core = np.where(away[..., None] < .5, (tint + 1) / 2, tint)
        colours[rows, columns] = screen(colours[rows, columns], core * glow[..., None])
    return colours


def bloom(colours, unit, o):
    if not o['bloom']:
        return colours
    for radius, strength in ((7, .6), (26, .5), (70, .45)):
        bright = colours * smooth(o['bloom_above'], 1, colours.max(2))[..., None]
        colours = screen(colours, blur(bright, round(radius * unit) + 1) * strength * o['bloom'])
    return colours


def varnish(colours, x, y, o):
    height, width = x.shape
    grey = (colours @ np.array([.3, .59, .11], np.float32))[..., None]
    colours = np.maximum(0, grey + (colours - grey) * o['saturation']) ** o['gamma']
    corner = np.hypot((x / width - .5) * 1.9, (y / height - .5) * 1.7)
    shade = 1 - o['vignette'] * smooth(.45, 1.25, corner)
    paper = 1 + o['grain'] * (np.random.RandomState(3).uniform(-1, 1, x.shape) + 2 * noise(x * .35, y * .35, 2))
    return np.clip(colours * (shade * paper)[..., None] + o['lift'], 0, 1)
