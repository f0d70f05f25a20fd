"""Fifteen kinds of prey. Round bodies and black bead eyes tell them from the player's own creatures.

Each is a rig of eight pictures on one canvas, from back to front: two far legs, belly, body, two near legs, what is
never tinted (horns, plates, shell) and the face. The flat pictures for cards are only belly and body.
"""
from creature import BASE, DEEP, LIGHT, LINE, SHADE, clip, hole, stroke
from figure import named, tint
from kit import SPARK, Picture, ellipse, opening, write

GROUND = (256, 430)
HORNED = ('M18 296C40 304 58 296 68 274C90 206 156 168 238 172C262 122 330 98 390 128C446 156 476 214 462 262C450 300 404 320 362 308'
          'C350 352 300 382 222 384C146 386 100 362 82 330C56 332 32 320 18 296Z')
LONG = ('M14 322C56 330 88 308 112 276C146 232 220 216 280 232C318 216 334 176 340 130C346 86 374 62 412 64C452 66 480 96 474 124'
        'C464 148 432 150 406 148C402 206 398 272 368 322C340 366 270 382 210 378C150 374 110 352 92 338C64 350 34 344 14 322Z')
ROUND = ('M14 290C56 300 84 268 112 226C152 172 240 152 312 182C350 200 366 232 386 252C424 238 474 262 476 294C474 326 432 336 396 328'
         'C370 362 300 384 230 382C152 380 112 352 94 332C64 334 34 316 14 290Z')
BILLED = ('M10 300C56 314 92 284 118 246C154 192 224 168 284 178C312 180 326 162 342 142C362 112 400 102 432 118C454 130 462 154 484 168'
          'C508 180 508 208 484 214C462 220 440 216 424 224C412 262 396 296 370 326C338 362 282 384 222 380C160 376 126 352 106 332C72 344 32 332 10 300Z')
STOCKY = ('M10 300C56 314 92 284 118 246C154 192 224 168 284 178C314 180 328 164 346 146C370 122 412 118 446 134C480 148 502 178 496 204'
          'C488 230 454 236 426 238C412 270 396 296 370 326C338 362 282 384 222 380C160 376 126 352 106 332C72 344 32 332 10 300Z')
SHELLED = ('M40 330C44 300 70 296 92 300C120 260 200 240 270 256C320 262 350 290 366 306C372 270 396 240 432 244C470 250 484 284 470 312'
           'C452 342 410 350 376 344C340 372 280 384 220 380C150 380 100 366 84 346C66 350 46 348 40 330Z')
RUNNER = ('M8 218C60 250 104 236 134 214C170 186 230 184 276 204C310 196 322 160 326 118C332 78 362 58 398 62C440 66 482 88 484 106'
          'C476 124 438 124 406 122C396 160 390 220 362 262C336 300 284 320 224 312C160 306 136 278 120 262C80 276 30 256 8 218Z')
LOW = 'M540 {0}C440 {1} 400 {2} 340 {2}C260 {3} 180 {3} 96 {4}C60 {5} 30 {5}-20 {5}L-20-40H540Z'


def belly_edge(y):
    """Body colour lies above this line, belly colour below."""
    return LOW.format(y - 40, y - 24, y + 10, y + 22, y - 2, y - 24)


def stump(x, far=False, top=346, foot=430, w=28):
    d = f'M{x - w} {top + 24}C{x - w - 2} {top - 10} {x + w} {top - 10} {x + w} {top + 24}L{x + w - 4} {foot}C{x + w - 6} {foot + 14} {x - w + 4} {foot + 14} {x - w + 2} {foot}Z'
    line = f'M{x - w} {top + 32}L{x - w + 2} {foot}C{x - w + 4} {foot + 14} {x + w - 6} {foot + 14} {x + w - 4} {foot}L{x + w} {top + 32}'
    return d, line, ''.join(f'M{nx - 7} {foot + 8}C{nx - 7} {foot - 8} {nx + 7} {foot - 8} {nx + 7} {foot + 8}Z' for nx in (x - 6, x + 11)), far


def shank(x, far=False):
    """The long leg of a runner."""
    d = f'M{x - 34} 270C{x - 30} 236 {x + 34} 240 {x + 34} 282C{x + 32} 322 {x + 4} 336 {x + 4} 360L{x + 2} 404C{x + 26} 404 {x + 52} 410 {x + 52} 424C{x + 52} 434 {x + 44} 438 {x + 30} 438H{x - 14}C{x - 26} 438 {x - 26} 424 {x - 22} 410L{x - 18} 356C{x - 18} 330 {x - 36} 310 {x - 34} 270Z'
    line = f'M{x - 34} 290C{x - 30} 318 {x - 18} 336 {x - 18} 356L{x - 22} 410C{x - 26} 424 {x - 26} 438 {x - 14} 438H{x + 30}C{x + 44} 438 {x + 52} 434 {x + 52} 424C{x + 52} 410 {x + 26} 404 {x + 2} 404L{x + 4} 360C{x + 4} 336 {x + 30} 322 {x + 33} 292'
    return d, line, f'M{x + 36} 436C{x + 36} 420 {x + 52} 418 {x + 52} 428L{x + 50} 436Z', far


