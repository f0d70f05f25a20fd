"""The machine of an event's draws: an egg as large as a hut, full of light."""
from kit import MATERIALS, Picture, ellipse

MATERIALS['dusk'] = ('#7B6C98', '#54477A', '#B3A2D0')
MATERIALS['shellrust'] = ('#D88A52', '#9A5136', '#F4BE88')
CRACK = '500 306L446 350L392 300L338 352L280 300L222 352L166 300L112 350L60 306'
SHELLS = {'Raid': ('dusk', '#B4F04A'), 'Waste': ('shellrust', '#7CC243')}


def back(p):
    return p.shadow(280, 612, 250, 40, .35).fill('M64 312C120 244 440 244 496 312L470 420H90Z', '#3A2230').glow(280, 330, 220, 120, '#FFE27A', .95)


def shell(p, skin, spot):
    p.solid(f'M60 306C50 500 140 616 280 616C420 616 510 500 {CRACK}Z', skin, w=12)
    for x, y, r in ((150, 470, 34), (250, 548, 26), (372, 500, 42), (440, 410, 24), (300, 430, 20)):
        p.fill(ellipse(x, y, r, r * .86), spot, .85)
    return p.line('M114 430C124 500 160 552 208 580', '#FFFFFF', 12, opacity=.35)


def lid(p, skin, spot):
    p.solid(f'M60 306C66 160 164 44 280 44C396 44 494 160 {CRACK}Z', skin, w=12)
    for x, y, r in ((180, 190, 36), (300, 130, 26), (396, 220, 38), (286, 244, 22), (110, 268, 18)):
        p.fill(ellipse(x, y, r, r * .86), spot, .85)
    return p.line('M146 206C162 150 200 106 246 88', '#FFFFFF', 14, opacity=.5)


def egg(name, skin, spot):
    """Closed, and in pieces on the same canvas."""
    def part(piece=''):
        return Picture(f'events/Draw_{name}{piece}', size=(560, 660))
    back(part('_Back')).save()
    shell(part('_Shell'), skin, spot).save()
    lid(part('_Lid'), skin, spot).save()
    lid(shell(back(part()), skin, spot), skin, spot).save()


def make():
    for name, (skin, spot) in SHELLS.items():
        egg(name, skin, spot)
