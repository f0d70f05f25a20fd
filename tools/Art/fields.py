"""The five maps: where their woods, ways and clearings lie, and what the game puts on them.

The places of eggs, ruler and home are the game's. Ways join them, the ground is worn where battles are fought, and trees keep away
from there. Everything else grows in groves with open grass between them.
"""
import math
import os
import random

from kit import ART, Picture, ellipse

TEMPLATES = os.path.join(ART, '..', 'templates', 'field')
EGGS, RULER = ((14, 16), (30, -24), (-22, -50)), (-74.9, 29.5)
WAYS = (
    ((0, -2), (1, 1), (4.4, 5.4), (8.6, 9.6), (13, 14.6), (17.5, 19.4), (17.2, 25), (13.4, 31), (14, 40), (20, 52), (22, 66), (16, 82), (18, 100), (16, 120)),
    ((0, -2), (5, -5), (12, -8), (18, -14), (25, -20), (30, -24), (38, -28), (50, -30), (64, -26), (80, -30), (110, -28)),
    ((0, -2), (-3, -10), (-4, -20), (-10, -30), (-16, -42), (-22, -50), (-28, -60), (-30, -74), (-26, -96)),
    ((0, -2), (-6, 2), (-14, 2), (-26, 7), (-38, 9), (-50, 14), (-62, 21), (-69, 25.6), (-74, 28), (-79, 33), (-78, 40), (-72, 48), (-74, 60), (-80, 76), (-78, 96), (-82, 120)))
PRINTS = ((-77.4, 34.8, 172), (-79.6, 37.4, 160), (-77.9, 40.4, 176), (-78.2, 31.8, 150), (-77.9, 25.8, 60), (-75.2, 24.7, 76), (-79.4, 44, 8), (-75, 47, -20))
# ground, then edge, middle and dust of the ways
EARTH = (('#C6D284', '#DFCE94', '#EBDDAC', '#C7AC74'), ('#DCBE86', '#EFDCB0', '#F8ECCC', '#C9A673'), ('#A8948E', '#C4B4AC', '#D4C8C0', '#8E7A76'),
         ('#A0A0C2', '#C2C2DC', '#D4D4EA', '#8280A6'), ('#84ACC6', '#AECFE0', '#C6E4EE', '#6C98B4'))
# haze from afar, the pool of sun, cool corners
LIGHT = (('#FFF3C8', '#FFE278', '#185454'), ('#FFE9B8', '#FFD060', '#7A4A20'), ('#F6B48A', '#FF9A50', '#2E1420'), ('#C8C0FF', '#E6D0FF', '#1C1440'), ('#B4FFF0', '#A8F0FF', '#101C4C'))
# What grows together, with its size; the first stands in the middle. A landmark now and then.
GROVES = (
    ((('Field0_Tree', 1.2), ('home:Plant_Cycad', 2.2), ('Field0_Bush', 1), ('home:Plant_Fern', 1.6), ('Field0_Rock', .95)), (('Field0_Tree', 1.25), ('Field0_Tree', 1.1), ('Field0_Bush', .9), ('home:Plant_Fern', 1.5)),
     (('home:Plant_Cycad', 2.3), ('home:Plant_Cycad', 1.8), ('home:Plant_Fern', 1.6), ('Field0_Bush', .95))),
    *(((('{0}_Tree', 1.3), ('{0}_Tree', 1.05), ('{0}_Bush', 1), ('{0}_Rock', .9)), (('{0}_Tree', 1.2), ('{0}_Bush', 1.1), ('{0}_Bush', .8), ('{0}_Rock', 1.1)), (('{0}_Rock', 1.3), ('{0}_Bush', 1), ('{0}_Bush', .8))) for _ in range(4)))


def blob(r, cx, cy, rx, ry, wobble=.05, n=11):
    q = [(cx + math.cos(i / n * math.tau) * rx * (1 + r.uniform(-wobble, wobble)), cy + math.sin(i / n * math.tau) * ry * (1 + r.uniform(-wobble, wobble))) for i in range(n)]
    middle = [((a + c) / 2, (b + d) / 2) for (a, b), (c, d) in zip(q, q[1:] + q[:1])]
    return f'M{middle[-1][0]:.0f} {middle[-1][1]:.0f}' + ''.join(f'Q{a:.0f} {b:.0f} {c:.0f} {d:.0f}' for (a, b), (c, d) in zip(q, middle)) + 'Z'


def clearing(level, edge, sand, dust, stone):
    r = random.Random(5)
    p = Picture(f'field/Field{level}_Clearing', size=(800, 580), ppu=64, ground=(400, 290))
    p.fill(blob(r, 400, 290, 380, 270), edge).fill(blob(r, 400, 290, 354, 246), sand).fill(blob(r, 400, 290, 268, 172, .08), dust)
    spots = ((r.uniform(0, 6.28), r.random() ** .5) for _ in range(60))
    p.fill(''.join(ellipse(round(400 + math.cos(a) * 330 * k), round(290 + math.sin(a) * 220 * k), r.randint(3, 7), r.randint(3, 5)) for a, k in spots), stone).save()


