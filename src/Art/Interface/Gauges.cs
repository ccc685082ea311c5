namespace Quenvar.Art;

/// <summary>What shows how much there is of something.</summary>
public static class Gauges
{
    /// <summary>The look of gauges that lie over the world.</summary>
    public static readonly BoxLook DarkLook =
        new(Style.Ink.WithOpacity(0.75f), Style.Ink.WithOpacity(0.88f), Rgba.White.WithOpacity(0.47f)) { Radius = Style.PillRadius, BorderWidth = 3 };

    internal static readonly BoxLook GroundLook = new((Rgba)0xD9CFE0) { Radius = Style.PillRadius, Shine = -5 };

    /// <summary>The plate with what the player owns of one currency.</summary>
    public static CurrencyCounterParts AddCounter(SceneObject parent, Picture icon, string amount, BoxLook? plate = null)
    {
        const float height = 80;
        var pill = Elements.AddBox(parent, plate ?? DarkLook, "Counter");
        pill.Rect.Size = new(250, height);
        var picture = Elements.AddIcon(pill.Object, icon, height * 1.2f).Place(Anchor.Left, 26, 0, height * 1.2f, height * 1.2f);
        return new(pill, picture, Elements.AddText(pill.Object, amount, Style.Plain).Fill(height * 0.9f, 0, 20));
    }

    /// <summary>Progress as a filled bar with a text on it; change <see cref="UiImage.FillShare"/> of its fill.</summary>
    public static GaugeParts AddBar(SceneObject parent, Tone tone, string text = "", float height = 52, bool isStriped = false)
    {
        var ground = Elements.AddBox(parent, GroundLook, "Gauge");
        ground.Rect.Size = new(480, height);
        var fill = Elements.AddBox(ground.Object, FillLookOf(tone) with { StripeWidth = isStriped ? 64 : 0 }, "Fill").Fill(5, 5, 5, 5);
        fill.FillKind = FillKind.Horizontal;
        return new(ground, fill, Elements.AddText(ground.Object, text, Style.Outlined(height * 0.61f, Style.Ink, 0.117f, 0.047f)).Fill());
    }

    /// <summary>The bar of loading screens: framed in white, with running stripes and a number that follows its fill.</summary>
    public static GaugeParts AddLoadingBar(SceneObject parent, Tone tone)
    {
        const float frameWidth = 12;
        var rim = Elements.AddBox(parent, new BoxLook(Rgba.White) { Radius = Style.PillRadius }.Raised(8, 16), "LoadingGauge");
        var gauge = AddBar(rim.Object, tone, "0%", 76, isStriped: true);
        gauge.Ground.Fill(frameWidth, frameWidth, frameWidth, frameWidth);
        gauge.Fill.FillShare = 0;
        rim.Object.Add<GaugeAnimator>(animator => animator.Gauge = gauge);
        return gauge with { Ground = rim };
    }

    /// <summary>A row with one piece for every step that can be bought.</summary>
    public static StepsParts AddSteps(SceneObject parent, int count)
    {
        var row = Elements.AddPart<UiRow>(parent, "Steps", row =>
        {
            row.Spacing = 8;
            row.Widths = ChildSize.Fill;
            row.Heights = ChildSize.Fill;
        });
        row.Rect.Size = new(480, 36);
        var pieces = new UiImage[count];
        for (int i = 0; i < count; i++) pieces[i] = Elements.AddBox(row.Object, default, "Step");
        var steps = new StepsParts(row, pieces);
        steps.Show(0, Style.Green);
        return steps;
    }

    /// <summary>Pieces with their number at the right, for levels and crews.</summary>
    /// <param name="parent">What the pieces lie on.</param>
    /// <param name="count">How many pieces there are.</param>
    /// <param name="textWidth">Width that is left for the text.</param>
    public static StepsParts AddCountedSteps(SceneObject parent, int count, float textWidth = 76)
    {
        var whole = Elements.AddHolder(parent, "CountedSteps");
        whole.Fill();
        var steps = AddSteps(whole.Object, count);
        steps = steps with { Text = Elements.AddText(whole.Object, "", Style.Body.In(Style.SoftInk).Sized(29), TextAlignment.Left) };
        // One or two pieces are as wide as those of three.
        float share = MathF.Min(1, count / 3f);
        steps.Row.Fill();
        steps.Row.Rect.AnchorMax = new(share, 1);
        steps.Row.Rect.OffsetMax = new(-textWidth * share, -3);
        steps.Text.Rect.AnchorMin = new(share, 0);
        steps.Text.Rect.AnchorMax = new(share, 1);
        steps.Text.Rect.OffsetMin = new(16 - textWidth * share, 0);
        steps.Text.Rect.OffsetMax = new(16 - textWidth * share + textWidth, 0);
        steps.Show(0, Style.Green);
        return steps;
    }

    /// <summary>A ring that turns while something is being waited for.</summary>
    public static UiSpinner AddSpinner(SceneObject parent, float size = 110, Rgba? colour = null)
    {
        var ring = Elements.AddBox(parent,
            new BoxLook(Rgba.Clear, Rgba.Clear, colour ?? Rgba.White) { Radius = Style.PillRadius, BorderWidth = size * 0.14f }, "Spinner");
        ring.FillKind = FillKind.Radial;
        ring.FillShare = 0.72f;
        ring.Rect.Size = new(size);
        return ring.Object.Add<UiSpinner>();
    }

    public static BoxLook FillLookOf(Tone tone) => new(tone.Top, tone.Bottom, tone.Bottom) { Radius = Style.PillRadius, Shine = 4 };
}
