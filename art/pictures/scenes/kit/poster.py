"""Makes a render look like a film poster, with little noise, sharp faces and one dominant light.

Positions and sizes are shares of the picture. Effects that would cover figures leave them out.
"""
import numpy as np

from . import brush
from .brush import blur, rgb, screen, smooth
from .clean import cleaned

DEFAULTS = dict(
    film=1.0, ember=1.8, halo=1.0,  # tone curve as on film; how much brighter fire gets; its glow in the air
    steps=8, step=.18, roughness=.25, hatch=.12, hatch_below=.12,
    ink=.8, ink_colour='#0a0a16', crease=.35,
    fog=.6, fog_colours=('#1c1a44', '#7f8cc8'), fog_on_figures=.1, mist=.5, horizon=.6,
    rims=(),  # thin light on the edges of figures: direction (x right, y away, z up), colour, strength, across (where it begins and where it has faded in)
    pools=(),  # light or dark areas: at, reach, colour, strength, spare (leaves out figures), far (leaves out what is near)
    rays=(), glows=(), wisps=(),
    bloom=.5, bloom_above=.6,
    vignette=.4, saturation=1.08, gamma=1.0, lift=0.0, grain=.012, sharpen=.45,
)
# For backgrounds of menus: two tones darker than any board, and without figures, because the screen shows its own.
QUIET = dict(film=1.0, step=.25, hatch=0, ink=.5, crease=.15, fog=.8, fog_colours=('#0c0e28', '#2a4270'), mist=.3, horizon=.6,
             bloom=.4, vignette=.85, saturation=.85, gamma=1.1)


def finish(passes, **wishes):
    """Takes the passes of `stage.render`. Returns an RGB picture with values from 0 to 1."""
    o = {**DEFAULTS, **wishes}
    distance = passes['mist'][..., 0]
    normals = brush.normalised(passes['normal'][..., :3])
    figure = blur((passes['figure'][..., 0] > .5).astype(np.float32), 1)[..., None]
    height, width = distance.shape
    y, x = np.mgrid[0:height, 0:width].astype(np.float32)
    unit = width / 1800
    fire, burning = brush.fire(passes)

    colours = brush.to_display(brush.film((cleaned(passes) + np.minimum(fire, 1.5) * (o['ember'] - 1)) * o['film']))
    colours = _mix(brush.few_tones(colours, distance, x / unit, y / unit, o), colours, figure)
    colours = _mix(brush.quill_lines(colours, normals, distance, x, y, o), colours, burning)
    colours = _mix(brush.misty(colours, distance, x / unit, y / unit, height / unit, o), colours, figure * (1 - o['fog_on_figures']))
    for rim in o['rims']:
        colours = _rim(colours, normals, figure[..., 0], x / width, **rim)
    nearness = 1 - smooth(.5, .95, distance)
    for pool in o['pools']:
        colours = _pool(colours, x, y, figure[..., 0], nearness, **pool)
    for ray in o['rays']:
        colours = _behind(brush.light_shaft(colours, x, y, **_without(ray, 'spare', 'far')), colours, figure[..., 0], nearness, ray.get('spare', .7), ray.get('far', 0))
    for glow in o['glows']:
        colours = _glow(colours, x, y, figure[..., 0], nearness, **glow)
    colours = _halo(colours, fire, burning, unit, o['halo'])
    for flock in o['wisps']:
        colours = _mix(brush.wisps(colours.copy(), unit, **flock), colours, figure * .95)
    colours = brush.varnish(brush.bloom(colours, unit, o), x, y, o)
    return np.clip(colours + (colours - blur(colours, 1)) * o['sharpen'], 0, 1)


def _mix(first, second, share):
    return first * (1 - share) + second * share


def _without(wishes, *names):
    return {name: value for name, value in wishes.items() if name not in names}


def _behind(lit, colours, figure, nearness, spare, far):
    """Draws light behind figures and behind near things."""
    return colours + (lit - colours) * ((1 - figure * spare) * (1 - far * nearness))[..., None]


def _rim(colours, normals, figure, across, direction, colour, strength, where=None):
    toward = np.array(direction, np.float32) / np.linalg.norm(direction)
    edge = smooth(.45, .95, 1 - np.abs(normals[..., 1])) * smooth(.15, .75, normals @ toward) * strength
    if where:
        edge = edge * smooth(*where, across)
    edge = blur(edge.astype(np.float32), 1) * figure
    return screen(colours, rgb(colour) * edge[..., None] * (.45 + 1.1 * colours))


def _pool(colours, x, y, figure, nearness, at, reach, colour, strength, spare=1, far=0):
    height, width = x.shape
    away = np.hypot((x - at[0] * width) / (reach[0] * height), (y - at[1] * height) / (reach[1] * height))
    share = strength * np.exp(-away ** 2 * 1.5) * (1 - figure * spare) * (1 - far * nearness)
    return colours + (rgb(colour) - colours) * share[..., None]


def _glow(colours, x, y, figure, nearness, at, reach, colour, strength, spare=.5, far=0):
    height, width = x.shape
    away = np.hypot(x - at[0] * width, y - at[1] * height) / (reach * height)
    share = strength * np.exp(-away * 3.2) * (1 - figure * spare) * (1 - far * nearness)
    return screen(colours, rgb(colour) * share[..., None])


def _halo(colours, fire, burning, unit, strength):
    """Draws an orange glow in the air around a fire."""
    source = np.minimum(fire, 1.2) * smooth(.25, .7, fire.max(2))[..., None]
    for radius, share in ((5, .5), (18, .55), (60, .6), (150, .5)):
        lit = blur(source, round(radius * unit)) * (1, .62, .3) * share * strength
        cover = np.clip(lit.max(2, keepdims=True), 0, .8) * (1 - burning)
        colours = _mix(screen(colours, lit), colours + (np.array((1, .56, .2), np.float32) - colours) * cover, cover)
    return colours
