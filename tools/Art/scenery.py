"""Grounds and skies.

A ground is a card that lies in the tilted plane, 40 pixels a world unit. Its marks keep one size, the camera makes the
perspective. Neighbours are mirrored, so edges always meet; those of one colour simply go on. A sky stands upright behind the far edge.
"""
import random

from kit import SPARK, Picture, ellipse, write

TUFT = 'M-9 0q1-8-2-14q7 5 8 11q1-11 5-17q3 8 2 17q4-6 10-8q-4 6-5 12Z'
BLADE = 'M-5 0q1-6-2-10q5 3 6 8q2-6 5-9q1 6 0 11Z'
BLOOM = '<circle cy="-4" r="3"/><circle cx="4" cy="-1" r="3"/><circle cx="2.5" cy="3" r="3"/><circle cx="-2.5" cy="3" r="3"/><circle cx="-4" cy="-1" r="3"/><circle r="2.2" fill="{heart}"/>'
CRACK = 'M-26 0l12-6l8 8l14-4l6-10M8-2l10 8l10-2'
PEBBLES = ellipse(-8, 0, 6, 4) + ellipse(4, 3, 4, 3) + ellipse(8, -4, 3, 2)
SPORE = ellipse(0, 0, 4) + ellipse(12, -6, 2.5) + ellipse(-9, 5, 2)

# far and near colour, lighter and darker patches, marks from frequent to rare with their colours
THEMES = dict(
    meadow=dict(land=('#C6DE86', '#A6CE6C', '#86B85C'), patches=('#BBDD80', '#90C060'), marks=((TUFT, '#6FA650'), (BLADE, '#7FB458')), blooms=('#FFF7DA', '#FFC0CC', '#FFE27A'), path=('#C3D07E', '#DECB90', '#EAD9A6', '#C2AA76')),
    fairy=dict(land=('#E6D4F4', '#CBB6E8', '#A99AD8'), patches=('#DCC8F2', '#B8A6E0'), marks=((TUFT, '#8E7CC8'), (BLADE, '#9C8AD2')), blooms=('#FFFFFF', '#FFB8DC', '#FFE98A'), path=('#CFC0EA', '#F6DCE6', '#FFF0F4', '#E0B8D0')),
    plain=dict(land=('#B6D67C',), patches=('#C4E08C', '#A2C86C'), marks=((TUFT, '#7BAF56'), (BLADE, '#89BC60')), blooms=('#FFF7DA', '#FFC0CC', '#FFE27A')),
    desert=dict(land=('#E4CB98',), patches=('#EED9AC', '#D6B884'), marks=((PEBBLES, '#BE9C6C'), (CRACK, '#C4A274'), (BLADE, '#B8A860')), blooms=()),
    ash=dict(land=('#B0A09C',), patches=('#BEB0AA', '#9E8C8A'), marks=((CRACK, '#E8843C'), (PEBBLES, '#7E6E70'), (CRACK, '#8A7A7C')), blooms=()),
    rift=dict(land=('#ABABC8',), patches=('#BBBBD6', '#9896B8'), marks=((CRACK, '#7C7AA0'), (PEBBLES, '#8684A8'), (BLADE, '#9A7CD0')), blooms=('#D8B8FF',)),
    alien=dict(land=('#8EB4CC',), patches=('#A0C4DA', '#7AA0BE'), marks=((SPORE, '#B4FFF0'), (BLADE, '#4A94A8'), (TUFT, '#4A8CA4')), blooms=('#D6FFF6', '#E0C8FF')))
PATH = ((600, 0), (560, 170), (690, 360), (600, 570), (500, 790), (640, 1030), (720, 1290), (560, 1570), (600, 1830), (640, 2218))


def beside_path(way, x, y, margin):
    for (x0, y0), (x1, y1) in zip(way, way[1:]):
        if y0 <= y <= y1:
            t = (y - y0) / (y1 - y0)
            return abs(x - x0 - (x1 - x0) * t * t * (3 - 2 * t)) > margin
    return True


def whole(x, width):
    """Where a card meets its mirrored neighbour, a patch lies on the edge and becomes one oval instead of a butterfly."""
    return 0 if x < 150 else width if x > width - 150 else x


