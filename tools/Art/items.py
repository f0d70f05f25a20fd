"""Item icons: one thing each, readable at 60 pixels."""
from creature import SILHOUETTE
from kit import SPARK, Picture, box, egg, ellipse, star

DARK = '#42281F'
GLINT = '#FFFFFF'
FOOT = [(-18, 14, 22, 18), (-46, -12, 9, 13), (-18, -24, 10, 15), (10, -12, 9, 13)]


def icon(name):
    return Picture('items/' + name, 'icon')


def spark(p, x, y, k, c='#FFFFFF'):
    return p.fill(SPARK, c, at=(x, y, 0, k))


def ham(p, meat='meat', ink='fire', at=(116, 118, -38, 1.12)):
    p.solid('M40-12L72-14C80-34 106-24 100-4C112 10 96 28 80 16L42 14Z', 'bone', ink, 10, (0, -8), (0, 4), at=at)
    p.solid('M-80 2C-84-46-34-68 4-58C42-50 62-24 60 2C58 30 28 56-10 54C-50 50-78 34-80 2Z', meat, ink, 10, (2, -16), (0, 8), at=at)
    return p.fill('M-54-12C-52-32-30-44-10-42C-2-40-2-32-10-30C-26-30-38-20-42-6C-46 0-54-4-54-12Z', GLINT, .8, at)


def bone(p, material='bone', at=(128, 128, -40, 1)):
    return p.solid('M-56-15C-76-48-116-26-102 0C-116 26-76 48-56 15L56 15C76 48 116 26 102 0C116-26 76-48 56-15Z', material, 'warm', at=at)


def claw(p, horn='bone', hide='hide', ink='warm'):
    p.solid('M70 56C150 40 216 104 206 216C200 230 192 230 188 216C176 158 136 128 78 134Z', horn, ink, up=(-9, -13), down=(5, 8))
    return p.solid('M58 42C80 36 96 60 96 96C96 130 84 152 62 146C40 138 36 50 58 42Z', hide, ink)


def flask(p, liquid, light, pale, cork='wood'):
    p.solid('M104 40H152V84C196 104 214 136 206 174C196 214 164 226 128 226C92 226 60 214 50 174C42 136 60 104 104 84Z', ('#F7F0FA', '#CFC0DE', '#FFFFFF'), 'purple')
    p.fill('M60 152C84 138 104 164 130 152C156 140 176 160 197 150C204 190 180 216 128 216C78 216 54 192 60 152Z', liquid)
    p.fill('M60 152C84 138 104 164 130 152C156 140 176 160 197 150L198 164C176 174 156 154 130 166C104 178 84 152 59 166Z', light)
    for x, y, r in ((104, 190, 8), (146, 184, 6), (128, 200, 5)):
        p.fill(ellipse(x, y, r), pale)
    p.solid('M96 26H160V52H96Z', cork, 'purple', up=(-3, -10), down=(2, 5))
    return p.fill('M70 140C74 122 84 110 98 104C106 104 104 112 98 116C90 122 84 132 82 142C78 150 68 148 70 140Z', GLINT, .8)


def ticket(name, material, ink, draw):
    p = icon(name)
    at = (128, 128, -16, 1)
    p.solid('M-104-60H104V-22C80-20 80 20 104 22V60H-104V22C-80 20-80-20-104-22Z', material, ink, at=at, up=(-4, -12), down=(3, 7))
    for y in range(-44, 50, 22):
        p.line(f'M58 {y}v8', ink, 7, at)
    p.group(at)
    draw(p)
    p.end().save()


def coin(p, material, ink='warm', cx=128, cy=128, r=92):
    p.solid(ellipse(cx, cy, r), material, ink, up=(-8, -13), down=(5, 8))
    p.line(ellipse(cx, cy, r * .74), ink, 6, opacity=.55)
    return p


def clock(p, x, y, r, share):
    """A dial with the passed share of a day filled in: pictures carry no figures."""
    import math
    p.solid(ellipse(x, y, r), 'cream', 'warm', 9)
    a = math.radians(360 * min(share, .999) - 90)
    q = r * .66
    p.fill(f'M{x} {y}L{x} {y - q:.1f}A{q:.1f} {q:.1f} 0 {int(share > .5)} 1 {x + q * math.cos(a):.1f} {y + q * math.sin(a):.1f}Z', '#F0624F')
    return p.line(f'M{x} {y}v{-q * .8:.1f}M{x} {y}h{q * .6:.1f}', DARK, 7)


