namespace Quenvar.Art;

/// <summary>What can be pressed.</summary>
public static class Keys
{
    /// <summary>A raised key. Put what stands on it below <see cref="KeyParts.Face"/>: it sinks with the key and turns to stone with it.</summary>
    public static KeyParts Plain(SceneObject parent, Tone tone, float radius = Style.KeyRadius, string name = "Button")
    {
        var ground = Looks.Part<UiImage>(parent, name, image => image.Box = Look(tone, radius));
        var face = Looks.Holder(ground.Object, "Face");
        face.Fill(bottom: Style.Lip);
        return new(ground.Object.Add<UiButton>(), ground, face);
    }

    /// <summary>The look of a raised key in another colour, to change <see cref="UiImage.Box"/> later.</summary>
    public static BoxLook Look(Tone tone, float radius = Style.KeyRadius) =>
        (tone.Box with { Radius = radius, Lip = Style.Lip, Shine = 6 }).Raised();

    /// <summary>The usual button: a key with a text and, if wanted, an icon before it.</summary>
    public static ButtonParts Button(SceneObject parent, Tone tone, string text, Picture? icon = null, float size = 41)
    {
        var key = Plain(parent, tone);
        var label = Looks.Label(key.Face.Object, text, icon, Style.OnButton.At(size).Edged(tone.Lip));
        label.Row.Fill(20, 0, 20);
        return new(key.Press, key.Ground, label.Icon, label.Text);
    }

    /// <summary>The way out of every window; its touch area is larger than the picture.</summary>
    public static UiButton Close(SceneObject parent)
    {
        var key = Plain(parent, Style.Red, 40, "Close");
        key.Ground.TouchMargin = 16;
        key.Press.Rect.Size = new(104, 108);
        key.Press.Object.Add<CloseButton>();
        Looks.Text(key.Face.Object, $"{Symbols.Cross}", Style.Plain.At(53)).Fill();
        return key.Press;
    }

    /// <summary>A square button of the play screen: icon, caption below and, when something waits, a badge.</summary>
    public static TileParts Tile(SceneObject parent, Picture icon, string caption)
    {
        var key = Plain(parent, Style.White, 38, "Tile");
        key.Press.Rect.Size = new(128, 132);
        var picture = Looks.Icon(key.Face.Object, icon, 90).Place(Spot.Middle, 0, 0, 90, 90);
        var text = Looks.Text(key.Press.Object, caption, Style.OnWorld).Place(Spot.Bottom, 0, -8, 170, 40);
        return new(key.Press, key.Ground, picture, text, Badge(key.Press.Object));
    }

    /// <summary>Calls for attention from a key's corner; hidden at first.</summary>
    public static BadgeParts Badge(SceneObject key)
    {
        var badge = Labels.Badge(key, "!");
        badge.Ground.Place(Spot.TopRight, -8, -8, 50, 50);
        badge.Ground.Object.Active = false;
        return badge;
    }
}

/// <summary>A key and the part of it that carries contents.</summary>
public sealed record KeyParts(UiButton Press, UiImage Ground, UiRect Face);

/// <summary>A button with its text and icon; the icon is switched off if there is none.</summary>
public sealed record ButtonParts(UiButton Press, UiImage Ground, UiImage Icon, UiText Text);

/// <summary>A button of the play screen.</summary>
public sealed record TileParts(UiButton Press, UiImage Ground, UiImage Icon, UiText Caption, BadgeParts Badge);
