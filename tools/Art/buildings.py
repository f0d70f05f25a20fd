"""What the popups about buildings need beside the buildings: the ground they stand on, and the signs of their buttons."""
from controls import button
from items import hammer
from kit import Picture, box, ellipse
from reports import wall
from signs import up


def make():
    p = Picture('tribe/Tribe_Info_Ground', size=(1060, 350))
    p.fill(box(0, 0, 1060, 350, 36), '#8FB36C')
    p.fill('M620 350C640 240 860 210 1060 240V314C1060 334 1044 350 1024 350Z', '#9DC077').fill('M0 60C90 110 300 90 340 0H36C16 0 0 16 0 36Z', '#9DC077')
    hexagon = 'M{0} 0L{1}-{2}H-{1}L-{0} 0L-{1} {2}H{1}Z'
    for size, y, c in ((1, 200, '#233B2A'), (1, 184, '#C9E3AB'), (.88, 184, '#7FB28D')):
        p.fill(hexagon.format(round(320 * size), round(200 * size), round(122 * size)), c, at=(530, y))
    p.save()
    p = Picture('tribe/Tribe_Repair_Icon', 'icon')
    hammer(p).save()
    p = Picture('tribe/Tribe_Destroy_Icon', 'icon')
    p.group((-22, -38, 0, 1.2))
    wall(p, is_broken=True).end()
    p.group((90, 84, 0, .66))
    hammer(p).end().save()
    button('Tribe_Btn_Craft', 'Gray', 30)
    button('Tribe_Btn_Craft_Select', 'Y', 30)
