using Quenvar.Engine;

namespace Quenvar.Art;

/// <summary>What stands above contents and beside them: headings, times left, numbers of things that wait.</summary>
public static partial class Looks
{
    static readonly BoxLook Dark = new(Style.Ink.Fade(0.62f)) { Radius = Style.Pill }, Light = new(Style.Well) { Radius = Style.Pill, Shine = -4 };

    /// <summary>The name of a section, at the left of a line whose right end may hold the time left.</summary>
    public static HeadingParts Heading(SceneObject parent, string text, string timeLeft = "")
    {
        var line = Holder(parent, "Heading");
        line.Height = 72;
        var name = Text(line.Object, text, Style.Heading.At(44), Align.Left).Fill(8, 0, 240);
        var time = Timer(line.Object, timeLeft);
        time.Ground.Place(Spot.Right, -98, 0, 196, 56).Object.Active = timeLeft != "";
        return new(line, name, time);
    }

    /// <summary>How long something still lasts. On pictures it is dark.</summary>
    public static BadgeParts Timer(SceneObject parent, string timeLeft, bool isOnPicture = false)
    {
        var pill = Box(parent, isOnPicture ? Dark : Light, "Timer");
        pill.Rect.Size = new(196, 56);
        var type = isOnPicture ? Style.Plain : Style.Body.In(Style.SoftInk);
        return new(pill, Text(pill.Object, $"{Symbols.Clock} {timeLeft}", type.At(31)).Fill(14, 0, 14));
    }

    /// <summary>A line for small print and for what opens later.</summary>
    public static LabelParts Note(SceneObject parent, string text, Picture? picture = null)
    {
        var ground = Well(parent).Named("Note");
        ground.Rect.Height = 96;
        var label = Label(ground.Object, text, picture, Style.Body.In(Style.SoftInk).At(29));
        label.Row.Fill(20, 0, 20);
        return label;
    }

    /// <summary>Says how many things wait: the badge widens with the number and goes when there is nothing.</summary>
    public static void Count(this BadgeParts badge, int number)
    {
        badge.Ground.Object.Active = number > 0;
        badge.Text.Text = number > 99 ? "99+" : $"{number}";
        badge.Ground.Rect.Width = badge.Ground.Rect.Height + (badge.Text.Text.Length - 1) * 14;
    }
}

/// <summary>A section's heading.</summary>
public sealed record HeadingParts(UiRect Line, UiText Name, BadgeParts Time);
