"""The gambler's servant: a hat, a grin, and a playing card as its body."""
from cardhead import *
from cloth import *
from limbs import *
from servant import *

servant = Servant('r_3004_1')
B = servant.bones
servant.put_head(face(np.random.RandomState(14), 700, 320, 10) + hat(0.24, 0.045))
coat = [(0.050, 0.345), (0.072, 0.37), (0.070, 0.43), (0.060, 0.50), (0.066, 0.56), (0.060, 0.61), (0.036, 0.65)]
servant.put(torso(B, 'coat', coat, 12, depth=0.75, hump=0.015))
for y, suit in ((-0.075, 0), (0.080, 1)):  # one card at the front and one at the back, like a sandwich board
    for sheet in card((0, y, 0.430), (0, 0.02, 1), (0, y, 0), 0.370, suit):
        chest = sstep(0.40, 0.60, sheet.V[:, 2])
        servant.put(sheet.weights({'Bip001 Spine1': chest, 'Bip001 Pelvis': 1 - chest}))
for i in range(5):  # a collar of cards
    a = math.radians((i - 2) * 34)
    out = a3(math.sin(a), 0.25, math.cos(a) * 0.8)
    for sheet in card(a3(0, 0.045, 0.640) + out * 0.115, out, (0, -1, 0.3), 0.12, i % 4):
        servant.put(sheet.bone('Bip001 Spine1'))
servant.put_pairs(
    sleeve(B, [0.028, 0.046, 0.044, 0.030, 0.022, 0.024, 0.022, 0.018, 0.020], columns=6),
    claw_hand(SERVANT, 420, 1.1, 1.05),
    leg(B, [0.020, 0.036, 0.036, 0.028, 0.022, 0.024, 0.022, 0.018, 0.018], columns=6),
    pointed_shoe(B, 170, curl=1.0),
)

servant.shine('Bip001 Spine', 'cardlight', 0.6, [0.40, 0.09, 0.03], 0.06, position=[0, 0.0, 0.12])
servant.light_floor(1.9, [0.22, 0.05, 0.02], 0.06)
servant.save(
    dict(
        on_head(HEAD_BRUSHES),
        card=paint_card,
        cardback=paint_back,
        coat=DARK,
        sleeve=DARK,
        claw=tipped(HAND, '#8c0f24', 0.28, 0.34),
        leg=DARK,
        shoe=plain(('#6e1226', 'ink', '#c0606a')),
    ),
    dict(on_head(HEAD_GLOW), card=glow_card),
)
