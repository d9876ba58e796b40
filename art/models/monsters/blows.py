"""Clips for normal attacks. Each boss has its own, and always hits at 0.6 s."""
from moves import *

LUNGE = dict(footL=(0.03, 0.50, 0), soleL=(0, 6, 0), footR=(0.03, -0.30, 0.04), soleR=(-30, 14, 30))


def blow(drawn, struck, after):
    """The keys of an attack: draws back, waits, strikes, and follows through."""
    return [(0, STANCE), (0.34, drawn), (0.48, add(drawn, root=(0, -0.02, 0.03))), (0.60, struck), (0.72, after), (0.88, after), (1.30, STANCE)]


# ---------------------------------------------------------------- the candle lord: a blow with the back of his burning hand
_FIRE = stance(
    root=(0, -0.08, -0.04), lean=(-2, 0, -20), back=(8, 0, -46), gaze=(2, 6, 4), face=(12, 0, 0),
    handL=(-0.24, 0.42, 1.78), palmL=(0, -20, 10), armL=(0, 90), handR=(0.10, -0.24, 1.22), armR=(0, 60),
)  # fmt: skip
_SLAPPED = stance(
    root=(0, 0.22, -0.16), lean=(10, 0, 16), back=(20, 0, 40), gaze=(2, -8, 0), face=(34, 0, 0),
    handL=(0.66, 0.94, 1.34), palmL=(0, 46, -4), armL=(0, 60), handR=(0.10, -0.24, 1.22), armR=(0, 60), **LUNGE,
)  # fmt: skip
BACKHAND = blow(_FIRE, _SLAPPED, add(_SLAPPED, handL=(0.36, -0.34, -0.08), back=(0, 0, 12)))

# ---------------------------------------------------------------- the listener: spreads both claws and closes them
_WINGS = stance(
    root=(0, -0.06, -0.06), lean=(5, 0, 0), back=(34, 0, 0), gaze=(4, 0, 0), face=(30, 30, -16),
    hand=(0.98, -0.06, 1.76), palm=(0, 36, -6), arm=(0, 60),
)  # fmt: skip
_SHUT = stance(
    root=(0, 0.26, -0.20), lean=(12, 0, 0), back=(40, 0, 0), gaze=(6, 0, 0), face=(6, -10, 20),
    handL=(0.10, 0.98, 1.30), handR=(0.10, 0.98, 1.16), palm=(0, -16, 26), arm=(0, 60), **LUNGE,
)  # fmt: skip
EMBRACE = blow(_WINGS, _SHUT, add(_SHUT, hand=(-0.16, -0.22, -0.06), back=(4, 0, 0)))

# ---------------------------------------------------------------- the stilt walker: swings the burning stick with his whole body
_WOUND = stance(
    root=(0, -0.06, 0), lean=(-4, 0, 34), back=(2, 0, 52), gaze=(2, 0, -6), face=(20, 0, 0),
    handL=(0.80, -0.30, 1.80), palmL=(0, 20, 34), armL=(0, 66), handR=(0.40, 0.62, 1.56), armR=(0, 60),
)  # fmt: skip
_SWUNG = stance(
    root=(0, 0.20, -0.10), lean=(8, 0, -22), back=(16, 0, -42), gaze=(4, 16, 0), face=(36, 0, 0),
    handL=(0.06, 1.06, 1.28), palmL=(0, -10, 34), armL=(0, 50), handR=(0.86, -0.10, 1.70), armR=(0, 60), **LUNGE,
)  # fmt: skip
SWING = blow(_WOUND, _SWUNG, add(_SWUNG, handL=(-0.40, -0.36, -0.10), lean=(0, 0, -14), back=(0, 0, -14)))

# ---------------------------------------------------------------- the doll maker: threads pull both arms up, and release them
_PULLED = stance(
    root=(0, -0.04, 0.0), lean=(-6, 0, 0), back=(-12, 0, 0), gaze=(-12, 20, 0), face=(30, 0, 0),
    handL=(0.34, 0.10, 2.42), handR=(0.34, 0.10, 2.42), palm=(0, -50, 6), arm=(0, 40, 10),
)  # fmt: skip
_DROPPED = stance(
    root=(0, 0.18, -0.34), lean=(22, 0, 0), back=(52, 0, 0), gaze=(20, -16, 0), face=(4, 0, 0),
    handL=(0.22, 1.00, 0.86), handR=(0.22, 1.00, 0.86), palm=(0, 10, 4), arm=(0, 30), **LUNGE,
)  # fmt: skip
HAMMER = blow(_PULLED, _DROPPED, add(_DROPPED, hand=(0.04, -0.20, -0.20), gaze=(6, 30, 0)))

# ---------------------------------------------------------------- the seer: crouches, and rips upward with the free claw
_CROUCHED = stance(
    root=(0, -0.10, -0.34), lean=(16, 0, -20), back=(46, 0, -36), gaze=(2, 0, 10), face=(4, 0, 0),
    handL=(0.56, 0.62, 1.40), palmL=(60, 10, 6), handR=(0.52, -0.20, 0.66), palmR=(40, 10, 8), armR=(0, 40),
)  # fmt: skip
_RIPPED = stance(
    root=(0, 0.22, -0.06), lean=(2, 0, 16), back=(4, 0, 38), gaze=(-6, -10, 0), face=(44, 0, 0),
    handL=(0.80, -0.10, 1.40), palmL=(40, 20, 6), handR=(0.04, 0.98, 1.66), palmR=(60, 30, 12), armR=(0, 40), **LUNGE,
)  # fmt: skip
UPPERCUT = blow(_CROUCHED, _RIPPED, add(_RIPPED, handR=(-0.04, -0.40, 0.52), back=(-8, 0, 8), gaze=(-8, 0, 0)))
