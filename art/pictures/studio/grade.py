"""Develops the pictures that the studio took: mist, light in the air, contact shadows, glow, tone curve, colours, vignette, grain.
grade.py <raw files without ending> <picture.png>. Needs numpy, scipy and Pillow.
"""
import json
import sys

import numpy as np
from PIL import Image
from scipy.ndimage import gaussian_filter

WISHES = dict(
    exposure=1.0,
    dof=0.7, sharp_to=9, soft_from=26,  # blur of distant things in pixels, and the distances in metres
    far=(1, 1, 1),  # colour factors for everything that is 32 m away or further
    mist=0.1, mist_near=9, mist_far=50, mist_colour=(0.012, 0.03, 0.085),
    air=0.0006, air_on_figures=0.35,  # glow of the lamps in the air
    sky=[],  # replaces the map's sky: [height from the top, colour], …
    glows=[],  # x, y, radius, colour, strength; behind figures
    tints=[],  # x, y, radius, colour; multiplied
    bloom=0.4, above=0.85,
    contrast=0.25, saturation=1.05, vignette=0.55, sharpen=0.35, grain=0.014,
)

SKY = 115  # everything that is further away counts as sky, in metres


def main(raw, out):
    told = json.load(open(raw + '.json'))
    o = {**WISHES, **told['wishes']}
    W, H = told['size']
    read = lambda kind, size, dtype: np.fromfile(f'{raw}.{kind}', dtype).reshape(size[1], size[0], 4)[::-1].astype(np.float32)
    taken = np.nan_to_num(read('light', told['light'], np.float16), posinf=8)
    air, figures = [np.zeros((H, W, 4), np.float32) if told['isClear'] else read(kind, told['air'], np.float32) for kind in ('air', 'figures')]
    figures = figures[..., 1]
    figures = resized(((figures > .05) & (np.abs(figures - air[..., 3]) < .06)).astype(np.float32), W, H).clip(0, 1)[..., None]

    light = linear(np.clip(taken[..., :3], 0, 4))
    light = fitted(soften(light, air[..., 3], W, o) if o['dof'] else light, W, H) * o['exposure']
    depth = resized(air[..., 3], W, H)
    if o['sky']:
        heights, colours = zip(*o['sky'])
        sky = np.stack([np.interp(np.arange(H) / H, heights, c) for c in zip(*colours)], 1)[:, None]
        light = light + (sky - light) * resized((air[..., 3] > SKY).astype(np.float32), W, H).clip(0, 1)[..., None]
        depth = np.minimum(depth, SKY)
    light = fill_air(light, np.where(depth < .05, 60, depth), resized(blur(air[..., :3], 2.2 * told['air'][0] / 900), W, H).clip(0), figures, o)
    picture = develop(light, o)
    if told['isClear']:
        picture = np.concatenate([picture, fitted(taken[..., 3:], W, H)], 2)
    Image.fromarray((np.clip(picture, 0, 1) * 255 + .5).astype(np.uint8)).save(out)


def soften(light, depth, W, o):
    """Blurs distant things, without mixing them with near ones."""
    s = light.shape[1] / W
    far = gaussian_filter(smooth(o['sharp_to'], o['soft_from'], resized(depth, light.shape[1], light.shape[0])), .6 * s)
    soft = blur(light * (far[..., None] + 1e-4), o['dof'] * s) / (gaussian_filter(far, o['dof'] * s, mode='nearest')[..., None] + 1e-4)
    return light + (soft - light) * far[..., None]


def fill_air(light, depth, lit, figures, o):
    H, W = depth.shape
    y, x = np.mgrid[0:H, 0:W].astype(np.float32)
    mist = (smooth(o['mist_near'], o['mist_far'], depth) * o['mist'])[..., None]
    light = light * (1 - mist * .7) + colour(o['mist_colour']) * mist * (.6 + .8 * y / H)[..., None]
    light = light * (1 + (colour(o['far']) - 1) * smooth(14, 32, depth)[..., None] * (1 - figures))
    light = light + lit * o['air'] * (1 - figures * (1 - o['air_on_figures']))
    for gx, gy, reach, c, strength in o['glows']:
        light = light + colour(c) * (strength * np.exp(-(np.hypot(x - gx, y - gy) / reach * 1.9) ** 2))[..., None] * (1 - figures * .85)
    for gx, gy, reach, c in o['tints']:
        light = light * (1 + (colour(c) - 1) * np.exp(-(np.hypot(x - gx, y - gy) / reach) ** 4)[..., None])
    return light


def develop(light, o):
    """Converts linear light to display colours, with the tone curve."""
    H, W = light.shape[:2]
    hot = np.clip(light - o['above'], 0, 3)
    light = light + 2 * o['bloom'] * sum(blur(hot, radius * W / 1800) * share for radius, share in ((3, .35), (10, .3), (34, .25), (110, .22)))
    light = np.where(light > .6, .6 + .4 * (1 - np.exp(-(light - .6) / .4)), light)  # compresses the brightest tones, as on film
    seen = np.where(light <= .0031308, light * 12.92, 1.055 * np.maximum(light, 1e-9) ** (1 / 2.4) - .055)
    seen = seen + o['contrast'] * (seen * seen * (3 - 2 * seen) - seen)
    grey = (seen * [.25, .62, .13]).sum(2, keepdims=True)
    seen = grey + (seen - grey) * o['saturation'] + (1 - smooth(0, .45, grey)) * colour((.004, .006, .026))
    y, x = np.mgrid[0:H, 0:W].astype(np.float32)
    seen = seen * (1 - o['vignette'] * smooth(.45, 1.08, np.hypot((x / W - .5) * 1.75, (y / H - .47) * 1.25)))[..., None]
    seen = seen + (seen - blur(seen, 1)) * o['sharpen']
    return seen + gaussian_filter(np.random.default_rng(5).standard_normal((H, W)), .55)[..., None] * o['grain'] * (1 - .6 * grey)


def colour(c):
    return np.array(c, np.float32)


def linear(seen):
    return np.where(seen <= .04045, seen / 12.92, ((seen + .055) / 1.055) ** 2.4)


def resized(a, w, h):
    if a.ndim == 3:
        return np.stack([resized(a[..., i], w, h) for i in range(a.shape[2])], 2)
    return np.asarray(Image.fromarray(a.astype(np.float32)).resize((w, h), Image.BICUBIC))


def fitted(a, w, h):
    """Reduces the picture by averaging whole pixels, which gives smooth edges without artefacts."""
    n = a.shape[1] // w
    return a.reshape(h, n, w, n, -1).mean((1, 3)) if n and a.shape[:2] == (h * n, w * n) else resized(a, w, h)


def blur(a, s):
    return np.stack([gaussian_filter(a[..., i], s, mode='nearest') for i in range(a.shape[2])], 2)


def smooth(a, b, x):
    t = np.clip((x - a) / (b - a), 0, 1)
    return t * t * (3 - 2 * t)


main(*sys.argv[1:])
