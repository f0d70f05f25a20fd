"""The 47 patterns of a creature.

A pattern is the base part seen through a mask, so it carries the same shading and takes one tint.
The rarity decides the recipe: plain marks, tapering marks, marks in two tones, two marks at once,
one flowing shape with sparks.
"""
import math

from creature import (ARM, ARM_LINE, BASE, BODY_DEFS, BODY_FORM, LEG, LEG_LINE, NEAR_LIMBS, SHADE, TRUNK, clip, document)
from kit import SPARK, ellipse, write

# Places on each part: x, y, size, turn. None lies on the eye or the cheek.
FIELD = dict(
    body=((304, 122, 1, 0), (250, 128, .62, 20), (352, 102, .5, 0), (288, 176, .74, 15), (268, 224, .6, -10), (284, 276, 1, 0), (232, 300, 1.1, 10),
          (262, 336, .72, 0), (182, 318, .86, 0), (206, 350, .55, 0), (136, 302, .72, 10), (100, 274, .6, 30), (74, 248, .42, 30), (440, 170, .42, 0)),
    leg=((262, 352, .9, 0), (290, 376, .58, 0), (254, 398, .5, 0), (300, 430, .42, 0)),
    arm=((334, 316, .58, 0), (362, 338, .44, 0)))
# On the back line: marks hang down into the body.
SPINE = dict(
    body=((414, 100, .62, 32), (372, 82, .8, 12), (326, 80, .9, -8), (280, 94, .8, -20), (226, 150, .6, -100), (240, 216, .8, -82),
          (218, 262, 1, -40), (178, 280, 1.05, -8), (138, 278, .95, 14), (106, 258, .8, 34), (80, 234, .6, 58)),
    leg=((224, 352, .7, -76), (234, 386, .62, -62), (248, 416, .5, -84)),
    arm=((340, 292, .46, 0), (362, 318, .4, 18)))
# On the belly edge: marks rise into the body.
EDGE = dict(
    body=((62, 284, .6, 48), (88, 318, .75, 42), (122, 346, .9, 32), (160, 367, 1, 22), (202, 380, 1.05, 10), (306, 352, .75, -62),
          (316, 318, .7, -84), (322, 284, .6, -72), (326, 82, .8, 172), (372, 84, .7, 192), (284, 94, .7, 160), (234, 104, .55, 170)),
    leg=((240, 440, .7, 0), (268, 444, .8, 0), (298, 444, .7, 0), (324, 446, .5, 0)),
    arm=((352, 352, .5, 20), (376, 356, .5, 10)))
# Between the spine marks, for patterns that carry two.
BETWEEN = dict(
    body=((346, 116, .34, 0), (302, 126, .42, 0), (258, 122, .32, 0), (262, 190, .36, 0), (278, 240, .42, 0), (258, 300, .5, 0), (214, 332, .46, 0),
          (166, 342, .4, 0), (122, 316, .34, 0), (296, 172, .36, 0), (300, 306, .34, 0)),
    leg=((276, 340, .4, 0), (284, 378, .36, 0), (276, 410, .32, 0), (306, 434, .28, 0)),
    arm=((340, 324, .3, 0), (372, 342, .28, 0)))


def fading():
    """Rows of tiles, largest on the back line and gone before they reach eye, cheek and belly."""
    spine = [(424, 104), (372, 80), (326, 78), (280, 92), (224, 100), (200, 130), (232, 192), (240, 234), (206, 272), (168, 282), (120, 272), (84, 240), (62, 232)]

    def from_spine(x, y):
        best = 999
        for (ax, ay), (bx, by) in zip(spine, spine[1:]):
            t = max(0, min(1, ((x - ax) * (bx - ax) + (y - ay) * (by - ay)) / ((bx - ax) ** 2 + (by - ay) ** 2)))
            best = min(best, math.hypot(x - ax - t * (bx - ax), y - ay - t * (by - ay)))
        return best
    rows = []
    for row in range(22):
        for column in range(16):
            x, y = 52 + column * 30 + row % 2 * 15, 70 + row * 15
            size = .74 - from_spine(x, y) / 150
            if size > .2 and math.hypot(x - 384, y - 176) > 66 and math.hypot(x - 326, y - 222) > 38:
                rows.append((x, y, round(size, 2), 0))
    return dict(body=tuple(rows), arm=((334, 308, .5, 0), (352, 318, .44, 0), (372, 332, .36, 0)),
                leg=((238, 342, .6, 0), (268, 338, .6, 0), (254, 358, .5, 0), (282, 358, .45, 0), (262, 378, .4, 0), (286, 380, .32, 0), (270, 400, .3, 0)))


