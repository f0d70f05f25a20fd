"""The name of the game, its app icon, the loading screen and the hatching egg."""
import math

from creature import SILHOUETTE
from eggs import FOOT, SHELL
from figure import zorvik
from kit import Picture, egg, ellipse

INK = '#42281F'
# Centre lines of the letters, 210 high on their base line.
LETTERS = dict(
    Z='M-74-206H74L-74-4H78', R='M-58 0V-206H14C92-206 92-98 14-98H-58M8-98L72 0', V='M-84-206L0 0L84-206', I='M0-206V0', K='M-56-206V0M72-206L-50-96L78 0')
WORD = (('Z', 158, 306, -7, ('#FF9C6B', '#E9513F')), ('R', 566, 288, 3, ('#8FE07A', '#3D9B5A')), ('V', 760, 290, -3, ('#7FD3F7', '#2E86C9')),
        ('I', 902, 294, 4, ('#FF9C6B', '#E9513F')), ('K', 1030, 306, 8, ('#FFE27A', '#F59A1F')))


def logo(p, at=''):
    def letters(c, w, dy=0):
        for letter, x, y, turn, _ in WORD:
            p.add(f'  <path fill="none" stroke="{c}" stroke-width="{w}" stroke-linecap="round" stroke-linejoin="round" transform="translate({x} {y + dy}) rotate({turn})" d="{LETTERS[letter]}"/>')
    shell = egg(365, 168, 122, 140)
    p.group(at)
    p.group(opacity=.28)
    letters(INK, 122, 20)
    p.line(shell, INK, 60, 'translate(0 20)').end()
    letters(INK, 122)
    p.line(shell, INK, 60).fill(shell, INK)
    letters('#FFF8E9', 84)
    for letter, x, y, turn, (top, bottom) in WORD:
        p.define(f'    <linearGradient id="{letter}" gradientUnits="userSpaceOnUse" x1="0" y1="-200" x2="0" y2="10"><stop offset="0" stop-color="{top}"/><stop offset="1" stop-color="{bottom}"/></linearGradient>')
        p.add(f'  <path fill="none" stroke="url(#{letter})" stroke-width="58" stroke-linecap="round" stroke-linejoin="round" transform="translate({x} {y}) rotate({turn})" d="{LETTERS[letter]}"/>')
        if letter in 'ZRVIK':
            p.line({'Z': 'M-70-216H52', 'R': 'M-68-198V-120', 'V': 'M-90-200L-62-130', 'I': 'M-10-200V-120', 'K': 'M-66-198V-120'}[letter], '#FFFFFF', 9, f'translate({x} {y}) rotate({turn})', .65)
    p.line(shell, '#FFF8E9', 24).fill(shell, '#FFF1CE')
    p.define(f'    <clipPath id="shell"><path d="{shell}"/></clipPath>').group(clip='shell')
    p.fill('M235 118L285 154L319 114L359 156L399 114L439 156L495 118V228L445 198L405 234L365 196L321 234L281 198L235 228Z', INK)
    for x in (327, 403):
        p.fill(ellipse(x, 178, 22, 25), '#FFFFFF').fill(ellipse(x + 3, 179, 17, 21), '#2B2036').fill(f'M{x - 11} 186C{x - 4} 192 {x + 10} 192 {x + 17} 186C{x + 14} 196 {x + 8} 200 {x + 3} 200C{x - 2} 200 {x - 8} 196 {x - 11} 186Z', '#F0A02F').fill(ellipse(x - 4, 170, 7), '#FFFFFF')
    for x, y, r, c in ((315, 266, 16, '#9ADBD2'), (421, 250, 11, '#9ADBD2'), (385, 72, 14, '#9ADBD2'), (325, 86, 9, '#9ADBD2')):
        p.fill(ellipse(x, y, r), c)
    p.fill('M268 130C276 92 296 64 322 50', '#FFFFFF', 0).line('M270 120C278 90 294 66 314 52', '#FFFFFF', 11).end()
    return p.end()


def frond(p, x, y, k, turn, c, vein):
    at = (x, y, turn, k)
    p.fill('M0 0C-90-90-110-260 0-420C110-260 90-90 0 0Z', c, at=at).line('M0 0V-380M0-80L-50-130M0-80L50-130M0-160L-58-220M0-160L58-220M0-240L-46-300M0-240L46-300', vein, 10, at)