def light(level, haze, sun, shade):
    """Hangs before the camera, as large as the view."""
    p = Picture(f'field/Field{level}_Light', size=(310, 672), ppu=100, ground=(155, 336))
    p.define(f'    <linearGradient id="haze" x2="0" y2="1"><stop offset="0" stop-color="{haze}" stop-opacity=".72"/><stop offset=".15" stop-color="{haze}" stop-opacity=".26"/><stop offset=".3" stop-color="{haze}" stop-opacity="0"/></linearGradient>')
    p.define(f'    <radialGradient id="sun" cx=".48" cy=".54" r=".46"><stop offset="0" stop-color="{sun}" stop-opacity=".2"/><stop offset="1" stop-color="{sun}" stop-opacity="0"/></radialGradient>')
    p.define(f'    <radialGradient id="shade" cx=".5" cy=".48" r=".74"><stop offset=".6" stop-color="{shade}" stop-opacity="0"/><stop offset="1" stop-color="{shade}" stop-opacity=".3"/></radialGradient>')
    for name in ('shade', 'sun', 'haze'):
        p.add(f'  <rect width="310" height="672" fill="url(#{name})"/>')
    p.save()


def pieces():
    p = Picture('field/Field_Print', size=(150, 190), ppu=100, ground=(75, 95))
    p.fill('M-52 40C-66 0-40-26-46-74C-20-70-16-40-12-22C-6-50-4-86 10-104C22-80 16-46 16-22C26-40 40-64 64-64C62-26 46 0 48 30C40 66-36 70-52 40Z', '#7A5A30', .32, 'translate(72 112)').save()
    Picture('field/Field_Disc', size=(128, 128), ppu=128, ground=(64, 64)).fill(ellipse(64, 64, 64), '#FFFFFF').save()
    Picture('field/Field_Strip', size=(32, 32), ppu=32, ground=(16, 16)).fill('M0 0H32V32H0Z', '#FFFFFF').save()
    p = Picture('field/Battle_Badge', size=(256, 256), ppu=140, ground=(128, 244))
    p.solid('M92 190L128 244L164 190Z', 'red', 'warm', 11, (0, 0), (0, 0)).solid(ellipse(128, 116, 100), 'red', 'warm', 11, (-6, -16), (3, 10)).fill(ellipse(128, 116, 76), '#FFF3DA', .25).save()
    p = Picture('field/Battle_Knife', size=(256, 256), ppu=140, ground=(128, 128))
    p.solid('M-17-78C4-96 22-84 20-62C20-30 18 0 14 22H-14Z', 'bone', 'warm', 10, at=(122, 116, 38, 1)).solid('M-34 20H34V38H-34Z', 'gold', 'warm', 9, at=(122, 116, 38, 1)).solid('M-12 38H12V74C12 84-12 84-12 74Z', 'wood', 'warm', 9, at=(122, 116, 38, 1)).save()
    bar = 'M22 4H234C258 4 258 52 234 52H22C-2 52-2 4 22 4Z'
    Picture('field/Bar_Back', size=(256, 56), ppu=200, ground=(128, 28)).solid(bar, ('#4A3428', '#4A3428', '#4A3428'), w=8).save()
    Picture('field/Bar_Fill', size=(224, 28), ppu=200, ground=(0, 14)).fill('M12 0H212C228 0 228 28 212 28H12C-4 28-4 0 12 0Z', '#FFFFFF').save()


# --- Where things lie

def curve(points):
    """Softly through all points, in pieces as long as the bend allows."""
    fine = []
    for i, (b, c) in enumerate(zip(points, points[1:])):
        a, d = points[max(0, i - 1)], points[min(len(points) - 1, i + 2)]
        for k in range(10):
            t = k / 10
            fine.append(tuple(.5 * (2 * b[j] + (c[j] - a[j]) * t + (2 * a[j] - 5 * b[j] + 4 * c[j] - d[j]) * t * t + (3 * b[j] - a[j] - 3 * c[j] + d[j]) * t ** 3) for j in (0, 1)))
    fine.append(points[-1])
    kept = [fine[0]]
    for at, after in zip(fine[1:], fine[2:]):
        bend = math.atan2(after[1] - at[1], after[0] - at[0]) - math.atan2(at[1] - kept[-1][1], at[0] - kept[-1][0])
        if abs(math.remainder(bend, math.tau)) > .16 or math.dist(kept[-1], at) > 5:
            kept.append(at)
    return kept + [fine[-1]]


def before(goal, units):
    k = 1 - units / math.hypot(*goal)
    return goal[0] * k, goal[1] * k


CURVES = [curve(way) for way in WAYS]
# place and size of worn ground
WORN = [(*egg, .7) for egg in EGGS] + [(*before(egg, 4.6), .92) for egg in EGGS] + [(RULER[0] + 1.3, RULER[1] - 1.1, 1.36)]


def beside(way, x, y):
    """How far a place lies from a way."""
    def to(a, b):
        u, v = b[0] - a[0], b[1] - a[1]
        t = min(1, max(0, ((x - a[0]) * u + (y - a[1]) * v) / (u * u + v * v or 1)))
        return math.hypot(x - a[0] - u * t, y - a[1] - v * t)
    return min(map(to, way, way[1:]))