def four(back, front, **size):
    return [stump(back + 38, True, **size), stump(front + 38, True, **size), stump(back, **size), stump(front, **size)]


def limb(name, leg):
    d, line, nails, far = leg
    base, shade, nail = (SHADE, DEEP, SHADE) if far else (BASE, SHADE, LIGHT)
    return clip(name, d), (f'  <g clip-path="url(#{name})"><path fill="{shade}" d="{d}"/><path fill="{base}" d="{d}" transform="translate(0 -14)"/></g>\n'
                           f'  <path fill="{nail}" stroke="{LINE}" stroke-width="5" d="{nails}"/>\n' + stroke(line, 9))


def face(x, y, k=1, mouth='M0 0', nose=None):
    def draw(p):
        p.fill(ellipse(x, y, 13 * k, 16 * k), '#2B2036').fill(ellipse(x - 4 * k, y - 6 * k, 5 * k, 6 * k), '#FFFFFF').line(mouth, '#2B2036', 7)
        p.fill(ellipse(x - 34 * k, y + 32 * k, 17 * k, 11 * k), '#FF5F72', .45)
        if nose:
            p.fill(ellipse(*nose, 4, 6), LINE)
    return draw


def horns(*pieces, c='bone'):
    def draw(p):
        for d, at in pieces:
            p.solid(d, c, 'warm', 8, at=at)
    return draw


HORN = 'M-14 8C-16-22-4-56 18-70C20-44 22-14 14 8Z'
KITE = 'M-24 12L-30-22L0-66L30-22L24 12Z'
SPIKE = 'M-13 10L0-62L13 10Z'


def frill(points, c='red'):
    """A collar of horn behind the head, with teeth on its rim."""
    def draw(p):
        for x, y, turn in points:
            p.solid('M-13 8L0-26L13 8Z', 'bone', 'warm', 7, at=(x, y, turn))
        p.solid('M300 270C252 244 236 180 262 132C282 92 330 78 364 96C338 128 326 180 334 230C330 250 320 264 300 270Z', c, 'warm', 8).fill(ellipse(284, 156, 10, 12) + ellipse(276, 196, 10, 12) + ellipse(304, 122, 10), '#FFE27A', .9)
    return draw


def beak(p):
    p.solid('M446 214C474 226 484 262 466 286C448 288 432 276 424 258C440 250 448 234 446 214Z', 'bone', 'warm', 8)


def several(*draws):
    return lambda p: [d(p) for d in draws]


def back(mark, places, c):
    return horns(*((mark, at) for at in places), c=c)


RIDGE = ((92, 262, -40, .6), (126, 222, -30, .84), (170, 190, -16, 1.05), (220, 174, -4, 1.2), (272, 176, 10, 1.1), (318, 194, 24, .86), (352, 220, 34, .62))
SMILE_BIG = 'M452 282C428 300 400 302 380 292'
SMILE_TALL = 'M466 130C446 140 426 140 412 134'
SMILE_LOW = 'M466 304C446 316 424 316 408 308'
RIM = ((262, 250, -110), (242, 204, -92), (246, 156, -70), (272, 110, -44), (316, 82, -16), (358, 86, 14))

