"""Eggs: one shape for all, what is inside shows on the shell. They stand on the ground at (128, 226)."""

from kit import INKS, SPARK, Picture, egg, ellipse, star

FOOT = (128, 226)
SHELL = egg(128, 130, 84, 104)
GLINT = 'M70 96C74 66 94 44 116 42C124 42 124 52 116 56C98 66 88 82 84 100C80 110 68 108 70 96Z'
TIERS = ('Normal', 'Rare', 'Epic', 'Unique', 'Legendary')


def shell(p, base, ink, deco, at=None, shade='#3A2350'):
    """The decoration is drawn on the shell, then shade and glint lie over both."""
    p.count += 1
    i = p.count
    p.define(f'    <clipPath id="e{i}"><path d="{SHELL}"/></clipPath>')
    p.group(at).group(clip=f'e{i}').fill(SHELL, base)
    deco(p)
    p.add(f'  <path fill="{shade}" fill-opacity="0.26" fill-rule="evenodd" d="M0 0H256V256H0Z{egg(114, 112, 84, 104)}"/>')
    p.fill(GLINT, '#FFFFFF', .8).fill(ellipse(77, 124, 7, 9), '#FFFFFF', .8).end().line(SHELL, INKS[ink], 9).end()
    return p


def dots(c, *places):
    return lambda p: [p.fill(ellipse(x, y, r, r * .85), c) for x, y, r in places]


def freckles(p):
    dots('#D9B98A', (92, 170, 11), (150, 80, 9), (176, 150, 13), (128, 204, 9), (108, 122, 6), (196, 196, 8), (62, 140, 6), (140, 134, 5))(p)


def waves(*colours):
    def draw(p):
        step = 240 / len(colours)
        for i, c in enumerate(colours):
            y = round(18 + i * step)
            p.fill(f'M0 {y}C60 {y - 24} 90 {y + 34} 140 {y + 12}C190 {y - 8} 220 {y + 26} 256 {y + 4}V260H0Z', c)
    return draw


def zigzag(y, c, thick=30):
    up = ''.join(f'L{20 + i * 36} {y + (-16 if i % 2 == 0 else 14)}' for i in range(7))
    back = ''.join(f'L{236 - i * 36} {y + thick + (-18 if i % 2 == 0 else 12)}' for i in range(7))
    return lambda p: p.fill(f'M0 {y}{up}L256 {y + thick}{back}L0 {y + thick}Z', c)


def bands(dark, light):
    def draw(p):
        for y in (70, 142, 206):
            zigzag(y, dark)(p)
        dots(light, (92, 114, 8), (128, 108, 8), (164, 114, 8), (74, 182, 8), (110, 176, 8), (146, 176, 8), (182, 182, 8))(p)
    return draw


def scales(a, b, edge):
    def draw(p):
        for row in range(5):
            for column in range(-1, 6):
                x, y = 30 + column * 44 + row % 2 * 22, 58 + row * 40
                curve = f'C{x + 20} {y + 16} {x + 8} {y + 22} {x} {y + 26}C{x - 8} {y + 22} {x - 20} {y + 16} {x - 22} {y}'
                p.fill(f'M{x - 22} {y - 22}H{x + 22}V{y}{curve}Z', (a, b)[(row + column) % 2]).line(f'M{x + 22} {y - 4}{curve}', edge, 4)
    return draw


def belt(p, material='gold', stone='teal', ink='purple'):
    p.solid('M40 150C90 172 166 172 216 150L214 176C166 198 90 198 42 176Z', material, ink, 6, (-3, -6), (2, 4))
    return p.solid('M128 144L150 170L128 200L106 170Z', stone, 'cold', 6, (-3, -5), (0, 0))


def ribbon(p, c, ink, y=132):
    p.solid(f'M36 {y - 12}C90 {y + 12} 166 {y + 12} 220 {y - 12}L222 {y + 16}C166 {y + 40} 90 {y + 40} 34 {y + 16}Z', c, ink, 7, (-3, -6), (2, 4))
    for flip in (False, True):
        p.solid('M0 0C18-34 52-34 50-6C50 18 22 18 0 0Z', c, ink, 7, at=(128, y + 18, 0, 1, flip))
    return p.solid(ellipse(128, y + 18, 13), c, ink, 7, (-3, -5), (2, 3))


def single(name, base, ink, deco, after=None):
    p = Picture('eggs/' + name, 'small', ground=FOOT)
    shell(p, base, ink, deco)
    if after:
        after(p)
    p.save()


