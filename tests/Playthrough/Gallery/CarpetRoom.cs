/*
 * Lays out six carpets, four to be cleaned and two to be repaired, and gives each a CleaningShow
 * with the passes that suit it. The show keeps a clock and the last brush place; Advance turns the
 * clock into the current pass, PlaceAt turns the rest into a place on the carpet, and the paint
 * layer gets a stroke or stamp there. The same Advance serves the frames and the run-up to a later
 * start.
 */
using Quenvar.Art.Carpet;

namespace Quenvar.Playthrough;

/// <summary>Six carpets that are foamed and rinsed, or mended and painted, all at once.</summary>
static class CarpetRoom
{
    const int Columns = 16, Rows = 32;

    static readonly MachinePass[] Cleaning =
    [
        new(CarpetSurfaces.FoamedLook, CarpetCleaningMachineType.FoamerMachine, Radius: 0.62f),
        new(CarpetSurfaces.WetLook, CarpetCleaningMachineType.WaterCleanerMachine, Width: 1.4f),
    ];

    static readonly MachinePass[] Repairing =
    [
        new(CarpetSurfaces.MendedLook, CarpetCleaningMachineType.RepairMachine, Radius: 0.62f),
        new(CarpetSurfaces.PaintedLook, CarpetCleaningMachineType.PaintMachine, Width: 1.4f),
    ];

    public static IEnumerable<float> Build(LoadedScene scene)
    {
        BareFloor.Create(0xDAD4F0, Columns, Rows);
        Staging.AddCamera(new(0, 0, -0.4f), 35, 53);
        for (int i = 0; i < 6; i++)
        {
            var place = new Vector3(i % 2 * 5.1f - 2.55f, 0, 5.4f - i / 2 * 5.4f);
            Scenes.Create("Carpet", build: made =>
            {
                made.Position = place;
                bool isTorn = i > 3;
                var carpet = StationModelBuilder.Build(
                    made, isTorn ? CarpetCustomerType.Repair : CarpetCustomerType.Normal, CarpetRoll.Designs[i % 4]);
                carpet.ShowCarpet(CarpetRoll.Designs[i % 4], isClean: false, isTorn);
                carpet.OpenShare = 1;
                made.Add<CleaningShow>(show =>
                {
                    show.Layer = carpet.Layer;
                    show.Passes = isTorn ? Repairing : Cleaning;
                    // Gives 0, 2.9, 5.8, 8.7, 11.6 and 1.5 seconds, all short of the 13.5 that a
                    // show with two passes lasts, so none begins anew during its run-up.
                    show.StartSeconds = i * 2.9f % 13;
                });
            });
        }
        yield return 1;
    }
}

/// <summary>One way over a carpet: the look it brings out, and the machine with its brush, round or as wide as told.</summary>
sealed record MachinePass(int Look, CarpetCleaningMachineType Machine, float Radius = 0, float Width = 0);

/// <summary>Has one machine after the other pushed over a carpet, lane by lane, then begins anew. Moves each frame.</summary>
sealed class CleaningShow : Component
{
    /// <summary>
    /// PlaceAt divides by one less than this, so there must be at least two.
    /// </summary>
    const int Lanes = 3;
    const float PassSeconds = 6, Pause = 1.5f, DryingSharePerSecond = 0.5f;

    /// <summary>
    /// Runs parallel to Passes: the pusher at an index belongs to the pass at the same index.
    /// </summary>
    readonly List<CarpetMachineView> _pushers = [];
    Vector2 _lastPlace;
    float _time;

    /// <summary>
    /// OnCreate already paints with these, so they have to be set while the component is being
    /// added.
    /// </summary>
    public PaintLayer Layer = null!;
    public MachinePass[] Passes = [];

    /// <summary>Seconds that have passed when it begins.</summary>
    public float StartSeconds;

    protected override void OnCreate()
    {
        foreach (var step in Passes) _pushers.Add(Object.AddPusher(Townspeople.MakeWorker(_pushers.Count), step.Machine));
        _lastPlace = PlaceAt(0);
        // Plays the missed time in small steps instead of one leap, because paint and drying build
        // up from step to step.
        for (float time = 0; time < StartSeconds; time += 1 / 30f) Advance(1 / 30f);
    }

    protected override void OnFrame() => Advance(Clock.Delta);

    void Advance(float seconds)
    {
        _time += seconds;
        if (_time > Passes.Length * PassSeconds + Pause)
        {
            _time = 0;
            Layer.BrushLook = 0;
            Layer.Fill();
        }
        int current = (int)(_time / PassSeconds);
        for (int i = 0; i < Passes.Length; i++) _pushers[i].Object.Active = i == current;
        // Wet turns to clean in the cleaning show alone. This stands before the return below so
        // that drying goes on through the pause, when all machines are hidden.
        if (Passes[0].Look == CarpetSurfaces.FoamedLook)
            Layer.ChangeLook(CarpetSurfaces.WetLook, CarpetSurfaces.CleanLook, seconds * DryingSharePerSecond);
        if (current >= Passes.Length) return;
        var (step, at) = (Passes[current], PlaceAt(_time / PassSeconds % 1));
        int side = at.X < _lastPlace.X ? -1 : 1;
        Layer.BrushLook = step.Look;
        // A new pass starts far from where the last one ended. A gap of 1 or more therefore gives
        // a dab on the spot, not a streak across the carpet.
        if (step.Radius > 0) Layer.Stroke(Vector2.DistanceSquared(at, _lastPlace) < 1 ? _lastPlace : at, at, step.Radius);
        else Layer.Stamp(at, new(0.5f, step.Width));
        _lastPlace = at;
        // The pusher stands behind the brush by the machine's reach and faces the way it moves, so
        // side has to be taken before _lastPlace is overwritten.
        _pushers[current].Object.LocalPosition = new(at.X - side * CarpetMachineModels.Reach, 0.05f, at.Y);
        _pushers[current].Object.LocalEulerAngles = new(0, side * 90, 0);
    }

    /// <summary>The place after a share of the way: to and fro, with a short way between the lanes.</summary>
    static Vector2 PlaceAt(float share)
    {
        var half = CarpetModels.Size / 2 - new Vector2(0.2f, 0.45f);
        // Crossing takes the first 1 of 1.15 parts, changing lanes the other 0.15. Share 0.5 is in
        // lane 1 with across 0.575, so x is -0.15 of half the width; share 0.3 waits at the right
        // edge while y slides towards lane 1.
        float along = share * Lanes, across = along % 1 * 1.15f;
        int lane = (int)along;
        float x = (lane % 2 == 0 ? 1 : -1) * (MathF.Min(across, 1) * 2 - 1) * half.X;
        return new(x, half.Y - (lane + Math.Max(across - 1, 0) / 0.15f) * half.Y * 2 / (Lanes - 1));
    }
}