def bubble(p, cx=128, cy=128, r=96, tint='#86DCF8'):
    p.fill(ellipse(cx, cy, r), tint, .62).line(ellipse(cx, cy, r), 'cold', 10).line(ellipse(cx, cy, r - 12), '#FFFFFF', 6, opacity=.6)
    return p.fill(f'M{cx - r * .68} {cy - r * .1}C{cx - r * .66} {cy - r * .5} {cx - r * .4} {cy - r * .72} {cx - r * .1} {cy - r * .74}C{cx + r * .02} {cy - r * .68} {cx - r * .04} {cy - r * .56} {cx - r * .16} {cy - r * .54}'
                  f'C{cx - r * .36} {cy - r * .46} {cx - r * .48} {cy - r * .3} {cx - r * .5} {cy - r * .06}C{cx - r * .54} {cy + r * .04} {cx - r * .66} {cy + r * .02} {cx - r * .68} {cy - r * .1}Z', '#FFFFFF', .9)


def gem(p, material, ink, at=(128, 128, 0, 1)):
    b = {'teal': '#B4FFF0', 'green': '#D6FFB0', 'purple': '#E0CCFF', 'red': '#FFC0B4', 'blue': '#CBEBFF'}[material]
    p.solid('M-52-70H52L92-22L0 88L-92-22Z', material, ink, up=(0, 0), down=(0, 0), at=at)
    p.fill('M-52-64H0L-34-22H-86Z', b, .85, at).fill('M-34-22H34L0 76Z', '#FFFFFF', .28, at).fill('M52-64L86-22H34Z', '#FFFFFF', .3, at).fill('M34-22H86L6 76Z', '#1A1040', .14, at)
    return p.line('M-92-22H92M-34-22L0 80L34-22L0-66L-34-22', ink, 6, at)


def heart(p, material='red', ink='fire', at=(128, 128, 0, 1)):
    p.solid('M0 92C-68 44-100 4-96-38C-92-80-32-102 0-54C32-102 92-80 96-38C100 4 68 44 0 92Z', material, ink, up=(-8, -16), down=(5, 9), at=at)
    return p.fill('M-72-26C-76-50-62-64-44-66C-36-66-36-56-44-54C-54-50-58-42-58-28C-60-18-70-18-72-26Z', GLINT, .8, at)


def hammer(p, head='metal', grip='wood', ink='warm'):
    at = (128, 132, 40, 1)
    p.solid('M-13-40H13L17 108C17 120-17 120-17 108Z', grip, ink, at=at)
    p.solid('M-78-92C-40-102 36-102 62-94L84-74V-46L62-28C36-20-40-20-78-30Z', head, ink, at=at, up=(-7, -14))
    return p.solid('M-22-104H22V-18H-22Z', 'hide' if head == 'metal' else 'red', ink, 9, at=at)


def arrows(p, c, ink):
    """Two arrows chasing each other."""
    for turn in (0, 180):
        p.solid('M-70-6C-68-52-26-78 18-70L24-92L70-52L20-20L26-44C-8-50-36-32-40-2C-42 8-70 8-70-6Z', c, ink, at=(128, 128, turn, 1.05))
    return p


def hide(p, material, ink='warm', extra=None):
    p.solid('M60 44L84 30C108 50 148 50 172 30L198 44C186 66 190 84 216 92L220 120C196 124 190 146 214 186L190 208C166 192 152 200 146 230L110 230C104 200 90 192 66 208L42 186C66 146 60 124 36 120L40 92C66 84 72 66 60 44Z', material, ink)
    return p


def food():
    ham(icon('Food_Icon')).save()
    p = ham(icon('Food_Gold_Icon'), 'gold', 'warm')
    spark(spark(p, 60, 56, 1.1), 206, 178, .9).save()
    p = ham(icon('FoodDouble_Icon'), at=(146, 96, -38, .86))
    ham(p, at=(92, 162, -38, .86)).save()
    bone(icon('Bone_Icon')).save()
    p = bone(icon('GoldBone_Icon'), 'gold')
    spark(spark(p, 66, 66, 1), 196, 186, .8).save()
    p = icon('Thatch_Icon')
    for turn in (-34, 34, -17, 17, 0):
        p.solid('M-13 92L-19-76C-14-102 8-106 16-82L13 92Z', 'thatch', w=9, at=(128, 136, turn, 1))
    p.solid('M76 128C100 142 156 142 180 128L184 162C154 176 102 176 72 162Z', 'red', 'warm').save()
    p = hide(icon('Hide_Icon'), 'hide')
    for x, y, rx, ry in ((104, 108, 15, 13), (152, 132, 18, 15), (112, 164, 12, 10)):
        p.fill(ellipse(x, y, rx, ry), '#96603A')
    p.save()
    claw(icon('Claw_Icon')).save()
    p = claw(icon('GoldenClaw'), 'gold', 'red')
    spark(p, 176, 74, 1.2).save()


