/*
 * Keeps a fixed set of wave objects and reuses them instead of creating new ones. Each wave has an
 * age from 0 to 1, which sets its scale in every frame; at 1 it starts over at a place that the
 * caller's function picks.
 */
namespace Quenvar.Art.Town;

/// <summary>Small waves that rise, drift a little and vanish, each time somewhere else on the water. Moves each frame.</summary>
public sealed class Ripples : Component
{
    const float WaveSeconds = 3.2f, DriftSpeed = 0.5f;

    static readonly MeshData Wave = new ReliefShape(0.5f).Paint(Palette.White, 0, 0.3f).AddCushion(0.05f, ReliefShape.Block(1.5f, 0.17f, 0.08f))
        .Bend(point => new(point.X, point.Z, point.Y + MathF.Cos(point.X * 3) * 0.11f)).Build(stands: false);

    /// <summary>Picks a random place on the water.</summary>
    Func<Vector3> _anywhere = null!;

    SceneObject[] _waves = [];
    float[] _ageShares = [];

    public static void Add(SceneObject parent, int count, Func<Vector3> anywhere) => parent.AddEmpty("Ripples", default).Add<Ripples>(it =>
    {
        it._anywhere = anywhere;
        it._waves = [.. Enumerable.Range(0, count).Select(_ => it.Object.PutAt(Wave, anywhere(), scale: 0, name: "Wave"))];
        // Spreads the ages evenly, 0, 0.25, 0.5 and 0.75 for four waves, so that they don't swell
        // and vanish together.
        it._ageShares = [.. it._waves.Select((_, i) => (float)i / count)];
    });

    protected override void OnFrame()
    {
        for (int i = 0; i < _waves.Length; i++)
        {
            var wave = _waves[i];
            _ageShares[i] += Clock.Delta / WaveSeconds;
            if (_ageShares[i] >= 1)
            {
                // Keeps the part beyond 1, so the waves stay evenly spread in time.
                _ageShares[i] %= 1;
                wave.LocalPosition = _anywhere();
            }
            wave.LocalPosition += new Vector3(DriftSpeed * Clock.Delta, 0, 0);
            // Half a sine: 0 at both ends of the age and 1 in the middle, so the jump to a new
            // place happens while the wave has almost no size.
            wave.LocalScale = new(MathF.Sin(_ageShares[i] * MathF.PI));
        }
    }
}