def flakes(p):
    for x, y, k in ((92, 92, .42), (166, 108, .36), (116, 158, .4), (176, 186, .34), (74, 190, .3)):
        for turn in (0, 60, 120):
            p.line('M0-40V40M-12-34L0-22L12-34M-12 34L0 22L12 34', '#FFFFFF', 3.4, (x, y, turn, k))


def medal(p):
    p.fill('M0 96C60 120 196 120 256 96V124C196 148 60 148 0 124Z', '#3C8CE8').fill('M0 170C60 194 196 194 256 170V198C196 222 60 222 0 198Z', '#E8484A')
    p.solid(star(128, 154, 40, 19), 'gold', 'cold', 7)


def plates(p):
    p.line('M0 96C60 120 196 120 256 96M0 168C60 196 196 196 256 168M128 20V112M92 112V186M166 112V186M128 186V240', '#687A96', 7)
    dots('#EFF6FB', (104, 88, 6), (152, 88, 6), (70, 128, 6), (112, 134, 6), (146, 134, 6), (188, 128, 6), (104, 206, 6), (152, 206, 6))(p)


def beach(p):
    p.fill('M0 128C40 108 70 146 110 128C150 110 180 146 256 120V260H0Z', '#35B4E0').fill('M0 172C50 150 80 190 130 170C180 152 210 184 256 164V260H0Z', '#FFE9B0')
    p.fill(ellipse(160, 76, 24), '#FFF3C0').fill(star(104, 206, 17, 8), '#FF7A5A')


def spiral(p):
    p.line('M228 200C228 100 176 50 116 64C60 80 46 150 84 186C120 214 172 190 168 146C162 112 116 108 110 140C108 158 130 166 138 150', '#C46B3E', 9)
    p.line('M72 64L94 92M44 130L74 134M70 204L92 182M142 216L136 188M190 176L164 160M196 104L162 116M146 52L138 78', '#C46B3E', 6)


def helix(c):
    def draw(p):
        p.line('M92 30C92 90 164 90 164 140C164 190 92 190 92 240M164 30C164 90 92 90 92 140C92 190 164 190 164 240', c, 11)
        p.line('M104 56H152M106 104H150M106 164H150M104 214H152', '#FFFFFF', 7)
    return draw


def wing(p):
    p.fill('M34 190C50 120 90 92 126 92C110 104 108 116 112 126C130 110 158 100 196 104C176 114 168 126 168 138C184 134 204 138 222 150C184 152 150 178 128 206C106 178 72 174 34 190Z', '#FFF3DA')


def hands(p):
    p.fill('M128 196C76 160 56 130 62 104C70 78 108 74 128 104C148 74 186 78 194 104C200 130 180 160 128 196Z', '#FFFFFF')
    p.fill(ellipse(104, 128, 8, 11) + ellipse(152, 128, 8, 11), '#5A2A4A').line('M112 150C120 158 136 158 144 150', '#5A2A4A', 7)


def trail(p):
    p.line('M50 210C70 160 120 190 128 146C132 118 152 116 160 90', '#FFFFFF', 8).fill(star(160, 84, 22, 10), '#FFE27A')
    p.line('M70 96L92 118M92 96L70 118', '#B03A2E', 9)


def aurora(p):
    p.fill('M0 60C40 40 70 110 112 78C150 48 190 104 256 60V116C200 150 160 100 116 128C74 152 40 96 0 124Z', '#7CFFD8').fill('M0 132C50 112 80 168 124 142C168 118 200 160 256 132V176C200 206 170 158 124 182C80 204 40 160 0 184Z', '#B48AFF')
    for x, y, k in ((88, 70, .4), (170, 62, .34), (150, 208, .4), (72, 200, .3)):
        p.fill(SPARK, '#FFFFFF', at=(x, y, 0, k))


def lava(p):
    p.fill('M40 110L92 90L110 120L150 84L172 116L222 96L218 122L176 142L150 112L116 150L88 118L42 138Z', '#FF8A2A').fill('M36 178L84 158L120 190L164 156L220 180L214 206L166 184L122 218L82 186L40 204Z', '#FF8A2A')
    p.line('M44 126L90 104L114 134L150 98L174 128L218 110M40 192L84 172L120 204L164 170L216 192', '#FFE27A', 7)