def metals():
    p = icon('Metal_Icon')
    p.solid('M36 170L66 112H190L220 170L206 206H50Z', 'metal', up=(0, -36), down=(3, 6)).line('M38 170H218', 'cold', 8)
    p.solid('M78 108L100 62H162L182 108L172 134H88Z', 'metal', up=(0, -26), down=(3, 6)).line('M80 108H180', 'cold', 8)
    p.fill('M112 74H134L126 96H104Z', GLINT, .8).save()
    p = icon('RealMetal_Icon')
    for x, y in ((78, 158), (178, 158), (128, 82)):
        p.solid(f'M{x - 56} {y + 42}L{x - 36} {y - 32}H{x + 36}L{x + 56} {y + 42}Z', 'copper', up=(0, -30), down=(3, 6))
        p.fill(f'M{x - 30} {y - 22}H{x - 4}L{x - 8} {y - 6}H{x - 34}Z', GLINT, .7)
    p.save()
    p = icon('Wood_Icon')
    for x, y in ((128, 178), (104, 130), (142, 84)):
        at = (x, y, -10, 1)
        p.solid('M-84-26H74C98-26 98 28 74 28H-84C-104 28-104-26-84-26Z', 'wood', at=at)
        p.solid(ellipse(76, 1, 19, 27), 'thatch', at=at, w=9).line(ellipse(77, 2, 8, 12), '#BC843B', 6, at).line('M-66 0H-20M-40 14H20', '#7A4C30', 6, at)
    p.save()
    p = icon('Stone_Icon')
    p.solid('M36 190C28 150 58 112 96 116C124 110 146 132 146 160L148 208C112 222 56 220 36 190Z', 'stone', up=(-10, -18))
    p.solid('M132 204C114 158 140 116 180 114C212 116 232 152 224 186C214 218 160 224 132 204Z', 'stone', up=(-10, -18))
    p.solid('M78 116C70 74 98 42 136 44C172 48 188 80 176 114C150 134 104 136 78 116Z', 'stone', up=(-10, -18))
    p.line('M150 66l14 16l-6 18M62 158l16 10', 'stone', 7).save()
    p = icon('Amber')
    p.solid('M128 28C186 32 222 78 220 132C216 190 178 228 128 228C76 228 38 192 36 136C36 78 74 30 128 28Z', 'amber', up=(-9, -14))
    p.fill(ellipse(132, 132, 24, 15), '#7A3A14', .8).fill('M116 124C96 92 82 98 88 112C92 122 104 128 116 132ZM128 118C128 84 148 78 150 94C150 106 142 116 136 122Z', '#FFF0C0', .75)
    p.line('M120 146l-12 22M134 148l2 24M148 144l14 20M152 126l20-10', '#7A3A14', 6)
    p.fill('M60 116C62 82 82 60 108 54C118 54 116 66 108 70C90 76 78 92 76 118C72 128 60 126 60 116Z', GLINT, .85).save()


def bottles():
    for name, colours in (('Pheromone_Icon', ('#F04F9A', '#FF8FC2', '#FFC0DE')), ('RedPheromone_Icon', ('#E03030', '#FF7A5A', '#FFC0A0')),
                          ('Pheromone_Green_Icon', ('#46B84A', '#9BE870', '#DCFFB8')), ('Pheromone_Gold_Icon', ('#F5A81E', '#FFDE62', '#FFF6C0'))):
        p = flask(icon(name), *colours, cork='gold' if 'Gold' in name else 'wood')
        if 'Red' in name:
            p.fill('M128 204C108 188 104 178 112 170C120 164 126 170 128 174C130 170 136 164 144 170C152 178 148 188 128 204Z', '#FFE0D0')
        if 'Green' in name:
            p.line('M112 172C150 182 106 196 144 208M144 172C106 182 150 196 112 208', '#EFFFE0', 7)
        if 'Gold' in name:
            p.fill(star(128, 190, 20, 9), '#FFFFFF')
        p.save()


