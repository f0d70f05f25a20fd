"""A tribe's emblem: a flag, what is painted on it, and a mark. Any three of them fit together.

Flag, pattern and mark are white and greys, since players choose their colours. The frame keeps its own: it holds the
light, the bright rim and the outline, and so makes one thing of the layers below it. The game cuts the pattern along the flag.
"""
from creature import SILHOUETTE
from kit import Picture, box, ellipse, star, write
from marks import MARKS
from runes import CROWN, EYE, HEART, SKULL

INK, RIM = '#42281F', '#FFF8E9'
# The same names for small pictures. Their folder comes last, so a bare name means the large one.
SMALL = 'small/Mini/'
# What a mark is made of, under any tint: base, shade, light.
GREYS, LINE = ('#FBF7FD', '#CEC2DA', '#FFFFFF'), '#463A55'


def both(*half):
    """A symmetric outline from its right half: points from the top of the middle to its bottom, six numbers for a curve."""
    points, there, back = [half[0][-2:]], [], []
    for step in half[1:]:
        there.append(('C' if len(step) == 6 else 'L') + ' '.join(map(str, step)))
        (x, y), points = points[-1], points + [step[-2:]]
        turned = (step[2], step[3], step[0], step[1], x, y) if len(step) == 6 else (x, y)
        back.append(('C' if len(step) == 6 else 'L') + ' '.join(str(256 - v if i % 2 == 0 else v) for i, v in enumerate(turned)))
    return f'M{half[0][0]} {half[0][1]}' + ''.join(there + back[::-1]) + 'Z'


def lobes(count, far, near):
    """Round bulges all around."""
    import math
    points = [(128 + near * math.sin(i * math.tau / count), 128 - near * math.cos(i * math.tau / count)) for i in range(count + 1)]
    r = far * math.pi / count * .92
    return f'M{points[0][0]:.1f} {points[0][1]:.1f}' + ''.join(f'A{r:.1f} {r:.1f} 0 0 1 {x:.1f} {y:.1f}' for x, y in points[1:]) + 'Z'


FLAGS = (
    both((128, 30), (224, 30), (228, 126, 200, 194, 128, 234)),
    ellipse(128, 128, 104),
    both((128, 30), (222, 30), (222, 140), (222, 200, 180, 232, 128, 232)),
    both((128, 34), (216, 34), (216, 178), (128, 234)),
    both((128, 34), (216, 34), (216, 234), (128, 194)),
    both((128, 34), (216, 34), (216, 206), (186, 234), (157, 206), (128, 234)),
    both((128, 34), (216, 34), (216, 198), (216, 238, 158, 238, 157, 200), (157, 214, 140, 220, 128, 220)),
    both((128, 46), (150, 24, 196, 22, 224, 36), (232, 130, 200, 196, 128, 234)),
    both((128, 22), (158, 44, 196, 46, 224, 36), (232, 130, 200, 200, 128, 236)),
    both((128, 18), (224, 72), (224, 184), (128, 238)),
    both((128, 28), (176, 28), (228, 80), (228, 176), (176, 228), (128, 228)),
    both((128, 16), (186, 16, 226, 90, 226, 146), (226, 204, 182, 238, 128, 238)),
    both((128, 42), (164, 46, 198, 40, 232, 20), (214, 58, 212, 92, 214, 126), (212, 162, 214, 196, 232, 236), (198, 214, 164, 210, 128, 214)),
    both((128, 14), (160, 56, 228, 86, 228, 148), (228, 204, 184, 238, 128, 238)),
    lobes(9, 104, 93),
    star(128, 128, 110, 90, 12),
    both((128, 32), (188, 32), (188, 50, 206, 68, 226, 68), (226, 188), (206, 188, 188, 206, 188, 226), (128, 226)),
    both((128, 14), (196, 44, 226, 88, 236, 128), (226, 168, 196, 212, 128, 242)),
    both((128, 30), (224, 30), (206, 62), (224, 94), (206, 126), (216, 158), (184, 182), (176, 212), (128, 236)),
)


def bands(width, gap, turn=0):
    """Stripes all over, one of them through the middle."""
    return [(box(x - width / 2, -200, width, 400), turn) for x in range(-6 * gap, 7 * gap, gap)]


def rays(count):
    import math
    return ''.join(f'M0 0L{300 * math.sin(a - b):.1f} {-300 * math.cos(a - b):.1f}L{300 * math.sin(a + b):.1f} {-300 * math.cos(a + b):.1f}Z'
                   for a, b in ((i * math.tau / count, math.pi / count / 2) for i in range(count)))


