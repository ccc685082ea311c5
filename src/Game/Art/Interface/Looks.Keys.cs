using PlovikStudio.UIElements;
using Quenvar.Engine;

namespace Quenvar.Art;

/// <summary>What can be pressed.</summary>
public static partial class Looks
{
    /// <summary>A raised key. Put what stands on it below <see cref="KeyParts.Face"/>: it sinks with the key and turns to stone with it.</summary>
    public static KeyParts Key(SceneObject parent, Tone tone, float radius = Style.KeyRadius, string name = "Button")
    {
        UiButton? button = null;
        UiImage? ground = null;
        Scenes.Create(name, parent, made =>
        {
            ground = made.Add<UiImage>(image => image.Box = KeyLook(tone, radius));
            button = made.Add<UiButton>();
        });
        var face = Holder(button!.Object, "Face");
        face.Fill(bottom: Style.Lip);
        return new(button, ground!, face);
    }

    /// <summary>The look of a raised key in another colour, to change <see cref="UiImage.Box"/> later.</summary>
    public static BoxLook KeyLook(Tone tone, float radius = Style.KeyRadius) =>
        new BoxLook(tone.Top, tone.Bottom, tone.Lip) { Radius = radius, Lip = Style.Lip, Shine = 6 }.Raised();

    /// <summary>The usual button: a key with a text and, if wanted, an icon before it.</summary>
    public static ButtonParts Button(SceneObject parent, Tone tone, string text, Picture? icon = null, float size = 41)
    {
        var key = Key(parent, tone);
        var label = Label(key.Face.Object, text, icon, Style.OnButton.At(size).Edged(tone.Lip));
        label.Row.Fill(20, 0, 20);
        return new(key.Press, key.Ground, label.Icon, label.Text);
    }

    /// <summary>The way out of every window; its touch area is larger than the picture.</summary>
    public static UiButton Close(SceneObject parent)
    {
        var key = Key(parent, Style.Red, 40, "Close");
        key.Ground.TouchMargin = 16;
        key.Press.Rect.Size = new(104, 108);
        Text(key.Face.Object, $"{Symbols.Cross}", Style.Plain.At(53)).Fill();
        return key.Press;
    }

    /// <summary>A square button of the play screen: icon, caption below and, when something waits, a badge.</summary>
    public static TileParts Tile(SceneObject parent, Picture icon, string caption, Tone? tone = null)
    {
        var key = Key(parent, tone ?? Style.White, 38, "Tile");
        key.Press.Rect.Size = new(128, 132);
        var picture = Icon(key.Face.Object, icon, 90).Place(Spot.Middle, 0, 0, 90, 90);
        var text = Text(key.Press.Object, caption, Style.OnWorld).Place(Spot.Bottom, 0, -8, 170, 40);
        var badge = Badge(key.Press.Object, "!");
        badge.Ground.Place(Spot.TopRight, -8, -8, 50, 50);
        badge.Ground.Object.Active = false;
        return new(key.Press, key.Ground, picture, text, badge);
    }

    /// <summary>A switch whose knob slides over one of its two words when the value changes.</summary>
    public static SwitchToggle Switch(SceneObject parent)
    {
        const float side = 80, way = 52, wordPlace = 38;
        SwitchToggle? shown = null;
        Scenes.Create("Switch", parent, made =>
        {
            var ground = made.Add<UiImage>(image =>
            {
                image.Box = new BoxLook(0xE4E4E4, Rgba.White, Rgba.White) { Radius = Style.Pill, Shine = -6 };
                image.Color = Style.Stone.Bottom;
                image.TouchMargin = 20;
            });
            ground.Rect.Size = new(192, 88);
            made.Add<UiToggle>();
            Text(made, "ON", Style.Plain.At(27)).Place(Spot.Middle, -wordPlace, 0, 90, 60);
            Text(made, "OFF", Style.Plain.At(27)).Place(Spot.Middle, wordPlace, 0, 90, 60);
            var knob = Box(made, new BoxLook(Rgba.White, Style.White.Bottom, Style.White.Lip) { Radius = Style.Pill, Lip = 6 }.Raised(4, 6), "Knob");
            knob.Place(Spot.Middle, -way, 0, side, side);
            shown = made.Add<SwitchToggle>(it =>
            {
                it.uiHandleRectTransform = knob.Rect;
                it.backgroundActiveColor = Style.Green.Bottom;
                it.handleActiveColor = Rgba.White;
            });
        });
        return shown!;
    }

    /// <summary>A number between two limits, chosen by dragging.</summary>
    public static UiSlider Slider(SceneObject parent, Tone tone)
    {
        UiSlider? slider = null;
        Scenes.Create("Slider", parent, made =>
        {
            made.Add<UiImage>(image =>
            {
                image.Box = GaugeGround;
                image.TouchMargin = 30;
            });
            slider = made.Add<UiSlider>();
            slider.Rect.Size = new(480, 44);
        });
        slider!.Bar = Box(slider.Object, GaugeFill(tone), "Fill").Fill(5, 5, 5, 5);
        var handle = Box(slider.Object, new BoxLook(Rgba.White, Style.White.Bottom, Style.White.Lip) { Radius = Style.Pill, Lip = 8 }.Raised(5, 8), "Handle");
        slider.Handle = handle.Place(Spot.Left, 0, 0, 80, 84).Rect;
        return slider;
    }
}

/// <summary>A key and the part of it that carries contents.</summary>
public sealed record KeyParts(UiButton Press, UiImage Ground, UiRect Face);

/// <summary>A button with its text and icon; the icon is switched off if there is none.</summary>
public sealed record ButtonParts(UiButton Press, UiImage Ground, UiImage Icon, UiText Text);

/// <summary>A button of the play screen.</summary>
public sealed record TileParts(UiButton Press, UiImage Ground, UiImage Icon, UiText Caption, BadgeParts Badge);
