"""The path of levels through the garden at night, with huge flowers."""
from kit.forest import flower, mushroom
from kit.marsh import dead_tree, ground, hill, moon, reeds, water, waves
from kit.shapes import chance, paint
from kit.stage import camera, lamp, night_sky

SIZE = (1800, 750)
DEPTH = (8, 60)
PAINT = dict(fog=.7, mist=.6, horizon=.6, fog_colours=('#161636', '#5a6aa8'), crease=.4, roughness=.3, bloom=.5,
             wisps=[dict(count=40, left=.03, right=.97, top=.3, bottom=.95, colour='#cdb4ff', size=3.2)])


def land(x, y):
    return waves(x, y, height=.8, level=.1) + hill(x, y, (-14, 8), 1.4, 6) + hill(x, y, (15, 10), 1.3, 6)


def build():
    night_sky([(.05, '#7f86c8'), (.2, '#43468c'), (.4, '#232458'), (.65, '#0e0e28')])
    ground(land, paint('#2a3c48', stains=.5, stain_size=1.1), near=-10)
    water('#0c1230', -.12)
    moon((-46, 130, 46), 9)
    tones = ('#8f6fdc', '#2fb8a0', '#c8506a', '#5a7fd0')
    for i, (x, y, tall) in enumerate(((-10.6, .4, 3.4), (-8.4, 2.6, 2.5), (-12.6, 4, 3.8), (10.2, .8, 3.2), (12.4, 3.2, 4.0), (8.2, 3.4, 2.3), (-5.4, 9, 2.8), (5.8, 10, 3.0),
                                      (-1.4, 15, 2.6), (2.6, 17, 2.9), (-17, 8, 4.2), (17, 9, 4.4), (-9, 15, 3), (10.5, 16, 3.2))):
        flower((x, y, land(x, y)), tall * 1.45, tones[i % 4], energy=70, facing=chance.uniform(-25, 25))
    for i in range(26):
        x, y = chance.choice((-1, 1)) * chance.uniform(2.5, 20), chance.uniform(5, 26)
        flower((x, y, land(x, y)), chance.uniform(2.2, 4.2), tones[i % 4], energy=0, facing=chance.uniform(-30, 30))
    for _ in range(16):
        x, y = chance.choice((-1, 1)) * chance.uniform(3, 14), chance.uniform(-2, 9)
        mushroom((x, y, land(x, y)), chance.uniform(.4, .9), energy=3)
    bark = paint('#14122a', stains=.3)
    dead_tree((-13.5, -3.4, 0), 9, bark, lean=(.3, 0), seed=5)
    dead_tree((13.6, -3.6, 0), 9, bark, lean=(-.3, 0), seed=12)

    def grass(own):
        x, y = own.uniform(-22, 22), own.uniform(-7, 20)
        return x, y, max(-.1, land(x, y))
    reeds(15000, grass, paint('#34525e', stains=0), tall=(.25, .9), width=.025)
    lamp('AREA', (-14, -10, 14), 5200, '#8f98ec', 9, aim=(0, 8, 1))
    camera((0, -11.5, 1.9), (0, 8, 3.4), lens=26)
