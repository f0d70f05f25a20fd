"""What creatures wear: every skin has a head, a body and a leg part, and players mix them.

The rarity of a part decides its materials and how much there is of it, the set decides the mark.
Parts sit on fixed seats, so that all combinations fit: the band over the brow, the collar, the cuff.
"""
import math

from creature import NEAR_LIMBS
from festive import FESTIVE
from kit import MATERIALS, SPARK, Picture, ellipse
from marks import MARKS, height

BROW = 'M252 108C300 76 386 72 438 114L447 140C392 100 310 100 258 132Z'
CREST_BROW = ('M206 88C238 106 268 92 300 78C350 62 414 74 446 130C452 142 450 148 440 142C400 104 326 96 282 116'
              'C256 128 226 128 200 120C190 108 194 92 206 88Z')
CROWN = 'M236 110C268 118 300 86 346 82C396 80 430 100 448 140C402 106 346 104 308 118C280 130 252 130 236 110Z'
HELM = ('M198 92C226 110 262 104 296 82C350 56 426 68 454 142C440 124 412 111 384 111C348 112 326 138 321 172'
        'C304 182 268 170 248 148C224 140 196 126 188 110C186 100 190 92 198 92Z')
COLLAR = 'M244 226C272 270 340 282 384 270C392 282 390 296 382 306C330 318 262 300 232 256C232 244 236 232 244 226Z'
CUFF = 'M228 376C248 392 288 396 308 386C312 396 306 412 298 420C278 426 256 422 240 414C230 402 226 388 228 376Z'
GREAVE = 'M224 366C250 382 290 382 314 366C318 388 306 406 304 424C284 436 260 436 244 424C246 406 228 392 224 366Z'
# On the band, on the collar and along the back.
FAN = {1: ((338, 84, 6, 1.1),), 2: ((330, 84, -30, .95), (346, 84, 30, .8)), 3: ((306, 92, -26, .8), (340, 82, 0, 1.02), (374, 88, 24, .76)),
       4: ((280, 98, -36, .74), (314, 86, -16, .96), (350, 80, 4, .96), (386, 90, 24, .7)),
       5: ((268, 102, -40, .78), (300, 90, -20, 1), (336, 82, -2, 1.14), (372, 84, 16, .96), (402, 98, 34, .68))}
COLLAR_SEATS = ((246, 250, 214, .62), (268, 272, 200, .72), (300, 288, 190, .78), (334, 295, 182, .78), (366, 292, 172, .7))
BACK = ((98, 262, 36, .5), (126, 280, 20, .66), (160, 290, 4, .82), (198, 286, -16, .9), (230, 264, -42, .74))
INK = dict(N='leaf', R='warm', E='cold', U='cold', L='fire')


class Wear:
    """One set in the materials of one rarity."""

    def __init__(self, mark, tier, natural='leaf', crystal='teal', element='fire'):
        self.mark, self.tier = MARKS[mark], tier
        self.main, self.accent, self.band = dict(
            N=(natural, 'wood' if natural != 'wood' else 'thatch', 'wood'), R=('bone', crystal, 'hide'),
            E=(crystal, 'bone', 'bone'), U=(crystal, 'gold', 'metal'), L=(element, 'gold', 'gold'))[tier]
        self.gem = dict(E=crystal, U=crystal, L='red' if element not in ('red', 'fire') else 'teal').get(tier, crystal)
        natural_ink = 'warm' if natural in ('wood', 'mud', 'thatch') else 'leaf'
        self.ink = dict(N=natural_ink, R='warm', E='purple' if crystal in ('purple', 'pink') else 'cold', U='cold',
                        L=dict(fire='fire', amber='fire', red='fire', pink='purple', purple='purple').get(element, 'cold'))[tier]

    def piece(self, p, x, y, turn=0, k=1, flip=False):
        if abs(turn) < 90:
            k = min(k, (y - 8) / (height(self.mark) * math.cos(math.radians(turn)) + 6))
        at = (x, y, turn, k, flip)
        for kind, d in self.mark:
            if kind == 's':
                p.solid(d, self.main, self.ink, 7.5, (0, -5), (0, 4), at=at)
            elif kind == 'a':
                p.solid(d, self.accent, self.ink, 6, (0, -4), (0, 3), at=at)
            elif kind == 'u':
                p.line(d, self.ink, 15, at).fill(d, self.main, at=at)
            elif kind == 'l':
                p.line(d, self.ink, 4.5, at)
            else:
                p.fill(d, MATERIALS[self.main][2], .85, at)

    def jewel(self, p, x, y, k=1):
        at = (x, y, 0, k)
        p.solid('M0-15L13 0L0 17L-13 0Z', self.gem, self.ink, 5, (0, 0), (0, 0), at=at).fill('M0-11L-9 0L0 3Z', MATERIALS[self.gem][2], at=at)


