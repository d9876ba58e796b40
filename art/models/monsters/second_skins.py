"""Creates the bosses' second skins: the same models with other colours. Run it after the models have been built."""
import colorsys
import json

from finish import scene_file
from qm import *

CRIMSON, VIOLET = 352, 272  # the hues, in degrees, that most of them have

# for each boss, by the replaced hue: the new hue, and the factors for saturation and brightness
DYES = {
    2001: {CRIMSON: (42, 1.0, 1.10), VIOLET: (158, 1.5, 0.95)},  # bottle green and old gold
    2002: {CRIMSON: (196, 0.9, 1.15), VIOLET: (222, 0.7, 2.0)},  # silver, as in moonlight
    2003: {CRIMSON: (212, 1.0, 0.95), VIOLET: (44, 1.9, 1.9)},  # blue and yellow
    2005: {CRIMSON: (176, 0.9, 0.95), 312: (212, 1.8, 1.15)},  # midnight blue
    2008: {CRIMSON: (170, 0.9, 1.0), VIOLET: (348, 1.7, 1.15)},  # wine red
}
REACH = 34  # hues that differ by less than this from the replaced one also change, in degrees


def read(path):
    image = bpy.data.images.load(path)
    pixels = np.empty(len(image.pixels), np.float32)
    image.pixels.foreach_get(pixels)
    return pixels.reshape(image.size[1], image.size[0], 4)[..., :3]


def hue_of(rgb):
    """The hue in degrees, and the saturation."""
    most, least = rgb.max(-1), rgb.min(-1)
    chroma = np.maximum(most - least, 1e-6)
    r, g, b = np.moveaxis(rgb, -1, 0)
    hue = np.select([most == r, most == g], [(g - b) / chroma % 6, (b - r) / chroma + 2], (r - g) / chroma + 4) * 60
    return hue, chroma / np.maximum(most, 1e-6)


def dye(rgb, dyes):
    hue, strength = hue_of(rgb)
    light = rgb @ a3(0.30, 0.55, 0.15)
    dyed = rgb.copy()
    for old, (new, stronger, lighter) in dyes.items():
        away = np.abs((hue - old + 180) % 360 - 180)
        much = sstep(REACH, REACH * 0.6, away) * sstep(0.16, 0.30, strength)
        pure = np.array(colorsys.hsv_to_rgb(new / 360, 1, 1))
        tone = np.clip(strength * stronger, 0, 1)[..., None]
        colour = (1 - tone) + tone * pure
        colour = colour / (colour @ a3(0.30, 0.55, 0.15))[..., None] * (light * lighter)[..., None]
        dyed += (np.clip(colour, 0, 1) - rgb) * much[..., None]
    return np.clip(dyed, 0, 1)


for boss, dyes in DYES.items():
    first, second = ('r_%d_%d' % (boss, number) for number in (1, 2))
    save_img(scene_file(second + '.jpg'), dye(read(scene_file(first + '.jpg')), dyes), 'JPEG', 88)
    with open(scene_file(first + '.json')) as file:
        record = json.load(file)
    record['name'] = second
    record['materials'][first]['map'] = second + '.jpg'
    with open(scene_file(second + '.json'), 'w') as out:
        out.write('{\n%s\n}\n' % ',\n'.join('  %s: %s' % (json.dumps(k), json.dumps(v)) for k, v in record.items()))
