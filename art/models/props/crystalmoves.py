"""The crystals' animations: the pieces move gently and burst apart, and the floating parts hit the crystal's heart."""
from qm import *

TOP = 0.50  # height of the foot's upper side
ORBIT = 0.66  # distance of the floating parts from the middle
REST = [0, 0, 0]

# The times at which a crystal breaks, in seconds
SHIVER = [0, 0.08, 0.16, 0.24, 0.32]
BURST = SHIVER[-1]
GRAVITY = 9.0
FLOOR = 0.05  # height at which the middle of a broken piece comes to rest


def part_clips(path, at, index):
    """Clips of a floating part. Idle: it moves up and down and nods. Hit: it moves back and up, hits the heart, and returns."""
    x, y, z = at
    away = a3(x, 0, z) / math.hypot(x, z)
    home = at.tolist()
    lean = lambda deg: [deg * away[2], 0, -deg * away[0]]
    track = lambda prop, times, values: dict(path=path, property=prop, times=times, values=values, smooth=True)
    seconds = 3.2 + 0.35 * index
    times = [0, seconds / 4, seconds / 2, seconds * 3 / 4, seconds]
    lift = 0.055 + 0.01 * index
    bob = [[x, y + d, z] for d in (0, lift, 0, -lift, 0)]
    nod = [REST, lean(7), REST, lean(-7), REST]
    drawn = (away * ORBIT * 1.28 + a3(0, y + 0.26, 0)).tolist()
    heart = (away * 0.24 + a3(0, TOP + 0.46, 0)).tolist()
    beyond = (at * a3(1.1, 1, 1.1)).tolist()
    draw, stab = [0, 0.36, 0.5], [0, 0.07, 0.13, 0.34, 0.5]
    return {
        'stand': dict(duration=seconds, tracks=[track('position', times, bob), track('rotation', times, nod)]),
        'attack01': dict(duration=0.5, tracks=[track('position', draw, [home, drawn, drawn]), track('rotation', draw, [REST, lean(118), lean(112)])]),
        'attack02': dict(
            duration=0.5,
            tracks=[
                track('position', stab, [drawn, heart, heart, beyond, home]),
                track('rotation', stab, [lean(112), lean(124), lean(124), lean(-16), REST]),
            ],
        ),
    }


def body_clips(pieces, rng):
    """Clips of the body. `pieces`: names and positions; the first is the largest, of which a stump remains."""
    idle, broken = [], []
    for i, (name, place) in enumerate(pieces):
        path, place = 'crystal_body/' + name, a3(*place)
        shiver = [(place + a3(*rng.uniform(-0.012, 0.012, 3)) * (k > 0)).tolist() for k in range(len(SHIVER))]
        idle += breathe(path, place)
        broken += burst(path, place, shiver, rng) if i else sink(path, place, shiver)
    return {'stand': dict(duration=4, tracks=idle), 'broken': dict(duration=1.8, tracks=broken)}


def breathe(path, place):
    home, up = place.tolist(), (place + a3(0, 0.008, 0)).tolist()
    return [
        dict(path=path, property='position', times=[0, 2, 4], values=[home, up, home], smooth=True),
        dict(path=path, property='rotation', times=[0, 4], values=[REST, REST]),
        dict(path=path, property='scale', times=[0, 2, 4], values=[[1, 1, 1], [1.015, 1.02, 1.015], [1, 1, 1]], smooth=True),
    ]


def sink(path, place, shiver):
    """The piece shakes, swells and collapses to a stump."""
    sizes = [[1, 1, 1], [1.10, 1.04, 1.10], [1.0, 0.5, 1.0], [0.95, 0.42, 0.95]]
    return [
        dict(path=path, property='position', times=SHIVER + [0.6], values=shiver + [(place - a3(0, 0.30, 0)).tolist()]),
        dict(path=path, property='scale', times=[0, 0.3, 0.36, 0.6], values=sizes),
        dict(path=path, property='rotation', times=[0, 0.3, 0.6], values=[REST, REST, [6, 12, -5]]),
    ]


def burst(path, place, shiver, rng):
    """The piece shakes, flies away in an arc, bounces once on the floor and stays there."""
    away = norm(a3(place[0], 0, place[2]) + 1e-4)
    speed, up = rng.uniform(0.5, 1.0), rng.uniform(1.6, 2.8)
    seconds = (up + math.sqrt(up * up + 2 * GRAVITY * (place[1] - FLOOR))) / GRAVITY
    flight = np.linspace(0, seconds, 8)[1:]
    arc = [(place + away * speed * t + a3(0, up * t - GRAVITY / 2 * t * t, 0)).tolist() for t in flight]
    landed = a3(*arc[-1])
    hop = [(landed + away * 0.08 + a3(0, 0.07, 0)).tolist(), (landed + away * 0.15).tolist()]
    end = BURST + seconds
    still = end + 0.17
    lying = [90 + 360 * rng.choice([-1, 0, 1]), rng.uniform(-160, 160), 0]
    tumbling = [lying[0] - 40, lying[1] * 0.9, 0]
    sizes = [[1, 1, 1], [1.06, 1.06, 1.06], [0.7, 0.7, 0.7], [0.62, 0.62, 0.62]]
    return [
        dict(path=path, property='position', times=SHIVER + [BURST + t for t in flight] + [end + 0.08, still], values=shiver + arc + hop),
        dict(path=path, property='rotation', times=[0, BURST, end, still], values=[REST, REST, tumbling, lying]),
        dict(path=path, property='scale', times=[0, BURST, end, still], values=sizes),
    ]
