import { confetti } from './plans.ts';
import { between, glow, tree } from './scenery.ts';
import { text } from './screens.ts';
import { box, circle, fill, line, lit, place, type Tone } from './shapes.ts';

const stone: Tone = { base: '#F3E3C6', shade: '#CDAE86' };
const brick: Tone = { base: '#D0735A', shade: '#9A463B' };
const slate: Tone = { base: '#5D6F8C', shade: '#3B4965' };
const white: Tone = { base: '#FFFFFF', shade: '#D3DDE8' };
const red: Tone = { base: '#E4533F', shade: '#AE3130' };
const teal: Tone = { base: '#30D1B9', shade: '#1A9F8D' };
const gold: Tone = { base: '#FFBF44', shade: '#DE9427' };
const INK = '#22313F';
const LAMP = '#FFE9A8';

const many = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, i) => draw(i)).join('');

const windows = (x: number, y: number, columns: number, rows: number, color = LAMP, dx = 24, dy = 34) =>
  fill(
    many(columns * rows, (i) => box(x + (i % columns) * dx, y + Math.floor(i / columns) * dy, dx * 0.46, dy * 0.54)),
    color,
  );

/** A house in a row, with its gable to the street. */
const house = (x: number, width: number, height: number, color: Tone, gable: 'steps' | 'point' | 'bell') => {
  const top = {
    steps: `v-22h${width * 0.16}v-22h${width * 0.16}v-22h${width * 0.36}v22h${width * 0.16}v22h${width * 0.16}v22`,
    point: `l${width / 2} -62l${width / 2} 62`,
    bell: `c4 -30 ${width * 0.26} -20 ${width * 0.3} -62h${width * 0.4}c${width * 0.04} 42 ${width * 0.3} 32 ${width * 0.3} 62`,
  }[gable];
  return (
    lit(`M${x} 0V${-height}${top}V0Z`, color, 9) +
    windows(x + width * 0.17, -height + 14, 3, Math.floor((height - 60) / 52), '#FFF6DF', width * 0.25, 52) +
    fill(box(x + width * 0.38, -44, width * 0.24, 44, 4), INK)
  );
};

const sail = (x: number, k: number, color: Tone) =>
  place(
    lit('M6 -262V-40H138C124 -130 76 -210 6 -262Z', white, 12) +
      lit('M-8 -230V-40H-98C-84 -110 -54 -180 -8 -230Z', color, 10) +
      line('M0 -274V-24', INK, 6) +
      lit('M-118 -28H146C132 10 108 22 84 24H-72C-96 18 -112 -2 -118 -28Z', color, 12),
    x,
    -22,
    k,
  );

const lake = (width: number) =>
  fill(box(-width / 2, -26, width, 40, 20), '#5FB3D9') +
  line(`M${-width * 0.36} -8h${width * 0.3}M${width * 0.08} 2h${width * 0.24}`, '#FFFFFF', 5, 'opacity=".6"');

const hanging = (color: Tone) => {
  const cable = 'M-290 -90Q-190 -120 -130 -330Q0 40 130 -330Q190 -120 290 -90';
  const hangers = many(11, (i) => {
    const x = -100 + i * 20;
    return `M${x} -86V${-145 - 185 * (x / 130) ** 2}`;
  });
  return (
    line(cable + hangers, color.shade, 6) +
    lit([box(-146, -346, 32, 346, 5), box(114, -346, 32, 346, 5)], color, 8) +
    fill(box(-146, -250, 292 - 260, 12) + box(114, -250, 32, 12), color.shade) +
    lit(box(-290, -96, 580, 24, 4), color, 5)
  );
};