def scenery(name, has_sun):
    p = Picture(name, size=(1242, 2688))
    p.gradient('dawn', (0, '#2C7F70'), (.45, '#8FCF9F'), (.72, '#FFE9B0')).add('  <rect width="1242" height="2688" fill="url(#dawn)"/>')
    if has_sun:
        p.define('    <radialGradient id="sun"><stop offset="0" stop-color="#FFF8DC"/><stop offset=".5" stop-color="#FFF1C4" stop-opacity=".7"/><stop offset="1" stop-color="#FFF1C4" stop-opacity="0"/></radialGradient>')
        p.add('  <circle cx="621" cy="1420" r="640" fill="url(#sun)"/>')
    p.fill('M0 1490C220 1400 480 1420 690 1540L876 1220C900 1200 954 1200 978 1220L1150 1500C1180 1484 1214 1480 1242 1490V2688H0Z', '#7FB79A', .55)
    p.fill('M0 1720C240 1600 460 1680 640 1700C860 1640 1060 1640 1242 1720V2688H0Z', '#6DAF63').fill('M0 1900C300 1800 900 1800 1242 1900V2688H0Z', '#4E9350').fill('M0 2160C360 2080 900 2080 1242 2160V2688H0Z', '#2F6B47')
    for flip in (False, True):
        for x, y, k, turn, c, vein in ((30, 2300, 1.5, 28, '#3F8A55', '#326E44'), (-20, 2100, 1.35, 52, '#5DA55C', '#4A844A'), (120, 2420, 1.2, 8, '#2C6A4A', '#23553B')):
            frond(p, 1242 - x if flip else x, y, k, -turn if flip else turn, c, vein)
    if has_sun:
        p.fill(ellipse(621, 1900, 400, 60), '#2E1B12', .25)
    p.save()


def app_icon(name, size=512):
    p = Picture('title/' + name, size=(size, size))
    p.group(f'scale({size / 512:g})')
    p.gradient('sky', (0, '#8FDCF0'), (1, '#FFF0C0')).define('    <clipPath id="card"><rect width="512" height="512" rx="112"/></clipPath>').group(clip='card')
    p.add('  <rect width="512" height="512" fill="url(#sky)"/>').glow(256, 250, 280, 260, '#FFFBE0', .9)
    p.fill('M0 380C120 330 380 330 512 380V512H0Z', '#86B85C')
    zorvik(p, (-46, 8, 0, 1.1), '#99E900', '#FFEC94')
    p.solid('M40 330L88 372L132 326L180 376L228 328L278 378L326 328L372 376L420 328L470 366C486 470 410 560 256 560C104 560 22 470 40 330Z', ('#FFF1D6', '#E2C9A6', '#FFFFFF'), 'warm', 15, (0, -20), (0, 12))
    p.fill(ellipse(130, 440, 20, 17) + ellipse(316, 452, 24, 20) + ellipse(410, 420, 15, 13) + ellipse(222, 470, 13, 11), '#D9B98A').end().end().save()


def sleeper():
    """For empty lists: curled up, dreaming of dinner."""
    p = Picture('title/Zorvik_Sleeping')
    p.shadow(250, 446, 220, 26)
    coat, ink, warm = ('#A9D494', '#7FB07A', '#D6EFC2'), '#34483C', ('#FFF3CE', '#DCCB9C', '#FFFFFF')
    p.solid('M84 392C70 280 150 206 262 212C376 216 440 290 432 382C426 430 380 448 300 450H160C112 448 90 432 84 392Z', coat, ink, 10, (-8, -26), (5, 16))
    p.line('M150 262L166 286M206 236L216 262M268 230L270 254', coat[1], 9)
    p.solid('M104 372C54 384 26 420 52 442C96 470 230 466 312 448C326 440 316 424 300 424C230 430 150 428 128 412C116 402 118 388 104 372Z', coat, ink, 10, (0, -12), (0, 8))
    p.solid('M326 440C334 420 382 416 404 426C416 436 408 450 390 450H344C330 450 322 448 326 440Z', coat, ink, 9, (0, -8), (0, 5))
    p.solid('M244 206C268 196 292 220 320 236C352 224 400 224 434 248C474 276 502 328 492 370C482 412 430 432 376 430C320 430 278 404 274 360C272 338 280 316 290 300C266 282 238 256 230 232C226 220 232 210 244 206Z', coat, ink, 10, (0, -20), (0, 14))
    p.fill('M490 380C480 416 428 428 376 426C346 426 320 418 302 404C360 414 440 408 490 380Z', warm[0])
    p.line('M366 334C380 356 414 358 432 340', ink, 11).line('M486 384C464 400 436 402 414 392', ink, 8).fill(ellipse(478, 344, 5, 6), ink).fill(ellipse(344, 374, 22, 14), '#FF5F72', .5)
    for x, y, r in ((430, 150, 12), (452, 112, 18)):
        p.solid(ellipse(x, y, r), 'snow', 'cold', 6, (0, 0), (0, 0))
    p.solid('M398 76C380 60 388 34 412 34C420 12 462 12 470 32C494 30 502 60 484 76C470 90 412 90 398 76Z', 'snow', 'cold', 7, (0, -8), (0, 4))
    p.group((440, 54, 0, .26)).solid('M-80 2C-84-46-34-68 4-58C42-50 62-24 60 2C58 30 28 56-10 54C-50 50-78 34-80 2Z', 'meat', w=16).solid('M40-12L72-14C80-34 106-24 100-4C112 10 96 28 80 16L42 14Z', 'bone', 'fire', 16).end().save()


