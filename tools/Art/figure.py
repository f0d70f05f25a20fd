"""A whole coloured creature inside another picture: for banners, icons and help pages."""
import os
import re

import creature
import patterns
from kit import ART, place

GREYS = (creature.LIGHT, creature.BASE, creature.SHADE, creature.DEEP, creature.LINE)


def tint(text, c):
    """The game's own rule: sprite colour times tint, for each channel."""
    tone = [int(c[i:i + 2], 16) for i in (1, 3, 5)]
    for grey in GREYS:
        text = text.replace(f'"{grey}"', '"#%02X%02X%02X"' % tuple(int(grey[i:i + 2], 16) * t // 255 for i, t in zip((1, 3, 5), tone)))
    return text


def named(text, prefix):
    return re.sub(r'(id="|url\(#|href="#)', lambda m: m[1] + prefix, text)


POSES = dict(
    idle={},
    run=dict(trunk=7, shift=(6, -4), right_leg=34, left_leg=-34, right_arm=-26, left_arm=14, lift=-10),
    eat=dict(trunk=24, shift=(2, 8), right_arm=14, left_arm=22, face='eat'),
    roar=dict(trunk=-16, shift=(-4, -2), right_arm=-44, left_arm=-52, face='roar'),
    hungry=dict(trunk=8, shift=(0, 12), right_arm=32, left_arm=20, face='hungry'),
    cheer=dict(trunk=-6, right_arm=-50, left_arm=-55, lift=-14, face='open'))


def zorvik(p, at, body, belly='#FFEC94', pattern=None, marks='#1D174A', skins=(), pose='idle', face=None):
    """`at` places the 512 canvas of the rig; feet stand at (300, 450). `skins` are drawing functions of head, body and leg."""
    pose = POSES[pose]
    turn = pose.get
    dx, dy = turn('shift', (0, 0))
    trunk = f'translate({dx} {dy}) rotate({turn("trunk", 0)} 270 360)'

    def part(drawing, c, motion):
        p.count += 1
        defs, text = drawing
        prefix = f'z{p.count}-'
        if defs:
            p.define(tint(named(defs, prefix), c).rstrip())
        p.add(f'  <g transform="{motion}">\n' + tint(named(text, prefix), c) + '  </g>')

    def skin(which, motion):
        if skins and skins[which]:
            p.group(motion)
            skins[which](p)
            p.end()
    p.group(place(*at)).group(f'translate(0 {turn("lift", 0)})')
    worn = patterns.parts(pattern) if pattern else None
    part(creature.arm(creature.FAR_ARM), body, f'{trunk} rotate({turn("left_arm", 0)} 370 302)')
    part(creature.leg(creature.FAR_LEG), body, f'rotate({turn("left_leg", 0)} 332 350)')
    part((creature.BELLY_DEFS, creature.BELLY), belly, trunk)
    part((creature.BODY_DEFS, creature.BODY), body, trunk)
    if worn:
        part(worn['Body'], marks, trunk)
    skin(0, trunk)
    p.add(f'  <g transform="{trunk}">\n{creature.FACES[face or turn("face", "open")]}  </g>')
    skin(1, trunk)
    leg, arm = f'rotate({turn("right_leg", 0)} 270 350)', f'{trunk} rotate({turn("right_arm", 0)} 336 306)'
    part(creature.leg(), body, leg)
    if worn:
        part(worn['Leg'], marks, leg)
    skin(2, leg)
    part(creature.arm(), body, arm)
    if worn:
        part(worn['Arm'], marks, arm)
    return p.end().end()


def stand(p, x, y, k, body, flip=False, **look):
    """A creature whose feet stand at a point, looking right."""
    return zorvik(p, (round(x + (300 if flip else -300) * k, 1), round(y - 450 * k, 1), 0, k, flip), body, **look)


def pasted(p, name, x, y, k=1, flip=False):
    """Another picture, drawn earlier, with its ground point at a point of this one."""
    text = open(os.path.join(ART, name + '.svg')).read()
    head = re.match(r'<svg[^>]*>', text)[0]
    width, height = (float(re.search(f'{side}="([\\d.]+)"', head)[1]) for side in ('width', 'height'))
    pivot = re.search(r'data-pivot="([\d.]+) ([\d.]+)"', head)
    gx, gy = (float(pivot[1]) * width, (1 - float(pivot[2])) * height) if pivot else (width / 2, height / 2)
    p.count += 1
    p.group((round(x - (-gx if flip else gx) * k, 1), round(y - gy * k, 1), 0, k, flip))
    return p.add(named(re.sub(r'^<svg[^>]*>|</svg>\s*$', '', text), f'w{p.count}-').strip()).end()