def ground(name, theme, width, height, seed=4, land=None, way=PATH, rows=1):
    t, r = THEMES[theme], random.Random(seed)
    p = Picture(name, size=(width, height), ppu=40, ground=(width / 2, height / 2))
    land, path = land or t['land'], t.get('path')
    if len(land) > 1:
        p.gradient('land', (0, land[0]), (.35, land[1]), (1, land[2]))
        p.add(f'  <rect width="{width}" height="{height}" fill="url(#land)"/>')
    else:
        p.add(f'  <rect width="{width}" height="{height}" fill="{land[0]}"/>')
    for i, (d, c) in enumerate(t['marks']):
        shape = f'fill="none" stroke="{c}" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"' if d == CRACK else f'fill="{c}"'
        p.define(f'    <path id="m{i}" {shape} d="{d}"/>')
    for i, c in enumerate(t['blooms']):
        p.define(f'    <g id="b{i}" fill="{c}">{BLOOM.format(heart="#E89A2A")}</g>')
    share = width * height / (1242 * 2218)
    for c, opacity, count in zip(t['patches'], (.55, .5), (60, 60)):
        d = ''
        for _ in range(round(count * share)):
            rx = r.uniform(26, 88)
            x, y = round(r.uniform(0, width)), round(r.uniform(0, height))
            if path:
                # Another ground goes on below.
                y = round(min(max(y, rx * .6), height - rx * .6))
                x = whole(x, width)
            d += ellipse(x, y, round(rx), round(rx * .6))
            if not path:
                # A card of one colour is laid out again and again: what crosses an edge goes on at the other.
                d += ''.join(ellipse(x + dx, y + dy, round(rx), round(rx * .6)) for dx in (-width, 0, width) for dy in (-height, 0, height)
                             if (dx or dy) and -rx < x + dx < width + rx and -rx < y + dy < height + rx)
        p.fill(d, c, opacity)
    if path and way:
        d = f'M{way[0][0]} -10L{way[0][0]} 0' + ''.join(f'C{x0} {y0 + (y1 - y0) // 2} {x1} {y0 + (y1 - y0) // 2} {x1} {y1}' for (x0, y0), (x1, y1) in zip(way, way[1:]))
        p.line(d, path[0], 74).line(d, path[1], 60).line(d, path[2], 34)
        p.fill(''.join(ellipse(round(x), round(y), round(r.uniform(2.5, 5), 1), 2.4) for x, y in ((r.uniform(460, 760), r.uniform(10, height)) for _ in range(260)) if not beside_path(way, x, y, 25)), path[3])
    for i in range(round(190 * share)):
        x, y = r.uniform(14, width - 14), r.uniform(20, height - 10)
        if path and (not beside_path(way, x, y, 52) or min(x, width - x) < 70):
            continue
        # Marks grow in families: one leader, two or three small ones, now and then a flower.
        kind = min(int(r.random() ** 1.6 * len(t['marks'])), len(t['marks']) - 1)
        p.add(f'  <use xlink:href="#m{kind}" transform="translate({x:.0f} {y:.0f}) scale({r.uniform(.8, 1.15):.2f})"/>')
        for _ in range(r.randint(1, 2)):
            p.add(f'  <use xlink:href="#m{len(t["marks"]) - 1 if theme in ("meadow", "fairy", "plain", "alien") else kind}" transform="translate({x + r.uniform(-30, 30):.0f} {y + r.uniform(-10, 14):.0f}) scale({r.uniform(.6, .85):.2f})"/>')
        if t['blooms'] and i % 3 == 0:
            b = r.randrange(len(t['blooms']))
            for _ in range(r.randint(1, 3)):
                p.add(f'  <use xlink:href="#b{b}" transform="translate({x + r.uniform(-26, 26):.0f} {y + r.uniform(-8, 14):.0f}) scale({r.uniform(.45, .7):.2f})"/>')
    if rows == 1:
        p.save()
        return
    # Pictures end at the size of an atlas page, so a large ground stays sharper in rows. They share their last pixels, or the sky shines through.
    tall = (height + 2 * (rows - 1)) // rows
    whole_view = f'height="{height}" viewBox="0 0 {width} {height}"'
    for row in range(rows):
        write(f'{name}_{row}', p.text().replace(whole_view, f'height="{tall}" viewBox="0 {row * (tall - 2)} {width} {tall}"'))


CLOUD = 'M-110 20C-120-14-80-34-54-22C-40-62 30-66 46-28C78-44 116-18 104 20Z'


