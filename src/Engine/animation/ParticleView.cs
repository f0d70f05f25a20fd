namespace Engine;

/// <summary>
/// Sets particles free around its object, in the world or on a canvas. Lengths are those of the object.
/// An effect may have several of them: the uppermost leads, and hides its object when all have finished.
/// </summary>
public sealed class ParticleView : Visual
{
    Particle[] _particles = [];
    double _time, _due;
    bool _bursts;

    struct Particle
    {
        internal Vector2 Position, Speed;
        internal float Age, Life, Size, Turn, Spin, Phase;
        internal Sprite Sprite;
    }

    // --- What comes out

    /// <summary>One of them for each particle. Missing ones are left out.</summary>
    public Sprite[] Sprites { get; set => field = [.. value.OfType<Sprite>()]; } = [];

    /// <summary>So many at once, when it begins.</summary>
    public int Burst { get; set; }

    /// <summary>So many a second, as long as <see cref="Seconds"/> says.</summary>
    public float Rate { get; set; }

    public float Seconds { get; set; } = 1;

    /// <summary>Never ends by itself.</summary>
    public bool Lasts { get; set; }

    public float Delay { get; set; }

    /// <summary>Begins as if it had been running for a while.</summary>
    public bool IsWarm { get; set; }

    /// <summary>Shortest and longest, in seconds.</summary>
    public Vector2 Life { get; set; } = new(1);

    // --- Where it goes

    /// <summary>The rectangle in which particles begin, to both sides of the object.</summary>
    public Vector2 Area { get; set; }

    /// <summary>How far from there they begin, in the direction in which they fly.</summary>
    public float Radius { get; set; }

    /// <summary>Degrees; 90 is up.</summary>
    public float Direction { get; set; } = 90;

    /// <summary>The whole angle between the outermost ways.</summary>
    public float Spread { get; set; } = 360;

    public Vector2 Speed { get; set; }

    /// <summary>The share of the speed that is lost in a second.</summary>
    public float Drag { get; set; }

    /// <summary>Pulls at every particle.</summary>
    public Vector2 Pull { get; set; }

    /// <summary>How far they sway from side to side, once in about two seconds.</summary>
    public float Sway { get; set; }

    // --- How it looks

    /// <summary>Smallest and largest width.</summary>
    public Vector2 Sizes { get; set; } = new(1);

    /// <summary>The share of the size, from the beginning of a life to its end.</summary>
    public Curve? Growth { get; set; }

    /// <summary>From the beginning of a life to its end.</summary>
    public Gradient? Colors { get; set; }

    public Color Tint { get; set; } = Color.White;

    /// <summary>Degrees at the beginning.</summary>
    public Vector2 Turn { get; set; }

    /// <summary>Degrees a second.</summary>
    public Vector2 Spin { get; set; }

    /// <summary>Points the right end of the picture where the particle flies.</summary>
    public bool LooksAhead { get; set; }

    /// <summary>Runs on even while game time stands still.</summary>
    public bool Real { get; set; }

    /// <summary>All of it, so many times as fast.</summary>
    public float Pace { get; set; } = 1;

    internal int Count { get; private set; }

    /// <summary>Still has particles, or will have.</summary>
    public bool IsPlaying => _bursts || Count > 0 || IsEmitting;

    bool IsEmitting => _time >= 0 && Rate > 0 && (Lasts || _time < Delay + Seconds);

    /// <summary>Begins anew, with all emitters below.</summary>
    public void Play()
    {
        foreach (var emitter in Object.GetAllInChildren<ParticleView>()) emitter.Begin();
    }

    /// <summary>Nothing new comes out. What flies ends by itself.</summary>
    public void Stop()
    {
        foreach (var emitter in Object.GetAllInChildren<ParticleView>()) (emitter._time, emitter._bursts) = (-1, false);
    }

    protected internal override void OnEnable()
    {
        Particles.Add(this);
        Begin();
    }