def marks(places, mark='m', size=1, turn=0, dy=0):
    """`dy` moves a mark along its own axis: down into the body on the spine, up from the edge."""
    shift = f' translate(0 {dy})' if dy else ''
    return {part: ''.join(f'<use xlink:href="#{mark}" transform="translate({x} {y}) rotate({t + turn}) scale({round(s * size, 3)}){shift}"/>' for x, y, s, t in p)
            for part, p in places.items()}


def both(a, b):
    return {part: a[part] + b[part] for part in a}


def path(d, opacity=1):
    return f'<path d="{d}"' + (f' fill-opacity="{opacity}"' if opacity != 1 else '') + '/>'


def lines(d, w, opacity=1):
    return f'<path fill="none" stroke="#FFFFFF" stroke-opacity="{opacity}" stroke-width="{w}" stroke-linecap="round" stroke-linejoin="round" d="{d}"/>'


PLAIN = dict(
    spot='M-20 2C-22-14-8-20 4-18C18-16 22-4 19 7C16 18 2 20-8 17C-15 15-19 10-20 2Z',
    drop='M0-27C8-12 17-2 17 9C17 20 9 26 0 26C-9 26-17 20-17 9C-17-2-8-12 0-27Z',
    bean='M-21-7C-18-21 14-24 21-7C26 8 14 19 5 12C-1 7-6 12-13 9C-21 6-23 0-21-7Z',
    triangle='M-19 15C-23 15-23 11-21 8L-4-19C-2-22 2-22 4-19L21 8C23 11 23 15 19 15Z',
    diamond='M-3-25C-1-28 1-28 3-25L18-3C19-1 19 1 18 3L3 25C1 28-1 28-3 25L-18 3C-19 1-19-1-18-3Z',
    leaf='M-4 27C-24 14-20-14 6-28C26-10 20 14 2 22L0 27Z',
    crescent='M-17-19C12-24 28 2 11 24C14 6 4-6-17-19ZM-22 2C-14-2-4 6-5 17C-12 14-20 10-22 2Z',
    pebble='M-22-6C-20-17 0-18 2-7C3 4-20 7-22-6ZM2 10C4-2 24 0 22 12C20 22 0 21 2 10ZM10-16C12-22 22-20 20-13C18-8 8-9 10-16ZM-16 14C-14 8-4 10-6 16C-8 22-18 20-16 14Z')
TAPERING = dict(
    stripe='M-12-8C-13 16-8 42 3 60C10 42 14 16 12-8Z',
    fang='M-16-8C-18 18-4 44 18 56C12 32 15 12 14-8Z',
    feather='M0 62C-17 42-20 14-14-8H14C20 14 17 42 0 62Z',
    fork='M-17-8C-18 10-18 24-14 44C-8 34-6 26-3 22C-2 36 0 48 3 60C8 46 8 34 7 22C11 28 14 34 18 40C19 22 18 8 16-8Z',
    wave='M-12-8C-20 14 2 22-8 58C20 38 2 18 14-8Z',
    arrow='M-20-10L0 12L20-10L20 10L0 34L-20 10ZM-13 26L0 40L13 26L10 40L0 58L-10 40Z')
TWO_TONE = dict(
    rosette=lines('M-18-5C-16-14-9-19 0-19M14-13C20-6 20 4 16 10M5 19C-2 21-9 19-13 14', 11) + path(ellipse(0, 0, 9), .5),
    eye=path(ellipse(0, 0, 24, 21), .45) + path(ellipse(0, 2, 14, 13)) + lines('M-20-14C-8-24 10-24 21-12', 6),
    scale=path('M-25-14C-10-24 10-24 25-14C25 6 14 20 0 27C-14 20-25 6-25-14Z', .42) + path('M-15-9C-6-14 6-14 15-9C14 3 8 10 0 15C-8 10-14 3-15-9Z'),
    shell=path('M0 22L-25-6C-24-22-8-27 0-25C8-27 24-22 25-6Z', .42) + lines('M0 18V-18M-4 16L-17-8M4 16L17-8', 8),
    paw=path('M0 0C12-2 20 8 16 17C12 25 6 20 0 20C-6 20-12 25-16 17C-20 8-12-2 0 0Z') + path(ellipse(-19, -5, 7, 9) + ellipse(-7, -17, 7, 9) + ellipse(8, -17, 7, 9) + ellipse(20, -5, 7, 9), .55),
    footprint=path('M0 25C-10 25-11 13-7 6L-5-15C-4-21 4-21 5-15L7 6C11 13 10 25 0 25ZM-10 9L-24-5C-28-10-20-16-16-11L-6 2ZM10 9L24-5C28-10 20-16 16-11L6 2Z')
    + path('M-4-21L0-32L4-21ZM-26-10L-31-21L-20-16ZM26-10L31-21L20-16Z', .55),
    flower=path(ellipse(0, -16, 9, 11) + ellipse(16, -4, 11, 9) + ellipse(10, 15, 10) + ellipse(-10, 15, 10) + ellipse(-16, -4, 11, 9), .5) + path(ellipse(0, 1, 9)),
    spiral=path(ellipse(0, 0, 25, 23), .38) + lines('M-19 10C-27-14 6-30 18-10C27 10 0 24-8 8C-12-4 4-11 8-1', 8))
