namespace Quenvar.Art.Carpet;

/// <summary>
/// Washes a rolled carpet upright in a tube of glass, between two brushes, for whoever throws in a coin: with foam first, then with water. 1.6
/// wide, 1.2 deep, facing +z.
/// </summary>
public sealed class SelfCarpetMachineView : Component
{
    const float FloorHeight = 0.36f, TurnDegreesPerSecond = 200;

    /// <summary>Seconds after which the foam goes and water comes, and after which all is done, at a speed of one.</summary>
    const float FoamSeconds = 4, WashSeconds = 8;

    static readonly ParticleLook Drops = new(ParticleShape.Bubble)
    {
        Colours = [0x6FD3F7, 0xB9EEFF], Size = 0.12f, EndSize = 0.05f, LifeSeconds = 0.7f, Speed = 1.1f, ScatterSpeed = 0.5f, Radius = 0.3f,
        Gravity = 4,
    };

    static readonly MeshData Body = Shape.Model(body => body
        .Paint(Palette.Ink).At(0, 0.06f, 0).Box(1.44f, 0.12f, 1.06f, 0.04f, 1) // plinth
        .Paint(Dye.Main).At(0, 0.22f, 0).Box(1.6f, 0.26f, 1.2f, 0.1f) // base
        .Paint(Palette.White).At(0, 0.34f, 0).Box(1.5f, 0.08f, 1.1f, 0.03f)
        .At(0, 1.2f, -0.5f).Box(1.3f, 1.8f, 0.16f, 0.07f) // back
        .Paint(Dye.Main).At(0, 2.14f, -0.12f).Box(1.6f, 0.3f, 1, 0.13f) // head
        .Paint(Palette.White).At(0.56f, 0.72f, 0.4f, 0, -0.5f).Box(0.34f, 0.52f, 0.16f, 0.06f) // coin box
        .Paint(Palette.Ink).At(0.56f, 0.78f, 0.5f, 0, -0.5f).Box(0.05f, 0.2f, 0.04f, 0.01f, 1)); // its slot

    static readonly MeshData Glass = new Shape(detail: 0.7f)
        .Paint(Palette.Glass, 0.9f, 0.1f, 0.8f).Lathe((0.42f, 0.82f), (0.42f, -0.82f)).Build(stands: false);

    static readonly MeshData Brush = Shape.Model(brush =>
    {
        for (int i = 0; i < 5; i++)
            brush.Paint(i % 2 == 0 ? Palette.Blue : Palette.White)
                .At(0, i * 0.32f + 0.18f, 0, i * 0.6f).Box(0.26f, 0.3f, 0.26f, 0.07f, 1);
    }, stands: false);

    /// <summary>Speed of the machine; one is as fast as it was built for.</summary>
    public float SpeedScale = 1;

    readonly List<Turning> _turningParts = [];
    SceneObject _dirty = null!, _clean = null!;
    ParticleEmitter _foam = null!, _water = null!;
    float _washedSeconds;

    /// <summary>Raised when the carpet in the machine is done.</summary>
    public event Action? OnWashed;

    /// <summary>The machine with a carpet in it, for signs.</summary>
    public static MeshData Miniature => new Shape().Put(Body.Painted(SelfServiceStyle.Colours[0]))
        .At(0, FloorHeight + CarpetRoll.RollLength / 2, 0, 0, 0, MathF.PI / 2).Put(CarpetRoll.CleanRoll.Painted(Palette.Blue)).Build(stands: false);

    public static SelfCarpetMachineView Build(SceneObject host, uint colour) => host.Add<SelfCarpetMachineView>(cleaner =>
    {
        host.Put(Body, name: "Body").Tint(colour);
        var tube = host.AddEmpty("Tube", new(0, FloorHeight + CarpetRoll.RollLength / 2, 0));
        cleaner._dirty = AddRoll(tube, isClean: false);
        cleaner._clean = AddRoll(tube, isClean: true);
        cleaner._turningParts.Add(tube.Add<Turning>(turning => turning.DegreesPerSecond = TurnDegreesPerSecond));
        foreach (int side in Sides.Both)
            cleaner._turningParts.Add(host.Put(Brush, side * 0.52f, FloorHeight, -0.14f, name: "Brush")
                .Add<Turning>(turning => turning.DegreesPerSecond = TurnDegreesPerSecond * -2));
        cleaner._turningParts.Add(SelfServiceStyle.AddCoin(host, 0, 2.27f, -0.1f));
        host.Put(Glass, 0, FloorHeight + 0.82f, name: "Glass");
        cleaner._foam = host.AddEmpty("Foam", new(0, FloorHeight + 0.2f, 0.2f)).AddStream(ParticleLooks.Bubbles, 14);
        cleaner._water = host.AddEmpty("Water", new(0, FloorHeight + CarpetRoll.RollLength, 0.1f)).AddStream(Drops, 20);
        cleaner.Enabled = false;
    });

    /// <summary>Stands a dirty carpet in the tube.</summary>
    public void InsertCarpet(CarpetDesign design)
    {
        CarpetRoll.Dress(_dirty, design.Dirty);
        CarpetRoll.Dress(_clean, design);
        _dirty.Active = true;
    }

    public void Wash()
    {
        _washedSeconds = 0;
        foreach (var part in _turningParts) part.IsWorking = true;
        _foam.SetFlowing(true);
        Enabled = true;
    }

    public void RemoveCarpet() => _clean.Active = false;

    protected override void OnFrame()
    {
        _washedSeconds += Clock.Delta * SpeedScale;
        if (_dirty.Active && _washedSeconds >= FoamSeconds)
        {
            _dirty.Active = false;
            _clean.Active = true;
            _foam.SetFlowing(false);
            _water.SetFlowing(true);
        }
        if (_washedSeconds < WashSeconds) return;
        _water.SetFlowing(false);
        foreach (var part in _turningParts) part.IsWorking = false;
        Enabled = false;
        OnWashed.Raise();
    }

    /// <summary>Adds a rolled carpet that stands upright in the tube.</summary>
    static SceneObject AddRoll(SceneObject tube, bool isClean)
    {
        var roll = tube.PutRoll(CarpetRoll.Designs[0], isClean);
        roll.LocalPosition = new(CarpetRoll.RollHeight / 2, 0, 0);
        roll.LocalEulerAngles = new(0, 0, 90);
        roll.Active = false;
        return roll;
    }
}
