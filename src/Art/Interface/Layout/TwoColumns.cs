namespace Quenvar.Art;

/// <summary>Contents of a window that lie side by side where there is room, and otherwise one below the other. Made by its builder.</summary>
public sealed class TwoColumns : ScreenLayout
{
    /// <summary>The sheet that the columns lie on.</summary>
    public UiRect sheet = null!;

    /// <summary>Size of the sheet with one column and with two.</summary>
    public Vector2 narrowSize, wideSize;

    /// <summary>The two columns. The second one is empty and switched off unless it is needed.</summary>
    public UiColumn first = null!, second = null!;

    readonly List<SceneObject> _movable = [];

    /// <summary>This member of the first column and all after it go over to the second one where there is room.</summary>
    public void SplitAt(SceneObject start)
    {
        foreach (var member in first.Object.Children)
            if (member == start || _movable.Count > 0) _movable.Add(member);
    }

    protected override void Arrange(Vector2 screen)
    {
        bool isWide = screen.X > wideSize.X;
        second.Object.Active = isWide;
        sheet.Size = isWide ? wideSize : narrowSize;
        foreach (var part in _movable) part.SetParent((isWide ? second : first).Object, keepWorldPose: false);
    }
}