def shards():
    """The hatching egg: three cracks, and eight pieces that together make the shell. The last one is the bowl that the rest leaves."""
    def egg_canvas(name):
        return Picture('title/' + name, 'small', ground=FOOT)
    line = lambda *points: 'M' + 'L'.join(f'{x} {y}' for x, y in points)
    # The edge of the bowl that stays behind, and the net of cracks above it.
    bowl = ((36, 158), (62, 176), (86, 152), (112, 180), (138, 156), (164, 182), (188, 154), (220, 172))
    top, a, b, c = (128, 16), (114, 58), (138, 82), (118, 108)
    left, right = ((84, 78), (30, 98)), ((170, 70), (226, 90))
    d, e, f = (90, 120), (178, 124), (150, 126)
    stages = (line(a, b, c), line(top, a, b, c, bowl[4]) + line(b, *right) + line(c, d),
              line(top, a, b, c, bowl[4], f, e, right[0]) + line(a, *left) + line(b, *right) + line(c, d, bowl[2]) + line(e, bowl[6]) + line(*bowl))
    for i, cracks in enumerate(stages):
        p = egg_canvas(f'EggCrack_{i}')
        p.define(f'    <clipPath id="egg"><path d="{SHELL}"/></clipPath>').group(clip='egg')
        if i == 2:
            p.line(cracks, '#FFF3B0', 18, opacity=.8)
        p.line(cracks, INK, 8 if i else 7).end().save()
    # Each piece is the shell seen through one cell; the cells share the cracks as borders.
    cells = [line(*points) + 'Z' for points in (
        ((128, 0), (256, 0), (256, 90), right[1], right[0], b, a, top), (right[0], right[1], (256, 90), (256, 172), bowl[7], bowl[6], e),
        ((128, 0), top, a, *left, (0, 98), (0, 0)), (e, bowl[6], bowl[5], bowl[4], f),
        (a, b, c, d, bowl[2], bowl[1], bowl[0], (0, 158), (0, 98), left[1], left[0]), (b, right[0], e, f, bowl[4], c),
        (c, bowl[4], bowl[3], bowl[2], d), ((0, 158), *bowl, (256, 172), (256, 256), (0, 256)))]
    for i, cell in enumerate(cells):
        p = egg_canvas(f'EggPiece_{i}')
        p.define(f'    <clipPath id="egg"><path d="{SHELL}"/></clipPath><clipPath id="cell"><path d="{cell}"/></clipPath>')
        p.group(clip='egg').group(clip='cell').fill(SHELL, '#FFF1D6').add(f'  <path fill="#3A2350" fill-opacity="0.2" fill-rule="evenodd" d="M0 0H256V256H0Z{egg(114, 112, 84, 104)}"/>')
        p.fill('M70 96C74 66 94 44 116 42C124 42 124 52 116 56C98 66 88 82 84 100C80 110 68 108 70 96Z', '#FFFFFF', .8)
        p.fill(''.join(ellipse(x, y, r, r * .85) for x, y, r in ((92, 170, 11), (150, 80, 9), (176, 150, 13), (128, 204, 9), (108, 122, 6), (196, 196, 8), (62, 140, 6))), '#D9B98A')
        p.line(cell, INK, 7).end().end().group(clip='cell').line(SHELL, INK, 9).end().save()
        # Only its lines, to lie over a piece of any other egg.
        p = egg_canvas(f'EggEdge_{i}')
        p.define(f'    <clipPath id="egg"><path d="{SHELL}"/></clipPath><clipPath id="cell"><path d="{cell}"/></clipPath>')
        p.group(clip='egg').group(clip='cell').line(cell, INK, 7).end().end().group(clip='cell').line(SHELL, INK, 9).end().save()
    p = Picture('title/Hatch_Rays')
    p.define('    <radialGradient id="ray" gradientUnits="userSpaceOnUse" cx="256" cy="256" r="250"><stop offset="0" stop-color="#FFFFFF"/><stop offset=".5" stop-color="#FFFFFF" stop-opacity=".8"/><stop offset="1" stop-color="#FFFFFF" stop-opacity="0"/></radialGradient>')
    d = ''
    for i in range(14):
        a, b = math.radians(i * 360 / 14 - 7), math.radians(i * 360 / 14 + 7)
        d += f'M256 256L{256 + 250 * math.cos(a):.0f} {256 + 250 * math.sin(a):.0f}L{256 + 250 * math.cos(b):.0f} {256 + 250 * math.sin(b):.0f}Z'
    p.add(f'  <path fill="url(#ray)" d="{d}"/>').glow(256, 256, 150, 150, '#FFFFFF', .95).save()


def make():
    logo(Picture('title/Title_Logo', size=(1220, 440)), 'translate(22 40)').save()
    scenery('title/Loading_Scenery', True)
    # Beside it in a wide window.
    scenery('title/Loading_Scenery_Side', False)
    app_icon('AppIcon')
    app_icon('large', 256)
    Picture('title/small', size=(96, 96)).fill(SILHOUETTE, '#FFFFFF', at=(-3.6, -2.2, 0, .19)).save()
    sleeper()
    shards()