def sky(name, colours, draw, hills, forest, width=2484, height=900):
    """Stands on its lower edge. The topmost colour goes on above it."""
    p = Picture(name, size=(width, height), ppu=40, ground=(width / 2, height))
    p.gradient('sky', (0, colours[0]), (.2, colours[0]), (1, colours[1]))
    p.add(f'  <rect width="{width}" height="{height}" fill="url(#sky)"/>')
    draw(p)
    p.fill(f'M0 {height}V760C160 690 330 720 480 770C640 700 820 700 960 772C1120 720 1300 760 1420 800C1600 720 1800 690 1980 760C2160 700 2330 720 2484 770V{height}Z', hills)
    r, x, crowns = random.Random(8), -20, {}
    while x < width + 20:
        h, b = r.randint(44, 104), r.randint(44, 74)
        crowns.setdefault(r.choice(forest), []).append(f'M{x:.0f} {height}V{height - h + 24}C{x:.0f} {height - h - 14} {x + b + 8:.0f} {height - h - 14} {x + b + 8:.0f} {height - h + 24}V{height}Z')
        x += b * .72
    for c, d in crowns.items():
        p.fill(''.join(d), c)
    p.save()


def hedge(name, leaves, shade):
    """Bushes that stand where the ground ends, now nearer, now farther, or the wood behind would end in a straight line."""
    p, r, x = Picture(name, size=(1242, 96), ppu=40, ground=(621, 60)), random.Random(3), 0
    bushes = []
    while x < 1242:
        bushes.append((x, 54 + r.uniform(0, 24), r.uniform(17, 34)))
        x += bushes[-1][2] * r.uniform(.7, 1.5)
    bushes.append((1242, 66, 26))
    for x, y, k in sorted(bushes, key=lambda bush: bush[1]):
        p.fill(ellipse(round(x + 2), round(y + 1), round(k * 1.1), 6), shade, .3)
        p.fill(f'M{x - k:.0f} {y:.0f}c{-k * .2:.0f} {-k * .9:.0f} {k * .5:.0f} {-k * 1.3:.0f} {k:.0f} {-k * 1.1:.0f}c{k * .6:.0f} {-k * .3:.0f} {k * 1.2:.0f} {k * .3:.0f} {k:.0f} {k * 1.1:.0f}c{-k * .5:.0f} 6 {-k * 1.5:.0f} 6 {-k * 2:.0f} 0Z', r.choice(leaves))
    p.save()


def clouds(p, c, *places):
    for x, y, k in places:
        p.fill(CLOUD, c, .85, f'translate({x} {y}) scale({k})')


def summer_air(p):
    clouds(p, '#FFFFFF', (1740, 180, 1.4), (2180, 330, .9), (760, 400, .9), (180, 480, .7), (1180, 240, .8))


def volcano(p):
    summer_air(p)
    p.group('translate(470 -110) scale(1.35)')
    p.fill('M560 700L790 290C806 268 826 280 838 268C852 280 872 268 886 290L1130 700Z', '#9FB6C9').fill('M886 290L1130 700H900C916 580 880 420 886 290Z', '#7F9AB4')
    p.fill('M790 290C806 268 826 280 838 268C852 280 872 268 886 290L912 334C890 350 880 326 862 344C846 362 832 328 812 346C800 356 784 346 766 334Z', '#F08A5A')
    p.fill('M838 260C800 240 820 206 850 206C850 166 920 160 930 194C970 190 974 240 930 242C900 260 860 264 838 260Z', '#E9EEF2', .9).end()


def sun():
    """By itself: in a wide window the sky stands there more than once."""
    Picture('home/Background_0_Sun', size=(192, 192), ppu=40, ground=(96, 96)).fill(ellipse(96, 96, 96), '#FFF6D0', .35).fill(ellipse(96, 96, 62), '#FFF6D0').save()


def fairy_air(p):
    clouds(p, '#FFFFFF', (520, 240, 1.3), (1640, 420, 1.1), (960, 150, .8), (2260, 460, .8))
    for x, y, k in ((300, 120, 1.4), (800, 320, 1), (1700, 120, 1.2), (2300, 200, 1), (1120, 240, .9)):
        p.fill(SPARK, '#FFFFFF', at=(x, y, 0, k))