def cord(p, d, c, ink):
    p.line(d, ink, 17).line(d, c, 7)


def head(p, w, look):
    """`look` varies the number and the place of the pieces between sets of one rarity."""
    if w.tier == 'N':
        if look % 3:
            cord(p, 'M250 116C300 86 388 84 441 124', w.band, w.ink)
        for x, y, turn, k in FAN[look % 3 + 1]:
            w.piece(p, x, y, turn, k * (1.22 if look % 3 == 0 else 1.06))
    elif w.tier == 'R':
        for x, y, turn, k in FAN[3 + look % 2]:
            w.piece(p, x, y, turn, k * 1.02)
        p.solid(BROW, w.band, w.ink)
        stitches = 'M282 105l9 12M312 95l6 13M344 92l3 13M376 94v13M406 104l-3 12' if look % 3 else 'M276 112l12-8M304 104l12-8M334 99l12-4M366 98l12 2M398 104l11 6'
        p.line(stitches, '#FFF1D0', 5)
        if look % 2:
            for x, y in ((258, 122), (262, 142)):
                p.solid(ellipse(x, y, 8), w.accent, w.ink, 5, (0, -3), (0, 2))
    elif w.tier == 'E':
        for x, y, turn, k in FAN[4 + look % 2]:
            w.piece(p, x, y, turn, k * 1.1)
        p.solid(CREST_BROW, w.band, w.ink, up=(0, -9))
        w.jewel(p, 344, 92, .9)
        p.fill(ellipse(424, 116, 7) + ellipse(232, 106, 6), MATERIALS[w.main][1])
    elif w.tier == 'U':
        for x, y, turn, k in ((216, 98, -52, .72), (252, 100, -40, .9), (290, 84, -24, 1.08), (330, 70, -8, 1.14), (370, 68, 10, .98), (406, 82, 28, .74)):
            w.piece(p, x, y, turn, k)
        p.solid(HELM, w.band, w.ink, up=(0, -12), down=(0, 8))
        p.line('M206 104C246 122 276 112 306 94C352 74 408 84 436 114', w.ink, 5).solid('M290 150C274 124 280 96 300 84C318 96 324 122 306 152Z', 'gold', w.ink, 6)
        w.jewel(p, 300, 118, .9)
        for x, y in ((232, 128), (256, 138), (338, 126), (428, 108)):
            p.fill(ellipse(x, y, 4.5), INK_HEX)
    else:
        mane(p, w, look)


INK_HEX = '#1F3A5A'


def mane(p, w, look):
    """Crowns of the highest rank: horns, antlers or petals behind, five pieces, gold and a gem."""
    p.glow(330, 58, 150, 58, MATERIALS[w.main][2], .7)
    if look == 0:
        p.solid('M304 112C262 124 196 106 152 28C150 18 160 16 166 22C204 58 252 64 292 74Z', 'gold', w.ink, up=(0, -9)).line('M250 70C242 86 242 98 246 112M212 53C204 66 202 76 206 88', w.ink, 5)
    elif look == 1:
        for x, y, turn, k in ((230, 104, -66, 1.25), (252, 94, -42, 1.3), (286, 84, -20, 1.3), (332, 78, 2, 1.3), (378, 84, 22, 1.2), (412, 98, 42, 1)):
            p.solid('M0 10C-30-6-32-32 0-46C32-32 30-6 0 10Z', ('pink', 'purple', 'pink', 'purple', 'pink', 'purple')[int(turn) % 6], 'purple', 7, (0, -6), (0, 5), at=(x, y, turn, k))
    elif look == 2:
        for turn in range(-84, 66, 21):
            p.solid('M-12 0L0-74L12 0Z', 'gold', w.ink, 7, (0, -4), (0, 3), at=(326 + turn * .9, 92 + abs(turn + 10) * .12, turn, .94 if turn % 2 else .78))
    else:
        for x, y, turn, k, flip in ((296, 104, -58, 1.5, False), (262, 104, -84, 1.25, False)):
            p.solid('M0 8C-30-8-34-50-6-84C-4-66 6-58 10-44C18-50 20-60 18-70C40-44 32-4 0 8Z', 'purple', 'purple', 7, (0, -6), (0, 5), at=(x, y, turn, k, flip))
            p.solid('M0 4C-18-8-20-34-4-56C2-40 14-30 12-14C10-4 6 2 0 4Z', 'teal', 'purple', 5, (0, -4), (0, 3), at=(x, y, turn, k * .9, flip))
    for x, y, turn, k in FAN[5]:
        w.piece(p, x, y, turn, k * (1 if look != 1 else .62))
    p.solid(CROWN, 'gold', w.ink)
    w.jewel(p, 344, 94, .95)
    for x, y in ((410, 112), (288, 113)):
        p.solid(ellipse(x, y, 7), w.gem, w.ink, 4, (0, -3), (0, 2))
    for x, y, k in ((206, 40, .5), (424, 52, .44), (270, 26, .36)):
        p.fill(SPARK, '#FFFFFF', at=(x, y, 0, k))


