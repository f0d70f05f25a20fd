"""The raid: ten mutants in parts that the game tints, and the ground on which they wait.

A mutant is a ruler whose pieces are taken apart by colour. Skin and crystals are drawn in greys; teeth, claws and eyes keep their
colours and carry a number from 90 on.
"""
import math
import os
import random

import bosses
from fields import blob, num
from kit import ART, MATERIALS, Picture, box, ellipse
from wasteland import toggle

TEMPLATES = os.path.join(ART, '..', 'templates', 'events', 'raid')
SKIN, GLOW, INK = ('#D2D2D2', '#8C8C8C', '#FFFFFF'), ('#D8D8D8', '#9A9A9A', '#FFFFFF'), '#1C0F2C'
SHARD = bosses.SHARD
MATERIALS['basalt'] = ('#5B5078', '#3C3358', '#8276A4')
MATERIALS['toxic'] = ('#B4F04A', '#5FB83A', '#F2FFB0')


class Layer(Picture):
    """Keeps only what belongs to one colour of a piece. Crystals below the skin and lights upon it are two layers."""
    wanted, found, below = '', False, True

    def kind(self, material):
        if material in (SKIN, (SKIN[1], INK, SKIN[0])):
            self.below = False
            return 'skin'
        return ('back' if self.below else 'glow') if material == GLOW else 'own'

    def take(self, kind, draw):
        if kind == self.wanted:
            self.found = True
            draw()
        return self

    def solid(self, d, material, *args, **more):
        return self.take(self.kind(material), lambda: Picture.solid(self, d, material, *args, **more))

    def fill(self, d, c, opacity=1, at=''):
        return self.take('skin' if c == SKIN[0] or opacity < 1 else 'own', lambda: Picture.fill(self, d, c, opacity, at))

    def line(self, d, c, w=4, at='', opacity=1):
        return self.take('skin', lambda: Picture.line(self, d, c, w, at, opacity))


LAYERS = (('back', 'Back_1'), ('skin', '_0'), ('glow', 'Glow_1'), ('own', '_90'))


def spots(p, places):
    """Light from within."""
    for x, y, r in places:
        p.solid(ellipse(x, y, r, r * .84), GLOW, INK, 0, (0, -r * .4), (0, 0))


def eyes(p, places):
    """More of them than anybody needs."""
    p.group(bosses.HEAD_AT)
    for x, y, k in places:
        p.fill(ellipse(x, y, 34 * k, 27 * k), INK).fill(ellipse(x, y, 25 * k, 18 * k), '#FFD23A').fill(ellipse(x, y, 5 * k, 17 * k), INK)
    p.end()


def like(crest='spike', claws=2.1, back='crystals', horns=False):
    return bosses.Boss(SKIN, INK, GLOW, crest, claws, back, horns)


def body(p, back):
    bosses.body(p, like(back, back=back) if back in ('feather', 'mane') else like(back=back))
    spots(p, ((420, 300, 24), (470, 262, 14), (372, 268, 13), (510, 322, 18), (440, 352, 12)))


def near_leg(p):
    bosses.leg(p, like(), False)
    spots(p, ((470, 420, 15), (502, 452, 10), (446, 458, 8)))


def head(p, crest, horns, more):
    bosses.head(p, like(crest, horns=horns))
    eyes(p, more)


