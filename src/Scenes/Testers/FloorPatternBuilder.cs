/*
 * Toggles a checkered sheet on the floor and keeps no state of its own: the Tester component put
 * on the sheet is what the next call finds and removes. Mesh and pixels are shared static fields,
 * and Lay joins them.
 */
namespace Quenvar.SceneBuilders;

/// <summary>Lays squares of a metre on the floor around the player, by which testers judge sizes.</summary>
static class FloorPatternBuilder
{
    const int Width = 12, PixelsPerMetre = 16;
    const float HeightAboveTiles = 0.03f;

    static readonly MeshData Sheet = Shape.Model(sheet => sheet.Paint(Dye.Main).At(0, HeightAboveTiles / 2, 0).Box(Width, HeightAboveTiles, Width));

    /// <summary>
    /// The image is 12 * 16 = 192 pixels a side. Pixel (0, 15) gives 0 + 0, even and white; pixel
    /// (0, 16) gives 0 + 1, odd and coloured.
    /// </summary>
    static readonly PixelSource Squares = new(Width * PixelsPerMetre, Width * PixelsPerMetre, static () =>
    [
        .. from row in Enumerable.Range(0, Width * PixelsPerMetre)
           from column in Enumerable.Range(0, Width * PixelsPerMetre)
           select (Rgba)((row / PixelsPerMetre + column / PixelsPerMetre) % 2 == 0 ? 0xFFFFFFu : 0x7C6BD6u),
    ]);

    /// <summary>Lays the squares down, or takes them away again.</summary>
    public static void Toggle()
    {
        var laid = Scenes.FindFirst<Tester>();
        if (laid) Scenes.Destroy(laid.Object);
        else Scenes.Create("Squares", SceneController.Instance.Object, Lay);
    }

    static void Lay(SceneObject made)
    {
        // Height is forced to 0, so the sheet lies at floor level whatever the player's own
        // height.
        made.Position = BusinessBuilder.Shared.playerMovement.Position with { Y = 0 };
        var view = made.Put(Sheet).Find<MeshView>()!;
        made.Add<Tester>(it =>
        {
            it.texture = Squares;
            it.rnd = view;
        }).SetTexture();
    }
}