def body(p, w, look):
    if w.tier == 'N':
        for x, y, turn, k in COLLAR_SEATS:
            w.piece(p, x, y, turn, k * .96)
        cord(p, 'M238 232C262 282 336 300 382 284', w.band, w.ink)
    elif w.tier == 'R':
        if look % 2:
            p.solid('M222 262C196 282 160 290 130 284C128 306 146 326 172 330C206 334 240 318 256 292Z', 'hide', w.ink, up=(0, -10)).line('M146 298l10 10M168 304l8 12M194 304l4 13M218 296l2 13', '#FFF1D0', 5)
        for x, y, turn, k in COLLAR_SEATS[1:]:
            w.piece(p, x, y, turn, k * 1.06)
        cord(p, 'M238 232C262 282 336 302 382 286', w.band, w.ink)
        for x, y in ((286, 282), (352, 294)):
            p.solid(ellipse(x, y, 8), w.accent, w.ink, 5, (0, -3), (0, 2))
    elif w.tier == 'E':
        for x, y, turn, k in BACK:
            w.piece(p, x, y, turn, k * 1.04)
        p.solid(COLLAR, w.band, w.ink, up=(0, -9))
        w.jewel(p, 322, 292, 1.1)
        p.fill(ellipse(266, 266, 5) + ellipse(366, 290, 5), MATERIALS[w.main][1])
    elif w.tier == 'U':
        for x, y, turn, k in BACK:
            w.piece(p, x, y - 4, turn, k * 1.16)
        for x, y, turn, k in ((98, 258, 36, .62), (126, 276, 20, .82), (162, 286, 2, 1), (200, 280, -20, 1.1), (232, 254, -46, 1)):
            at = (x, y, turn, k)
            p.solid('M-30-6C-12-14 12-14 30-6C32 26 18 48 0 60C-18 48-32 26-30-6Z', 'metal', w.ink, up=(0, -9), at=at).line('M-12 10C-4 7 4 7 12 10', w.ink, 4.5, at)
        p.solid('M60 216C72 216 88 226 92 240L70 258C58 250 52 234 60 216Z', 'gold', w.ink, 7)
        p.solid(COLLAR, 'metal', w.ink, up=(0, -9)).solid('M294 270L350 282L338 318L316 330L296 308Z', 'gold', w.ink, 6)
        w.jewel(p, 320, 300, .9)
    else:
        wings(p, w, look)
        p.solid(COLLAR, 'gold', w.ink, up=(0, -8))
        w.jewel(p, 324, 292, 1.15)
        for x, y in ((262, 262), (288, 280), (362, 290)):
            p.solid(ellipse(x, y, 6), w.gem, w.ink, 4, (0, -2), (0, 2))


DRAGON = 'M272 300C250 252 206 206 132 176C140 194 140 208 134 220C114 214 96 216 80 226C100 236 108 250 108 264C96 268 86 278 82 292C112 286 132 298 144 314C162 302 182 304 198 318C224 332 252 328 272 300Z'
CLOUDY = 'M272 300C262 270 244 236 214 222C206 192 166 184 150 206C124 192 94 210 100 238C76 244 70 274 92 286C90 310 118 322 136 308C152 328 184 326 196 310C222 326 256 324 272 300Z'
FINNED = 'M272 302C264 240 214 180 140 160C156 178 156 192 146 200C124 188 100 190 84 200C104 212 110 226 104 236C88 234 72 242 64 256C88 260 98 270 98 284C90 292 86 302 88 316C114 304 134 308 150 320C172 306 190 308 204 322C230 334 256 328 272 302Z'


