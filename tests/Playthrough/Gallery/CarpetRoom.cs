using Quenvar.Art.Carpet;

namespace Quenvar.Playthrough;

/// <summary>Six carpets that are foamed and rinsed, or mended and painted, all at once.</summary>
static class CarpetRoom
{
    const int Columns = 16, Rows = 32;

    static readonly MachinePass[] Cleaning =
    [
        new(CarpetSurfaces.Foamed, CarpetCleaningMachineType.FoamerMachine, Radius: 0.62f),
        new(CarpetSurfaces.Wet, CarpetCleaningMachineType.WaterCleanerMachine, Width: 1.4f),
    ];

    static readonly MachinePass[] Repairing =
    [
        new(CarpetSurfaces.Mended, CarpetCleaningMachineType.RepairMachine, Radius: 0.62f),
        new(CarpetSurfaces.Painted, CarpetCleaningMachineType.PaintMachine, Width: 1.4f),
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
                var carpet = StationModels.Build(made, isTorn ? CarpetCustomerType.Repair : CarpetCustomerType.Normal, CarpetRoll.Designs[i % 4]);
                carpet.Show(CarpetRoll.Designs[i % 4], isClean: false, isTorn);
                carpet.OpenShare = 1;
                made.Add<CarpetTour>(tour =>
                {
                    tour.Layer = carpet.Layer;
                    tour.Steps = isTorn ? Repairing : Cleaning;
                    tour.Start = i * 2.9f % 13;
                });
            });
        }
        yield return 1;
    }
}

/// <summary>One way over a carpet: the look it brings out, and the machine with its brush, round or as wide as told.</summary>
sealed record MachinePass(int Look, CarpetCleaningMachineType Machine, float Radius = 0, float Width = 0);

/// <summary>Has one machine after the other pushed over a carpet, lane by lane, then begins anew. Moves each frame.</summary>
sealed class CarpetTour : Component
{
    const int Lanes = 3;
    const float Seconds = 6, Pause = 1.5f, Drying = 0.5f;

    readonly List<CleanerView> _pushers = [];
    Vector2 _last;
    float _time;

    public PaintLayer Layer = null!;
    public MachinePass[] Steps = [];

    /// <summary>Seconds that have passed when it begins.</summary>
    public float Start;

    protected override void OnCreate()
    {
        foreach (var step in Steps) _pushers.Add(Object.AddPusher(Townspeople.Worker(_pushers.Count), step.Machine));
        _last = At(0);
        for (float time = 0; time < Start; time += 1 / 30f) Go(1 / 30f);
    }

    protected override void OnFrame() => Go(Clock.Delta);

    void Go(float seconds)
    {
        _time += seconds;
        if (_time > Steps.Length * Seconds + Pause)
        {
            _time = 0;
            Layer.Source = 0;
            Layer.Clear();
        }
        int current = (int)(_time / Seconds);
        for (int i = 0; i < Steps.Length; i++) _pushers[i].Object.Active = i == current;
        if (Steps[0].Look == CarpetSurfaces.Foamed) Layer.ChangeLook(CarpetSurfaces.Wet, CarpetSurfaces.Clean, seconds * Drying);
        if (current >= Steps.Length) return;
        var (step, at) = (Steps[current], At(_time / Seconds % 1));
        int way = at.X < _last.X ? -1 : 1;
        Layer.Source = step.Look;
        if (step.Radius > 0) Layer.Stroke(Vector2.DistanceSquared(at, _last) < 1 ? _last : at, at, step.Radius);
        else Layer.Stamp(at, new(0.5f, step.Width));
        _last = at;
        _pushers[current].Object.LocalPosition = new(at.X - way * CleanerModels.Reach, 0.05f, at.Y);
        _pushers[current].Object.LocalEulerAngles = new(0, way * 90, 0);
    }

    /// <summary>The place after a share of the way: to and fro, with a short way between the lanes.</summary>
    static Vector2 At(float share)
    {
        var half = CarpetModels.Size / 2 - new Vector2(0.2f, 0.45f);
        float along = share * Lanes, across = along % 1 * 1.15f;
        int lane = (int)along;
        float x = (lane % 2 == 0 ? 1 : -1) * (MathF.Min(across, 1) * 2 - 1) * half.X;
        return new(x, half.Y - (lane + Math.Max(across - 1, 0) / 0.15f) * half.Y * 2 / (Lanes - 1));
    }
}