PAIR, ROW, MANY = ((338, 142, .62), (372, 186, .46)), ((330, 138, .4), (366, 158, .4), (396, 190, .4)), ((336, 134, .55), (378, 168, .5), (404, 216, .42), (350, 190, .34))
# Pieces that several of the ten have in common
PIECES = {
    'Tail_Plain': lambda p: bosses.tail(p, like(back=None)), 'Tail_Crystals': lambda p: bosses.tail(p, like()),
    'ArmFar': lambda p: bosses.arm(p, like(), True), 'ArmNear': lambda p: bosses.arm(p, like(), False), 'ArmNear_Scythe': lambda p: bosses.arm(p, like(claws=3.2), False),
    'LegFar': lambda p: bosses.leg(p, like(), True), 'LegNear': near_leg, 'Jaw': lambda p: bosses.jaw(p, like()),
    **{f'Body_{name}': (lambda p, back=back: body(p, back)) for name, back in (('Crystals', 'crystals'), ('Sail', 'sail'), ('Feather', 'feather'))},
    **{f'Head_{name}': (lambda p, look=look: head(p, *look)) for name, look in (
        ('Horn', ('spike', True, PAIR)), ('Spike', ('spike', False, MANY)), ('Feather', ('feather', False, PAIR)), ('Mane', ('mane', True, ROW)))},
}
# tail, near arm, body, head; then the colours of skin and crystals for each ten levels
MUTANTS = (
    ('Crystals', 'ArmNear', 'Crystals', 'Horn', '#7A52A0 #B4F04A', '#3F7F8C #FF8A5A', '#8C3A4E #7CF0E4'),
    ('Plain', 'ArmNear_Scythe', 'Feather', 'Feather', '#4F8A5A #FF9A4A', '#6A5AB0 #FFE25A', '#3C4A6E #FF7FA0'),
    ('Plain', 'ArmNear', 'Sail', 'Spike', '#A8483E #5FE8D0', '#4A6AA8 #B4F04A', '#5A4A6A #FFB04A'),
    ('Crystals', 'ArmNear_Scythe', 'Crystals', 'Spike', '#4878B0 #D8B4FF', '#A0603A #7CF0E4', '#3E6E5A #FF8A5A'),
    ('Plain', 'ArmNear', 'Feather', 'Mane', '#A87842 #7AB8FF', '#7A3A78 #B4F04A', '#4A5A5E #FF6A5A'),
    ('Crystals', 'ArmNear', 'Sail', 'Horn', '#4A4A78 #FF7FA0', '#7E8A3E #FFD84A', '#8A3E62 #8AF5E4'),
    ('Plain', 'ArmNear_Scythe', 'Crystals', 'Mane', '#3E8A80 #FFD84A', '#A04A5E #9AE0FF', '#5A5288 #B4F04A'),
    ('Crystals', 'ArmNear_Scythe', 'Feather', 'Horn', '#8A5578 #8AF5E4', '#48704A #FF9A4A', '#54508A #FF6FA8'),
    ('Plain', 'ArmNear_Scythe', 'Sail', 'Feather', '#5E6A86 #FFA03A', '#8E4038 #B4F04A', '#3C7A78 #E0A8FF'),
    ('Crystals', 'ArmNear_Scythe', 'Sail', 'Mane', '#45385E #FF5A4A', '#2E5A66 #FFE25A', '#6A2E3A #7AE8FF'))


def parts():
    """All pictures, and which of its layers each piece has."""
    layers = {}
    for piece, draw in PIECES.items():
        layers[piece] = []
        for wanted, ending in LAYERS:
            p = Layer(f'mutant/Mutant_{piece}{ending}', size=bosses.SIZE, ground=bosses.GROUND)
            p.wanted = wanted
            draw(p)
            if p.found:
                p.save()
                layers[piece].append(ending)
    return layers


def rigs(layers):
    os.makedirs(TEMPLATES, exist_ok=True)
    for n, (tail, arm, trunk, head, *sets) in enumerate(MUTANTS):
        lines = [f'<!-- Mutant {n + 1}. It is drawn looking left and stands looking right, toward the raiders. -->', '<World>',
                 '  <SpriteView name="Shadow" sprite="Shadow" at="0.4 0.1 0" scale="10 7 1" color="#24123A" order="-50000"/>',
                 f'  <World name="Body" angles="0 180 0" scale="3.75" with="Animator SortGroup MutantBoss" SortGroup.order="-18700" controller="MutantBossAnim" colorSets="{", ".join(sets)}">']
        order = 0
        for bone, piece in (('Tail', 'Tail_' + tail), ('ArmFar', 'ArmFar'), ('LegFar', 'LegFar'), ('Body', 'Body_' + trunk), ('LegNear', 'LegNear'), ('ArmNear', arm), ('Jaw', 'Jaw'), ('Head', 'Head_' + head)):
            lines.append(f'    <World name="{bone}">')
            for ending in layers[piece]:
                lines.append(f'      <SpriteView name="{bone}{ending}" sprite="Mutant_{piece}{ending}" order="{order}"/>')
                order += 1
            if bone == 'Body':
                lines.append('      <World name="Pivot" at="-0.9 1.2 0"/>')
            lines.append('    </World>')
        lines += ['  </World>', '  <MutantStomp name="Stomp"/>', '</World>']
        save(f'MutantBoss_{n:02}', lines)


def save(name, lines):
    with open(os.path.join(TEMPLATES, name + '.xml'), 'w') as file:
        file.write('\n'.join(lines) + '\n')


# --- The place

WIDE, DEEP, NEAR, UNIT = 34, 33, -20.4, 40