# What the egg stands in tells its grade: nothing, leaves, crystals, winged metal, gold and fire.
def stand(p, tier):
    if tier == 0:
        return
    if tier == 1:
        for x, turn, k in ((58, -46, 1), (198, 46, 1), (90, -18, 1.15), (166, 18, 1.15), (128, 0, 1.2)):
            p.solid('M0 6C-20-8-22-36 0-56C22-36 20-8 0 6Z', 'leaf', w=7, at=(x, 236, turn, k))
    if tier == 2:
        for x, turn, k in ((44, -34, .9), (212, 34, .9), (76, -16, 1.15), (180, 16, 1.15)):
            at = (x, 236, turn, k)
            p.solid('M-16 6L-19-26L0-60L18-28L15 6Z', 'purple', w=7, up=(0, 0), down=(0, 0), at=at).fill('M-13 4L-14-25L0-54L-2-24L-3 4Z', '#E6D6FF', .8, at)
    if tier == 3:
        for flip in (False, True):
            p.solid('M0 30C50 26 92-6 104-66C84-62 78-54 74-46C74-60 70-72 62-82C50-72 48-58 48-46C40-56 32-62 22-66C14-40 2-10 0 30Z', 'metal', 'cold', 7, at=(142 if not flip else 114, 206, 0, 1, flip))
    if tier == 4:
        for x, turn, k in ((46, -14, .95), (210, 8, .95), (72, -10, 1.3), (184, 10, 1.3)):
            at = (x, 226, turn, k)
            p.solid('M-16 10C-30-12-14-28-14-48C-2-42 2-32 2-24C10-34 10-50 4-66C26-50 34-16 16 10Z', 'fire', w=7, up=(0, -4), down=(0, 0), at=at).fill('M-8 8C-14-6-4-14-4-26C4-20 6-12 6-8C10-14 12-20 10-30C20-16 18-2 8 8Z', '#FFE27A', at=at)
    cup = (None, 'wood', 'bone', 'metal', 'gold')[tier]
    p.solid('M44 202C84 222 172 222 212 202C214 226 196 244 172 246H84C60 244 42 226 44 202Z', cup, ('', 'leaf', 'purple', 'cold', 'fire')[tier], 8, (-3, -9), (2, 5))
    if tier > 1:
        p.solid('M128 208L144 226L128 242L112 226Z', ('', '', 'purple', 'blue', 'red')[tier], ('', '', 'purple', 'cold', 'fire')[tier], 5, (-2, -4), (0, 0))


def graded():
    shells = dict(
        Color=(('#BFE3DD', waves('#D8F0EC', '#BFE3DD', '#9CCFCB', '#78BEBF')), ('#C8E88A', waves('#E6F7B0', '#B6E070', '#83CF46', '#4FA83C')),
               ('#FFE27A', waves('#FF9AC0', '#FFD0A0', '#FFF0A0', '#A8E6C0', '#9FC0FF')), ('#FFB060', waves('#FFE27A', '#FF9D29', '#F0624F', '#B04A9A', '#5A4AB0')),
               ('#FF7A7A', waves('#FF5A5A', '#FFA23A', '#FFE55A', '#6EDB6A', '#46B0F8', '#A070F0'))),
        Pattern=(('#BFE3DD', lambda p: dots('#5FA3A4', (96, 84, 13), (156, 92, 15), (128, 140, 17), (78, 160, 13), (184, 156, 13), (120, 200, 14), (170, 200, 10))(p)),
                 ('#D6F0A0', bands('#5FA83C', '#FFFBD8')), ('#FFE890', scales('#FFDE70', '#F5CC48', '#B8861C')),
                 ('#FFC27A', lambda p: [zigzag(y, c, 20)(p) for y, c in ((56, '#C4501C'), (92, '#FFF0C8'), (128, '#C4501C'), (164, '#FFF0C8'), (200, '#C4501C'))]),
                 ('#5A2A6A', lambda p: (zigzag(84, '#FF4224')(p), zigzag(96, '#FFC73A', 12)(p), zigzag(164, '#FF4224')(p), zigzag(176, '#FFC73A', 12)(p),
                                        [p.fill(SPARK, '#FFE98A', at=(x, y, 0, k)) for x, y, k in ((92, 62, .5), (160, 70, .6), (84, 150, .5), (128, 146, .7), (172, 152, .5))]))),
        Skin=(('#BFE3DD', lambda p: (scales('#BFE3DD', '#AFDAD4', '#78BEBF')(p), p.solid('M128 112C100 128 100 158 128 176C156 158 156 128 128 112Z', 'leaf', w=6).line('M128 130V172', 'leaf', 4))),
              ('#C98A52', lambda p: (scales('#D09458', '#C08048', '#96603A')(p), p.solid('M100 112H156L146 178L128 150L110 178Z', 'bone', w=6))),
              ('#A273E2', lambda p: (scales('#B98AF0', '#A273E2', '#6A41B0')(p), p.solid('M106 172L100 128L128 88L156 128L150 172Z', 'teal', w=6, up=(0, 0), down=(0, 0)).fill('M110 168L106 130L128 98L126 130L124 168Z', '#D6FFF6', .8))),
              ('#9FB2C6', lambda p: (plates(p), p.solid('M128 96L172 112C172 154 158 176 128 192C98 176 84 154 84 112Z', 'blue', w=7).fill(star(128, 140, 24, 11), '#FFFFFF'))),
              ('#E8484A', lambda p: (scales('#F0563E', '#D8402F', '#8E1F22')(p), p.solid('M76 172L68 112L100 138L128 92L156 138L188 112L180 172Z', 'gold', 'fire', 7).solid(ellipse(128, 150, 10), 'red', w=5)))))
    for kind, grades in shells.items():
        for tier, (base, deco) in enumerate(grades):
            p = Picture(f'eggs/{kind}egg_Class_{TIERS[tier]}', 'small', ground=FOOT)
            if tier == 4:
                p.glow(128, 120, 128, 124, '#FFC05A', .95)
            small = .9 if tier else 1
            shell(p, base, ('cold', 'leaf', 'warm', 'cold', 'fire')[tier], deco, (128 - 128 * small, 226 - 226 * small - (10 if tier else 0), 0, small))
            stand(p, tier)
            p.save()


