"""The altar's hall, by night. When something rare has answered a call, it shines in another light."""
import math
import random

from bosses import SHARD
from kit import SPARK, Picture, ellipse

# air from above, near and far walls, sky and stars' light, steps, crystals left and right, their light, bushes
MOODS = dict(
    AltarHall=(('#15143C', '#2C2668', '#4C3C92', '#2A2358'), '#1A1644', '#262058', ('#3E4FA8', '#6E8CE0', '#9FC4FF'),
               ('#6C5AB4', '#5A4A9E', '#4A3D88'), '#A090E0', ('teal', 'purple'), ('#8AF5E4', '#C79BFF'), ('#3A3278', '#221B52', '#5A4FA4')),
    AltarHall_Unique=(('#2A0F3E', '#5A2378', '#9A4A9A', '#4A1E5C'), '#2E1244', '#431B5E', ('#B8631E', '#FFB23A', '#FFE08A'),
                      ('#A85FB0', '#8A4A9C', '#6E3A84'), '#E0A0E8', ('amber', 'pink'), ('#FFD75A', '#FFA0D8'), ('#5E2A74', '#3C1650', '#8A4AA0')),
    AltarHall_Legendary=(('#3A0A1E', '#8A1E2A', '#E0562A', '#6A1A22'), '#430E20', '#651628', ('#FF9A2A', '#FFD75A', '#FFF0A0'),
                         ('#D2603A', '#B0442E', '#8E3228'), '#FFB88A', ('gold', 'red'), ('#FFF0A0', '#FF9A5A'), ('#7E2430', '#541420', '#B04A3E')))


def hall(name, air, near, far, sky, steps, edge, crystals, lights, bushes):
    w, h = 1242, 1560
    p = Picture('altar/' + name, size=(w, h))
    p.gradient('air', *zip((0, .35, .72, 1), air))
    p.add(f'  <rect width="{w}" height="{h}" fill="url(#air)"/>')
    r = random.Random(12)
    # an opening in the roof, full of stars
    p.fill('M250 0C300 150 420 210 560 190C700 230 860 200 930 110L980 0Z', sky[0]).fill('M330 0C370 100 470 150 580 130C700 166 830 140 880 70L910 0Z', sky[1], .55)
    p.fill(''.join(ellipse(r.randint(340, 880), r.randint(4, 120), r.choice((2, 3, 4, 5))) for _ in range(34)), '#FFFFFF', .95)
    for d, o in (('M420 120L820 120L1060 1120L190 1120Z', .10), ('M500 120L740 120L880 1120L360 1120Z', .13)):
        p.fill(d, sky[2], o)
    # walls from far to near
    p.fill('M0 0H250C230 160 300 300 240 420C300 560 220 700 260 860C200 940 240 1040 200 1120H0Z', far).fill('M1242 0H980C1010 150 940 290 1000 430C940 570 1020 720 980 860C1040 950 1000 1040 1050 1120H1242Z', far)
    p.fill('M0 0H130C110 200 180 330 120 500C190 640 110 800 150 980C110 1060 130 1110 100 1180H0Z', near).fill('M1242 0H1110C1140 190 1060 340 1120 500C1060 660 1140 810 1090 980C1140 1060 1110 1110 1140 1180H1242Z', near)
    # the floor: three steps, lit from above
    for y, k, c in zip((1010, 1070, 1150), (1, 1.2, 1.44), steps):
        p.solid(f'M{621 - 440 * k:.0f} {y + 40}C{621 - 440 * k:.0f} {y - 60 * k:.0f} {621 + 440 * k:.0f} {y - 60 * k:.0f} {621 + 440 * k:.0f} {y + 40}V{y + 96}C{621 + 440 * k:.0f} {y + 96 + 84 * k:.0f} {621 - 440 * k:.0f} {y + 96 + 84 * k:.0f} {621 - 440 * k:.0f} {y + 96}Z', (c, near, edge), air[0], 8, (0, -44), (0, 8))
    p.glow(621, 1010, 400, 96, lights[0], .55)
    for x, y, t, k, m in ((70, 1170, -14, 2.1, 0), (150, 1190, 12, 1.5, 1), (24, 1200, -30, 1.4, 1), (1168, 1170, 14, 2.2, 1), (1086, 1190, -12, 1.5, 0), (1222, 1200, 28, 1.4, 0)):
        p.glow(x, y - 60 * k, 120 * k, 110 * k, lights[m], .42)
        p.solid(SHARD, crystals[m], air[0], 8, (-7, -7), (4, 4), at=(x, y, t, k))
    for d in ('M-20 1250C-20 1150 50 1120 100 1136C150 1110 210 1140 226 1190C250 1210 250 1240 230 1252Z', 'M1262 1250C1262 1150 1192 1120 1142 1136C1092 1110 1032 1140 1016 1190C992 1210 992 1240 1012 1252Z'):
        p.solid(d, bushes, air[0], 8, (0, -22), (0, 10))
    for _ in range(26):
        x, y = r.randint(160, 1080), r.randint(240, 1000)
        p.fill(SPARK, r.choice((lights[0], '#FFFFFF', lights[1])), r.uniform(.35, .9), at=(x, y, 0, round(r.uniform(.18, .5), 2)))
    p.save()


def socket():
    """What a rune lies in."""
    p = Picture('altar/AltarSocket', 'icon')
    p.solid(ellipse(128, 136, 112, 108), 'darkstone', 'stone', 11, (-4, -16), (3, 8)).solid(ellipse(128, 126, 84, 80), ('#3A3166', '#221B46', '#4E4488'), 'stone', 9, (0, 12), (0, 0))
    for a in range(0, 360, 45):
        p.fill(ellipse(128 + 98 * math.cos(math.radians(a)), 132 + 94 * math.sin(math.radians(a)), 6), '#8AF5E4')
    p.save()


def stones():
    """They tremble around the ticket that calls."""
    shapes = ('M34 150C30 96 74 44 136 40C196 40 230 88 226 146C222 200 176 222 124 220C70 220 38 196 34 150Z', 'M46 66L118 34L204 60L230 136L190 212L92 222L28 160Z', 'M30 120L84 46L176 38L228 108L206 196L120 226L44 194Z')
    signs = ('M92 96C150 60 186 120 146 150C110 176 84 140 110 122', 'M92 112C108 92 122 132 138 112C152 94 164 116 168 110M92 156C108 136 122 176 138 156C152 138 164 160 168 154', 'M128 92A38 38 0 1 0 166 130M128 130H128.1')
    for i, (d, sign) in enumerate(zip(shapes, signs)):
        p = Picture(f'altar/CallStone_{i}', 'icon')
        p.solid(d, ('#7F7A92', '#4E4868', '#A8A3B8'), 'stone', 11, (-10, -18), (5, 8)).line(sign, '#352F48', 24, opacity=.7).line(sign, '#8AF5E4', 11).save()


def steps():
    """Five steps lead to the next tier."""
    pills = ''.join(f'M{x + 17} 6h118a17 17 0 0 1 0 34h-118a17 17 0 0 1 0 -34Z' for x in range(5, 850, 170))
    Picture('altar/RuneSteps_Back', 'icon', size=(850, 46)).fill(pills, '#2E2762').line(pills, '#42281F', 7).save()
    Picture('altar/RuneSteps', 'icon', size=(850, 46)).fill(pills, '#AD66FF').line(pills, '#42281F', 7).line(''.join(f'M{x + 24} 16h104' for x in range(5, 850, 170)), '#E4CCFF', 7).save()


def make():
    for name, mood in MOODS.items():
        hall(name, *mood)
    socket()
    stones()
    steps()
