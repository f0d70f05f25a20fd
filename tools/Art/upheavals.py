"""What hides and what makes a new map: clouds, a meteor, a volcano that wakes up, and ground that breaks open."""
import math
import random

from kit import Picture, ellipse

PEAK = 'M40 600C170 540 250 380 366 190C390 160 420 176 444 160C472 178 520 160 548 176C574 160 606 166 628 190C742 372 850 540 984 600Z'
STREAMS = (
    'M470 176C452 250 476 300 440 380C420 430 436 470 404 540C440 520 470 480 474 420C492 350 500 260 512 176Z',
    'M530 176C548 240 530 320 566 372C600 420 584 480 628 556C632 500 640 440 610 380C588 320 586 240 574 180Z',
    'M424 178C400 240 380 270 366 330C350 390 316 420 300 500C344 470 380 420 398 360C424 300 446 240 456 178Z')


def cloud():
    """One of four that meet in the middle of the screen."""
    p = Picture('effects/TransitionCloud', size=(1600, 1600))
    r = random.Random(5)
    puffs = [(800 + 520 * math.cos(a), 810 + 510 * math.sin(a), r.uniform(190, 260)) for a in (i * math.tau / 13 for i in range(13))]
    for c, dy, shrink in (('#C9DDF2', 0, 0), ('#E6F1FB', -26, 12), ('#FFFFFF', -60, 34)):
        p.fill(ellipse(800, 810 + dy, 600) + ''.join(ellipse(round(x), round(y + dy), round(k - shrink)) for x, y, k in puffs), c)
    p.save()


def meteor():
    """It comes from the upper right."""
    p = Picture('field/Meteor_Rock', size=(768, 768), ppu=60)
    for c, w in (('#FF7A2A', 1), ('#FFB03A', .72), ('#FFE98A', .42)):
        p.fill('M-150 96C-190-20-96-150 40-170L470-440L300-190L560-330L260-40L440-90L150 90C90 190-90 210-150 96Z', c, .92, (262, 514, 0, w * .95))
    p.solid('M150 520C140 440 196 392 262 400C330 392 380 450 372 520C378 590 320 640 258 632C190 640 146 590 150 520Z', 'night', w=12, up=(-14, -22), down=(8, 12))
    p.line('M190 500L236 528L228 580M300 440L290 486L336 520', '#FF8A3A', 13).line('M190 500L236 528L228 580M300 440L290 486L336 520', '#FFE27A', 5).save()


def volcano():
    p = Picture('field/Field1_Volcano', size=(1024, 640), ppu=20, ground=(512, 600))
    p.solid(PEAK, ('#A8806A', '#7E5C52', '#C8A284'), w=12, up=(-22, -16), down=(0, 0))
    p.fill('M366 190C390 160 420 176 444 160C472 178 520 160 548 176C574 160 606 166 628 190C600 214 570 206 548 226C520 206 470 222 444 232C414 214 390 220 366 190Z', '#5E4444').save()
    for i, stream in enumerate(STREAMS):
        p = Picture(f'field/Volcano_Lava{i}', size=(1024, 640), ppu=20, ground=(512, 600))
        p.glow(498, 190, 250, 170, '#FFB03A', .7)
        p.fill(ellipse(498, 190, 112, 24), '#FF7A2A').fill(ellipse(498, 186, 84, 14), '#FFE27A')
        p.solid(stream, 'fire', w=9, up=(-7, -5), down=(0, 0)).save()


def cracks():
    """Each goes on where the one before ends; they lie in the ground."""
    r = random.Random(3)
    x, y = -330, 60
    for i in range(5):
        p = Picture(f'field/Crack_{i}', size=(768, 512), ppu=20, ground=(384, 256))
        points = [(384 + x, 256 + y)]
        for _ in range(4):
            x, y = x + r.uniform(28, 40), -y * r.uniform(.3, .7) + r.uniform(-50, 50)
            points.append((384 + x, 256 + y))
        upper = [f'{a:.0f} {b - (0 if k in (0, 4) else r.uniform(12, 24)):.0f}' for k, (a, b) in enumerate(points)]
        lower = [f'{a:.0f} {b + (0 if k in (0, 4) else r.uniform(12, 24)):.0f}' for k, (a, b) in enumerate(points)]
        d = 'M' + 'L'.join(upper + lower[::-1]) + 'Z'
        p.line(d, '#3E3A5C', 12).fill(d, '#1A1230').line('M' + 'L'.join(f'{a:.0f} {b:.0f}' for a, b in points), '#9A5CF0', 6)
        p.save()


def make():
    for draw in (cloud, meteor, volcano, cracks):
        draw()
