namespace Quenvar.Art;

/// <summary>
/// A box with a question mark on every side that can be seen, 1.1 wide, facing +z. It hops as if something wanted to get out, until it is opened.
/// </summary>
public sealed class MysteryBoxView : Component
{
    const float Size = 1, HopPause = 2.2f, HopHeight = 0.16f;

    static readonly MeshData QuestionMark = Shape.Model(mark =>
    {
        mark.Paint(0xFFE070, 0.4f, 0.15f);
        // Mirrored, for the front is seen with +x at the left.
        mark.Stroke(0.06f, 0, [.. Outline.Arc(0, 0.13f, 0.16f, 0.46f, -0.2f, 5).Append((0, -0.1f)).Append((0, -0.16f))
            .Select(point => (-point.Item1, point.Item2))]);
        mark.At(0, -0.3f, 0).Ball(0.072f);
    }, stands: false);

    static readonly MeshData Body = Shape.Model(box =>
    {
        box.Paint(0x7A4FD0).At(0, 0.42f, 0).Box(Size, 0.84f, Size, 0.1f) // walls
            .Paint(0x4A2F96).At(0, 0.82f, 0).Box(Size - 0.16f, 0.06f, Size - 0.16f, 0.02f, 1); // the dark inside
        foreach (int x in Sides.Both)
            foreach (int z in Sides.Both)
                box.Paint(0xFF7FB0).At(x * (Size / 2 - 0.05f), 0.42f, z * (Size / 2 - 0.05f))
                    .Box(0.17f, 0.86f, 0.17f, 0.06f);
        box.At(0, 0.42f, Size / 2 + 0.01f).Put(QuestionMark).At(Size / 2 + 0.01f, 0.42f, 0, MathF.PI / 2).Put(QuestionMark)
            .At(-Size / 2 - 0.01f, 0.42f, 0, -MathF.PI / 2).Put(QuestionMark);
    });

    /// <summary>The lid of the box. Its hinge is the origin, at the back.</summary>
    static readonly MeshData Lid = Shape.Model(lid => lid
        .Paint(0x9A6BF5).At(0, 0.09f, Size / 2 + 0.05f).Box(Size + 0.14f, 0.2f, Size + 0.14f, 0.08f)
        .Paint(0xFF7FB0).At(0, 0.09f, Size / 2 + 0.05f).Box(Size + 0.17f, 0.1f, Size + 0.17f, 0.05f)
        .At(0, 0.2f, Size / 2 + 0.05f, 0, -MathF.PI / 2).Put(QuestionMark), stands: false);

    static readonly Vector3 HingePlace = new(0, 0.84f, -Size / 2 - 0.05f);

    SceneObject _box = null!, _lid = null!;
    ParticleEmitter _stars = null!;
    double _nextHopTime;

    /// <summary>The box with its lid on, for pictures.</summary>
    public static MeshData ClosedModel => new Shape()
        .At(0, 0, 0).Put(Body)
        .At(HingePlace.X, HingePlace.Y, HingePlace.Z).Put(Lid).Build(stands: false);

    public static MysteryBoxView Build(SceneObject host) => host.Add<MysteryBoxView>(box =>
    {
        box._box = host.Put(Body, name: "Box");
        box._lid = box._box.PutAt(Lid, HingePlace, name: "Lid");
        box._stars = host.AddEmpty("Stars", new(0, 0.9f, 0))
            .Add<ParticleEmitter>(stars =>
            {
                stars.Look = ParticleLooks.Gleam with { Speed = 2.5f, Size = 0.34f };
                stars.StartCount = 26;
                stars.CountPerSecond = 14;
            });
    });

    public void Open()
    {
        Enabled = false;
        Tweens.Complete(_box);
        Tweens.Kill(_lid);
        _lid.LocalRotateTo(new Vector3(-115, 0, 0), 0.45f).Ease(Ease.OutBack);
    }

    /// <summary>Lets stars come out of the box.</summary>
    public void ReleaseStars()
    {
        _stars.EmissionSeconds = 1.2f;
        _stars.Play();
    }

    public void Close()
    {
        Enabled = true;
        Tweens.Kill(_lid);
        _lid.LocalRotateTo(Vector3.Zero, 0.3f);
    }

    protected override void OnFrame()
    {
        if (Clock.GameTime < _nextHopTime) return;
        _nextHopTime = Clock.GameTime + HopPause;
        if (!Visibility.IsInSight(Position)) return;
        _box.LocalMoveYTo(HopHeight, 0.16f).Ease(Ease.OutQuad).Loops(4, LoopKind.Yoyo);
        _box.PunchScale(new(0.08f, -0.1f, 0.08f), 0.7f, 4);
    }
}
