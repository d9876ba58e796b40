"""A whole figure on clear ground, for portraits and cards."""
from kit.clips import acting
from kit.limbs import arm, stand
from kit.stage import ambient, camera, lamp

SIZE = (440, 728)
CLEAR = True
SAMPLES = 28
DEPTH = (3, 12)
PAINT = dict(ember=.8, fog=0, mist=0, vignette=0, bloom=.25, patch=2, crease=.5, hatch=.3, hatch_below=.05, steps=6, step=.3, grain=.008, roughness=.06)
WIDE = 'r_2003_1'  # his arms are out, and a card is narrow


def build(model):
    hunts = model[2] in '23'
    figure = acting(model, 'stand' if hunts else 'stance', 0, own=True).put((0, 0, 0), 12)
    if model == WIDE:
        arm(figure, 'L', (.35, -.2, -.9), (.05, -.65, .75))
        arm(figure, 'R', (-.4, 0, -.9), (-.1, -.3, -.95))
    stand(figure, 0)
    low, high = figure.bounds()
    height, middle = high.z, high.z * .5
    ambient('#3a4468', .6)
    lamp('AREA', (-2.4, -4, height + 1), 260 if not hunts else 460, '#ffdcae', 1.4, aim=(0, 0, middle))
    lamp('AREA', (2.6, 2, height), 260, '#ff5a3c' if hunts else '#56e0c6', 1.2, aim=(0, 0, middle))
    lamp('AREA', (-.8, -5, middle), 130, '#ffe6cc', 2, aim=(0, 0, middle))
    # Raised hands and umbrellas make some wider than the picture: it shows more then, and the feet stay where they are.
    shown = max(height * 1.08, (high.x - low.x) * 1.28 * SIZE[1] / SIZE[0])
    aim = ((low.x + high.x) / 2, 0, shown * .5 - height * .04)
    camera((aim[0] - .8, -7, aim[2] + .35), aim, lens=36 * 7 / shown)