/** What a town or a race is known by: it stands on the origin, some 400 units high and 500 wide. */
export const landmarks = {
  clockTower: () =>
    lit(box(50, -130, 190, 130), stone, 10) +
    many(5, (i) => fill(`M${56 + i * 38} -126l14 -46l14 46Z`, stone.shade)) +
    windows(64, -104, 5, 2, '#8A5B3A', 36, 46) +
    lit(box(-56, -300, 104, 300), stone, 12) +
    line('M-30 -220V-14M-4 -220V-14M22 -220V-14', stone.shade, 6) +
    lit(box(-66, -334, 124, 104, 4), stone, 10) +
    lit('M-66 -334L-40 -388H32L58 -334ZM-34 -388L-4 -464L26 -388Z', slate, 8) +
    fill(circle([-4, -282], 40), '#FFFFFF') +
    line(circle([-4, -282], 40), gold.shade, 6) +
    line('M-4 -308V-282L14 -272', INK, 7),
  bus: () =>
    lit(box(-230, -310, 460, 280, 34), red, 14) +
    many(5, (i) => fill(box(-204 + i * 84, -280, 72, 76, 10), '#CFE6FF')) +
    many(3, (i) => fill(box(-120 + i * 84, -150, 72, 70, 10), '#CFE6FF')) +
    fill(box(-204, -150, 66, 120, 8), '#8E2A2C') +
    fill(box(132, -150, 78, 76, 10), '#CFE6FF') +
    fill(box(-230, -190, 460, 22), '#FFFFFF') +
    many(2, (i) => fill(circle([-120 + i * 250, -30], 44), INK) + fill(circle([-120 + i * 250, -30], 20), '#C7CEDA')),
  mill: () =>
    lit(box(146, -430, 46, 430), brick, 8) +
    fill(box(138, -436, 62, 20, 4), brick.shade) +
    lit('M-230 0V-230L-170 -276V-230L-110 -276V-230L-50 -276V-230L10 -276V-230L70 -276V-230H120V0Z', brick, 12) +
    windows(-206, -196, 7, 3, LAMP, 46, 60),
  castle: () =>
    lit('M-270 0C-250 -70 -200 -96 -170 -180H150C180 -110 240 -90 270 0Z', slate, 20) +
    lit(
      [
        'M-150 -170V-290h22v18h20v-18h22v18h20v-18h22v18h20v-18h22v120Z',
        'M-4 -170V-376h24v20h22v-20h24v20h22v-20h24v206Z',
        'M110 -170V-270h18v16h16v-16h18v100Z',
      ],
      stone,
      10,
    ) +
    windows(18, -328, 3, 3, '#7A5A3C', 32, 44) +
    fill('M-92 -170v-44a18 18 0 0 1 36 0v44Z', '#7A5A3C') +
    line('M54 -376v-70', INK, 5) +
    fill('M56 -446l62 18l-62 20Z', '#4C89FF'),
  sheep: () =>
    many(4, (i) => line(`M${-84 + i * 52 + (i > 1 ? 14 : 0)} -90V-8`, INK, 20)) +
    lit(
      [
        [-100, -160, 62],
        [-40, -204, 72],
        [44, -206, 70],
        [104, -160, 60],
        [40, -120, 66],
        [-46, -118, 66],
        [0, -160, 80],
      ].map(([x, y, r]) => circle([x!, y!], r!)),
      { base: '#FFFDF5', shade: '#D9D3C8' },
      12,
    ) +
    lit('M120 -250C150 -270 206 -256 214 -214C220 -170 190 -140 164 -142C134 -146 108 -200 120 -250Z', slate, 8) +
    fill('M124 -232C96 -244 84 -226 90 -208C104 -204 120 -210 132 -222Z', slate.shade) +
    fill(circle([178, -214], 7), '#FFFFFF'),
  hills: () =>
    [
      [-160, 250],
      [0, 290],
      [160, 250],
      [-84, 180],
      [84, 180],
      [-150, 110],
      [130, 100],
    ]
      .map(([x, height], i) => {
        const color = between('#A5E3B4', '#117445', i / 6);
        const slope = `M${x! - 150} 0C${x! - 80} 0 ${x! - 70} ${-height!} ${x} ${-height!}S${x! + 80} 0 ${x! + 150} 0Z`;
        return lit(slope, { base: color, shade: between(color, '#0B3B2E', 0.35) }, 16);
      })
      .join('') +
    line('M0 -286V-400', INK, 7) +
    lit('M4 -400L84 -374L4 -346Z', red, 6),
  houses: () =>
    house(-250, 96, 210, teal, 'point') +
    house(-154, 104, 260, gold, 'point') +
    house(-50, 96, 220, red, 'point') +
    house(46, 104, 270, { base: '#8FB8FF', shade: '#4C79CF' }, 'point') +
    house(150, 96, 214, white, 'point'),
  gables: () =>
    house(-240, 110, 280, brick, 'steps') +
    house(-130, 120, 250, slate, 'bell') +
    house(-10, 112, 300, { base: '#8A4A44', shade: '#5E2E30' }, 'steps') +
    house(102, 130, 262, stone, 'bell') +
    lake(540),
  lighthouse: () =>
    lit('M-190 0C-160 -50 -90 -70 0 -70S160 -50 190 0Z', slate, 12) +
    glow([0, -380], 170, '#FFF6C8', 0.9) +
    lit('M-56 -56L-36 -340H36L56 -56Z', white, 12) +
    fill('M-51 -120L-47 -180H47L51 -120ZM-42 -250L-38 -310H38L42 -250Z', red.base) +
    fill(box(-50, -350, 100, 14, 4), INK) +
    fill(box(-28, -404, 56, 54, 4), LAMP) +
    line('M0 -404V-350', INK, 5) +
    lit('M-38 -404C-30 -440 30 -440 38 -404Z', red, 6),
  antennas: () =>
    lit([box(-200, -210, 90, 210), box(120, -250, 96, 250)], { base: '#7FA3C8', shade: '#5478A4' }, 10) +
    lit(['M-96 0V-230H-66V-330H-40V-400H40V-330H66V-230H96V0Z'], slate, 12) +
    line('M-22 -400V-480M22 -400V-480', '#E9EDF3', 8) +
    windows(-78, -212, 7, 6) +
    windows(-186, -186, 3, 5) +
    windows(136, -226, 3, 6),
  spire: () =>
    lit([box(-230, -230, 96, 230), box(-120, -170, 60, 170)], brick, 10) +
    lit([box(110, -280, 110, 280)], { base: '#7FA3C8', shade: '#5478A4' }, 10) +
    lit(['M-70 0V-220H-50V-310H-30V-370H30V-310H50V-220H70V0Z', 'M-24 -370L0 -480L24 -370Z'], stone, 10) +
    windows(-50, -206, 5, 6, '#8A5B3A', 22, 34) +
    windows(-214, -206, 3, 5) +
    windows(128, -254, 3, 7),
  redBridge: () => hanging(red) + lake(600),
  stoneBridge: () => hanging(stone) + lake(600),
  towerBridge: () => {
    const tower = (x: number) =>
      lit([box(x - 46, -300, 92, 300), `M${x - 46} -300L${x} -400L${x + 46} -300Z`], stone, 10) +
      fill(`M${x - 46} -300l10 -50l10 50ZM${x + 26} -300l10 -50l10 50Z`, slate.base) +
      windows(x - 26, -270, 3, 3, '#8A5B3A', 22, 50);
    return (
      line('M-280 -120Q-190 -130 -130 -270M280 -120Q190 -130 130 -270', '#4C89FF', 12) +
      fill(box(-110, -262, 220, 18), '#4C89FF') +
      tower(-130) +
      tower(130) +
      lit(box(-290, -118, 580, 26, 4), { base: '#8FB8FF', shade: '#4C79CF' }, 6) +
      lake(600)
    );
  },
  cactus: () =>
    glow([40, -250], 220, '#FFF0CF', 0.8) +
    lit('M-230 0C-120 -40 100 -50 240 0Z', gold, 10) +
    line('M0 -20V-340M0 -120H-96V-230M0 -160H92V-290', '#1C7A62', 66) +
    line('M-12 -30V-340M-108 -120V-230M80 -170V-290', '#3FB38F', 8) +
    fill(circle([0, -380], 16) + circle([-18, -370], 12) + circle([18, -370], 12), '#FF8FA0'),
  dome: () =>
    lit(box(-230, -120, 460, 120), white, 10) +
    lit('M-96 -120V-190H96V-120ZM-84 -190C-84 -300 84 -300 84 -190Z', white, 12) +
    lit('M-16 -270H16V-310L0 -350L-16 -310Z', gold, 4) +
    line(
      many(12, (i) => `M${-206 + i * 37.5} -92V-14`),
      white.shade,
      12,
    ) +
    line(
      many(7, (i) => `M${-78 + i * 26} -180V-132`),
      white.shade,
      8,
    ) +
    fill(box(-246, -14, 492, 16, 4), white.shade),
  gate: () =>
    lit([box(-230, -300, 460, 64, 4), box(-250, -236, 500, 22, 4)], stone, 8) +
    lit(
      Array.from({ length: 6 }, (_, i) => box(-228 + i * 84, -214, 36, 214)),
      stone,
      7,
    ) +
    fill(box(-260, -12, 520, 16, 4), stone.shade) +
    lit('M-70 -300V-330H70V-300Z', stone, 6) +
    line(
      'M-46 -334C-40 -380 -10 -380 -6 -334M-14 -334C-8 -386 22 -386 26 -334M20 -334C28 -376 54 -376 58 -334',
      teal.shade,
      13,
    ) +
    line('M-40 -366l-20 -16M-8 -372l-16 -20M26 -366l-10 -20', teal.shade, 10),
  needle: () =>
    lit([box(-230, -150, 120, 150), box(110, -190, 130, 190)], { base: '#7FA3C8', shade: '#5478A4' }, 10) +
    windows(-214, -130, 4, 3) +
    windows(128, -170, 4, 4) +
    lit('M-24 0L-10 -300H10L24 0Z', white, 6) +
    line('M0 -380V-490', red.base, 8) +
    lit(circle([0, -330], 54), { base: '#E9EDF3', shade: '#A9B6C6' }, 14) +
    line('M-50 -330H50', slate.base, 12),
  crane: () =>
    lit('M-260 -70H250C236 -10 214 6 190 10H-200C-230 4 -250 -30 -260 -70Z', slate, 14) +
    many(8, (i) =>
      lit(
        box(-190 + (i % 4) * 78, -118 - Math.floor(i / 4) * 46, 74, 44, 3),
        [red, teal, gold, white, gold, red, white, teal][i]!,
        5,
      ),
    ) +
    lit(box(136, -210, 76, 142, 6), white, 8) +
    windows(148, -194, 3, 2, '#4C79CF', 20, 40) +
    line('M-226 -70V-420M-226 -400H110M-226 -420L20 -400M60 -400V-250', red.base, 12) +
    lit(box(22, -262, 78, 44, 3), gold, 5),
  ironTower: () =>
    lit(
      'M-150 0C-70 -110 -28 -260 -9 -450H9C28 -260 70 -110 150 0H92C80 -70 -80 -70 -92 0Z',
      { base: '#B98255', shade: '#8A5638' },
      10,
    ) +
    fill(box(-96, -128, 192, 20, 4) + box(-48, -240, 96, 16, 4) + box(-16, -418, 32, 12, 3), '#6B3A24') +
    line('M-74 -108L44 -232M74 -108L-44 -232M-30 -240L16 -360M30 -240L-16 -360', '#6B3A24', 6) +
    line('M0 -450V-484', '#6B3A24', 6),
  arch: () =>
    lit('M-180 0V-380H180V0H84V-150A84 84 0 0 0 -84 -150V0Z', stone, 14) +
    fill(box(-196, -312, 392, 18, 3) + box(-196, -394, 392, 20, 3), stone.shade) +
    fill(box(-160, -250, 52, 150, 6) + box(108, -250, 52, 150, 6), stone.shade, 'opacity=".7"') +
    many(7, (i) => fill(circle([-144 + i * 48, -342], 12), stone.shade)),
  footbridge: () =>
    lake(600) +
    lit('M-290 -30V-70Q0 -290 290 -70V-30H226Q0 -190 -226 -30Z', white, 12) +
    line('M-280 -130Q0 -350 280 -130', white.base, 12) +
    line(
      many(9, (i) => `M${-240 + i * 60} ${-104 - 108 * (1 - ((i - 4) / 4.6) ** 2)}v-58`),
      white.shade,
      7,
    ) +
    many(3, (i) => {
      const [x, y] = [-170 + i * 170, i === 1 ? -236 : -196];
      return (
        line(`M${x} ${y}v-110`, INK, 7) + glow([x, y - 120], 60, '#FFF6C8', 0.9) + fill(circle([x, y - 120], 17), LAMP)
      );
    }),
  sails: () =>
    lit(box(-260, -46, 520, 46, 8), { base: '#D9A47A', shade: '#A8734F' }, 8) +
    [
      [-210, 1],
      [-110, 1.36],
      [20, 1.1],
    ]
      .map(([x, k]) =>
        place(
          lit('M-40 0C-30 -120 40 -200 130 -232C136 -150 120 -60 96 0Z', white, 16) +
            line('M130 -232C90 -150 60 -60 50 0', white.shade, 4),
          x!,
          -44,
          k!,
        ),
      )
      .join('') +
    place(lit('M-40 0C-30 -90 20 -140 90 -160C96 -100 90 -40 76 0Z', white, 12), 240, -44, -0.9 * -1, 0, true) +
    lake(600),
  archBridge: () =>
    line(
      many(13, (i) => `M${-216 + i * 36} -120V${-120 - 190 * (1 - ((i - 6) / 6.6) ** 2)}`),
      slate.base,
      6,
    ) +
    line('M-250 -90Q0 -560 250 -90', slate.base, 20) +
    line('M-226 -120Q0 -470 226 -120', slate.shade, 10) +
    lit(box(-290, -134, 580, 24, 4), slate, 6) +
    lit([box(-272, -220, 44, 220, 4), box(228, -220, 44, 220, 4)], stone, 8) +
    lake(600),
  flatTop: () =>
    lit(
      'M-290 0C-250 -90 -220 -110 -196 -250L-170 -290H160L192 -256C214 -120 250 -80 290 0Z',
      { base: '#8A9B7A', shade: '#52684F' },
      20,
    ) +
    line('M-130 -276L-140 -130M-60 -280L-56 -150M20 -280L26 -140M100 -280L116 -140', '#52684F', 10) +
    fill(
      'M-206 -262C-190 -320 -110 -300 -80 -312C-20 -336 60 -306 110 -314C160 -318 206 -290 200 -256C150 -280 100 -262 60 -272C10 -252 -60 -276 -110 -262C-150 -252 -180 -272 -206 -262Z',
      '#FFFFFF',
    ) +
    lake(620),
  sailboats: () => lake(600) + sail(110, 0.8, teal) + sail(-90, 1.3, red),
  bandstand: () =>
    tree([-210, 0], 330, '#7BC48A', '#2F7D5B') +
    tree([220, 0], 290, '#9AD49A', '#3C8F66') +
    lit(box(-120, -40, 240, 40, 4), stone, 6) +
    line('M-100 -40V-190M-36 -40V-190M36 -40V-190M100 -40V-190', white.base, 11) +
    lit('M-146 -186C-90 -210 -50 -250 0 -300C50 -250 90 -210 146 -186Z', teal, 12) +
    fill(circle([0, -306], 12), gold.base),
  finishArch: () =>
    lit('M-240 0V-340H240V0H190V-250H-190V0Z', red, 12) +
    fill(
      many(38, (i) =>
        (i + Math.floor(i / 19)) % 2 ? '' : box(-190 + (i % 19) * 20, -250 + Math.floor(i / 19) * 20, 20, 20),
      ),
      '#FFFFFF',
    ) +
    text('FINISH', 0, -276, { size: 62, color: '#FFFFFF', weight: 800, at: 'middle' }) +
    place(confetti(560, 200, 7, 40), -280, -500),
  lanterns: () =>
    line('M-270 -380Q-130 -290 0 -360Q130 -290 270 -380', '#F4F0E0', 5) +
    [
      [-190, -326, 1, '#FF9A76'],
      [-66, -318, 1.35, '#FFBF44'],
      [72, -324, 1.1, '#F07561'],
      [196, -332, 0.95, '#FFD98A'],
    ]
      .map(([x, y, k, color]) =>
        place(
          glow([0, 70], 150, String(color), 0.8) +
            line('M0 0V20', '#F4F0E0', 4) +
            fill('M-52 70C-52 34 -24 24 0 24S52 34 52 70S24 118 0 118S-52 106 -52 70Z', String(color)) +
            line('M-22 30C-34 56 -34 88 -22 112M22 30C34 56 34 88 22 112M0 24V118', '#FFFFFF', 3, 'opacity=".45"') +
            fill(box(-20, 16, 40, 12, 3) + box(-18, 114, 36, 10, 3), INK),
          Number(x),
          Number(y),
          Number(k),
        ),
      )
      .join(''),
  appleTree: () =>
    line('M0 0V-190M0 -120L-70 -200M0 -150L76 -220', '#7A4A30', 34) +
    lit(
      [
        [-110, -250, 86],
        [0, -320, 112],
        [112, -256, 88],
        [0, -230, 96],
      ].map(([x, y, r]) => circle([x!, y!], r!)),
      { base: '#6CC07F', shade: '#2F7D5B' },
      18,
    ) +
    [
      [-130, -236],
      [-60, -330],
      [-24, -230],
      [50, -360],
      [66, -262],
      [146, -250],
    ]
      .map(([x, y]) => lit(circle([x!, y!], 22), red, 6) + line(`M${x} ${y! - 20}l6 -14`, '#7A4A30', 5))
      .join('') +
    [-150, 150].map((x) => lit(circle([x, -20], 22), red, 6)).join(''),
  summit: () => {
    const peak = (x: number, height: number, half: number) =>
      lit(`M${x - half} 0L${x} ${-height}L${x + half} 0Z`, { base: '#8FA9D6', shade: '#3F568F' }, half * 0.5) +
      fill(
        `M${x} ${-height}l${half * 0.3} ${height * 0.3}l${-half * 0.16} -14l${-half * 0.14} 26l${-half * 0.16} -26l${-half * 0.14} 14Z`,
        '#FFFFFF',
      );
    return (
      peak(-150, 260, 130) +
      peak(150, 300, 140) +
      peak(0, 390, 180) +
      line('M0 -384V-460', INK, 7) +
      lit('M4 -460L84 -436L4 -408Z', red, 5)
    );
  },
} satisfies Record<string, () => string>;