def make():
    single('Egg_Normal', '#FFF1D6', 'warm', freckles)
    single('Egg_Color', '#FF7A7A', 'purple', waves('#FF7A7A', '#FFB84A', '#FFE55A', '#7ED957', '#55B9F2', '#A078E8'))
    single('Egg_Pattern', '#7FDCC0', 'cold', bands('#2F8F8A', '#F6F2C8'))
    single('Egg_Skin', '#A273E2', 'purple', scales('#B98AF0', '#A273E2', '#6A41B0'), belt)
    single('Egg_Christmas', '#3C9A6A', 'leaf', flakes, lambda p: ribbon(p, 'red', 'fire'))
    single('Egg_Adventure', '#E5B65A', 'warm', trail)
    single('Egg_Olympic', '#DDEEFF', 'cold', medal, lambda p: [p.solid('M0 0C-18-8-20-30-2-40C10-28 12-10 0 0Z', 'gold', w=6, at=(x, y, t, .8))
                                                              for x, y, t in ((54, 206, -50), (82, 228, -74), (202, 206, 50), (174, 228, 74))])
    single('Egg_Metal', '#B4C6D8', 'cold', plates)
    single('Egg_Summer', '#8FE0F5', 'cold', beach)
    single('Egg_Ammonites', '#F5B878', 'warm', spiral)
    single('Egg_Pheromone', '#FFB8DA', 'purple', helix('#E0458E'))
    single('Egg_Pheromone_G', '#C6F09A', 'leaf', helix('#3FA04A'))
    single('Egg_DailySupply', '#5FA8C8', 'cold', wing)
    single('Egg_InviteFriend', '#FF9DB0', 'purple', hands)
    for n, base, ink, deco, glow in ((10000, '#2C3A7A', 'cold', aurora, '#7CFFD8'), (10001, '#4A3446', 'fire', lava, '#FF9A3A')):
        p = Picture(f'eggs/Egg_Animation_{n}', 'small', ground=FOOT).glow(128, 126, 128, 126, glow)
        shell(p, base, ink, deco, (12.8, 12.8, 0, .9)).save()
    for n, glow in enumerate(('#77D7D8', '#FFCC00', '#BE341E')):
        p = Picture(f'eggs/Egg_Strong_{n}', 'small', ground=FOOT).glow(128, 126, 128, 126, glow)
        shell(p, '#FFF1D6', 'warm', freckles, (12.8, 12.8, 0, .9)).save()
    graded()
    p = Picture('eggs/EggEmpty', 'small', ground=FOOT)
    p.fill(SHELL, '#F5E6CA', 1).add(f'  <path fill="none" stroke="#B98F63" stroke-width="7" stroke-dasharray="20 18" stroke-linecap="round" d="{SHELL}"/>').save()