def tickets():
    def paw(p):
        for x, y, rx, ry in FOOT:
            p.fill(ellipse(x - 10, y + 2, rx, ry), '#A8561C')

    def refresh(p):
        for turn in (0, 180):
            p.fill('M-36-2C-34-26-10-40 10-34L14-46L36-22L8-8L12-20C-4-24-18-14-20 0C-22 6-36 4-36-2Z', '#FFFFFF', at=(-20, 0, turn, 1))

    def run(p):
        p.fill('M-84-26L-44 0L-84 26L-76 0ZM-46-32L10 0L-46 32L-34 0ZM-2-32L42 0L-2 32L10 0Z', '#FFFFFF')

    def name_plate(p):
        p.fill('M-78 34L-70 10L8-46C16-52 34-32 26-24L-54 32Z', '#FFFFFF').line('M-2-38L18-16M-78 34L-62 30', '#3A6E2E', 6)

    def rune(p):
        p.line('M10 10C-16 34-52 12-42-18C-32-44 16-38 10-8C4 14-22 10-16-8', '#8AF5E4', 11)

    def camp(p):
        p.fill('M-20-44L32 36H-72Z', '#FFFFFF').fill('M-20-6L-2 36H-38Z', '#2D6CC0').line('M-28-54L-20-42L-12-54', '#FFFFFF', 7)
    ticket('GoldTicket_Icon', 'gold', 'warm', paw)
    ticket('LootRefreshTicket_Icon', 'purple', 'purple', refresh)
    ticket('LootFastMoveTicket_Icon', 'fire', 'fire', run)
    ticket('RenameTicket_Icon', 'green', 'leaf', name_plate)
    ticket('RuneSummonTicket_Icon', 'night', 'stone', rune)
    ticket('BaseMoveTicket_Icon', 'blue', 'cold', camp)


def currencies():
    p = icon('Ammonite_Icon')
    p.solid('M128 30C196 30 226 84 224 134C222 170 206 186 218 214C206 232 172 230 150 220C78 236 30 190 32 128C34 70 74 30 128 30Z', 'shellfish')
    p.line('M150 218C186 204 196 170 186 138C176 100 136 86 106 102C76 118 76 158 102 172C126 184 152 168 148 144C144 126 120 126 116 142', 'warm', 9)
    p.line('M42 98L78 112M66 58L92 92M112 34L118 78M164 40L150 84M204 78L176 104M220 130L190 134M36 146L74 146M56 190L86 168M98 216L110 186', '#C46B3E', 7).save()
    gem(icon('Emerald_Icon'), 'green', 'leaf').save()
    p = icon('Soul_Icon')
    p.glow(128, 140, 120, 112, '#9CFFF0', .7)
    p.solid('M128 30C152 62 204 92 204 148C204 196 172 222 128 222C84 222 52 196 52 148C52 112 84 102 84 70C100 76 106 88 108 100C122 82 130 58 128 30Z', 'teal')
    p.fill('M128 120C144 138 164 150 162 174C160 196 146 204 128 204C110 204 94 196 94 174C94 150 116 146 128 120Z', '#EFFFFA')
    p.fill(ellipse(114, 176, 7, 10) + ellipse(142, 176, 7, 10), '#1F3A5A').save()
    heart(icon('Heart_Icon')).save()
    p = icon('HeartShard_Icon')
    p.solid('M128 220C60 172 28 132 32 90C36 48 96 26 128 74L108 106L138 130L112 160L128 186Z', 'red', up=(-8, -16), down=(5, 9), at=(-6, 4))
    p.fill('M56 102C52 78 66 64 84 62C92 62 92 72 84 74C74 78 70 86 70 100C68 110 58 110 56 102Z', GLINT, .8, (-6, 4))
    p.solid('M0-52L34-30L26 22L-6 44L-26 6L-8-16Z', 'red', at=(184, 122, 12, 1))
    spark(spark(p, 200, 62, .8, '#FFC0B0'), 170, 206, .6, '#FFC0B0').save()
    p = icon('RunePowder_Icon')
    p.solid('M84 84C40 120 28 168 40 200C56 232 200 232 216 200C228 168 216 120 172 84Z', 'purple')
    p.solid('M70 56C84 66 96 40 112 56C122 38 138 38 146 56C160 40 172 66 188 56L170 92H86Z', 'purple', up=(-3, -10), down=(2, 5))
    p.solid('M78 80H178V100H78Z', 'gold', 'purple', 9, (-2, -8), (2, 4)).line('M152 184C122 206 84 178 98 148C112 122 160 130 152 158C146 176 122 172 126 156', '#8AF5E4', 11)
    for x, y, k in ((52, 62, 1), (206, 76, .8), (30, 116, .6)):
        spark(p, x, y, k, '#8AF5E4')
    p.save()
    p = coin(icon('Gold_Coin'), 'gold')
    p.fill(SILHOUETTE, '#B86A18', at=(46, 49, 0, .31)).fill(ellipse(165, 104, 9, 11), '#FFE27A').save()
    p = coin(icon('BDR_Coin_Icon'), 'copper')
    p.solid(box(-34, -34, 68, 68, 14), 'cream', w=8, at=(128, 128, 12, 1))
    for x, y in ((-16, -16), (16, 16), (0, 0), (-16, 16), (16, -16)):
        p.fill(ellipse(x, y, 7), '#E8484A', at=(128, 128, 12, 1))
    p.save()
    p = coin(icon('BHT_Coin_Icon'), 'teal', 'cold')
    p.solid('M-60-9H20V-26L64 0L20 26V9H-60L-44 0Z', 'cream', 'cold', 8, at=(128, 128, -45, 1)).save()
    p = icon('BHT_Reward_Xp_L')
    p.solid(star(128, 134, 106, 50), 'gold', up=(-8, -14)).solid('M0-40L34 0H14V36H-14V0H-34Z', 'cream', w=8, at=(128, 136)).save()


