export const meetCoachScreen = {
  headerTitle: 'Meet Your Coach',
  bodyTitle1: 'Background',
  bodyTitle2: 'About',
  zuvoBackground:
    'I have coached runners for more than fifteen years, from first-time 5k finishers to national champions. I hold a degree in sport science and the highest coaching license of my federation, and I still race over 10k and the marathon myself.',
  zuvoAbout:
    'I started Kelvo because good coaching shouldn’t be a privilege of the few. Away from the track you’ll find me cooking for far too many people or out on the hills with my dog.',
  ravikBackground:
    'I ran the 1500m for Great Britain at two Olympic Games and several world championships. Since retiring from the track I have trained as a coach and looked after club runners and elite squads alike.',
  ravikAbout:
    'Running took me around the world, and I love passing on what I learned there. These days I run for fun, play the guitar badly and drink a lot of good coffee.',
  mirtoBackground:
    'I am a chartered physiotherapist with a master’s degree in sports medicine. For ten years I have worked with runners only, helping them back from injury and, better still, keeping them away from it.',
  mirtoAbout:
    'I have run every distance from a parkrun to a 100k, so I know the niggles first hand. At weekends I swap my running shoes for a surfboard.',
  sanveBackground:
    'I am a senior musculoskeletal physiotherapist with experience in hospitals, professional football and athletics. My focus is on strength, load and everything that lets runners train without pain.',
  sanveAbout:
    'I came to running late and fell for the marathon straight away. I read everything I can find about training, and relax over a game of chess.',
  kiruBackground:
    'I represented Great Britain in the Olympic marathon and have run more than a hundred miles a week for most of my adult life. I now coach marathon runners of every level.',
  kiruAbout:
    'Patience is my favorite training method. When I am not running I bake bread, look after my garden and cheer on my children at their own races.',
  nuviaBackground:
    'I am a certified mobility and yoga teacher and have worked with runners, dancers and climbers for over eight years. My classes build the range of motion that a strong stride needs.',
  nuviaAbout:
    'I believe that ten good minutes a day beat one heroic hour a month. I travel whenever I can, always with a mat in my bag.',
  torvaBackground:
    'I trained as a dancer before I became a pilates instructor, and I have taught mat and reformer classes for twelve years. I design sessions that give runners a stable core and balanced hips.',
  torvaAbout:
    'I love how small movements can change the way somebody runs. In my free time I swim in cold lakes and warm up with a book.',
  lumaBackground:
    'I competed for Australia over 5000m and 10,000m at the Olympic Games. Alongside my own racing I studied exercise physiology, and I have been coaching runners of all abilities ever since.',
  lumaAbout:
    'I grew up running barefoot on the beach and still think that training should feel like play. I am happiest on a long trail with friends and a picnic at the end.',
  pardenBackground:
    'I am a qualified endurance coach who took up running as an adult and worked down from a five-hour marathon to under two hours forty. I have guided hundreds of runners through their first race.',
  pardenAbout:
    'I know what it is like to squeeze a run in between work and bedtime stories. My weekends belong to my family, muddy trails and second breakfasts.',
  vorelBackground:
    'I am a running physiotherapist with a special interest in gait and in the return to running after injury or birth. I lecture on running injuries and have treated runners for nine years.',
  vorelAbout:
    'I enjoy detective work, which is what finding the cause of an injury often is. Otherwise I am outdoors: on skis in winter, on a bike in summer.',
};