    protected internal override void OnDisable()
    {
        Particles.Remove(this);
        Count = 0;
        _time = -1;
    }

    void Begin()
    {
        (Count, _time, _due, _bursts) = (0, 0, 0, Burst > 0);
        if (!IsWarm) return;
        for (var age = 0f; age < Life.Y; age += 0.1f) Advance(0.1);
    }

    internal void Step(double seconds)
    {
        var played = IsPlaying;
        Advance(seconds * Pace);
        if (played && !IsPlaying) Finish();
    }

    /// <summary>The uppermost of an effect puts it away.</summary>
    void Finish()
    {
        var first = this;
        while (first.Object.Parent?.Get<ParticleView>() is { } above) first = above;
        if (!first.Object.GetAllInChildren<ParticleView>().Exists(e => e.IsPlaying)) first.Object.Active = false;
    }

    void Advance(double seconds)
    {
        Move((float)seconds);
        if (_time < 0) return;
        _time += seconds;
        if (_time < Delay) return;
        if (_bursts)
        {
            _bursts = false;
            for (var i = 0; i < Burst; i++) Emit();
        }
        if (!IsEmitting) return;
        for (_due += seconds * Rate; _due >= 1; _due--) Emit();
    }

    void Move(float seconds)
    {
        var kept = 0;
        for (var i = 0; i < Count; i++)
        {
            ref var particle = ref _particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life) continue;
            particle.Speed += Pull * seconds;
            particle.Speed *= MathF.Max(0, 1 - Drag * seconds);
            particle.Position += particle.Speed * seconds;
            particle.Turn += particle.Spin * seconds;
            _particles[kept++] = particle;
        }
        Count = kept;
    }

    void Emit()
    {
        if (Sprites.Length == 0) return;
        if (Count == _particles.Length) Array.Resize(ref _particles, Math.Max(8, Count * 2));
        var random = Device.Random;
        var (sine, cosine) = MathF.SinCos((Direction + Spread * (random.NextSingle() - 0.5f)) * MathF.PI / 180);
        var way = new Vector2(cosine, sine);
        _particles[Count++] = new Particle
        {
            Position = way * Radius + Area * new Vector2(random.NextSingle() * 2 - 1, random.NextSingle() * 2 - 1),
            Speed = way * Between(Speed),
            Life = Between(Life),
            Size = Between(Sizes),
            Turn = Between(Turn),
            Spin = Between(Spin),
            Phase = random.NextSingle() * MathF.Tau,
            Sprite = Sprites[random.Next(Sprites.Length)],
        };

        float Between(Vector2 range) => float.Lerp(range.X, range.Y, random.NextSingle());
    }

    protected internal override void Draw(QuadList quads)
    {
        Span<Vector2> places = stackalloc Vector2[4];
        ReadOnlySpan<Vector2> parts = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)];
        for (var i = 0; i < Count; i++)
        {
            ref readonly var particle = ref _particles[i];
            var age = particle.Age / particle.Life;
            var size = particle.Size * (Growth?.At(age) ?? 1) / 2;
            if (size <= 0) continue;
            var turn = particle.Turn * MathF.PI / 180 + (LooksAhead ? MathF.Atan2(particle.Speed.Y, particle.Speed.X) : 0);
            var (sine, cosine) = MathF.SinCos(turn);
            var across = new Vector2(cosine, sine) * size;
            var upright = new Vector2(-sine, cosine) * size * (particle.Sprite.Size.Y / particle.Sprite.Size.X);
            var at = particle.Position + new Vector2(Sway * MathF.Sin(particle.Phase + particle.Age * 3), 0);
            (places[0], places[1], places[2], places[3]) = (at - across - upright, at - across + upright, at + across + upright, at + across - upright);
            quads.Add(particle.Sprite, places, parts, Tint * (Colors?.At(age) ?? Color.White));
        }
    }
}