BOLT = 'M6-46L-18 4L-3 4L-12 40L20-12L4-12L16-46Z'

FLAME = dict(
    body=path('M30 240C60 290 96 318 118 326C116 306 108 296 100 284C126 292 146 308 154 330C164 318 160 300 152 288C186 300 204 322 206 342C222 326 220 302 206 284'
              'C240 294 258 316 260 340C280 320 282 286 262 258C288 262 304 276 310 296C320 276 312 248 294 232C320 230 340 240 350 250L360 420L60 400Z')
    + path('M180 84C210 120 262 116 296 128C280 132 268 136 258 144C290 146 318 152 336 168C300 162 262 166 238 184L180 180Z'),
    leg=path('M200 460L200 340C214 344 222 352 228 362C236 348 236 334 248 320C254 336 254 346 262 356C272 344 272 330 286 316C290 334 294 344 298 356C306 348 310 340 324 334L360 460Z'),
    arm=path('M330 352C342 344 340 330 350 322C354 332 364 334 366 342C372 336 374 330 380 324L410 330L404 364L340 366Z'))
SPARKS = dict(body=((300, 196, .8, 0), (228, 222, .5, 0), (356, 100, .62, 0), (312, 98, .4, 0), (440, 168, .4, 0), (250, 250, .45, 0)), leg=(), arm=())
# A thundercloud rolls over back and crest, lightning falls out of it.
CLOUD = dict(
    body=path('M20 200L64 300C80 306 98 298 100 286C112 310 140 312 150 298C164 320 196 318 202 302C222 316 250 304 250 284C274 282 286 258 272 240'
              'C292 226 290 196 272 190C286 172 276 150 258 148C280 150 300 140 298 124C318 130 338 120 336 102C354 106 372 98 374 84C392 88 408 82 414 70L380 30L160 40L190 190L150 240Z', .45)
    + path('M20 190L60 284C72 290 88 284 90 272C98 292 122 296 130 282C140 304 172 306 180 290C192 306 222 302 228 282C248 282 262 264 252 246'
           'C270 234 272 210 254 202C268 186 260 164 242 162C262 160 282 148 278 130C298 134 318 122 316 104C334 108 354 98 356 82L340 30L160 40L190 190L150 240Z')
    + path('M214 290L186 344L206 341L190 396L240 328L218 331L240 286ZM134 286L116 328L130 326L122 360L158 310L142 312L158 284ZM286 196L264 250L280 247L270 292L306 232L290 235L306 200Z')
    + path('M330 112L314 140L326 138L320 162L344 128L332 130L344 108Z'),
    leg=path('M258 318L232 376L254 373L240 430L296 362L274 365L294 318Z'),
    arm=path('M350 306L336 332L350 330L344 352L372 326L358 328L370 306Z'))
CLOUD_SPARKS = dict(body=((262, 340, .55, 0), (168, 346, .45, 0), (312, 294, .5, 0), (440, 168, .42, 0), (92, 316, .35, 0)), leg=((302, 432, .4, 0),), arm=())


def plain(mark, places, hang=0, turn=0):
    return path(PLAIN[mark]), '', marks(places, size=1.06, turn=turn, dy=hang)


def tapering(mark, places):
    quill = '<path fill="none" stroke="#000000" stroke-width="5" d="M0 48V-10M-20 12L0 26L20 12M-18 32L0 44L18 32"/>' if mark == 'feather' else ''
    return path(TAPERING[mark]) + quill, '', marks(places, size=1.14, turn=180 if places is EDGE else 0)


def two_tone(mark):
    return TWO_TONE[mark], '', marks(FIELD, size=1.16)


def pair(first, second, a, b):
    return first, second, both(a, b)


def echoed(d):
    """A mark with a paler, wider copy of itself behind."""
    return f'<g transform="scale(1.75 1.05)">{path(d, .42)}</g>' + path(d)


