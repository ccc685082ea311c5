/*
 * Puts up a leaning board on two posts at the flag's place, together with the waving flag. Add
 * takes the openings in order and builds two complete faces from them through AddFace, a still one
 * with "SOON!" and a moving one with "NEW!", both filled by AddPicture with one channel for each
 * opening. Billboard holds the two faces, and NextOpeningSign gets that billboard, the town's
 * progress and the houses.
 */
using _Game.Scripts.CarWashSystems.CarwashSceneChangeSystem;
using Quenvar.Art.Town;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the board behind the fountain that says what opens next. Once everything is open, the town's flag flies in its place.</summary>
static class TownBillboardBuilder
{
    const float Width = 3.4f, Height = 3.3f, MiddleHeight = 2, Thickness = 0.2f, LeanDegrees = 35, CanvasUnitLength = 0.01f;

    static readonly MeshData Board = Shape.Model(board =>
    {
        foreach (int side in Sides.Both) board.Paint(Palette.White).At(side * 1.2f, MiddleHeight / 2, 0.1f).Box(0.2f, MiddleHeight, 0.2f, 0.06f);
        board.Paint(Palette.Violet).At(0, MiddleHeight, 0, 0, LeanDegrees * Angles.RadiansPerDegree).Box(Width, Height, Thickness, 0.1f);
    });

    /// <param name="town">The town, which holds the board.</param>
    /// <param name="openings">The houses that open one after the other, each with the picture that promises it.</param>
    public static void Add(SceneObject town, (IBuilding House, Picture Picture)[] openings) => Scenes.Create("Billboard", town, made =>
    {
        // Pictures and houses come from the same array, so channel 0 shows the picture of house 0,
        // and so on. Keep that order when changing either list.
        var pictures = Array.ConvertAll(openings, static opening => opening.Picture);
        made.LocalPosition = TownPlan.FlagPlace;
        var flag = made.AddEmpty("Flag", default);
        WavingFlag.Add(flag, default, Palette.Violet);
        var billboard = made.Add<Billboard>(it =>
        {
            it.billboardId = "town";
            it.banner = AddFace(made, flag, pictures, "SOON!", isMoving: false);
            it.video = AddFace(made, flag, pictures, "NEW!", isMoving: true);
        });
        made.Add<NextOpeningSign>(it =>
        {
            it.billboard = billboard;
            it.progress = BusinessBuilder.Shared.mapProgressionHandler;
            it.houses = [.. openings.Select(static opening => opening.House)];
        });
    });

    /// <summary>
    /// Both faces are handed the same flag, as there is one flag for the whole board.
    /// </summary>
    static BillboardObjects AddFace(SceneObject host, SceneObject flag, Picture[] pictures, string word, bool isMoving)
    {
        var face = host.AddEmpty(word, default);
        var channels = face.AddEmpty("Channels", default);
        foreach (var picture in pictures) AddPicture(channels, picture, word, isMoving);
        return new(face, flag, channels);
    }

    static void AddPicture(SceneObject channels, Picture picture, string word, bool isMoving)
    {
        var board = channels.AddEmpty("Channel", default);
        board.Put(Board);
        // The panel has to follow the board's lean. It is moved 0.11 along the slanted normal,
        // half the thickness plus 0.01, which puts it at about y 2.06 and z -0.09, just clear of
        // the surface.
        var (sin, cos) = MathF.SinCos(LeanDegrees * Angles.RadiansPerDegree);
        float depth = Thickness / 2 + 0.01f;
        var content = board.AddEmpty("Face", new(0, MiddleHeight + sin * depth, -cos * depth), new(-LeanDegrees, 180, 0)).Add<WorldPanel>(panel =>
        {
            // Dividing by the unit length gives a canvas of 340 by 330 units, in which the sizes
            // below are measured.
            panel.Size = new Vector2(Width, Height) / CanvasUnitLength;
            panel.UnitLength = CanvasUnitLength;
        }).Content;
        Elements.AddBox(content, new BoxLook(0xFFF3C4, 0xFFD15C, Rgba.White) { Radius = 24 }).Fill(16, 16, 16, 16);
        var icon = Elements.AddIcon(content, picture, 230).Place(Anchor.Top, 0, -118, 230, 230);
        Elements.AddText(content, word, Style.Outlined(100, Style.Ink, 0.1f, 0.05f)).AtFoot(24, 100);
        if (isMoving) icon.Object.ScaleTo(1.2f, 0.5f).Ease(Ease.InOutSine).Loops(Tween.EndlessLoops, LoopKind.Yoyo);
    }
}