def feathers(p, ink, rows):
    for material, places in rows:
        for x, y, turn, k in places:
            at = (x, y, turn, k)
            p.solid('M0 8C-17-4-20-62 0-92C20-62 17-4 0 8Z', material, ink, 7, (0, -6), (0, 5), at=at).line('M0-6V-58', ink, 4, at)


def wings(p, w, look):
    light = MATERIALS[w.main][2]
    p.glow(134, 214, 128, 92, light, .6)
    if look == 0:
        p.solid(DRAGON, w.main, w.ink, up=(0, -12), down=(0, 8)).line('M262 294C232 258 196 226 152 198M256 300C220 276 170 250 112 230M250 306C214 300 164 292 112 286', w.ink, 6).line('M268 292C246 250 206 216 150 192', 'gold', 9)
    elif look == 1:
        for x, y, turn, k in ((150, 216, -24, 1), (112, 246, -58, 1), (104, 286, -92, .86), (196, 214, 4, .8)):
            w.piece(p, x, y, turn, k)
        p.solid(CLOUDY, 'night', w.ink, up=(0, -14), down=(0, 9)).line('M118 262C124 246 142 244 150 256M176 236C188 226 204 232 206 246', '#8A84AA', 6)
        p.solid('M6-72L-22-26L-5-28L-12 6L24-40L7-38L20-72Z', 'amber', w.ink, 7, at=(176, 314, 18, .86))
    elif look == 2:
        feathers(p, w.ink, (('fire', ((226, 296, -78, 1.28), (222, 290, -62, 1.42), (224, 280, -46, 1.42), (232, 270, -30, 1.26))), ('gold', ((236, 300, -84, .94), (236, 294, -66, 1.02), (240, 286, -48, .98), (246, 278, -30, .86)))))
    elif look == 3:
        p.solid(FINNED, w.main, w.ink, up=(0, -12), down=(0, 8)).line('M262 294C236 250 200 212 156 184M256 300C214 270 164 236 108 212M250 306C206 290 150 276 96 262M246 312C212 308 170 304 122 304', light, 7)
        for x, y, r in ((140, 200, 6), (122, 244, 7), (150, 292, 5), (190, 232, 5)):
            p.fill(ellipse(x, y, r), '#FFFFFF', .9)
    else:
        feathers(p, 'purple', (('purple', ((220, 300, -88, 1.4), (214, 292, -72, 1.56), (214, 282, -56, 1.62), (220, 272, -40, 1.54), (232, 262, -24, 1.3))),
                               ('pink', ((230, 304, -92, 1.06), (226, 296, -74, 1.18), (228, 286, -56, 1.2), (236, 276, -38, 1.08))), ('gold', ((242, 304, -88, .7), (240, 296, -66, .78), (246, 286, -44, .74)))))
    for x, y, k in ((88, 178, .5), (128, 150, .4), (66, 230, .36)):
        p.fill(SPARK, '#FFFFFF', at=(x, y, 0, k))


def leg(p, w, look):
    if w.tier == 'N':
        for x, y, turn in ((250, 404, -160), (277, 408, 172)):
            w.piece(p, x, y, turn, .5)
        cord(p, 'M240 394C256 406 282 408 298 402', w.band, w.ink)
    elif w.tier == 'R':
        p.solid(CUFF, w.band, w.ink)
        p.line('M250 392l14 18M266 394l-14 14M278 395l12 17M292 394l-12 16' if look % 2 else 'M246 396l6 16M264 400l4 16M284 400l1 16', '#FFF1D0', 5)
        w.piece(p, 234, 398, -58, .42)
    elif w.tier == 'E':
        w.piece(p, 236, 396, -60, .5)
        p.solid('M228 372C250 384 288 384 310 374C314 390 306 404 302 420C286 430 262 430 246 420C248 406 232 392 228 372Z', w.band, w.ink, up=(0, -9))
        w.jewel(p, 276, 400, .95)
    elif w.tier == 'U':
        w.piece(p, 230, 390, -62, .62)
        p.solid(GREAVE, 'metal', w.ink, up=(0, -10)).solid('M248 374C262 380 282 380 296 374L290 410L272 424L254 410Z', 'gold', w.ink, 6)
        w.jewel(p, 272, 398, .8)
    else:
        for x, y, turn, k in ((234, 396, -74, .62), (232, 410, -96, .5), (240, 382, -48, .56)):
            w.piece(p, x, y, turn, k)
        p.solid(GREAVE, 'gold', w.ink, up=(0, -9)).line('M232 382C254 394 290 394 310 382', w.ink, 5)
        w.jewel(p, 272, 408, 1)


