namespace Quenvar.Art.Carpet;

/// <summary>A bug that lives in carpets, half a unit long. Its owner says whether it walks; then it waddles in every frame.</summary>
public sealed class BugView : Component
{
    const float WaddleRadiansPerSecond = 17, WaddleDegrees = 9, HopHeight = 0.025f;

    /// <summary>All kinds of bugs. They look at us: nobody should be afraid of them.</summary>
    public static readonly MeshData[] Models = [MakeModel(0xF0443E), MakeModel(0x38B98A)];

    SceneObject _body = null!;
    float _waddlePhaseRadians;

    public bool IsMoving
    {
        get;
        set
        {
            field = value;
            if (value) Enabled = true;
        }
    }

    public static BugView Build(SceneObject host, int model) => host.Add<BugView>(bug =>
    {
        bug._body = host.Put(Models[model % Models.Length], name: "Bug");
        bug._waddlePhaseRadians = model * 1.7f;
    });

    protected override void OnFrame()
    {
        if (!IsMoving) Enabled = false;
        if (!Visibility.IsInSight(Position)) return;
        _waddlePhaseRadians += Clock.Delta * WaddleRadiansPerSecond;
        float sway = IsMoving ? MathF.Sin(_waddlePhaseRadians) : 0;
        _body.LocalPosition = new(0, MathF.Abs(sway) * HopHeight, 0);
        _body.LocalEulerAngles = new(0, sway * WaddleDegrees, sway * WaddleDegrees * 0.6f);
    }

    static MeshData MakeModel(uint colour) => Shape.Model(bug =>
    {
        bug.Paint(colour, 0.6f).At(0, 0.08f, -0.03f).Ball(0.19f, 0.85f) // body
            .Paint(Palette.Ink).At(0, 0.1f, 0.15f).Ball(0.12f, 0.9f) // head
            .At(0, 0.165f, -0.05f).Box(0.025f, 0.16f, 0.3f, 0.01f, 1); // seam of the wings
        foreach (int side in Sides.Both)
        {
            bug.Paint(Palette.Ink).At(side * 0.09f, 0.21f, 0).Ball(0.035f, 1, 2, 4)
                .At(side * 0.11f, 0.19f, -0.12f).Ball(0.035f, 1, 2, 4)
                .Paint(Palette.White).At(side * 0.06f, 0.18f, 0.2f).Ball(0.05f, 1, 4, 6) // eyes
                .Paint(Palette.Ink).At(side * 0.055f, 0.2f, 0.24f).Ball(0.025f, 1, 2, 4);
            for (int leg = -1; leg <= 1; leg++)
                bug.At(side * 0.2f, 0.03f, leg * 0.1f - 0.02f, side * leg * -0.4f)
                    .Box(0.12f, 0.035f, 0.035f, 0.01f, 1);
        }
    });
}
