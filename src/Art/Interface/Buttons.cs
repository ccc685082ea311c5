namespace Quenvar.Art;

/// <summary>What can be pressed.</summary>
public static class Buttons
{
    /// <summary>
    /// A raised button. Put what stands on it below <see cref="PlainButtonParts.Face"/>: it sinks with the button and turns to stone with it.
    /// </summary>
    public static PlainButtonParts AddPlain(SceneObject parent, Tone tone, float radius = Style.ButtonRadius, string name = "Button")
    {
        var ground = Elements.AddPart<UiImage>(parent, name, image => image.Box = LookOf(tone, radius));
        var face = Elements.AddHolder(ground.Object, "Face");
        face.Fill(bottom: Style.LipHeight);
        return new(ground.Object.Add<UiButton>(), ground, face);
    }

    /// <summary>The look of a raised button in another colour, to change <see cref="UiImage.Box"/> later.</summary>
    public static BoxLook LookOf(Tone tone, float radius = Style.ButtonRadius) =>
        (tone.Box with { Radius = radius, LipHeight = Style.LipHeight, Shine = 6 }).Raised();

    /// <summary>The usual button: one with a text and, if wanted, an icon before it.</summary>
    public static ButtonParts AddLabelled(SceneObject parent, Tone tone, string text, Picture? icon = null, float size = 41)
    {
        var button = AddPlain(parent, tone);
        var label = Elements.AddLabel(button.Face.Object, text, icon, Style.OnButton.Sized(size).Edged(tone.Lip));
        label.Row.Fill(20, 0, 20);
        return new(button.Control, button.Ground, label.Icon, label.Text);
    }

    /// <summary>The button that leads out of a window; its touch area is larger than the picture.</summary>
    public static UiButton AddClose(SceneObject parent)
    {
        var button = AddPlain(parent, Style.Red, 40, "Close");
        button.Ground.TouchMargin = 16;
        button.Control.Rect.Size = new(104, 108);
        button.Control.Object.Add<CloseButton>();
        Elements.AddText(button.Face.Object, $"{Symbols.Cross}", Style.Plain.Sized(53)).Fill();
        return button.Control;
    }

    /// <summary>A square button of the play screen: icon, caption below and, when something waits, a badge.</summary>
    public static HudButtonParts AddHudButton(SceneObject parent, Picture icon, string caption)
    {
        var button = AddPlain(parent, Style.White, 38, "Tile");
        button.Control.Rect.Size = new(128, 132);
        var picture = Elements.AddIcon(button.Face.Object, icon, 90).Place(Anchor.Middle, 0, 0, 90, 90);
        var text = Elements.AddText(button.Control.Object, caption, Style.OnWorld).Place(Anchor.Bottom, 0, -8, 170, 40);
        return new(button.Control, button.Ground, picture, text, AddBadge(button.Control.Object));
    }

    /// <summary>A badge that calls for attention from a button's corner; hidden at first.</summary>
    public static BadgeParts AddBadge(SceneObject button)
    {
        var badge = Labels.AddBadge(button, "!");
        badge.Ground.Place(Anchor.TopRight, -8, -8, 50, 50);
        badge.Ground.Object.Active = false;
        return badge;
    }
}
