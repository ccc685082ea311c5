namespace Quenvar.Art;

/// <summary>Hangs effects on things: bursts, and streams that go on until they are stopped.</summary>
public static class ParticleEffects
{
    /// <summary>The trail of people who are quicker than others.</summary>
    public static readonly Template<ParticleEmitter> SpeedTrail = new("Quickness", made => made.AddStream(ParticleLooks.Gleam with
    {
        Colours = [0xFFC02E, 0xFF9F2E, 0xFFE35A], Size = 0.42f, EndSize = 0.15f, LifeSeconds = 0.9f, Gravity = -0.6f,
    }, 8, flows: true));

    public static ParticleEmitter AddStream(this SceneObject host, ParticleLook look, float countPerSecond, bool flows = false) =>
        host.Add<ParticleEmitter>(stream =>
        {
            stream.Look = look;
            stream.StartCount = 0;
            stream.CountPerSecond = countPerSecond;
            stream.EmissionSeconds = float.PositiveInfinity;
            stream.PlaysAtOnce = flows;
        });

    /// <param name="count">Particles at once.</param>
    /// <param name="countPerSecond">Particles a second that follow until it is stopped.</param>
    public static ParticleEmitter AddBurst(this SceneObject host, ParticleLook look, int count, float countPerSecond = 0) =>
        host.Add<ParticleEmitter>(burst =>
        {
            burst.Look = look;
            burst.StartCount = count;
            burst.CountPerSecond = countPerSecond;
            burst.EmissionSeconds = countPerSecond > 0 ? float.PositiveInfinity : 0;
        });

    public static void SetFlowing(this ParticleEmitter stream, bool flows)
    {
        if (flows == stream.IsEmitting) return;
        if (flows) stream.Play();
        else stream.Stop();
    }
}
