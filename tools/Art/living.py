"""The two skins that never stand still: aurora and lava, 15 pictures each that lead back into the first.

Only the element moves. The metal that holds it is the same in every picture.
"""
import math

from creature import NEAR_LIMBS
from kit import SPARK, Picture, ellipse

FRAMES = 15
CROWN = 'M236 110C268 118 300 86 346 82C396 80 430 100 448 140C402 106 346 104 308 118C280 130 252 130 236 110Z'
COLLAR = 'M240 228C268 274 340 290 384 274C392 286 390 296 382 306C330 318 262 300 232 256C232 244 236 234 240 228Z'
CUFF = 'M224 370C250 384 290 384 314 370C318 390 306 406 304 422C284 434 260 434 244 422C246 406 228 392 224 370Z'


def wave(t, shift=0):
    return math.sin(math.tau * (t + shift))


def smooth(points):
    """One soft line through all points."""
    d = f'M{points[0][0]:.0f} {points[0][1]:.0f}'
    for i in range(len(points) - 1):
        a, b, c, e = points[max(i - 1, 0)], points[i], points[i + 1], points[min(i + 2, len(points) - 1)]
        d += f'C{b[0] + (c[0] - a[0]) / 6:.0f} {b[1] + (c[1] - a[1]) / 6:.0f} {c[0] - (e[0] - b[0]) / 6:.0f} {c[1] - (e[1] - b[1]) / 6:.0f} {c[0]:.0f} {c[1]:.0f}'
    return d


def ribbon(x, y, turn, length, width, t, shift, swing=16):
    """A band of light, fixed at its foot, with a wave running to its tip."""
    a = math.radians(turn)
    along, across = (math.sin(a), -math.cos(a)), (math.cos(a), math.sin(a))
    left, right = [], []
    for i in range(7):
        s = i / 6
        offset = swing * s * wave(-t + s * .9, shift)
        half = width * (.55 + .6 * math.sin(math.pi * min(s * 1.1, 1))) * (1 - s ** 3) / 2 + .5
        cx, cy = x + along[0] * length * s + across[0] * offset, y + along[1] * length * s + across[1] * offset
        left.append((cx - across[0] * half, cy - across[1] * half))
        right.append((cx + across[0] * half, cy + across[1] * half))
    return smooth(left + right[::-1]) + 'Z'


def lights(p, t, ribbons):
    for i, (x, y, turn, length, width, c) in enumerate(ribbons):
        d = ribbon(x, y, turn, length, width, t, i * .17)
        p.line(d, 'cold', 14).fill(d, c).fill(ribbon(x, y, turn, length * .8, width * .4, t, i * .17), '#FFFFFF', .55)


def twinkle(p, t, places):
    for i, (x, y, k) in enumerate(places):
        size = k * (.45 + .55 * (1 + wave(t, i * .29)) / 2)
        p.fill(SPARK, '#FFFFFF', at=(x, y, 0, round(size, 2)))


MINT, SKY, VIOLET, ROSE = '#7CFFD8', '#6FC4FF', '#B48AFF', '#FF9AD8'


def jewel(p, x, y, c, ink, t, k=1):
    p.solid('M0-15L13 0L0 17L-13 0Z', c, ink, 5, (0, 0), (0, 0), at=(x, y, 0, k)).fill('M0-11L-9 0L0 3Z', '#FFFFFF', round(.6 + .4 * wave(t), 2), (x, y, 0, k))


def aurora_head(p, t):
    p.glow(320, 62, 170, 62, MINT, .6 + .15 * wave(t))
    lights(p, t, ((276, 108, -64, 118, 42, VIOLET), (292, 100, -42, 98, 40, SKY), (392, 96, 34, 70, 30, VIOLET), (368, 94, 16, 68, 34, SKY), (338, 94, -2, 70, 40, MINT), (308, 98, -22, 78, 40, ROSE)))
    p.solid(CROWN, 'ice', 'cold')
    jewel(p, 344, 95, 'teal', 'cold', t)
    twinkle(p, t, ((216, 40, .6), (426, 44, .6), (252, 22, .5), (390, 20, .5)))


def aurora_body(p, t):
    p.glow(150, 230, 140, 110, MINT, .55 + .15 * wave(t))
    lights(p, t, ((262, 304, -92, 172, 46, VIOLET), (262, 300, -76, 190, 50, SKY), (262, 294, -60, 190, 50, MINT), (262, 286, -44, 168, 46, ROSE), (264, 278, -28, 126, 38, VIOLET)))
    p.solid(COLLAR, 'ice', 'cold')
    jewel(p, 324, 292, 'teal', 'cold', t, 1.15)
    twinkle(p, t, ((96, 196, .7), (64, 250, .5), (140, 148, .6), (190, 130, .4)))


def aurora_leg(p, t):
    lights(p, t, ((246, 404, -100, 56, 22, VIOLET), (246, 396, -74, 62, 24, MINT), (248, 388, -48, 50, 20, SKY)))
    p.solid(CUFF, 'ice', 'cold', up=(0, -9))
    jewel(p, 272, 404, 'teal', 'cold', t)