# id: rarity of body, head and leg; mark; natural material; crystal; element
SETS = {
    1: ('RNR', 'feather', 'thatch', 'red'), 2: ('URN', 'hammer', 'mud', 'amber'), 3: ('UUR', 'fin', 'leaf', 'blue'), 4: ('EUU', 'moth', 'leaf', 'purple'),
    5: ('LLE', 'flame', 'leaf', 'red', 'fire'), 6: ('NNN', 'leaf', 'leaf'), 7: ('EEN', 'coral', 'mud', 'pink'), 8: ('EUR', 'moon', 'leaf', 'amber'),
    9: ('RUN', 'arrowhead', 'wood', 'green'), 10: ('NRR', 'fish', 'pine', 'blue'), 11: ('EEE', 'shard', 'leaf', 'teal'), 12: ('RRN', 'tooth', 'mud', 'red'),
    13: ('RER', 'comb', 'leaf', 'amber'), 14: ('RRN', 'drum', 'wood', 'teal'), 15: ('EEU', 'beetle', 'leaf', 'green'), 16: ('ELU', 'tulip', 'leaf', 'pink', 'pink'),
    17: ('EUE', 'frost', 'leaf', 'ice'), 18: ('RUR', 'horn', 'leaf', 'purple'), 19: ('LEL', 'bolt', 'leaf', 'amber', 'amber'), 20: ('RER', 'scallop', 'leaf', 'pink'),
    21: ('NNN', 'acorn', 'mud'), 22: ('ENE', 'seastar', 'thatch', 'red'), 23: ('RNN', 'reed', 'wood', 'green'), 24: ('NNN', 'mushroom', 'thatch'),
    25: ('NNN', 'pebble', 'mud'), 26: ('NEN', 'clover', 'pine', 'green'), 27: ('NNN', 'cone', 'wood'), 28: ('ENU', 'eyefeather', 'grass', 'blue'),
    29: ('NER', 'berry', 'pine', 'purple'), 30: ('NRN', 'knob', 'thatch', 'amber'), 31: ('NRR', 'claw', 'wood', 'purple'), 32: ('LLE', 'ray', 'leaf', 'amber', 'amber'),
    33: ('LEL', 'wave', 'leaf', 'blue', 'teal'), 34: ('NNN', 'daisy', 'grass'), 35: ('NNN', 'fern', 'pine'), 36: ('NNN', 'wheat', 'thatch'), 37: ('NNN', 'cactus', 'leaf'),
    38: ('RRR', 'antler', 'leaf', 'green'), 39: ('RRR', 'paddle', 'leaf', 'teal'), 40: ('RRR', 'owl', 'leaf', 'amber'), 41: ('EEE', 'plate', 'leaf', 'purple'),
    42: ('EEE', 'prism', 'leaf', 'pink'), 43: ('UUU', 'blade', 'leaf', 'red'), 44: ('LLL', 'plume', 'leaf', 'purple', 'purple')}
RADIANT = {5: 0, 19: 1, 32: 2, 33: 3, 44: 4}
CROWNED = {5: 0, 16: 1, 32: 2, 44: 3}


def worn(n):
    """The drawing functions of body, head and leg."""
    if n in FESTIVE:
        return FESTIVE[n]
    tiers, mark, *materials = SETS[n]

    def part(draw, tier, special):
        return lambda p: draw(p, Wear(mark, tier, *materials), special.get(n, 0) if tier == 'L' else n)
    return part(body, tiers[0], RADIANT), part(head, tiers[1], CROWNED), part(leg, tiers[2], {})


def make():
    for n in list(SETS) + list(FESTIVE):
        for name, draw in zip(('Body', 'Head', 'Leg'), worn(n)):
            p = Picture(f'SkinSet/{name}-{n}', 'skin')
            draw(p)
            p.save()
            p = Picture(f'creature/skin/UI_Skin_{name}_{n}', 'skin')
            if name == 'Body':
                p.define(NEAR_LIMBS.rstrip()).group(mask='near')
            draw(p)
            if name == 'Body':
                p.end()
            p.save()