def camp():
    p = icon('Icebox_Icon')
    p.solid(box(48, 74, 160, 146, 12), 'ice', up=(-10, -12), down=(7, 7))
    p.fill('M98 200C92 170 104 156 120 150C114 128 128 112 148 112C168 112 178 124 178 142C188 148 186 160 176 162C170 182 174 190 166 200Z', '#3F86BE', .6).fill('M64 100H86L66 196H62Z', GLINT, .6)
    p.solid('M40 92C30 54 62 34 92 44C116 24 152 28 166 42C206 36 226 64 214 92C212 108 196 106 194 94C188 116 164 114 162 96C150 108 134 104 132 94C126 116 102 114 100 96C92 108 78 104 76 94C68 110 44 108 40 92Z', 'snow', up=(-5, -20)).save()
    for hours, tint in ((8, '#86DCF8'), (24, '#C9B4FF')):
        p = icon(f'BaseBubble{hours}_Icon')
        p.solid('M128 74L188 176H68Z', 'hide', up=(-8, -10)).fill('M128 116L150 176H106Z', DARK).line('M118 60L128 76L138 60', 'warm', 9)
        clock(bubble(p, tint=tint), 194, 194, 40, hours / 24).save()
    p = icon('BaseRepairKit_Icon')
    p.line('M92 80C92 40 164 40 164 80', 'warm', 22).line('M92 80C92 40 164 40 164 80', '#A9713F', 8)
    p.solid(box(32, 78, 192, 134, 18), 'red', up=(-5, -14)).solid(box(26, 112, 204, 22), 'wood', 'fire', 9)
    hammer_at = (134, 168, 52, .46)
    p.solid('M-13-40H13L17 108C17 120-17 120-17 108Z', 'wood', 'fire', 8, at=hammer_at).solid('M-78-92H62L84-60L62-28H-78Z', 'metal', 'fire', 8, at=hammer_at).save()
    hammer(icon('Item_hammer')).save()
    p = hammer(icon('Hammer_Gold_Icon'), 'gold')
    spark(spark(p, 58, 60, 1), 214, 160, .8).save()
    arrows(icon('Item_Shuffle'), 'blue', 'cold').save()
    p = icon('Item_Undo')
    p.solid('M36 104L104 40V78C172 76 222 108 220 190C220 206 204 208 198 194C186 156 152 138 104 138V170Z', 'green', up=(-5, -14)).save()
    bubble(icon('Bubble_Icon')).save()
    p = icon('GoldenItemSet_Icon')
    ham(p, 'gold', 'warm', (158, 78, -38, .62))
    at = (78, 92, -30, .62)
    p.solid('M-13-40H13L17 100C17 112-17 112-17 100Z', 'wood', at=at).solid('M-78-92H62L84-60L62-28H-78Z', 'gold', at=at)
    p.solid('M40 132H216L202 214C176 228 80 228 54 214Z', 'wood', up=(-4, -16)).solid('M30 124C80 138 176 138 226 124L224 152C176 166 80 166 32 152Z', 'gold', up=(-3, -10)).fill(star(128, 188, 22, 10), '#FFC73A').save()