def wave(y, height=34, length=64):
    return f'M-160 {y}' + ''.join(f'q{length / 4} {-height} {length / 2} 0t{length / 2} 0' for _ in range(5)) + 'V200H-160Z'


# Around the middle of the flag, each a list of (shape, turn).
PATTERNS = (
    [],
    [(box(0, -200, 200, 400), 0)],
    [(box(-200, 0, 400, 200), 0)],
    [(box(0, -300, 300, 600), 45)],
    [(box(0, -200, 200, 200) + box(-200, 0, 200, 200), 0)],
    bands(30, 60),
    bands(30, 60, 90),
    bands(28, 58, 45),
    [(box(-200, -38, 400, 76), 0)],
    [(box(-42, -200, 84, 400), 0)],
    [(box(-42, -300, 84, 600), -45)],
    [(''.join(f'M-160 {y + 70}L0 {y - 50}L160 {y + 70}V{y + 106}L0 {y - 14}L-160 {y + 106}Z' for y in (-130, -50, 30, 110)), 0)],
    [(ellipse(0, 0, 72), 0)],
    [(ellipse(0, 0, 88) + ellipse(0, 0, 62), 0)],
    [(rays(12), 0)],
    [(''.join(ellipse(x + (26 if row % 2 else 0), y, 13) for row, y in enumerate(range(-112, 140, 45)) for x in range(-130, 131, 52)), 0)],
    [('M-160 200V40' + ''.join(f'l{26.7} -62l{26.7} 62' for _ in range(6)) + 'V200Z', 0)],
    [(wave(36), 0)],
    [(''.join(box(x, y, 44, 44) for i, x in enumerate(range(-154, 155, 44)) for j, y in enumerate(range(-154, 155, 44)) if (i + j) % 2), 0)],
    [(''.join(ellipse(*spot) for spot in ((-74, -62, 24, 19), (-20, -88, 13), (52, -72, 28, 22), (90, -14, 13), (78, 40, 22, 18), (24, 84, 26, 20), (-40, 74, 15), (-84, 20, 19, 24), (-2, -6, 22), (-78, 70, 9), (10, -50, 9))), 0)],
    [(''.join(f'M{x - 32} {y}a32 32 0 0 0 64 0h-14a18 18 0 0 1 -36 0Z' for row, y in enumerate(range(-124, 130, 36)) for x in range(-128 + 32 * (row % 2), 160, 64)), 0)],
    [(''.join(f'M{x - 8}-96C{x + 26}-50 {x + 28} 34 {x - 14} 100C{x - 4} 36 {x - 6}-40 {x - 8}-96Z' for x in (-66, 0, 66)), 12)],
    [('M-160-130L-18 0L-160 130ZM160-130L18 0L160 130Z', 0)],
)


def spiral():
    import math
    return 'M' + 'L'.join(f'{(14 + a * 9.4) * math.cos(a):.1f} {(14 + a * 9.4) * math.sin(a):.1f}' for a in (i * .3 for i in range(0, 29)))


def big(name):
    """A mark of the skins, around the middle."""
    return [(kind, d, (0, 88, 0, 2.75)) for kind, d in MARKS[name]]


