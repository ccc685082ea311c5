using Quenvar.Art.Carpet;

namespace Quenvar.Carpet;

/// <summary>
/// The cloth of an open carpet, as the player's machines touch it. Its station says on which layer it lies, so that only the right machine
/// works on it, and which look gives way to which. Moves each frame while foam swells or the cloth dries.
/// </summary>
public sealed class CarpetCloth : Component
{
    /// <summary>
    /// How fast one look gives way to another, in shares of the cloth a second: for what is left at the end of a step, and for what dries.
    /// </summary>
    const float FinishedSharePerSecond = 3.5f, DriedSharePerSecond = 0.6f;

    /// <summary>
    /// Share of a step from which on the last spots fade by themselves while somebody works, and how fast they do, in shares a second.
    /// Nobody has to hunt for them.
    /// </summary>
    const float NearlyDoneShare = 0.85f, FadedSharePerSecond = 0.45f;

    public LaidCarpetView carpet = null!;

    readonly List<Dab> _dabs = [];

    /// <summary>Numbers of looks: the one that gives way at present, the one that has to go in a hurry, and the one that follows it.</summary>
    int _oldLook, _restLook, _nextLook;

    float _restShare;
    bool _isFading;

    /// <summary>How much of the present step is done, from 0 to 1.</summary>
    public float Progress => GetCoveredShare(PaintedLayer.BrushLook);

    /// <summary>A copy of all that is to be seen on the cloth.</summary>
    public byte[] Cells => PaintedLayer.Cells.ToArray();

    PaintLayer PaintedLayer => carpet.Layer;

    /// <summary>Begins a new carpet, which looks the same all over.</summary>
    public void Restart(int look)
    {
        _dabs.Clear();
        _restShare = 0;
        _isFading = false;
        PaintedLayer.BrushLook = look;
        PaintedLayer.Fill();
    }

    /// <summary>Brings back a carpet that was worked on before. Wet places dry on.</summary>
    public void Restore(byte[] cells)
    {
        PaintedLayer.Restore(cells);
        Enabled = true;
    }

    /// <summary>Lets only machines for this layer work from now on; where they do, one look gives way to another.</summary>
    public void BeginStep(string physicsLayer, int oldLook, int newLook)
    {
        _dabs.Clear();
        _isFading = false;
        Object.Layer = PhysicsLayers.GetOrAdd(physicsLayer);
        _oldLook = oldLook;
        PaintedLayer.BrushLook = newLook;
    }

    /// <summary>Ends a step: what is left of it follows at once, and nothing works on the carpet.</summary>
    public void FinishStep()
    {
        _dabs.Clear();
        _isFading = false;
        Object.Layer = 0;
        _restLook = _oldLook;
        _nextLook = PaintedLayer.BrushLook;
        _restShare = 1;
        Enabled = true;
    }

    /// <summary>The share of the cloth that has a look, from 0 to 1. What has dried counts as wet.</summary>
    public float GetCoveredShare(int look) =>
        PaintedLayer.GetCoveredShare(look) + (look == CarpetSurfaces.WetLook ? PaintedLayer.GetCoveredShare(CarpetSurfaces.CleanLook) : 0);

    /// <summary>Where most is left of the present step, unless there is still something to do at the place before.</summary>
    public Vector3 FindWorkLeft(Vector3 lastPlace)
    {
        var place = PaintedLayer.FindPatch(_oldLook, ToCloth(lastPlace));
        return carpet.Sheet.ToWorld(new(place.X, 0, place.Y));
    }

    /// <summary>Lays a dab that swells, such as foam.</summary>
    /// <param name="spot">Middle of the dab in the world.</param>
    /// <param name="radii">Radius of the dab at first and in the end.</param>
    /// <param name="softness">Softness of the dab's edge, as a share of the radius.</param>
    public void LayDab(Vector3 spot, Vector2 radii, float seconds, float softness) => _dabs.Add(new(ToCloth(spot), radii, seconds, softness));

    /// <summary>Lets the old look give way all over the cloth at once.</summary>
    /// <param name="remainingShare">How much of the old look is left, from 0 to 1.</param>
    /// <param name="gradientWidth">How soft the edges of the old look are.</param>
    public void Dissolve(float remainingShare, float gradientWidth)
    {
        PaintedLayer.Dissolve(_oldLook, remainingShare, gradientWidth);
        Enabled = true;
    }

    /// <summary>Paints with a round brush on its way between two places.</summary>
    public void Stroke(Vector3 from, Vector3 to, float radius) => PaintedLayer.Stroke(ToCloth(from), ToCloth(to), radius);

    /// <summary>Wipes with something straight that is as wide and deep as told and stands across a direction.</summary>
    public void Wipe(Vector3 spot, Vector3 forward, Vector2 size)
    {
        var direction = Vector3.Transform(forward, Quaternion.Conjugate(carpet.Sheet.Rotation));
        PaintedLayer.Stamp(ToCloth(spot), size, -MathF.Atan2(direction.X, direction.Z));
    }

    /// <summary>Keeps the cloth at work. Called in every frame in which a machine works here.</summary>
    public void KeepAwake()
    {
        Enabled = true;
        _isFading |= Progress > NearlyDoneShare;
    }

    protected override void OnFrame()
    {
        Swell();
        if (_isFading) PaintedLayer.ChangeLook(_oldLook, PaintedLayer.BrushLook, Clock.Delta * FadedSharePerSecond);
        if (_restShare > 0)
        {
            PaintedLayer.ChangeLook(_restLook, _nextLook, Clock.Delta * FinishedSharePerSecond);
            _restShare -= Clock.Delta * FinishedSharePerSecond;
        }
        bool isDrying = PaintedLayer.GetCoveredShare(CarpetSurfaces.WetLook) > 0;
        if (isDrying) PaintedLayer.ChangeLook(CarpetSurfaces.WetLook, CarpetSurfaces.CleanLook, Clock.Delta * DriedSharePerSecond);
        Enabled = _dabs.Count > 0 || _isFading || _restShare > 0 || isDrying;
    }

    void Swell()
    {
        for (int i = _dabs.Count - 1; i >= 0; i--)
        {
            var dab = _dabs[i];
            dab.AgeSeconds = MathF.Min(dab.AgeSeconds + Clock.Delta, dab.SwellSeconds);
            _dabs[i] = dab;
            float radius = float.Lerp(dab.Radii.X, dab.Radii.Y, Eases.At(Ease.OutQuad, dab.AgeSeconds / dab.SwellSeconds));
            PaintedLayer.Stroke(dab.Place, dab.Place, radius, radius * dab.Softness);
            if (dab.AgeSeconds >= dab.SwellSeconds) _dabs.RemoveAt(i);
        }
    }

    Vector2 ToCloth(Vector3 spot)
    {
        var place = carpet.Sheet.ToLocal(spot);
        return new(place.X, place.Z);
    }

    record struct Dab(Vector2 Place, Vector2 Radii, float SwellSeconds, float Softness)
    {
        public float AgeSeconds;
    }
}