def small_egg(p, x, y, k, base, deco, turn=0, ink='purple', w=9):
    at = (x, y, turn, k)
    p.solid(egg(0, 0, 56, 70), base, ink, w, at=at)
    for d in deco:
        p.fill(d[0], d[1], at=at)
    return p.fill('M-38-16C-36-38-22-50-8-52C0-50-2-42-8-40C-20-36-26-26-28-12C-32-6-38-8-38-16Z', GLINT, .8, at)


def choices():
    zigzag = 'M-50-6L-34-20L-17-4L0-20L17-4L34-20L50-6L52 10L34-4L17 12L0-4L-17 12L-34-4L-52 10Z'
    p = icon('EggSelection_Icon')
    small_egg(p, 72, 112, .8, 'red', ((zigzag, '#FFE27A'),), -12)
    small_egg(p, 184, 112, .8, 'purple', ((star(0, 8, 26, 12), '#FFE27A'),), 12)
    small_egg(p, 128, 144, 1.05, 'teal', ((zigzag, '#FFFFFF'),), 0, 'cold').save()
    p = icon('GradeEggSelection_Icon')
    small_egg(p, 76, 108, .84, 'amber', (), -12, 'warm')
    small_egg(p, 180, 108, .84, 'fire', (), 12, 'fire')
    p.solid('M44 160L74 196L102 148L128 190L154 148L182 196L212 160L200 226H56Z', 'gold', up=(-3, -12))
    for x, c in ((88, '#E8484A'), (128, '#3CC7C0'), (168, '#9A6BE0')):
        p.fill(ellipse(x, 210, 8), c)
    p.save()
    p = icon('AnimationSkinABSelection_Icon')
    p.glow(78, 120, 78, 96, '#7CFFD8', .9).glow(180, 136, 78, 96, '#FFB060', .9)
    small_egg(p, 80, 118, .98, 'blue', (('M-54 8C-30-16-14 24 8 0C28-20 44 6 56-6L54 18C36 26 26 2 8 20C-12 40-30 4-54 28Z', '#7CFFD8'),), -8, 'cold')
    small_egg(p, 178, 138, .98, 'night', (('M-50 20L-20 6L-8 22L16-4L28 12L54-2L52 20L26 32L14 18L-8 44L-22 28L-46 38Z', '#FF8A2A'),), 8, 'fire').save()
    p = icon('CustomItem_Icon')
    p.solid(box(40, 104, 176, 116, 10), 'teal', up=(-5, -14)).solid(box(28, 76, 200, 44, 10), 'teal', up=(-5, -14))
    p.solid('M108 76H148V220H108Z', 'gold', 'cold', 9).solid('M128 78C88 76 62 54 76 36C92 18 124 44 128 78C132 44 164 18 180 36C194 54 168 76 128 78Z', 'gold', 'cold', 9).save()


def fevers():
    p = icon('CTFever_Icon')
    p.solid(ellipse(128, 128, 98), 'ice', 'cold')
    for turn in (0, 60, 120):
        p.line('M0-66V66M-18-58L0-40L18-58M-18 58L0 40L18 58', '#FFFFFF', 13, (128, 128, turn, 1)).line('M0-66V66M-18-58L0-40L18-58M-18 58L0 40L18 58', '#2D6CC0', 6, (128, 128, turn, 1))
    p.save()
    p = icon('MRFever_Icon')
    p.solid(ellipse(128, 128, 98), 'pink', 'purple')
    p.line('M96 64C96 108 160 108 160 150C160 178 148 186 148 194M160 64C160 108 96 108 96 150C96 178 108 186 108 194', 'purple', 22)
    p.line('M104 82H152M104 172H152M112 100H144M112 154H144', '#FFE27A', 7)
    p.line('M96 64C96 108 160 108 160 150C160 178 148 186 148 194', '#FFFFFF', 11).line('M160 64C160 108 96 108 96 150C96 178 108 186 108 194', '#CDB0FF', 11).save()
    p = icon('MovingSpeedDouble_Icon')
    p.solid('M98 44H154L158 120C178 134 222 138 222 176C222 200 212 206 196 206H94C78 206 72 194 78 176C88 150 92 90 98 44Z', 'hide')
    p.solid('M76 192H220C222 214 208 220 196 220H92C78 220 72 208 76 192Z', 'red', 'warm', 9).line('M102 74H152M132 116l22-10M142 134l20-16', '#FFF1D0', 8)
    p.line('M22 92H66M34 128H62M18 164H54', 'cold', 18).line('M22 92H66M34 128H62M18 164H54', '#A8DCFF', 7).save()


