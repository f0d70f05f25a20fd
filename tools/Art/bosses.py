"""The rulers of the five maps: heavy brow, yellow slit, teeth. They face left, toward the raiders.

Each is a rig of eight pictures on one canvas, from back to front: tail, far arm, far leg, body, near leg, near arm, jaw, head.
"""
import raptor
from kit import Picture, ellipse
from plants import FROND

GROUND, SIZE = (400, 600), (768, 640)
# The head was drawn alone, so it has a place and a size on the body.
HEAD_AT = (40, 30, 0, .66)


class Boss:
    def __init__(self, skin, ink, spikes, crest, claws=1., back=None, horns=False):
        self.skin, self.ink, self.spikes, self.crest, self.claws, self.back, self.horns = skin, ink, spikes, crest, claws, back, horns

    @property
    def dark(self):
        return self.skin[1], self.ink, self.skin[0]


SHARD = 'M-26 10C-22-24-8-56 14-86C24-50 28-18 26 10Z'
BOSSES = (
    Boss(('#4FA86E', '#2E7052', '#8AD69A'), '#1A3A30', 'fire', 'feather', 1.1),
    Boss(('#C98E52', '#8E5A38', '#EDBE84'), '#42281F', 'amber', 'mane', 2.3),
    Boss(('#D8573E', '#98302E', '#F59070'), '#4A1420', 'amber', 'spike', 1, 'sail'),
    Boss(('#4A7FC4', '#2C5090', '#8CB8EC'), '#182A50', 'ice', 'spike', 1.2, 'spikes', True),
    Boss(('#7B5A9E', '#4C3470', '#A582C6'), '#241535', 'teal', 'spike', 1.3, 'crystals', True))


def tail(p, b):
    p.solid('M470 250C560 250 660 220 742 120C754 240 700 370 580 410C530 420 480 400 470 330Z', b.skin, b.ink, 10, (-8, -24), (6, 14), outline='M500 249C580 246 664 214 742 120C754 240 700 370 580 410C560 414 540 414 520 410')
    p.line('M650 230L670 262M600 256L616 292M692 186L712 212', b.ink, 7, opacity=.55)
    if b.back in ('spikes', 'crystals'):
        for x, y, turn, k in ((590, 240, 10, .5), (648, 210, 24, .46), (700, 164, 36, .4)):
            p.solid(SHARD, b.spikes, b.ink, 8, (-6, -6), (4, 4), at=(x, y, turn, k))


def leg(p, b, far):
    d = ('M384 340C356 400 396 462 452 482C480 494 492 510 490 530L484 566C440 566 400 572 396 590C394 604 406 608 420 608H516C534 608 542 596 538 580L532 540C560 500 590 460 580 410C570 336 460 300 384 340Z' if not far else
         'M330 370C390 350 450 380 450 440C446 484 420 500 410 524L404 566C364 566 330 572 326 590C324 604 336 608 350 608H430C448 608 456 596 452 580L448 540C470 500 490 470 484 420Z')
    haunch = None if far else 'M398 446C416 466 434 476 452 482C480 494 492 510 490 530L484 566C440 566 400 572 396 590C394 604 406 608 420 608H516C534 608 542 596 538 580L532 540C560 500 590 460 580 410C577 388 566 368 548 354'
    p.solid(d, b.dark if far else b.skin, b.ink, 10, (-6, -20), (4, 12), outline=haunch)
    for x in ((402, 430, 460) if not far else (332, 358, 386)):
        p.solid(f'M{x - 10} 584C{x - 26} 590 {x - 34} 600 {x - 30} 610H{x + 6}Z', 'bone', b.ink, 6, (0, -5), (0, 3))


def arm(p, b, far):
    x = 30 if far else 0
    k = b.claws
    p.solid(f'M{330 - x} 320C{300 - x} 330 {270 - x} 356 {250 - x} 392C{240 - x} 412 {262 - x} 424 {278 - x} 410C{300 - x} 386 {330 - x} 380 {360 - x} 370Z', b.dark if far else b.skin, b.ink, 9, (-4, -12), (3, 7))
    for i, turn in enumerate((-34, -8, 18)):
        p.solid('M-9 0C-16 24-14 44-2 58C10 44 14 22 9 0Z', 'bone', b.ink, 7 if k < 2 else 8, (-4, -4), (2, 3), at=(250 + i * 13 - x, 402 + i * 5, turn + 24, k * .62))


