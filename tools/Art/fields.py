"""The five maps as the game reads them, their light and worn ground, and what it puts on them. `lands` says where things lie."""
import math
import os
import random

from kit import ART, Picture, ellipse
from lands import CURVES, WORN, Land

TEMPLATES = os.path.join(ART, '..', 'templates', 'field')
PRINTS = ((-77.4, 34.8, 172), (-79.6, 37.4, 160), (-77.9, 40.4, 176), (-78.2, 31.8, 150), (-77.9, 25.8, 60), (-75.2, 24.7, 76), (-79.4, 44, 8), (-75, 47, -20))
# ground, then edge, middle and dust of the ways
EARTH = (('#C6D284', '#DFCE94', '#EBDDAC', '#C7AC74'), ('#DCBE86', '#EFDCB0', '#F8ECCC', '#C9A673'), ('#A8948E', '#C4B4AC', '#D4C8C0', '#8E7A76'),
         ('#A0A0C2', '#C2C2DC', '#D4D4EA', '#8280A6'), ('#84ACC6', '#AECFE0', '#C6E4EE', '#6C98B4'))
# haze from afar, the pool of sun, cool corners
LIGHT = (('#FFF3C8', '#FFE278', '#185454'), ('#FFE9B8', '#FFD060', '#7A4A20'), ('#F6B48A', '#FF9A50', '#2E1420'), ('#C8C0FF', '#E6D0FF', '#1C1440'), ('#B4FFF0', '#A8F0FF', '#101C4C'))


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


# --- The templates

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


def standing(name, x, y, size, flip):
    level = .766 * y
    return f'    <SpriteView sprite="{name}" at="{num(x)} {num(level)} {num(.643 * y)}" order="{-18000 - int(level * 100)}" scale="{size:.2f}"' + (' flipX="true"/>' if flip else '/>')


def circles(places):
    return ', '.join(f'{x:.1f} {y:.1f} {r:.1f}' for x, y, r in places)


def field(level):
    land = Land(level)
    edge, sand, dust, _ = EARTH[level]
    lines = [f'<!-- The ground of map {level + 1} with all that grows on it. Groups, prey and places to loot join below it. -->',
             f'<World at="0 -500 0" active="false" with="FieldLand" waters="{circles(land.wet)}" closed="{circles(land.closed)}">', '  <World name="Ground" angles="40 0 0" with="BoardView">']
    for row in range(6):
        lines += [f'    <SpriteView sprite="Field{level}_Ground" at="{num(51.15 * column)} {num(114.4 - 51.15 * row)} 0" scale="2" order="-55000"/>' for column in range(-4, 5)]
    for i, (x, y, size, is_long) in enumerate(land.waters):
        lines.append(f'    <SpriteView sprite="Field{level}_{"LongPatch" if is_long else "Patch"}" at="{num(x)} {num(y)} 0" scale="{size}" order="-54500"' + (' flipX="true"/>' if i % 2 else '/>'))
    lines += [f'    <FieldWays edge="{edge}" sand="{sand}" dust="{dust}" clearing="Field{level}_Clearing"/>', '  </World>', '  <World name="Scenery" with="BoardView">']
    # What stands lower is in front.
    lines += [standing(*thing) for thing in sorted(land.things, key=lambda thing: -thing[2])]
    save(f'FieldSet_{level}', lines + ['  </World>', '  <Map_Home/>', '</World>'])


def make():
    pieces()
    ways()
    for level, (earth, rays) in enumerate(zip(EARTH, LIGHT)):
        clearing(level, *earth)
        light(level, *rays)
        field(level)
