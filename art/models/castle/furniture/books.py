"""Furniture of the library and the study."""
from furniture.simple import *


@thing
def shelf(room, w, d, h):
    shelves(room, w, d, h, 6, (-1, 1))
    for a in (-1, 1):
        room.card(
            [
                (a * w / 2 + a * 0.002, -a * -d * 0.4, 0.3),
                (a * w / 2 + a * 0.002, a * -d * 0.4, 0.3),
                (a * w / 2 + a * 0.002, -a * -d * 0.4, 1.6),
                (a * w / 2 + a * 0.002, a * -d * 0.4, 1.6),
            ],
            'picture',
            'map',
            (a * 9, 0, 1),
            ld=0.6,
        )
        sconce(room, 'x', a * (w / 2 - 0.2), a, 0, 1.95, 16)
    pile(room, -w * 0.3, 0, h, 4)
    candles(room, w * 0.25, 0, h + 0.02, 3, 0.1, 14)


@thing
def bookcase(room, w, d, h):
    shelves(room, w, d, h, round(h / 0.46))
    pile(room, w * 0.2, 0, h, 3)


@thing
def reading(room, w, d, h):
    """A desk with a sloping top, books and a green lamp."""
    table(room, w, d, 0.8)
    pile(room, -w * 0.36, 0.1, 0.82, 5)
    pile(room, w * 0.36, 0.2, 0.82, 3)
    rest = room.box((0, -0.05, 0.94), (0.62, 0.42, 0.04), 'plain', 0, tint='#e8d8b8', tilt=24)
    rest.ld = 1
    lamp(room, w * 0.2, 0.22, 0.82, '#4fae7a')


@thing
def desk(room, w, d, h):
    for a in (-1, 1):
        room.box((a * w * 0.33, 0, 0.38), (w * 0.3, d * 0.62, 0.76), 'wood', 0.02, grain=2, drop='-z')
        for z in (0.2, 0.45, 0.66):
            board(room, a * w * 0.33, -d * 0.31 - 0.01, z, w * 0.25, 0.03, 0.19, grain=0, tint='#ffe0c8', ld=0.5)
    room.box((0, 0, 0.8), (w, d * 0.72, 0.08), 'timber', 0.025, grain=0, tint='#f0ccb0', ld=1)
    room.card([(-0.5, -0.35, 0.85), (0.4, -0.35, 0.85), (-0.5, 0.25, 0.85), (0.4, 0.25, 0.85)], 'picture', 'map', (0, 0, 9), ld=1)
    pile(room, -w * 0.38, 0.2, 0.84, 5)
    pile(room, w * 0.4, -0.2, 0.84, 2)
    lamp(room, w * 0.3, 0.2, 0.84, '#4fae9a', 30)
    skull(room, w * 0.12, 0.28, 0.84, 20)
    chair(room, 0.1, d * 0.5 - 0.27, 186, '#3f7a6a')


@thing
def globe(room, w, d, h):
    room.lathe((-w * 0.2, 0, 0), [(0.28, 0), (0.06, 0.1), (0.05, 0.5), (0.1, 0.55)], 'timber', 7, ld=0.5)
    t = np.linspace(-pi / 2, pi / 2, 8)
    room.lathe(
        (-w * 0.2, 0, 0.98), [(max(0.001, 0.42 * math.cos(a)), 0.42 * math.sin(a)) for a in t], 'plain', 12, tint='#5a9aa0', ld=0.8, angle=180, cap1=False
    )
    ring = [(-w * 0.2 + 0.47 * math.cos(a), 0.12 * math.cos(a), 0.98 + 0.47 * math.sin(a)) for a in np.linspace(0, 2 * pi, 13)]
    room.sweep(ring, np.full((13, 2), 0.022), 'plain', 4, (0, 1, 0), tint=BRASS, ld=0.4)
    for k in range(3):  # a telescope next to it
        a = k * 2.1 + 0.3
        room.sweep([(w * 0.4, -0.2, 1.15), (w * 0.4 + 0.3 * math.cos(a), -0.2 + 0.3 * math.sin(a), 0)], np.full(2, 0.02), 'timber', 4, (1, 0, 0), ld=0.3)
    room.sweep(
        [(w * 0.4, -0.55, 1.0), (w * 0.4, -0.1, 1.28), (w * 0.4, 0.35, 1.56)],
        np.array([0.04, 0.06, 0.075]),
        'plain',
        7,
        (1, 0, 0),
        tint=GOLD,
        ld=0.6,
        cap0=True,
        cap1=True,
    )
