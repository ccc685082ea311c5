using _Game.Scripts;
using Quenvar.Engine;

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
    public static TileParts Tile(SceneObject parent, Picture icon, string caption, Tone? tone = null)
    {
        var key = Plain(parent, tone ?? Style.White, 38, "Tile");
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

    /// <summary>Names side by side in a hollow.</summary>
    public static TabsParts Tabs(SceneObject parent, Tone tone, params string[] names)
    {
        const float rim = 8;
        var ground = Looks.Well(parent).Named("Tabs");
        ground.Box = ground.Box!.Value with { Radius = 40 };
        ground.Rect.Height = 104;
        var row = Looks.Part<UiRow>(ground.Object, "Row", it =>
        {
            it.Spacing = rim;
            it.Widths = ChildSize.Fill;
            it.Heights = ChildSize.Fill;
        });
        row.Fill(rim, rim, rim, rim);
        var chosen = (tone.Box with { Radius = 32, Lip = 7, Shine = 5 }).Raised(3, 6);
        return new(ground.Rect, [.. names.Select(name =>
        {
            var (press, face) = Tab(row.Object, name, chosen);
            return new TabParts(press, face, Looks.Text(press.Object, name, Style.Plain.At(35)).Fill(12, 7, 12), null);
        })], static (tab, isChosen) =>
        {
            tab.Ground.Alpha = isChosen ? 1 : 0;
            tab.Name!.Color = isChosen ? Rgba.White : Style.SoftInk;
        });
    }

    /// <summary>Keys with pictures that stand on a sheet's upper edge; the chosen one is larger and yellow.</summary>
    public static TabsParts Tabs(SceneObject parent, params Picture[] pictures)
    {
        var row = Looks.Part<UiRow>(parent, "Tabs", it =>
        {
            it.Spacing = 22;
            it.Widths = ChildSize.Fill;
            it.Heights = ChildSize.Fill;
        });
        row.Rect.Height = 140;
        return new(row.Rect, [.. pictures.Select(picture =>
        {
            var key = Plain(row.Object, Style.White, 38, picture.Name);
            return new TabParts(key.Press, key.Ground, null, Looks.Icon(key.Face.Object, picture).Fill(14, 10, 14, 10));
        })], static (tab, isChosen) =>
        {
            tab.Ground.Box = Look(isChosen ? Style.Yellow : Style.White, 38);
            tab.Press.Rect.Scale = new(isChosen ? 1.08f : 0.94f);
        });
    }

    static (UiButton Press, UiImage Face) Tab(SceneObject row, string name, BoxLook look)
    {
        var face = Looks.Box(row, look, name);
        face.TakesPointer = true;
        return (face.Object.Add<UiButton>(), face);
    }
}

/// <summary>A key and the part of it that carries contents.</summary>
public sealed record KeyParts(UiButton Press, UiImage Ground, UiRect Face);

/// <summary>A button with its text and icon; the icon is switched off if there is none.</summary>
public sealed record ButtonParts(UiButton Press, UiImage Ground, UiImage Icon, UiText Text);

/// <summary>A button of the play screen.</summary>
public sealed record TileParts(UiButton Press, UiImage Ground, UiImage Icon, UiText Caption, BadgeParts Badge);

/// <summary>One tab; it has a name or an icon.</summary>
public sealed record TabParts(UiButton Press, UiImage Ground, UiText? Name, UiImage? Icon);

/// <summary>A row of tabs. Whoever owns it wires their presses and shows which one is chosen.</summary>
public sealed record TabsParts(UiRect Whole, TabParts[] Tabs, Action<TabParts, bool> Paint)
{
    public void Show(int chosen)
    {
        for (int i = 0; i < Tabs.Length; i++) Paint(Tabs[i], i == chosen);
    }
}
