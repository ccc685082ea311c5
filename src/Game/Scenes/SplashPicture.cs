/*
 * Builds the start-up picture under the given parent, or without one: a layer, a box that fills
 * it, the product's name and a striped bar. The layer comes first because the other parts hang
 * under its object. The caller gets that object together with the bar, so it can drive the bar and
 * handle the picture as a whole.
 */
using PlovikStudio.UIElements;
using Quenvar.Art;
using Quenvar.Engine;

namespace Quenvar.Places;

/// <summary>The picture of start-up. Two scenes show the same one after the other, so that nobody sees the change.</summary>
public sealed record SplashPicture(SceneObject Object, LoadingBar Bar)
{
    const int Order = 900;
    const float BarWidth = 720, TitleSize = 150;

    public static SplashPicture Create(SceneObject? parent)
    {
        var layer = Looks.Layer("SplashPicture", Order, parent);
        Looks.Box(layer.Object, new BoxLook(Style.Blue.Top, Style.Blue.Bottom, Style.Blue.Bottom), "Sky").Fill().TakesPointer = true;
        Looks.Text(layer.Object, App.ProductName, Style.Outlined(TitleSize, Style.Ink)).Place(Spot.Middle, 0, 200, 1000, 220);
        return new(layer.Object, CreateBar(layer.Object));
    }

    static LoadingBar CreateBar(SceneObject parent)
    {
        var gauge = Looks.Gauge(parent, Style.Yellow, isStriped: true);
        gauge.Ground.Place(Spot.Bottom, 0, 260, BarWidth, gauge.Ground.Rect.Height);
        gauge.Fill.FillAmount = 0;
        // Hands the gauge's parts to the bar while it is being added; the ground serves both as
        // content and as background.
        return gauge.Ground.Object.Add<LoadingBar>(bar =>
            (bar.content, bar.backgroundImage, bar.fillImage) = (gauge.Ground.Object, gauge.Ground, gauge.Fill));
    }
}