# Around (0, 0), up to 100 in each direction: `s` solid, `a` too, `u` several shapes as one, `l` an inner line, `d` dark.
FIGURES = (
    [('u', 'M-52 20C-60 70-28 92 0 92C28 92 60 70 52 20C40-10-40-10-52 20ZM-92 8C-104-26-92-62-70-66C-48-60-42-20-58 6C-70 16-84 16-92 8ZM-20-30C-34-66-20-98 0-98C20-98 34-66 20-30C10-20-10-20-20-30ZM92 8C104-26 92-62 70-66C48-60 42-20 58 6C70 16 84 16 92 8Z')],
    [('s', star(0, 6, 104, 48))],
    [('s', star(0, 0, 104, 72, 12)), ('s', ellipse(0, 0, 46))],
    big('moon'), big('leaf'), big('flame'),
    [('s', 'M0-100C34-44 72-10 72 32C72 72 38 96 0 96C-38 96-72 72-72 32C-72-10-34-44 0-100Z'), ('l', 'M-38 36C-36 56-22 68-6 70')],
    big('bolt'),
    [('u', ''.join(f'M{x - 18}-{92 - abs(x) / 4:g}C{x + 30}-40 {x + 32} 34 {x - 26} {94 - abs(x) / 4:g}C{x - 4} 36 {x - 6}-30 {x - 18}-{92 - abs(x) / 4:g}Z' for x in (-58, 4, 66)))],
    [(kind, d, (-58, 62, 45, 2.5)) for kind, d in MARKS['knob']],
    [('e', SKULL, (0, 0, 0, 1.95))],
    [('s', 'M0-100C44-100 76-28 76 24C76 70 42 98 0 98C-42 98-76 70-76 24C-76-28-44-100 0-100Z'), ('l', 'M-72 10L-44-12L-18 14L10-12L38 14L72-10')],
    [('s', HEART, (0, 6, 0, 1.95))],
    [('s', CROWN, (0, 0, 0, 1.95))],
    [('s', 'M-104 80L-36-52L-4 0L34-86L104 80Z'), ('d', 'M34-66L60-10L38-22L18 0L10-14Z')],
    [('e', EYE, (0, 0, 0, 1.8))],
    [('u', SILHOUETTE, (-132, -134, 0, .5))],
    big('tooth'), big('horn'), big('feather'), big('hammer'), big('fish'), big('wave'), big('scallop'), big('shard'), big('frost'),
    big('beetle'), big('moth'), big('owl'), big('mushroom'), big('acorn'), big('clover'), big('tulip'), big('daisy'), big('fern'),
    big('wheat'), big('cactus'), big('antler'), big('drum'), big('arrowhead'),
    [('s', ellipse(0, 0, 96)), ('l', spiral())],
)


def flag(n):
    d = FLAGS[n]
    Picture(f'emblems/TribeSymbol_Flag_{n}', 'icon').fill(d, '#FFFFFF').save()
    for prefix, weight in (('', 1), (SMALL, 1.45)):
        p = Picture(f'emblems/{prefix}TribeSymbol_FlagFrame_{n}', 'icon')
        p.define(f'    <clipPath id="flag"><path d="{d}"/></clipPath>')
        # Shade gathers below, light above, as on everything else.
        p.add(f'  <g clip-path="url(#flag)"><path fill="#2B2036" fill-opacity="0.2" fill-rule="evenodd" d="M-99-99H355V355H-99Z{d}" transform="translate(0 -26)"/>'
              f'<path fill="#FFFFFF" fill-opacity="0.3" fill-rule="evenodd" d="M-99-99H355V355H-99Z{d}" transform="translate(0 22)"/></g>')
        p.line(d, INK, 26 * weight).line(d, RIM, 10 * weight).save()


def pattern(n):
    p = Picture(f'emblems/TribeSymbol_Pattern_{n}', 'icon')
    for d, turn in PATTERNS[n]:
        rule = ' fill-rule="evenodd"' if n == 13 else ''
        p.add(f'  <path fill="#FFFFFF"{rule} d="{d}" transform="translate(128 128) rotate({turn})"/>')
    p.save()


def mark(n):
    for prefix, weight in (('', 17), (SMALL, 25)):
        p = Picture(f'emblems/{prefix}TribeSymbol_Mark_{n}', 'icon')
        p.group((128, 128))
        for kind, d, *at in FIGURES[n]:
            at = at[0] if at else (0, 0, 0, 1)
            if kind in 'sa':
                p.solid(d, GREYS, LINE, weight, (0, -14), (0, 10), at=at)
            elif kind in 'ue':
                rule = 'evenodd' if kind == 'e' else 'nonzero'
                x, y, turn, k = at
                p.add(f'  <path fill="{GREYS[0]}" fill-rule="{rule}" stroke="{LINE}" stroke-width="{weight / k:.1f}" stroke-linejoin="round" paint-order="stroke" d="{d}" transform="translate({x} {y}) rotate({turn}) scale({k})"/>')
            elif kind == 'l' and (not prefix or n == 40):
                p.line(d, LINE, 11 if not prefix else 15, at)
            elif kind == 'd':
                p.fill(d, '#AB9DC1', at=at)
        p.end().save()


def make():
    for n in range(len(FLAGS)):
        flag(n)
    for n in range(len(PATTERNS)):
        pattern(n)
    for n in range(len(FIGURES)):
        mark(n)
    Picture('emblems/Tribe_Symbol_Non', 'icon').line(ellipse(128, 128, 88) + 'M66 190L190 66', '#FFFFFF', 26).save()