def ground(name, has_arena):
    """Seen from above; the set tilts it. Beside the arena the same plain goes on."""
    w, h, r = WIDE * UNIT, DEEP * UNIT, random.Random(31)
    p = Picture('mutant/' + name, size=(w, h), ground=(w / 2, h + NEAR * UNIT), ppu=UNIT)
    p.fill(f'M0 0H{w}V{h}H0Z', '#7B6C98')

    def patch(x, y, rx, ry, c, opacity=1, wobble=.06, n=13):
        p.fill(blob(r, w / 2 + x * UNIT, h + (NEAR - y) * UNIT, rx * UNIT, ry * UNIT, wobble, n), c, opacity)
    for i in range(40):
        k = r.uniform(1.4, 4.4)
        patch(r.uniform(-17, 17), r.uniform(NEAR, DEEP + NEAR), k, k * .62, ('#8A7BA8', '#6A5B88')[i % 2], .5, .12, 9)
    for x, y, rx, ry, c in ((.6, -.6, 8.6, 5.4, '#9C86AC'), (.6, -.6, 7.4, 4.5, '#B79AB4'), (.4, -.4, 5.4, 3, '#C9AAB8')) if has_arena else ():
        patch(x, y, rx, ry, c)
    for _ in range(120 if has_arena else 40):
        a, k = r.uniform(0, math.tau), r.random() ** .5
        patch(math.cos(a) * 11 * k, math.sin(a) * 9 * k - 1, r.uniform(.05, .12), r.uniform(.04, .09), '#5E4F7C', 1, 0, 6)
    p.save()


def cracks():
    """Wide where the blow fell, gone at their ends."""
    w, h, unit, x0, y0 = 900, 860, 64, -8, 4.4
    p = Picture('mutant/Raid_Cracks', size=(w, h), ground=(-x0 * unit, y0 * unit), ppu=unit)
    ways = ((((-3.9, -2.2), (-2.9, -3.6), (-3.3, -4.7), (-1.9, -5.8), (-2.2, -7.2), (-.9, -8.4)), 46), (((-3.4, -2.6), (-1.6, -3.7), (-.5, -3.6), (.9, -4.7), (2.2, -4.6)), 36),
            (((-5.2, -2.4), (-6.1, -4.2), (-5.6, -5.8), (-6.9, -7.4)), 42), (((-2.9, -1.7), (-1.2, -1.9), (.2, -2.7)), 24), (((-3.4, -.6), (-2.2, .9), (-2.5, 2), (-1.2, 3.2)), 26))
    for points, width in ways:
        q = [((x - x0) * unit, (y0 - y) * unit) for x, y in points]
        last = len(q) - 1
        for c, k, edge in (('#3A2450', width * .64 + 12, 10), ('#FF9A4A', width * .64, 0), ('#FFE08A', width * .28, 0)):
            def side(s):
                for i, (x, y) in enumerate(q):
                    a, b = q[max(0, i - 1)], q[min(last, i + 1)]
                    t = k * (1 - i / last) * (1.25 if i % 2 else .85) if i else k * .22
                    yield x - (b[1] - a[1]) / math.dist(a, b) * t * s, y + (b[0] - a[0]) / math.dist(a, b) * t * s
            d = 'M' + 'L'.join(f'{x:.0f} {y:.0f}' for x, y in [*side(1), *reversed(list(side(-1)))]) + 'Z'
            p.fill(d, c)
            if edge:
                p.line(d, c, edge)
    p.save()


def air_above(name, w, h):
    p = Picture(name, size=(w, h), ground=(w / 2, h), ppu=60)
    p.gradient('sky', (0, '#33265C'), (.42, '#7A3F7C'), (.78, '#E8705C'), (1, '#FFB86A'))
    return p.add(f'  <rect width="{w}" height="{h}" fill="url(#sky)"/>')


def sky(name, has_moon):
    w, h = 1900, 1000
    p = air_above(name, w, h)
    r = random.Random(7)
    p.fill(''.join(ellipse(r.randint(0, w), r.randint(0, 420), r.choice((2, 3, 4))) for _ in range(60)), '#FFE9C8', .7)
    if has_moon:
        for k, o in ((480, .12), (415, .16), (350, 1)):
            p.fill(ellipse(800, 640, k), '#FFD98A', o)
        p.fill(ellipse(690, 550, 46) + ellipse(920, 490, 30) + ellipse(860, 660, 22), '#F8BE6E', .7)
    p.fill('M0 1000V700L110 610L190 690L300 560L380 690L470 740L560 810L700 850L880 840L1040 850L1130 790L1210 700L1290 740L1380 600L1450 500L1540 650L1640 590L1760 700L1900 620V1000Z', '#8C4468')
    p.fill('M0 1000V800L90 740L170 810L260 730L350 840L520 890L760 905L1010 895L1160 880L1280 800L1370 850L1480 740L1580 830L1700 760L1810 830L1900 780V1000Z', '#5C3560')
    p.fill('M1450 500L1416 552L1438 546L1452 572L1470 542L1490 568Z', '#FFB86A')
    for x, y, k in ((1468, 462, 1.), (1498, 390, 1.4), (1556, 300, 1.9)):
        p.fill(ellipse(x, y, 40 * k, 26 * k), '#6E3C70', .8)
    p.save()