# trunk, belly edge, legs, what is never tinted, face
KINDS = (
    (STOCKY, 304, four(160, 296), lambda p: p.solid('M470 160C494 166 510 186 500 206C488 220 468 222 456 212C468 198 472 180 470 160Z', 'bone', 'warm', 8, (-3, -6), (2, 4)), face(410, 172, 1, 'M484 208C460 222 434 222 414 214', (468, 170))),
    (HORNED, 316, four(134, 286), several(frill(RIM), horns((HORN, (360, 150, -10, 1.15)), (HORN, (402, 148, 12, 1.2)), (HORN, (458, 226, 30, .56))), beak), face(398, 206, 1, SMILE_BIG)),
    (LONG, 310, four(148, 292), horns(('M-16 6C-16-20 16-20 16 6Z', (398, 70, -10)), c='fire'), face(420, 98, .86, SMILE_TALL, (458, 100))),
    (SHELLED, 330, four(132, 290, top=350, w=32), lambda p: (p.solid('M66 318C70 214 140 150 222 150C306 150 364 220 366 316C300 344 130 344 66 318Z', 'moss', 'leaf', 9, (-14, -26), (8, 12)),
                                                             p.line('M160 164L178 220L132 276L152 326M178 220H256L296 276L280 330M256 220L276 164M132 276L80 268M296 276L356 270', 'leaf', 7)), face(436, 282, .9, 'M472 312C456 322 436 322 424 314')),
    (RUNNER, 250, [shank(262, True), shank(222)], lambda p: [p.solid('M0 4C-14-10-14-40 0-56C14-40 14-10 0 4Z', 'fire', 'warm', 7, at=(x, y, t, k)) for x, y, t, k in ((372, 66, -40, .7), (388, 62, -14, .8), (54, 232, -100, .8), (62, 240, -70, .7))],
     face(408, 92, .86, 'M478 110C456 118 434 118 418 114')),
    (LONG, 296, four(148, 292), back(SPIKE, ((120, 268, -36, .4), (160, 240, -24, .5), (206, 226, -8, .56), (254, 228, 4, .56), (312, 206, 50, .46), (334, 160, 74, .42)), 'amber'), face(420, 98, .86, SMILE_TALL, (458, 100))),
    (HORNED, 316, four(134, 286), several(frill(RIM, 'blue'), horns((HORN, (456, 218, 14, 1.15))), beak), face(398, 206, 1, SMILE_BIG)),
    (ROUND, 320, four(146, 290, w=30), several(back('M-17 8L0-34L17 8Z', ((112, 232, -46, .9), (148, 196, -30, 1), (192, 174, -14, 1.1), (240, 166, 0, 1.1), (288, 174, 14, 1), (330, 196, 30, .9), (168, 228, -10, .9), (220, 214, 0, 1), (272, 218, 8, .9)), 'hide'),
                                               horns(('M-34-4C-38-34 38-34 34-4C40 28-40 28-34-4Z', (50, 284, -30, .9)), c='hide')), face(434, 280, .95, SMILE_LOW, (468, 282))),
    (LONG, 318, four(148, 292, w=34), lambda p: [p.fill(ellipse(x, y, r, r * .8), '#FFFFFF', .45) for x, y, r in ((180, 262, 16), (226, 250, 12), (270, 266, 14), (146, 296, 10), (370, 190, 10), (362, 232, 12))], face(420, 98, .86, SMILE_TALL, (458, 100))),
    (ROUND, 316, four(146, 290), several(back(KITE, ((222, 176, -4, .74), (266, 176, 8, .72), (308, 190, 22, .62), (342, 212, 32, .5)), 'copper'), back(SPIKE, ((66, 290, -58, .8), (92, 260, -50, .94), (120, 224, -42, 1), (164, 192, -26, 1)), 'bone')), face(434, 280, .95, SMILE_LOW, (468, 282))),
    (BILLED, 304, four(160, 296), lambda p: p.solid('M420 112C372 110 314 88 266 48C252 40 242 54 250 68C284 118 336 146 392 146Z', 'fire', 'fire', 8).line('M274 72C308 100 346 116 384 122', '#FFE27A', 7), face(416, 158, 1, 'M488 200C466 208 444 206 428 198', (478, 178))),
    (HORNED, 316, four(134, 286, w=24), several(frill((), 'amber'), beak), face(398, 206, 1.1, SMILE_BIG)),
    (ROUND, 316, four(146, 290), several(back(KITE, RIDGE, 'fire'), back(SPIKE, ((46, 294, -62, .56), (70, 284, -48, .6)), 'bone')), face(434, 280, .95, SMILE_LOW, (468, 282))),
    (LONG, 296, four(148, 292), several(back('M-14 8C-16-20 0-40 6-46C14-30 18-10 14 8Z', ((120, 268, -36, .8), (160, 242, -24, 1), (206, 228, -8, 1.1), (254, 230, 4, 1.1), (312, 208, 50, .9), (334, 162, 74, .8)), 'teal')), face(420, 98, .86, SMILE_TALL, (458, 100))),
    (HORNED, 316, four(134, 286, w=32), several(frill(RIM, 'green'), horns(('M-40 10C-44-22 30-36 40 0C36 14-20 24-40 10Z', (438, 204, 34, .9)), (HORN, (316, 92, -16, .7))), beak), face(392, 218, 1, SMILE_BIG)),
)
# The game lays only a pale tint over these.
COLOURS = ('#99E900', '#FF9412', '#6BC1FF', '#D8D5B2', '#F568A2', '#FFE24E', '#A7C3F0', '#B98B79', '#55A885', '#E29D9C', '#AD66FF', '#FFEC94', '#75A55A', '#FFA97E', '#9F5923')


