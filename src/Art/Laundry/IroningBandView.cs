namespace Quenvar.Art.Laundry;

/// <summary>
/// The band behind a washing machine, with an iron over its middle. Faces +z; clothes travel from +x to -x, which is from left to right for whoever
/// faces it. Its owner says whether anything rides on it. Moves each frame while it works.
/// </summary>
public sealed class IroningBandView : Component
{
    public const float Length = 3, Depth = 1.1f, TopHeight = 0.78f;

    /// <summary>Where the iron stands: past the middle, so that it leaves the price of the machine behind it free.</summary>
    const float IronX = -0.35f;

    /// <summary>Height of the iron's sole while it presses, and how far it lifts, with room for what passes below.</summary>
    const float PressingHeight = 1.02f, LiftHeight = 0.12f;

    const float SlatGap = 0.25f, PressSeconds = 1.1f, SteamPuffsPerSecond = 5;

    static readonly MeshData Frame = Shape.Model(band =>
    {
        foreach (int side in Sides.Both)
            band.Paint(Palette.Metal).At(side * (Length / 2 - 0.4f), 0.28f, 0).Box(0.18f, 0.56f, 0.8f, 0.05f) // legs
                .Paint(Palette.White).At(0, TopHeight - 0.06f, side * 0.48f).Box(Length, 0.24f, 0.14f, 0.06f) // rims
                .Paint(Palette.White).At(side * (Length / 2 - 0.07f), TopHeight - 0.04f, 0).Box(0.16f, 0.16f, 1, 0.07f);
        band.Paint(0x4B5484).At(0, TopHeight - 0.08f, 0).Box(Length - 0.1f, 0.14f, 0.9f, 0.04f) // band
            .Paint(Palette.Dirty).At(IronX, 1.1f, -0.62f).Capsule(0.08f, 1.1f) // gallows of the iron
            .At(IronX, 1.65f, -0.34f, 0, MathF.PI / 2).Capsule(0.08f, 0.56f)
            .At(IronX, 0.62f, -0.6f).Box(0.3f, 0.3f, 0.2f, 0.06f);
    });

    static readonly MeshData Slats = Shape.Model(slats =>
    {
        slats.Paint(0x6A75AB);
        for (int i = 0; i < 11; i++) slats.At((i - 5) * SlatGap, TopHeight - 0.005f, 0).Box(0.05f, 0.02f, 0.82f, 0.008f, 1);
    }, stands: false);

    /// <summary>The iron. Oversized, it says "ironed here" without a word. Its sole lies at y = 0.</summary>
    static readonly MeshData IronModel = ReliefShape.Model(iron => iron
        .Paint(Palette.Metal, 0.5f).AddCushion(0.08f, OutlineSole(1), -0.1f, 0.03f) // sole
        .Paint(Palette.Dirty).At(0, -0.02f, 0.08f).AddCushion(0.26f, OutlineSole(0.92f), -0.1f, 0.14f) // body
        .Paint(Palette.White).At(0, -0.1f, 0.33f).AddCushion(0.14f, ReliefShape.Block(0.16f, 0.5f), bevel: 0.07f) // handle
        .Bend(Matrix4x4.CreateRotationZ(MathF.PI / 2) * Matrix4x4.CreateRotationX(-MathF.PI / 2) * Matrix4x4.CreateScale(0.85f)), stands: false);

    SceneObject _slats = null!, _iron = null!;
    ParticleEmitter _steam = null!;
    float _slatDistance, _pressShare;
    bool _isWorking;

    /// <summary>Where garments enter the band: the first of three points for the curve that carries them past the iron to the end.</summary>
    public SceneObject StartPoint { get; private set; } = null!;
    public SceneObject IroningPoint { get; private set; } = null!;
    public SceneObject EndPoint { get; private set; } = null!;

    /// <summary>Units a second.</summary>
    public float Speed { get; set; } = 1;

    public bool IsWorking
    {
        get => _isWorking;
        set
        {
            if (_isWorking == value) return;
            _isWorking = value;
            _steam.SetFlowing(value);
            Enabled = true;
        }
    }

    public static IroningBandView Build(SceneObject host) => host.Add<IroningBandView>(band =>
    {
        host.Put(Frame, name: "Band");
        band._slats = host.Put(Slats, name: "Slats");
        band._iron = host.Put(IronModel, IronX, PressingHeight + LiftHeight, name: "Iron");
        band._steam = band._iron.AddEmpty("Steam", new(0.2f, 0.2f, 0)).AddStream(ParticleLooks.Steam, SteamPuffsPerSecond);
        band.StartPoint = host.AddEmpty("Start", new(Length / 2, TopHeight + 0.01f, 0));
        band.IroningPoint = host.AddEmpty("Ironing", new(IronX, TopHeight + 0.01f, 0));
        band.EndPoint = host.AddEmpty("End", new(-Length / 2, TopHeight + 0.01f, 0));
    });

    protected override void OnFrame()
    {
        if (!_isWorking) Enabled = false;
        else if (Visibility.IsInSight(Position))
        {
            _slatDistance = (_slatDistance + Speed * Clock.Delta) % SlatGap;
            _pressShare = (_pressShare + Clock.Delta / PressSeconds) % 1;
            _slats.LocalPosition = new(-_slatDistance, 0, 0);
            // Down in the middle of each stroke, and a little to and fro.
            float down = MathF.Max(0, MathF.Sin(_pressShare * MathF.Tau));
            _iron.LocalPosition = new(IronX + MathF.Sin(_pressShare * MathF.Tau * 2) * 0.08f, PressingHeight + LiftHeight - LiftHeight * down, 0);
        }
    }

    static Vector2[] OutlineSole(float scale) =>
        ReliefShape.Mirror((0.3f * scale, -0.42f * scale), (0.34f * scale, -0.1f * scale), (0.2f * scale, 0.3f * scale), (0, 0.5f * scale));
}
