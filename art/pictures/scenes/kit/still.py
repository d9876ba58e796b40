"""Sets up pictures of small objects without a background, all with the same light and camera."""
from .stage import ambient, camera, lamp

LOOK = dict(fog=0, mist=0, vignette=0, bloom=.3, patch=2, crease=.5, hatch=.3, hatch_below=.05, steps=6, step=.3, grain=.008, roughness=.06)


def light_still(middle, width):
    ambient('#4a5478', .8)
    lamp('AREA', (-3, -4, middle + 4), 420, '#ffe2b8', 1.6, aim=(0, 0, middle))
    lamp('AREA', (4, 2, middle + .5), 260, '#58e6c4', 1.5, aim=(0, 0, middle))
    camera((-1.6, -6, middle + 1.7), (0, 0, middle), flat=width)