def body(p, b):
    if b.back == 'sail':
        p.solid('M280 230C290 130 360 40 440 24C430 50 450 60 474 60C464 84 484 100 508 104C500 130 520 150 544 158C540 196 560 230 580 262L300 262Z', b.spikes, b.ink, 10, (-8, -18), (6, 10)).line('M330 240C340 170 376 100 420 60M390 240C400 180 430 130 464 96M450 240C460 200 480 170 506 144M500 246C512 226 524 206 540 192', b.ink, 6)
    if b.back in ('spikes', 'crystals'):
        for x, y, turn, k in ((330, 220, -14, .9), (392, 200, -4, 1.1), (456, 208, 8, 1.05), (514, 238, 20, .8)):
            p.solid(SHARD, b.spikes, b.ink, 9, (-6, -6), (4, 4), at=(x, y, turn, k))
    if b.crest in ('feather', 'mane'):
        for x, y, turn, k in ((320, 224, -20, .62), (362, 206, -8, .8), (408, 200, 2, .86), (454, 208, 14, .8), (500, 228, 26, .66)):
            p.solid(FROND, b.spikes, b.ink, 9, (-5, -8), (3, 5), at=(x, y, turn + 20, k * .66))
    d = 'M236 300C220 240 270 196 330 196C380 180 470 190 530 240C590 290 590 370 540 420C480 470 380 470 310 430C260 400 246 350 236 300Z'
    p.solid(d, b.skin, b.ink, 10, (-12, -34), (8, 20))
    p.fill('M252 340C300 380 400 400 520 392C500 430 430 456 380 452C310 446 262 400 252 340Z', '#FFFFFF', .22)
    p.line('M380 236L394 274M440 230L452 268M494 250L500 288', b.ink, 8, opacity=.55)


def jaw(p, b):
    p.group(HEAD_AT)
    p.solid('M150 330C190 340 260 350 330 326L440 330C430 400 360 452 260 452C190 452 136 430 118 394C108 366 124 334 150 330Z', b.skin, b.ink, 14, (-6, -22), (4, 10))
    p.fill('M96 300L338 286L330 352C270 380 190 384 136 372Z', '#5A1430').fill('M150 366C190 340 270 336 316 350C270 380 200 386 150 366Z', '#D24C6E')
    for x, y, k in ((150, 372, .8), (192, 382, .95), (238, 382, .9), (282, 372, .8)):
        p.solid('M-15 6L0-40L15 6Z', 'bone', b.ink, 8, (-4, -6), (0, 0), at=(x, y, 0, k))
    p.end()