def castle(p):
    p.fill(ellipse(1980, 230, 84), '#FFFBE0').fill(ellipse(1980, 230, 130), '#FFFBE0', .35)
    fairy_air(p)
    for i, c in enumerate(('#FF9AB8', '#FFC98A', '#FFF0A0', '#A8ECC0', '#9CCBFF', '#C8A8FF')):
        p.line(f'M{160 + i * 26} 820A{560 - i * 26} {520 - i * 26} 0 0 1 {1280 - i * 26} 820', c, 27, opacity=.7)
    p.fill('M1140 790C1180 660 1260 620 1320 610C1420 620 1500 670 1560 790Z', '#A896D4')
    p.fill('M1210 640V440H1250V400H1290V360H1400V400H1440V440H1490V640Z', '#D8C8F0')
    for x, y, w, h in ((1200, 420, 56, 220), (1310, 280, 74, 360), (1440, 420, 56, 220)):
        p.fill(f'M{x} {y}H{x + w}V{y + h}H{x}Z', '#E8DCF8').fill(f'M{x - 12} {y}L{x + w / 2:.0f} {y - w * 1.7:.0f}L{x + w + 12} {y}Z', '#F08AB8')
    p.fill('M1320 640V580C1320 548 1374 548 1374 580V640Z', '#7A64B4').fill(ellipse(1347, 350, 14, 20) + ellipse(1228, 480, 9, 14) + ellipse(1468, 480, 9, 14), '#FFE98A')


def ranges(name, far, near, ink, top):
    """Mountains around a field; the colour of the sky begins behind them."""
    p = Picture(name, size=(1536, 512), ppu=40, ground=(768, 480))
    r = random.Random(len(name) + sum(map(ord, far)))
    for c, low, high, step in ((far, 230, 420, 190), (near, 130, 290, 150)):
        d, x = 'M0 512V400', 0
        while x < 1536:
            w = min(step * r.uniform(.8, 1.3), 1536 - x) if x + step * 1.5 < 1536 else 1536 - x
            h = r.uniform(low, high)
            d += f'L{x + w * .42:.0f} {512 - h:.0f}L{x + w * .56:.0f} {512 - h * .94:.0f}L{x + w:.0f} {512 - low * .5 if x + w < 1536 else 400:.0f}'
            x += w
        p.line(d + 'V512Z', ink, 10).fill(d + 'V512Z', c)
    p.fill('M0 512V470C300 440 500 500 768 470C1040 440 1300 500 1536 470V512Z', top).save()


def grounds(name, theme, seed):
    """The ground of a home, and what goes on below it in the colour in which it ends. Beside the way the same meadow goes on."""
    for ending, ways in (('', (PATH, ((640, 0), (590, 320), (650, 720)))), ('_Side', ((), ()))):
        ground(f'{name}_Ground{ending}', theme, 1242, 2218, seed[0], way=ways[0], rows=4)
        ground(f'{name}_Front{ending}', theme, 1242, 700, seed[1], THEMES[theme]['land'][2:], ways[1])


def make():
    grounds('home/Background_0', 'meadow', (4, 11))
    grounds('home/Background_87', 'fairy', (9, 12))
    hedge('home/Background_0_Hedge', ('#5F9E6C', '#6BAA70', '#549262'), '#3E7A50')
    hedge('home/Background_87_Hedge', ('#8E7CC4', '#9C88CE', '#8270B8'), '#6A58A8')
    sun()
    # One volcano, one castle: beside them the air goes on.
    for name, summer, fairy in (('Sky', volcano, castle), ('Sky_Side', summer_air, fairy_air)):
        sky('home/Background_0_' + name, ('#6FC6E8', '#FFF0C8'), summer, '#8FC0A0', ('#5F9E6C', '#6BAA70', '#549262'))
        sky('home/Background_87_' + name, ('#8FA8F0', '#FFDCEC'), fairy, '#B8A4DC', ('#8E7CC4', '#9C88CE', '#8270B8'))
    for n, (theme, far, near, ink, top) in enumerate((('plain', '#A9BBAE', '#8FB58A', '#6E8C74', '#A2C86C'), ('desert', '#C9AE8C', '#B8906A', '#7C5E48', '#D6B884'), ('ash', '#5A4C50', '#46383E', '#2C2228', '#9E8C8A'),
                                                     ('rift', '#5C5C7E', '#494968', '#2E2E48', '#9896B8'), ('alien', '#46628E', '#35507C', '#1E2E56', '#7AA0BE'))):
        ground(f'field/Field{n}_Ground', theme, 1024, 1024, n + 20)
        ranges(f'field/Field{n}_Mountains', far, near, ink, top)
