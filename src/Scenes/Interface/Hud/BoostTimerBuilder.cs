namespace Quenvar.SceneBuilders;

/// <summary>Builds the timers of boosts, which slide in at the left rim.</summary>
static class BoostTimerBuilder
{
    const float Size = 128, MiddleX = 96;

    /// <summary>Distances of the timers' places from the top of the screen, below the buttons of the left rim.</summary>
    public static readonly float[] TopDistances = [1240, 1390, 1540];

    /// <param name="name">Name of the timer's layer.</param>
    /// <param name="icon">Icon that is shown until the boost brings its own.</param>
    /// <param name="topDistance">Distance from the top of the screen.</param>
    /// <param name="parent">Parent of the timer's layer.</param>
    public static TimerUI Add(string name, Picture icon, float topDistance, SceneObject parent)
    {
        // The panel hides where its place is mirrored, so it is hung up at its own height.
        var holder = Elements.AddHolder(HudBuilder.AddFadingLayer(name, parent), "Height");
        holder.Place(Anchor.TopLeft, 0, -topDistance, 0, 0);
        var (panel, fill, picture, time) = AddFace(holder.Object, icon);
        panel.Place(Anchor.Middle, MiddleX, 0, Size, Size);
        return panel.Object.Add<TimerUI>(timer =>
        {
            timer.timerElement = panel.Object.Add<TimerElement>(it => it.Enabled = false);
            timer.content = panel.Rect;
            timer.timeText = time;
            timer.fillImage = fill;
            timer.iconImage = picture;
        });
    }

    /// <summary>Makes a timer of the car wash, to be taken from the pool.</summary>
    /// <param name="topDistance">Distance from the top of the screen.</param>
    public static Template<RewardedTimer> MakeTemplate<T>(string name, Picture icon, float topDistance) where T : RewardedTimer, new() =>
        new(name, made =>
        {
            var whole = made.Add<UiRect>();
            whole.Place(Anchor.TopLeft, MiddleX, -topDistance, Size, Size);
            var (panel, fill, _, time) = AddFace(made, icon);
            panel.Fill();
            var group = made.Add<UiGroup>();
            return made.Add<T>(timer =>
            {
                timer.rectTransform = whole;
                timer.rectPos = new(MiddleX, -topDistance);
                timer.fillImage = fill;
                timer.timeText = time;
                timer.canvasGroup = group;
                timer.fader = BusinessBuilder.Shared.canvasFader;
            });
        });

    static (UiImage Panel, UiImage Fill, UiImage Icon, UiText Time) AddFace(SceneObject parent, Picture icon)
    {
        var panel = Elements.AddBox(parent, Gauges.DarkLook, "Timer");
        var fill = Elements.AddBox(panel.Object, Style.Yellow.Box with { Radius = Style.PillRadius }, "Rest").Fill(8, 8, 8, 8);
        fill.FillKind = FillKind.Radial;
        var picture = Elements.AddIcon(panel.Object, icon).Place(Anchor.Middle, 0, 6, Size * 0.7f, Size * 0.7f);
        return (panel, fill, picture, Elements.AddText(panel.Object, "", Style.Outlined(34, Style.Ink)).Place(Anchor.Bottom, 0, 4, Size, 44));
    }
}