def flame(p, x, y, turn, k, t, shift):
    """A tongue of fire that leans and stretches."""
    lean, tall = 10 * wave(t, shift), 1 + .14 * wave(t, shift + .3)
    h = -72 * tall
    at = (x, y, turn, k)
    p.solid(f'M-18 8C-34-12-{16 - lean * .3:.0f}-32 {-10 + lean * .4:.0f} {h * .66:.0f}C{lean * .5:.0f} {h * .56:.0f} {4 + lean * .4:.0f} {h * .44:.0f} 4 {h * .36:.0f}'
            f'C{12 + lean * .5:.0f} {h * .5:.0f} {12 + lean * .8:.0f} {h * .72:.0f} {6 + lean:.0f} {h:.0f}C{30 + lean * .6:.0f} {h * .74:.0f} 36-18 18 8Z', 'fire', 'fire', 8, (0, -4), (0, 0), at=at)
    p.fill(f'M-9 6C-16-8-5-16 {-4 + lean * .2:.0f} {h * .4:.0f}C4 {h * .3:.0f} 6-14 7-10C11-16 {12 + lean * .4:.0f} {h * .34:.0f} {11 + lean * .5:.0f} {h * .5:.0f}C22-20 20-4 9 6Z', '#FFE27A', at=at)


def vein(p, d, t, shift=0, w=7):
    heat = (1 + wave(t, shift)) / 2
    p.line(d, '#D23A22', w + 3).line(d, ('#FF8A2A', '#FF9C34', '#FFB03E', '#FFC650', '#FFDC6A')[min(int(heat * 5), 4)], w - 2)


def lava_head(p, t):
    p.glow(320, 62, 164, 62, '#FF9A3A', .7 + .15 * wave(t))
    p.solid('M304 112C262 124 196 106 152 28C150 18 160 16 166 22C204 58 252 64 292 74Z', 'night', 'fire', up=(0, -9))
    vein(p, 'M178 44C206 76 240 90 280 92', t)
    for i, (x, y, turn, k) in enumerate(((256, 104, -34, .76), (290, 92, -18, .88), (330, 86, 0, .92), (368, 86, 14, .8), (400, 96, 28, .62))):
        flame(p, x, y, turn, k, t, i * .23)
    p.solid(CROWN, 'night', 'fire')
    vein(p, 'M262 116C290 108 304 96 324 92M364 92C390 94 412 104 430 118', t, .3, 6)
    jewel(p, 344, 95, 'amber', 'fire', t)
    ember = ((214, 36, 0), (420, 40, .3), (270, 30, .6), (396, 22, .8))
    for x, y, shift in ember:
        rise = (t + shift) % 1
        p.fill(ellipse(x + 6 * wave(t, shift), y + 30 - 50 * rise, max(1.5, 6 * (1 - rise))), '#FFD75A')


def lava_body(p, t):
    p.glow(150, 236, 136, 104, '#FF9A3A', .6 + .15 * wave(t))
    for i, (x, y, turn, k) in enumerate(((140, 184, -30, .8), (100, 226, -52, .8), (86, 278, -78, .72), (176, 196, -10, .62))):
        flame(p, x, y, turn, k, t, i * .27)
    p.solid('M272 300C250 252 206 206 132 176C140 194 140 208 134 220C114 214 96 216 80 226C100 236 108 250 108 264C96 268 86 278 82 292C112 286 132 298 144 314C162 302 182 304 198 318C224 332 252 328 272 300Z', 'night', 'fire', up=(0, -12), down=(0, 8))
    for i, d in enumerate(('M262 294C232 258 196 226 152 198', 'M256 300C220 276 170 250 112 230', 'M250 306C214 300 164 292 112 286')):
        vein(p, d, t, i * .33)
    p.solid(COLLAR, 'night', 'fire')
    vein(p, 'M254 256C270 276 290 284 306 288M344 292C356 292 366 290 376 288', t, .5, 6)
    jewel(p, 324, 292, 'amber', 'fire', t, 1.15)


def lava_leg(p, t):
    for i, (x, y, turn, k) in enumerate(((238, 404, -78, .5), (240, 392, -48, .54))):
        flame(p, x, y, turn, k, t, i * .4)
    p.solid(CUFF, 'night', 'fire', up=(0, -9))
    vein(p, 'M236 386C246 396 252 410 252 424M304 384C296 396 294 410 292 424', t, .2, 6)
    jewel(p, 272, 404, 'amber', 'fire', t)


LIVING = {10000: (aurora_body, aurora_head, aurora_leg), 10001: (lava_body, lava_head, lava_leg)}


def make():
    for number, (n, parts) in enumerate(LIVING.items()):
        for name, draw in zip(('Body', 'Head', 'Leg'), parts):
            for frame in range(FRAMES):
                p = Picture(f'AnimationSkinSet_{number}/{name}-{frame}', 'skin')
                draw(p, frame / FRAMES)
                p.save()
            p = Picture(f'creature/skin/{n}_{name}', 'skin')
            if name == 'Body':
                p.define(NEAR_LIMBS.rstrip()).group(mask='near')
            draw(p, 0)
            if name == 'Body':
                p.end()
            p.save()
