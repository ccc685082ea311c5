namespace _Game.Scripts;

/// <summary>Counts down to the day on which there is more of the game; on any later day it removes itself. Begins when it is switched on.</summary>
public sealed class NextRoomTimer : Component
{
    const float UpdatePause = 0.5f;

    public UiText text = null!;

    /// <summary>Effect that is shown when the day has come.</summary>
    public SceneObject fx = null!;

    public DateTime completeDate;

    public IEnumerator UpdateTimer()
    {
        var pause = Wait.Seconds(UpdatePause);
        for (var left = completeDate - Clock.Now; left > TimeSpan.Zero; left = completeDate - Clock.Now)
        {
            text.Text = $"{left.Days} D, {left.Hours} H, {left.Minutes} M, {left.Seconds} S";
            yield return pause;
        }
        CompleteWait();
    }

    public void CompleteWait()
    {
        text.Text = "THANK YOU FOR YOUR PATIENCE! PLEASE UPDATE YOUR GAME TO GET THE NEXT ROOM!";
        fx.Active = true;
    }

    protected override void OnEnable()
    {
        completeDate = LaundryRemoteConfig.Current.nextRoomDate;
        if (Clock.Now < completeDate) StartRoutine(UpdateTimer());
        else Scenes.Destroy(Object);
    }
}