def dice():
    for name, top, left, right, pip, ink in (('Dice_Icon', '#FFFFFF', '#F0DCBC', '#CDB08C', '#E8484A', 'warm'), ('GoldDice_Icon', '#FFE98A', '#FFC73A', '#D98A1C', '#FFFFFF', 'warm')):
        p = icon(name)
        p.fill('M128 122L212 78V169L128 218Z', right).fill('M44 78L128 122V218L44 169Z', left).fill('M128 34L210 75L128 116L46 75Z', top)
        p.line('M44 78L128 122L212 78M128 122V218', ink, 7).line('M128 28L218 74V172L128 226L38 172V74Z', ink, 11).fill(ellipse(128, 75, 17, 10), pip)
        dots = DARK if name == 'Dice_Icon' else '#8A4A14'
        for x, y in ((66, 116), (104, 182), (85, 149)):
            p.fill(ellipse(x, y, 9, 13), dots)
        for x, y in ((150, 136), (192, 116), (150, 184), (192, 162)):
            p.fill(ellipse(x, y, 8, 12), dots)
        if name == 'GoldDice_Icon':
            spark(spark(p, 48, 48, 1), 214, 208, .8)
        p.save()


def crown(p, material, gems, ink='warm', at=(128, 128, 0, 1)):
    p.solid('M-86-34L-46 8L0-66L46 8L86-34L70 66C30 78-30 78-70 66Z', material, ink, at=at, up=(-5, -14))
    for x, y in ((-86, -38), (0, -70), (86, -38)):
        p.solid(ellipse(x, y, 13), material, ink, 9, at=at)
    p.line('M-70 40C-30 52 30 52 70 40', ink, 7, at)
    for x, c in zip((-36, 0, 36), gems):
        p.solid(ellipse(x, 24 if x else 18, 11), c, ink, 6, at=at)
    return p


def ranks():
    for tier, (material, gems) in enumerate((('gold', ('green',) * 3), ('amber', ('blue',) * 3), ('red', ('gold',) * 3), ('purple', ('gold', 'teal', 'gold')))):
        p = crown(icon(f'Vip_Icon{tier}'), material, gems, 'purple' if tier == 3 else 'warm')
        if tier == 3:
            spark(spark(p, 50, 54, .9, '#FFE27A'), 208, 58, .8, '#FFE27A')
        p.save()
        # The settings ask for the same crown by another name.
        p.name = f'controls/Vip_Setting_Icon{tier}'
        p.save()
    marks = ('M0-40C26-24 26 14 0 36C-26 14-26-24 0-40Z', 'M-40 8C-30-30 30-30 40 8L26 2L14 26L0 6L-14 26L-26 2Z', 'M0-42L14-10L44 0L14 12L0 42L-14 12L-44 0L-14-10Z',
             'M-34-30L0-8L34-30L24 14L0 38L-24 14Z', 'M0-46C10-20 34-24 30 4C42-2 40 30 0 40C-40 30-42-2-30 4C-34-24-10-20 0-46Z')
    for level, (material, ink, c) in enumerate((('moss', 'leaf', '#3E6A2C'), ('copper', 'warm', '#7A3A24'), ('blue', 'cold', '#1F4A8A'), ('purple', 'purple', '#402A78'), ('red', 'fire', '#FFD75A'))):
        p = hide(icon(f'RaidHide{level}_Icon'), material, ink)
        p.fill(marks[level], c, at=(128, 128, 0, 1.05)).save()


def make():
    for draw in (food, metals, bottles, tickets, currencies, camp, choices, fevers, dice, ranks):
        draw()
