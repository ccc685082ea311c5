/*
 * Renders small scenes offscreen and reads the colours back from the saved picture. A test builds
 * its scene, steps the world, lets the camera write a PNG and asks ColourAt for places in the
 * world, which finds the pixel and leaves its naming to NameOf. Names instead of exact values keep
 * light and shade from failing a test. Tests marked WindowFact are skipped where no display can be
 * opened.
 */
using Quenvar.Desktop;
using SkiaSharp;

namespace Quenvar.Tests;

public class PictureTests
{
    /// <summary>A test that opens a window; skipped, and counted apart, where there is no display.</summary>
    sealed class WindowFactAttribute : FactAttribute
    {
        /// <summary>Stays connected: see <see cref="Display"/>.</summary>
        static readonly bool HasDisplay = Display.Open() is not null;

        /// <summary>
        /// xUnit reads Skip from the attribute before it runs the test, so a reason set here keeps
        /// the body from starting.
        /// </summary>
        public WindowFactAttribute()
        {
            if (!HasDisplay) Skip = "There is no display";
        }
    }

    /// <summary>Left and right, near and far, and which way writing runs: whatever gets one of them wrong mirrors the game.</summary>
    [WindowFact]
    public void The_picture_shows_the_world_the_right_way_round()
    {
        using var world = new HeadlessWorld();
        using var camera = new OffscreenCamera();
        // Ten up, ten back and tilted down by 45 degrees, the camera looks straight at the origin,
        // with +X to the right and +Z further away.
        ViewPoint.Current = new(new(0, 10, -10), Angles.ToQuaternion(new(45, 0, 0)));
        AddCube(new(2, 0, 0), 0xFF0000);
        AddCube(new(0, 0, 2), 0x0000FF);
        var panel = Scenes.Create("panel").Add<WorldPanel>();
        panel.Object.Position = new(0, 0.05f, -2);
        // Lays the panel flat with its face up. The box sits 50 units left of the middle, which is
        // 0.5 in the world, so it is looked for at x = -0.5; on a mirrored panel it would lie at
        // +0.5.
        panel.Object.EulerAngles = new(-90, 180, 0);
        Elements.AddBox(panel.Content, new BoxLook(0x00FF00)).Place(Anchor.Middle, -50, 0, 90, 90);
        world.Step(2);
        string path = Path.Combine(Folders.Data, "picture.png");
        camera.TakePicture(path);
        using var picture = SKBitmap.Decode(path);
        Assert.Equal("red", ColourAt(picture, new(2, 0.3f, 0)));
        Assert.Equal("blue", ColourAt(picture, new(0, 0.3f, 2)));
        Assert.Equal("green", ColourAt(picture, new(-0.5f, 0.05f, -2)));
    }

    /// <summary>What brushes do on the layer must appear at the same place in the world, also after the first picture.</summary>
    [WindowFact]
    public void Paint_shows_where_it_was_laid()
    {
        using var world = new HeadlessWorld();
        using var camera = new OffscreenCamera();
        ViewPoint.Current = new(new(0, 10, -10), Angles.ToQuaternion(new(45, 0, 0)));
        var surface = new Surface(new(4, 4), SurfaceLook.Plain, new(0xFF0000));
        Scenes.Create("plate").Add<MeshView>(view =>
        {
            // The plate is as large as the surface and lies round the origin, so a spot (x, y) on
            // the layer is the place (x, 0, y) in the world.
            view.Mesh = new Shape().Paint(0x0000FF).Tile(4, 4).Build();
            view.Surface = surface;
        });
        world.Step(2);
        surface.Layer.BrushLook = 1;
        // The colours come in the order of the strokes, so each stroke turns just one more entry
        // red. Swapped or mirrored axes would turn the wrong one.
        Assert.Equal(["red", "blue", "blue"], PaintAndReadColours(new(1, 1)));
        Assert.Equal(["red", "red", "blue"], PaintAndReadColours(new(-1, 1)));
        Assert.Equal(["red", "red", "red"], PaintAndReadColours(new(1, -1)));

        string[] PaintAndReadColours(Vector2 spot)
        {
            surface.Layer.Stroke(spot, spot, 0.8f);
            string path = Path.Combine(Folders.Data, "paint.png");
            camera.TakePicture(path);
            using var picture = SKBitmap.Decode(path);
            return [.. new Vector3[] { new(1, 0, 1), new(-1, 0, 1), new(1, 0, -1) }.Select(place => ColourAt(picture, place))];
        }
    }

    static void AddCube(Vector3 place, uint colour) => Scenes.Create("box", null, box =>
    {
        box.Position = place;
        box.Add<MeshView>(view => view.Mesh = Shape.Model(shape => shape.Paint(colour).Box(0.8f, 0.8f, 0.8f)));
    });

    /// <summary>
    /// Viewport heights count from the bottom and rows of a picture from the top, hence 1 - Y: a
    /// height of 0.75 in a picture 400 high is row 100. The place has to be in view, or the pixel
    /// lies outside the picture.
    /// </summary>
    static string ColourAt(SKBitmap picture, Vector3 place)
    {
        var screenPlace = CameraRig.WorldToViewport(place);
        return NameOf(picture.GetPixel((int)(screenPlace.X * picture.Width), (int)((1 - screenPlace.Y) * picture.Height)));
    }

    /// <summary>
    /// The strongest channel gives the name if it stands at least 60 above the weakest: (200, 100,
    /// 100) is red, (200, 150, 145) differs by 55 and is grey. In a tie red goes before green and
    /// green before blue.
    /// </summary>
    static string NameOf(SKColor pixel)
    {
        int max = Math.Max(pixel.Red, Math.Max(pixel.Green, pixel.Blue)), min = Math.Min(pixel.Red, Math.Min(pixel.Green, pixel.Blue));
        return max - min < 60 ? "grey" : max == pixel.Red ? "red" : max == pixel.Green ? "green" : "blue";
    }
}