def document(body, defs=''):
    return opening(512, 512, GROUND, 200) + (f'  <defs>\n{defs}  </defs>\n' if defs else '') + body + '</svg>\n'


def trunk(d, edge):
    upper = belly_edge(edge)
    shaded = (f'  <g clip-path="url(#shape)"><path fill="{SHADE}" d="{d}"/><g clip-path="url(#raised)"><path fill="{LIGHT}" d="{d}"/>'
              f'<path fill="{BASE}" d="{d}" transform="translate(0 18)"/></g></g>\n')
    belly = clip('shape', d) + clip('raised', d, -30), shaded + stroke(d)
    body = clip('shape', d) + clip('upper', upper) + clip('raised', upper, -20), f'  <g clip-path="url(#upper)">\n{shaded}{stroke(d)}  </g>\n'
    return belly, body


def drawn(draw):
    p = Picture('', 'object')
    draw(p)
    return '\n'.join(p.defs), '\n'.join(p.parts) + '\n'


def whole(n, c, belly_colour):
    """Definitions and drawing of a coloured animal."""
    d, edge, legs, extra, look = KINDS[n]
    belly, body = trunk(d, edge)
    parts = [(limb('leg', leg), c) for leg in legs[:len(legs) // 2]] + [(belly, belly_colour), (body, c)] + [(limb('leg', leg), c) for leg in legs[len(legs) // 2:]] + [(drawn(extra), None), (drawn(look), None)]
    defs = text = ''
    for i, ((one, two), tone) in enumerate(parts):
        one, two = named(one, f'q{i}-'), named(two, f'q{i}-')
        defs, text = defs + (tint(one, tone) if tone else one), text + (tint(two, tone) if tone else two)
    return defs, text


def animal(p, n, at, c=None, belly='#FFF3DA'):
    p.count += 1
    defs, text = whole(n, c or COLOURS[n], belly)
    p.define(named(defs, f'y{p.count}-').rstrip())
    return p.group(at).add(named(text, f'y{p.count}-').rstrip()).end()


# The golden prey of each map.
GOLDEN = (0, 1, 12, 2, 14)


def rig(name, n, c, belly_colour):
    d, edge, legs, extra, look = KINDS[n]
    belly, body = trunk(d, edge)
    names = ('LegFarBack', 'LegFarFront', 'LegNearBack', 'LegNearFront') if len(legs) == 4 else ('LegFar', 'LegNear')
    for part, (defs, text), tone in [('Belly', belly, belly_colour), ('Body', body, c)] + [(part, limb('leg', leg), c) for part, leg in zip(names, legs)]:
        write(f'prey/{name}_{part}', document(tint(text, tone), defs))
    for part, draw in (('Extra', extra), ('Face', look)):
        p = Picture(f'prey/{name}_{part}', ground=GROUND)
        draw(p)
        p.save()


def card(n, c):
    """The flat body for cards; the belly lies behind it."""
    d, edge, legs, extra, look = KINDS[n]
    body, half = trunk(d, edge)[1], len(legs) // 2
    far, near = [limb(f'far{i}', leg) for i, leg in enumerate(legs[:half])], [limb(f'near{i}', leg) for i, leg in enumerate(legs[half:])]
    extras, eyes = drawn(extra), drawn(look)
    defs = body[0] + ''.join(s for s, _ in far + near) + extras[0] + hole('trunk', (d, 9, ''))
    return document(tint('  <g mask="url(#trunk)">\n' + ''.join(t for _, t in far) + '  </g>\n' + body[1] + ''.join(t for _, t in near), c) + extras[1] + eyes[1], defs)


def golden(name, n):
    p = Picture('prey/' + name)
    p.glow(256, 256, 250, 230, '#FFE27A', .9)
    animal(p, n, (20, 30, 0, .92), '#FFC73A', '#FFF0A0')
    for x, y, k in ((80, 110, 1.4), (430, 70, 1), (460, 380, 1.2)):
        p.fill(SPARK, '#FFFFFF', at=(x, y, 0, k))
    p.save()


def make():
    for n, (d, edge, *_) in enumerate(KINDS):
        rig(f'Prey{n}', n, COLOURS[n], '#FFF3DA')
        write(f'prey/Target{n}_Belly', document(tint(trunk(d, edge)[0][1], '#FFF3DA'), trunk(d, edge)[0][0]))
        write(f'prey/Target{n}_Body', card(n, COLOURS[n]))
    for level, n in enumerate(GOLDEN):
        rig(f'GoldPrey{level}', n, '#FFC73A', '#FFF0A0')
        golden(f'Gold_Target_{1000 + level}_Image', n)
        golden(f'Gold_Target_{level}_UI', n)
