"""Makes a render look like a painting: flat areas, few tones, ink lines, mist and a glow around bright light."""
import numpy as np

from . import brush

DEFAULTS = dict(
    film=0.0,  # above 0: compresses bright light as on film, after multiplying it by this value
    ember=0.0,  # how much brighter fire gets
    patch=3, steps=9, step=.35, roughness=.5,  # size of brush strokes, and number and strength of tones
    hatch=.35, hatch_below=.17,
    ink=1.0, ink_colour='#0a0c12', crease=.7,
    fog=.9, fog_colours=('#0e1f2b', '#3f6f6f'), mist=.5, horizon=.62,
    rays=(), wisps=(),
    bloom=.55, bloom_above=.62,
    vignette=.55, saturation=1.05, gamma=1.0, lift=0.0, grain=.02,
)
INDOORS = dict(fog=.25, mist=.2, horizon=.5, fog_colours=('#141433', '#4a5590'), crease=.5, roughness=.3, hatch=.22, bloom=.4, vignette=.6)


def paint(passes, **wishes):
    """Takes the passes of `stage.render`. Returns an RGBA picture with values from 0 to 1."""
    o = {**DEFAULTS, **wishes}
    light, distance = passes['light'], passes['mist'][..., 0]
    alpha = np.clip(light[..., 3], 0, 1)
    flames, burning = brush.fire(passes)
    colours = (light[..., :3] + np.minimum(flames, 1.5) * o['ember']) / np.maximum(alpha, 1e-3)[..., None]
    colours = brush.to_display(brush.film(colours * o['film']) if o['film'] else colours)
    normals = brush.normalised(passes['normal'][..., :3])
    height, width = distance.shape
    y, x = np.mgrid[0:height, 0:width].astype(np.float32)
    unit = width / 1800 if width > 1000 else 1

    colours = brush.brush_patches(brush.without_sparks(colours), o['patch'])
    colours = brush.few_tones(colours, distance, x / unit, y / unit, o)
    colours = brush.quill_lines(colours, normals, distance, x, y, o) * (1 - burning) + colours * burning
    colours = brush.misty(colours, distance, x / unit, y / unit, height / unit, o)
    for ray in o['rays']:
        colours = brush.light_shaft(colours, x, y, **ray)
    for flock in o['wisps']:
        colours = brush.wisps(colours, unit, **flock)
    colours = brush.bloom(colours, unit, o)
    return np.dstack([brush.varnish(colours, x, y, o), alpha])
