namespace Quenvar.Art.CarWash;

/// <summary>Builds a board over the lanes that says what is done below. It leans back, to be read from the camera's height.</summary>
public static class SignBoardBuilder
{
    const float Width = 5.2f, Height = 1.2f, ClearHeight = 2.7f, LeanRadians = 0.5f;

    static readonly MeshData Board = Shape.Model(board => board
        .Paint(Dye.Main).Box(Width + 0.3f, Height + 0.3f, 0.3f, 0.14f)
        .Paint(Dye.Main, 0.82f).At(0, 0, -0.13f).Box(Width, Height, 0.08f, 0.03f, 1), stands: false);

    /// <summary>Bubbles for the sign over the section where cars are washed.</summary>
    public static readonly MeshData Bubbles = Shape.Model(bubbles =>
    {
        foreach (var (x, y, size) in new[]
                 {
                     (-2.55f, 0.7f, 0.36f), (-2.1f, 0.95f, 0.22f), (-2.85f, 0.25f, 0.22f), (2.5f, 0.72f, 0.3f), (2.8f, 0.3f, 0.22f), (2, 0.9f, 0.2f),
                 })
            bubbles.Paint(0xB5ECFF, 0.9f, 0.1f).At(x, y, -0.1f).Ball(size);
    }, stands: false);

    /// <summary>Wheels for the sign over the section where cars are repaired.</summary>
    public static readonly MeshData Wheels = Shape.Model(wheels =>
    {
        foreach (int side in Sides.Both)
            wheels.Paint(0x3C4160).At(side * 2.65f, 0.35f, -0.16f, 0, -MathF.PI / 2)
                .Lathe((0.2f, 0.1f), (0.42f, 0.13f), (0.5f, 0.05f), (0.5f, -0.1f))
                .Paint(0xEFF2FA).At(side * 2.65f, 0.35f, -0.22f, 0, MathF.PI / 2).Cylinder(0.24f, 0.08f, 0.03f);
    }, stands: false);

    /// <param name="postDistance">From the middle to either post.</param>
    public static void Build(SceneObject host, string text, uint colour, float postDistance, MeshData? ornament = null)
    {
        host.Put(Shape.Model(posts =>
        {
            foreach (int side in Sides.Both)
                posts.Paint(Palette.White).At(side * postDistance, ClearHeight / 2, 0.2f).Box(0.26f, ClearHeight + 0.4f, 0.26f, 0.1f)
                    .Paint(colour).At(side * postDistance, 0.2f, 0.2f).Box(0.46f, 0.4f, 0.46f, 0.12f);
        }), name: "Posts");
        var board = host.AddEmpty("Board", new(0, ClearHeight + Height / 2, 0), new(LeanRadians * Angles.DegreesPerRadian, 0, 0));
        board.Show(Board, colour);
        if (ornament is not null) board.Put(ornament, name: "Ornament");
        var face = Labels.AddFixedBoard(board.AddEmpty("Text", new(0, 0, -0.2f), new(0, 180, 0)), Width, Height);
        Elements.AddText(face, text, Style.Outlined(74, Palette.Mix(colour, Palette.Ink, 0.55f), 0.12f, 0.06f)).Fill(30, 10, 30, 10);
    }
}
