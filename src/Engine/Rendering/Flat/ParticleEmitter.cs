namespace Quenvar.Engine;

/// <summary>
/// Throws particles: some at once, then a steady stream for as long as it lasts. Owned by whoever calls <see cref="Play"/>; with
/// <see cref="PlaysAtOnce"/> it starts whenever it is switched on, which is what templates in a pool want. Emits after all movement of a frame.
/// </summary>
public sealed class ParticleEmitter : Component
{
    struct Particle
    {
        public Vector3 BirthPlace, Velocity;
        public double BirthTime;
        public float LifeSeconds;
        public Rgba Colour;
    }

    internal static readonly List<ParticleEmitter> All = [];

    static ParticleEmitter() => Statics.OnReset(All.Clear);

    Particle[] _particles = [];
    int _aliveCount;
    float _dueCount;
    double _startTime;

    public ParticleLook Look = new(ParticleShape.Puff);

    /// <summary>Number of particles that fly at the start.</summary>
    public int StartCount = 10;

    /// <summary>Number of particles that follow each second.</summary>
    public float CountPerSecond;

    /// <summary>Seconds of emission; 0 for only the start, infinity until stopped.</summary>
    public float EmissionSeconds;

    public bool PlaysAtOnce;

    /// <summary>Replaces the look's colour on this emitter.</summary>
    public Rgba? Colour;

    /// <summary>Added to the speed of each new particle, so that a moving thing can leave them behind or take them along.</summary>
    public Vector3 EmitterVelocity;

    public bool IsEmitting { get; private set; }

    /// <summary>Whether it still emits or some of its particles still fly.</summary>
    public bool IsPlaying => IsEmitting || _aliveCount > 0;

    public void Play()
    {
        IsEmitting = true;
        _startTime = Clock.GameTime;
        _dueCount = 0;
        Emit(StartCount);
    }

    /// <summary>Ends the emission; what flies fades in its own time.</summary>
    public void Stop() => IsEmitting = false;

    /// <summary>Removes what flies at once.</summary>
    public void Clear() => _aliveCount = 0;

    protected override void OnEnable()
    {
        All.Add(this);
        if (PlaysAtOnce) Play();
    }

    protected override void OnDisable()
    {
        All.Remove(this);
        Stop();
        Clear();
    }

    protected override void OnLateFrame()
    {
        double now = Clock.GameTime;
        for (int i = _aliveCount - 1; i >= 0; i--)
            if (now - _particles[i].BirthTime >= _particles[i].LifeSeconds) _particles[i] = _particles[--_aliveCount];
        if (!IsEmitting) return;
        if (now - _startTime >= EmissionSeconds) Stop();
        _dueCount += CountPerSecond * Clock.Delta;
        Emit((int)_dueCount);
        _dueCount -= (int)_dueCount;
    }

    void Emit(int count)
    {
        if (_aliveCount + count > _particles.Length) Array.Resize(ref _particles, Math.Max(_aliveCount + count, _particles.Length * 2));
        var (position, up) = (Position, Object.Up);
        for (int i = 0; i < count; i++)
            _particles[_aliveCount++] = new()
            {
                BirthPlace = position + GameRandom.Cosmetic.InUnitSphere() * Look.Radius,
                Velocity = up * Look.Speed * GameRandom.Cosmetic.Float(0.6f, 1)
                    + GameRandom.Cosmetic.InUnitSphere() * Look.ScatterSpeed + EmitterVelocity,
                BirthTime = Clock.GameTime,
                LifeSeconds = Look.LifeSeconds * GameRandom.Cosmetic.Float(0.67f, 1),
                Colour = Colour ?? ChooseColour(),
            };
    }

    Rgba ChooseColour() => Look.Colours.Length > 0 ? Look.Colours[GameRandom.Cosmetic.Int(0, Look.Colours.Length)] : Look.Colour;

    internal void Write(List<DrawInstance> instances)
    {
        const float fadeInShare = 0.1f, fadeOutShare = 0.35f;
        for (int i = 0; i < _aliveCount; i++)
        {
            ref readonly var particle = ref _particles[i];
            float seconds = (float)(Clock.GameTime - particle.BirthTime), lifeShare = Math.Clamp(seconds / particle.LifeSeconds, 0, 1);
            var at = particle.BirthPlace + particle.Velocity * seconds - Vector3.UnitY * (Look.Gravity * seconds * seconds / 2);
            float opacity = MathF.Min(1, MathF.Min(lifeShare / fadeInShare, (1 - lifeShare) / fadeOutShare));
            instances.Add(new(new(at, float.Lerp(Look.Size, Look.EndSize, lifeShare) / 2),
                new((int)Look.Shape, seconds * Look.TurnsPerSecond * MathF.Tau + i, 0, 0), default,
                particle.Colour.WithOpacity(particle.Colour.A / 255f * opacity), default, default, default));
        }
    }
}