def is_free(x, y, r):
    return all(math.hypot(x - a, (y - b) * 1.3) > 6.2 * k + r for a, b, k in WORN) and math.hypot(x, y) > 5 + r \
        and all(beside(way, x, y) > 1.9 + r for way in CURVES)


def num(v):
    return f'{v:.2f}'.rstrip('0').rstrip('.') or '0'


def ways():
    """Three widths over each other; the map gives them its colours."""
    lines = ['<!-- The ways that join home, eggs and ruler -->', '<Template edge="" sand="" dust="">', '  <World>']
    for width, colour, order in ((2.5, 'edge', -53900), (2.05, 'sand', -53800), (1.2, 'dust', -53700)):
        for way in CURVES:
            for (x, y), (u, v) in zip(way, way[1:]):
                lines.append(f'    <SpriteView sprite="Field_Strip" color="{{{colour}}}" at="{num((x + u) / 2)} {num((y + v) / 2)} 0" angles="0 0 {num(math.degrees(math.atan2(v - y, u - x)))}" scale="{num(math.dist((x, y), (u, v)) + .02)} {width} 1" order="{order}"/>')
                lines.append(f'    <SpriteView sprite="Field_Disc" color="{{{colour}}}" at="{num(u)} {num(v)} 0" scale="{width}" order="{order}"/>')
    for x, y, k in WORN:
        lines.append(f'    <SpriteView sprite="{{clearing}}" at="{num(x)} {num(y)} 0" scale="{k}" order="-53600"/>')
    for x, y, turn in PRINTS:
        lines.append(f'    <SpriteView sprite="Field_Print" at="{num(x)} {num(y)} 0" angles="0 0 {turn}" scale="1.25" order="-53500"/>')
    lines[1] = '<Template edge="" sand="" dust="" clearing="">'
    save('FieldWays', lines + ['  </World>', '</Template>'])


def save(name, lines):
    with open(os.path.join(TEMPLATES, name + '.xml'), 'w') as file:
        file.write('\n'.join(lines) + '\n')


def standing(sprite, x, y, size, flip):
    level = .766 * y
    return y, f'    <SpriteView sprite="{sprite}" at="{num(x)} {num(level)} {num(.643 * y)}" order="{-18000 - int(level * 100)}" scale="{size:.2f}"' + (' flipX="true"/>' if flip else '/>')


def field(level):
    r = random.Random(level * 7 + 2)
    edge, sand, dust, _ = EARTH[level]
    lines = [f'<!-- The ground of map {level + 1} with all that grows on it. Groups, prey and places to loot join below it. -->', '<World at="0 -500 0" active="false">', '  <World name="Ground" angles="40 0 0" with="BoardView">']
    for row in range(6):
        lines += [f'    <SpriteView sprite="Field{level}_Ground" at="{num(51.15 * column)} {num(114.4 - 51.15 * row)} 0" scale="2" order="-55000"/>' for column in range(-4, 5)]
    for _ in range(44):
        x, y = r.uniform(-115, 115), r.uniform(-92, 112)
        if not is_free(x, y, 7):
            continue
        lines.append(f'    <SpriteView sprite="Field{level}_Patch" at="{num(x)} {num(y)} 0" scale="{r.uniform(.8, 1.4):.2f}" order="-54500"' + (' flipX="true"/>' if r.random() < .5 else '/>'))
    lines += [f'    <FieldWays edge="{edge}" sand="{sand}" dust="{dust}" clearing="Field{level}_Clearing"/>', '  </World>', '  <World name="Scenery" with="BoardView">']
    grown, centres = [], []
    for _ in range(2600):
        x, y = r.uniform(-122, 122), r.uniform(-98, 122)
        # The edge of the map is a wood.
        apart = 9.5 if abs(x) > 104 or not -86 < y < 110 else 12
        if not is_free(x, y, 2.6) or any(math.hypot(x - a, y - b) < apart for a, b in centres):
            continue
        centres.append((x, y))
        if len(centres) % 9 == 0:
            grown.append(standing(f'Field{level}_Landmark', x, y, r.uniform(1.5, 1.9), r.random() < .5))
            continue
        turn = r.uniform(0, 6.28)
        for i, (name, size) in enumerate(r.choice(GROVES[level])):
            sprite = name.replace('home:', '').format(f'Field{level}')
            far = 0 if i == 0 else r.uniform(2, 3.2)
            grown.append(standing(sprite, x + math.cos(turn + i * 2.1) * far, y + math.sin(turn + i * 2.1) * far * .8, size * r.uniform(.92, 1.06), r.random() < .5))
    # What stands lower is in front.
    lines += [line for _, line in sorted(grown, key=lambda one: -one[0])]
    save(f'FieldSet_{level}', lines + ['  </World>', '  <Map_Home/>', '</World>'])


def make():
    pieces()
    ways()
    for level, (earth, rays) in enumerate(zip(EARTH, LIGHT)):
        clearing(level, *earth)
        light(level, *rays)
        field(level)
