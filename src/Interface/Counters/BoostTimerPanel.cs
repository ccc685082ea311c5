namespace Quenvar.Interface;

/// <summary>A panel at the rim that shows how long a boost still works. Each business lets it come and go in its own way.</summary>
public abstract class BoostTimerPanel : Component
{
    /// <summary>A bar that empties as the boost runs out.</summary>
    public UiImage fillImage = null!;

    public UiText timeText = null!;

    int _shownSeconds = -1;

    /// <summary>Shows how many seconds the boost still works. Called every frame, but writes only when the text changes.</summary>
    protected void ShowTime(float left)
    {
        if ((int)left == _shownSeconds) return;
        _shownSeconds = (int)left;
        timeText.Text = left.GetCountdownAsTimeFormat();
    }
}