def air():
    p = Picture('mutant/Raid_Haze', size=(64, 256), ground=(32, 0), ppu=64)
    p.define('    <linearGradient id="haze" x2="0" y2="1"><stop offset="0" stop-color="#5C3560"/><stop offset=".22" stop-color="#BE5A64" stop-opacity=".45"/><stop offset="1" stop-color="#BE5A64" stop-opacity="0"/></linearGradient>')
    p.add('  <rect width="64" height="256" fill="url(#haze)"/>').save()
    p = Picture('mutant/Raid_Shade', size=(64, 672), ground=(32, 336), ppu=100)
    p.define('    <linearGradient id="low" x2="0" y2="1"><stop offset=".64" stop-color="#1E0E34" stop-opacity="0"/><stop offset="1" stop-color="#1E0E34" stop-opacity=".55"/></linearGradient>')
    p.add('  <rect width="64" height="672" fill="url(#low)"/>').save()
    p = Picture('mutant/Raid_Light', size=(310, 672), ground=(155, 336), ppu=100)
    p.define('    <radialGradient id="sun" cx=".56" cy=".5" r=".36"><stop offset="0" stop-color="#FFAA5A" stop-opacity=".16"/><stop offset="1" stop-color="#FFAA5A" stop-opacity="0"/></radialGradient>')
    p.add('  <rect width="310" height="672" fill="url(#sun)"/>').save()


def rocks():
    p = Picture('mutant/Raid_Rock', ground=(256, 440), ppu=100)
    p.shadow(256, 440, 190, 40, .35)
    for x, y, t, k in ((150, 380, -24, 1.3), (360, 384, 20, 1.2)):
        p.solid(SHARD, 'toxic', '#23401C', 8, (-8, -8), (5, 5), at=(x, y, t, k))
    p.solid('M70 430C60 360 110 300 160 320C180 250 260 220 300 270C350 250 420 300 430 370C460 400 450 440 420 448H100C80 448 72 444 70 430Z', 'basalt', '#1C1430', 9, (-14, -26), (8, 14))
    p.line('M196 330L226 372L210 410M330 300L344 350', '#1C1430', 6, opacity=.6)
    for x, y, t, k in ((240, 330, -4, 1.05), (300, 350, 14, .7)):
        p.solid(SHARD, 'toxic', '#23401C', 8, (-8, -8), (5, 5), at=(x, y, t, k))
    p.save()
    p = Picture('mutant/Raid_Ribs', ground=(256, 440), ppu=100)
    p.shadow(250, 440, 200, 34, .35)
    for x, h, t in ((120, 250, -14), (200, 330, -5), (290, 340, 5), (376, 260, 14)):
        p.solid(f'M-16 0C-30-{h * .5:.0f} -22-{h * .8:.0f} 30-{h}C14-{h * .7:.0f} 20-{h * .4:.0f} 18 0Z', 'bone', 'warm', 9, (-6, -14), (4, 8), at=(x, 440, t, 1, x < 250))
    p.solid('M70 442C120 404 400 404 440 442C400 464 110 464 70 442Z', 'basalt', '#1C1430', 8)
    p.save()


# what stands there, from far to near: place, size, mirrored
THINGS = (('Ribs', 6.8, 10.6, 1, 0), ('Rock', 8.8, 8.6, .8, 1), ('Rock', -8.4, 10.4, .9, 0), ('Ribs', 3.2, 12, .7, 1), ('Rock', .2, 12.2, .55, 0),
          ('Rock', -6.6, -10.8, .9, 0), ('Ribs', 7.2, -10.4, .95, 1), ('Rock', -6.2, -14.6, 1.35, 0), ('Rock', 5.7, -13, .8, 1), ('Rock', -1.9, -15.8, .75, 1))


