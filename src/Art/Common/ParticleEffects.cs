namespace Quenvar.Art;

/// <summary>Hangs effects on things: bursts, and streams that go on until they are stopped.</summary>
public static class ParticleEffects
{
    /// <summary>The trail of people who are quicker than others.</summary>
    public static readonly Template<ParticleBurst> SpeedTrail = new("Quickness", made =>
        made.AddStream(ParticleLooks.Gleam with { Colours = [0xFFC02E, 0xFF9F2E, 0xFFE35A], Size = 0.42f, EndSize = 0.15f, LifeSeconds = 0.9f,
            Gravity = -0.6f },
            8, flows: true));

    /// <param name="rate">Particles a second.</param>
    public static ParticleBurst AddStream(this SceneObject place, ParticleLook look, float rate, bool flows = false) =>
        place.Add<ParticleBurst>(stream =>
        {
            stream.Look = look;
            stream.StartCount = 0;
            stream.CountPerSecond = rate;
            stream.EmissionSeconds = float.PositiveInfinity;
            stream.PlaysAtOnce = flows;
        });

    /// <param name="count">Particles at once.</param>
    /// <param name="rate">Particles a second that follow until it is stopped.</param>
    public static ParticleBurst AddBurst(this SceneObject place, ParticleLook look, int count, float rate = 0) =>
        place.Add<ParticleBurst>(burst =>
        {
            burst.Look = look;
            burst.StartCount = count;
            burst.CountPerSecond = rate;
            burst.EmissionSeconds = rate > 0 ? float.PositiveInfinity : 0;
        });

    public static void Flow(this ParticleBurst stream, bool flows)
    {
        if (flows == stream.IsEmitting) return;
        if (flows) stream.Play();
        else stream.Stop();
    }
}
