"""The machine of an event's draws: an egg as large as a hut, full of light."""
from kit import MATERIALS, Picture, box, ellipse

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


def promotions():
    """Ribbon, frame and four gems on a line for the packs of an event, each richer than the one before."""
    for i, skin in enumerate(('gold', 'shellfish', 'fire', 'purple')):
        base, shade, light = MATERIALS[skin]
        p = Picture(f'events/Event_Promotion_Title_{i}', size=(900, 190))
        p.solid('M10 40H150V170H10L50 105ZM890 40H750V170H890L850 105Z', (shade, shade, base), 'warm', 9).solid(box(100, 14, 700, 140, 30), skin, 'warm', 10, (0, -10), (0, 8)).save()
        Picture(f'events/Event_Promotion_Frame_{i}', size=(160, 160), border='70').add(f'  <rect x="8" y="8" width="144" height="144" rx="52" fill="none" stroke="#42281F" stroke-width="16"/><rect x="8" y="8" width="144" height="144" rx="52" fill="none" stroke="{base}" stroke-width="8"/>').save()
        p = Picture(f'events/Event_Promotion_Progress_{i}', size=(700, 100)).line('M60 50H640', '#42281F', 22).line('M60 50H640', '#CAAE88', 10)
        if i:
            p.line(f'M60 50H{60 + 193 * i}', base, 10)
        for gem in range(4):
            p.solid('M0-40L36-10L22 34H-22L-36-10Z', skin if gem <= i else 'cream', 'warm', 8, at=(60 + gem * 193, 50, 0, 1))
        p.save()


def make():
    promotions()
    for name, (skin, spot) in SHELLS.items():
        egg(name, skin, spot)
