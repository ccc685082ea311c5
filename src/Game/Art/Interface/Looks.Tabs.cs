using Quenvar.Engine;

namespace Quenvar.Art;

/// <summary>One out of several.</summary>
public static partial class Looks
{
    /// <summary>Names side by side in a hollow.</summary>
    public static TabsParts Tabs(SceneObject parent, Tone tone, params string[] names)
    {
        const float rim = 8;
        var ground = Well(parent).Named("Tabs");
        ground.Box = ground.Box!.Value with { Radius = 40 };
        ground.Rect.Height = 104;
        var row = Part<UiRow>(ground.Object, "Row", it =>
        {
            it.Spacing = rim;
            it.Widths = ChildSize.Fill;
            it.Heights = ChildSize.Fill;
        });
        row.Fill(rim, rim, rim, rim);
        var chosen = new BoxLook(tone.Top, tone.Bottom, tone.Lip) { Radius = 32, Lip = 7, Shine = 5 }.Raised(3, 6);
        return new(ground.Rect, [.. names.Select(name =>
        {
            var (press, face) = Tab(row.Object, name, chosen);
            return new TabParts(press, face, Text(press.Object, name, Style.Plain.At(35)).Fill(12, 7, 12), null);
        })], static (tab, isChosen) =>
        {
            tab.Ground.Alpha = isChosen ? 1 : 0;
            tab.Name!.Color = isChosen ? Rgba.White : Style.SoftInk;
        });
    }

    /// <summary>Keys with pictures that stand on a sheet's upper edge; the chosen one is larger and yellow.</summary>
    public static TabsParts Tabs(SceneObject parent, params Picture[] pictures)
    {
        var row = Part<UiRow>(parent, "Tabs", it =>
        {
            it.Spacing = 22;
            it.Widths = ChildSize.Fill;
            it.Heights = ChildSize.Fill;
        });
        row.Rect.Height = 140;
        return new(row.Rect, [.. pictures.Select(picture =>
        {
            var key = Key(row.Object, Style.White, 38, picture.Name);
            return new TabParts(key.Press, key.Ground, null, Icon(key.Face.Object, picture).Fill(14, 10, 14, 10));
        })], static (tab, isChosen) =>
        {
            tab.Ground.Box = KeyLook(isChosen ? Style.Yellow : Style.White, 38);
            tab.Press.Rect.Scale = new(isChosen ? 1.08f : 0.94f);
        });
    }

    static (UiButton Press, UiImage Face) Tab(SceneObject row, string name, BoxLook look)
    {
        var face = Box(row, look, name);
        face.TakesPointer = true;
        return (face.Object.Add<UiButton>(), face);
    }
}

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