def stage():
    far = DEEP + NEAR
    level, depth = .766 * far, .643 * far
    lines = ['<!-- Where the mutant waits: a burnt plain under a low moon. -->', '<World at="0 499 0">',
             '  <World name="Ground" angles="40 0 0"><SpriteView sprite="Raid_Ground" order="-55000"/>']
    # In a wide window everything goes on to both sides; there is one moon. In the widest one only the colours do.
    lines += [f'    <SpriteView sprite="Raid_Ground_Side" order="-55000" at="{x} 0 0"' + (' flipX="true"/>' if flip else '/>') for x, flip in ((-34, 1), (34, 1), (-68, 0), (68, 0), (-102, 1), (102, 1))]
    lines += [f'    <SpriteView sprite="Field_Strip" color="#7B6C98" at="0 {num(NEAR + DEEP / 2)} 0" scale="400 {DEEP} 1" order="-55050"/>', '  </World>',
             f'  <SpriteView name="Dusk" sprite="Field_Strip" color="#33265C" at="0 {num(level + 20)} {num(depth + .1)}" scale="400 20 1" order="-55900"/>',
             f'  <SpriteView sprite="Raid_Sky_Edge" at="0 {num(level - .2)} {num(depth)}" scale="400 0.85 1" order="-55850"/>',
             f'  <SpriteView name="Sky" sprite="Raid_Sky" at="-1 {num(level - .2)} {num(depth)}" scale="0.85" order="-55800"/>']
    lines += [f'  <SpriteView sprite="Raid_Sky_Side" at="{num(x)} {num(level - .2)} {num(depth)}" scale="0.85" order="-55800"' + (' flipX="true"/>' if flip else '/>') for x, flip in ((-27.9, 1), (25.9, 1), (-54.8, 0), (52.8, 0), (-81.7, 1), (79.7, 1))]
    # Where ground and sky meet, some sizes of window would show a light line.
    lines += [f'  <SpriteView name="Horizon" sprite="Field_Strip" color="#5D3660" at="0 {num(level)} {num(depth)}" scale="400 0.14 1" order="-54500"/>']
    lines += [f'  <SpriteView name="Haze" sprite="Raid_Haze" at="0 {num(level)} {num(depth)}" scale="400 2.2 1" order="-54000"/>']
    for name, x, y, size, flip in THINGS:
        up = .766 * y
        lines.append(f'  <SpriteView sprite="Raid_{name}" at="{num(x)} {num(up)} {num(.643 * y)}" scale="{size}" order="{-18000 - int((up - 1) * 100) - 9 * (y > 0)}"' + (' flipX="true"' if flip else '') + (' color="#CCCCCC"/>' if y < 0 else '/>'))
    lines += ['  <SpriteView name="Shade" sprite="Raid_Shade" at="0 1 -20" scale="400 2.6 1" order="14890"/>',
              # The camera shakes when the boss stomps, and then looks below it.
              '  <SpriteView sprite="Field_Strip" color="#1E0E34 55%" at="0 -9.73 -20" scale="400 4 1" order="14890"/>',
              '  <SpriteView name="Light" sprite="Raid_Light" at="0 1 -20" scale="20 2.6 1" order="14900"/>', '</World>']
    save('MutantBossRaidSet', lines)


def signs():
    p = Picture('mutant/MutantRaid_Icon', 'icon')
    b = bosses.Boss(('#5A3A78', '#38224E', '#8A62AC'), INK, 'toxic', 'spike', 2.1, 'crystals', True)
    p.group((-26, 2, 0, .66))
    bosses.jaw(p, b)
    bosses.head(p, b, True)
    p.end().save()
    toggle('mutant', 'MBR_')
    for state in ('On', 'Off'):
        p = Picture(f'mutant/MBR_TimeBoost_{state}', 'icon')
        p.solid(box(10, 10, 236, 232, 60), 'gold' if state == 'On' else 'paper', 'warm', 11, (0, -20), (0, 6))
        for x in (60, 124):
            p.solid(f'M{x} 74L{x + 72} 124L{x} 174Z', ('#FFFFFF', '#F4E8CF', '#FFFFFF') if state == 'On' else ('#C9A87C', '#A4825C', '#E4CBA4'), 'warm', 10, (0, 0), (0, 0))
        p.save()


def make():
    rigs(parts())
    ground('Raid_Ground', True)
    ground('Raid_Ground_Side', False)
    cracks()
    sky('mutant/Raid_Sky', True)
    # Beside it in a wide window.
    sky('mutant/Raid_Sky_Side', False)
    # And beside that: as high as its hills where they end.
    air_above('mutant/Raid_Sky_Edge', 64, 1000).fill('M0 660H64V1000H0Z', '#8C4468').fill('M0 790H64V1000H0Z', '#5C3560').save()
    air()
    rocks()
    stage()
    signs()