def head(p, b, alone=False):
    """On the body the neck has no line and no shade, so that it can turn."""
    p.group(HEAD_AT)
    places = ((300, 112, -10, .9), (352, 116, 10, 1.15), (404, 148, 30, 1.25), (444, 204, 48, 1.15), (466, 268, 66, .95))
    for x, y, turn, k in places:
        if b.crest == 'spike':
            p.solid(SHARD, b.spikes, b.ink, 11, (-6, -6), (4, 4), at=(x, y, turn, k))
        else:
            p.solid(FROND, b.spikes, b.ink, 11, (-6, -8), (4, 5), at=(x, y, turn + (12 if b.crest == 'mane' else 0), k * (.9 if b.crest == 'mane' else .72)))
    d = ('M40 268C28 226 60 190 112 182C150 172 172 130 226 108C300 80 392 100 440 168C470 214 484 270 480 330C476 380 440 420 392 428C380 380 360 340 330 318C250 316 170 322 100 324C64 322 46 300 40 268Z')
    p.solid(d, b.skin, b.ink, 14, (-10, -30), (8, 18) if alone else (8, 0), outline=None if alone else 'M386 404C376 380 360 340 330 318C250 316 170 322 100 324C64 322 46 300 40 268C28 226 60 190 112 182C150 172 172 130 226 108C300 80 392 100 440 168C462 200 474 246 479 300')
    if not alone:
        p.fill('M386 404C376 372 366 344 350 326L420 250L476 290C484 350 450 420 392 428Z', b.skin[0])
    for x, y, k in ((76, 316, .95), (118, 320, 1.1), (164, 317, 1.15), (210, 314, 1.), (254, 313, .95), (296, 314, .8)):
        p.solid('M-17-4L1 50L17-6Z', 'bone', b.ink, 8, (-4, -6), (0, 0), at=(x, y, 0, k))
    if b.horns:
        p.solid('M250 140C240 100 252 60 290 40C300 70 304 104 306 140Z', 'bone', b.ink, 11)
    p.solid('M196 178C224 150 280 146 326 170L340 196C292 184 246 186 206 204Z', (b.skin[1], b.ink, b.skin[0]), b.ink, 11, (-3, -8), (3, 6))
    p.fill('M214 204C246 188 292 188 322 200C314 232 286 246 258 240C236 236 220 222 214 204Z', b.ink).fill('M226 208C252 196 288 196 310 204C302 226 282 234 260 230C244 226 232 218 226 208Z', '#FFD23A')
    p.fill('M262 200C272 208 272 222 264 230C254 222 254 208 262 200Z', b.ink).fill(ellipse(248, 208, 5, 4), '#FFFFFF')
    p.fill('M70 222C80 212 94 214 96 222C90 232 76 234 70 222Z', b.ink).line('M352 214L392 262M378 206L360 260', '#FFFFFF', 8, opacity=.55).line('M130 236C150 228 168 228 184 234M124 262C150 254 176 254 198 260', b.ink, 7)
    for x, y, r in ((404, 320, 15), (432, 356, 11), (410, 384, 9), (428, 290, 8)):
        p.solid(ellipse(x, y, r), b.spikes, b.ink, 6, (-3, -4), (0, 0))
    p.end()


PIECES = (('Tail', tail), ('ArmFar', lambda p, b: arm(p, b, True)), ('LegFar', lambda p, b: leg(p, b, True)), ('Body', body),
          ('LegNear', lambda p, b: leg(p, b, False)), ('ArmNear', lambda p, b: arm(p, b, False)), ('Jaw', jaw), ('Head', head))



def on_neck(draw, *more):
    def onto(p, b):
        p.group(HEAD_AT)
        draw(p, b, *more)
        p.end()
    return onto


def raptor_leg(p, b):
    leg(p, b, False)
    raptor.sickle(p, b)


# What the first ruler has of its own.
RAPTOR = dict(Tail=raptor.tail, ArmFar=lambda p, b: raptor.arm(p, b, True), Body=raptor.body, LegNear=raptor_leg, ArmNear=lambda p, b: raptor.arm(p, b, False), Jaw=on_neck(raptor.jaw), Head=on_neck(raptor.head))


def pieces(n):
    return [(name, RAPTOR.get(name, draw) if n == 0 else draw) for name, draw in PIECES]


def boss(p, n, at):
    """All pieces together."""
    p.group(at)
    for _, draw in pieces(n):
        draw(p, BOSSES[n])
    return p.end()


def make():
    for n, b in enumerate(BOSSES):
        for name, draw in pieces(n):
            p = Picture(f'boss/Boss{n}_{name}', size=SIZE, ground=GROUND)
            draw(p, b)
            p.save()
        p = Picture(f'boss/Raid_{n}_Icon', 'icon')
        p.group((-26, 2, 0, .66))
        for draw in (on_neck(raptor.jaw), on_neck(raptor.head, True)) if n == 0 else (jaw, lambda p, b: head(p, b, True)):
            draw(p, b)
        p.end().save()
        p = Picture(f'boss/UI_Raid_{n}')
        p.shadow(272, 428, 170, 30)
        boss(p, n, (0, 20, 0, .67)).save()
