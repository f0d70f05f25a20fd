"""What stands in the shops: the one who peers out of them, and the skull that gives something for bones."""
from kit import Picture, ellipse


def make():
    p = Picture('shop/PeeringEye', size=(150, 150))
    p.fill(ellipse(75, 75, 66, 62), '#FFD85A').fill(ellipse(75, 84, 50, 46), '#FFB02E')
    p.fill(ellipse(75, 75, 16, 50), '#2E1B12').fill(ellipse(58, 48, 11), '#FFFFFF').save()
