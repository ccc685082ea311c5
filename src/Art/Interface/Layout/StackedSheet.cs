namespace Quenvar.Art;

/// <summary>
/// Of all open sheets only the top one shows, so that windows never lie askew on one another; the one below comes back after it.
/// Sits on every <see cref="Panels.AddSheet"/>.
/// </summary>
public sealed class StackedSheet : Component
{
    const float FadeSeconds = 0.15f;

    static readonly List<StackedSheet> OpenSheets = [];

    public UiGroup Group = null!;

    Tween _fade;

    static StackedSheet() => Statics.OnReset(OpenSheets.Clear);

    public static bool IsAnyOpen => OpenSheets.Count > 0;

    int SortingOrder => Group.Rect.Canvas == null ? 0 : Group.Rect.Canvas.SortingOrder;

    protected override void OnEnable()
    {
        OpenSheets.Add(this);
        if (Group.Rect.Canvas) Group.Rect.Canvas.Raise(); // or it would lie below the shade of another, where nobody could press its buttons
        Arrange();
    }

    protected override void OnDisable()
    {
        OpenSheets.Remove(this);
        Arrange();
    }

    /// <summary>Shows only the sheet on top. Of equals, that is the one opened last.</summary>
    static void Arrange()
    {
        StackedSheet? top = null;
        foreach (var sheet in OpenSheets)
            if (top == null || sheet.SortingOrder >= top.SortingOrder) top = sheet;
        foreach (var sheet in OpenSheets) sheet.Show(sheet == top);
    }

    void Show(bool isTop)
    {
        // Only this tween: the sheet may be growing or shrinking, too.
        _fade.Kill();
        Group.TakesPointer = isTop;
        _fade = Group.FadeTo(isTop ? 1 : 0, FadeSeconds).InRealTime();
    }
}