# number: recipe (mark, second mark, places)
PATTERNS = {
    1: tapering('stripe', SPINE), 2: plain('spot', FIELD),
    3: pair(echoed(TAPERING['stripe']), path(PLAIN['spot']), marks(SPINE, size=1.3), marks(BETWEEN, 'n', 1.05)),
    4: tapering('fang', SPINE), 5: plain('drop', FIELD), 6: plain('triangle', EDGE, -12), 7: two_tone('rosette'),
    8: (path(SPARK), '', both(FLAME, marks(SPARKS))),
    9: two_tone('scale'), 10: plain('bean', FIELD), 11: plain('diamond', SPINE, 12),
    12: pair(path('M-23-13C-8-22 8-22 23-13C23 6 13 19 0 26C-13 19-23 6-23-13Z'), path('M-18 14C-24-8-10-34 0-46C12-32 24-8 18 14Z'), marks(fading()), marks(SPINE, 'n', .95, 180)),
    13: plain('leaf', FIELD), 14: two_tone('flower'), 15: tapering('wave', SPINE), 16: two_tone('eye'), 17: two_tone('paw'), 18: tapering('fork', SPINE),
    19: (path(SPARK), '', both(CLOUD, marks(CLOUD_SPARKS))),
    20: plain('crescent', FIELD), 21: tapering('arrow', SPINE), 22: plain('pebble', FIELD), 23: plain('triangle', FIELD), 24: plain('spot', SPINE, 10),
    25: pair(echoed('M-12-10C-26 14 8 30-10 70C24 46 4 20 14-10Z'), path(PLAIN['drop']), marks(SPINE, size=1.25), marks(BETWEEN, 'n', .95)),
    26: two_tone('shell'), 27: tapering('feather', SPINE), 28: tapering('stripe', EDGE), 29: tapering('wave', EDGE), 30: two_tone('spiral'), 31: two_tone('footprint'),
    32: tapering('fang', EDGE), 33: plain('diamond', FIELD), 34: plain('drop', SPINE, 18, 0), 35: plain('leaf', EDGE, -18), 36: plain('spot', EDGE, -12),
    37: plain('bean', SPINE, 10), 38: plain('crescent', SPINE, 14), 39: plain('diamond', EDGE, -16), 40: plain('pebble', SPINE, 14), 41: plain('drop', EDGE, -16),
    42: plain('leaf', SPINE, 18), 43: tapering('fork', EDGE), 44: tapering('arrow', EDGE), 45: plain('triangle', SPINE, 8, 0), 46: plain('bean', EDGE, -14), 47: plain('crescent', EDGE, -14),
}


def motif(part, content, outline):
    """The last path keeps the outline of the part free."""
    return (f'    <mask id="{part}-motif" maskUnits="userSpaceOnUse" x="0" y="0" width="512" height="512"><g fill="#FFFFFF">{content}</g>'
            f'<path fill="none" stroke="#000000" stroke-width="10" d="{outline}"/></mask>\n')


def limb(part, shape, rise=-14):
    return f'  <g mask="url(#{part}-motif)"><g clip-path="url(#{part})"><path fill="{SHADE}" d="{shape}"/><path fill="{BASE}" d="{shape}" transform="translate(0 {rise})"/></g></g>\n'


def parts(n):
    """Definitions and drawing of each part."""
    mark, second, places = PATTERNS[n]
    used = ''.join(places.values())
    symbols = ''.join(f'    <g id="{i}">{s}</g>\n' for i, s in (('m', mark), ('n', second)) if f'"#{i}"' in used)
    return dict(
        Body=(symbols + BODY_DEFS + motif('body', places['body'], TRUNK), f'  <g mask="url(#body-motif)">\n{BODY_FORM}  </g>\n'),
        Leg=(symbols + clip('leg', LEG) + motif('leg', places['leg'], LEG_LINE), limb('leg', LEG)),
        Arm=(symbols + clip('arm', ARM) + motif('arm', places['arm'], ARM_LINE), limb('arm', ARM)))


# Shows pattern colours where no pattern is chosen.
SAMPLE = 1


def make():
    for n in PATTERNS:
        p = parts(n)
        for part, (defs, drawing) in p.items():
            write(f'Pattern/{part}-{n}', document(drawing, defs))
        symbols = p['Leg'][0][:p['Leg'][0].index('    <clipPath')]
        limbs = ''.join(p[part][0].replace(symbols, '', 1) for part in ('Leg', 'Arm'))
        flat = document(f'  <g mask="url(#near)">\n{p["Body"][1]}  </g>\n' + p['Leg'][1] + p['Arm'][1], p['Body'][0] + NEAR_LIMBS + limbs)
        for name in [f'UI_Pattern_{n}'] + ['Zorvik_Pattern_Image'] * (n == SAMPLE):
            write('creature/pattern/' + name, flat)
