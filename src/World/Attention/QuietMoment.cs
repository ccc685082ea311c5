namespace Quenvar.World;

/// <summary>Whether something may open by itself: the player may walk, no window is open, nothing is shown to him and no tutorial goes on.</summary>
public static class QuietMoment
{
    /// <summary>Seconds for which a player at his first start is left alone.</summary>
    const double FirstCalmSeconds = 480;

    public static bool IsNow => !IsNewcomer && IsNowForNewcomers;

    /// <summary>
    /// Whether something may open by itself that belongs to a newcomer's first minutes: like <see cref="IsNow"/>, but also in these.
    /// </summary>
    public static bool IsNowForNewcomers =>
        SceneController.Instance && !SceneManager.Instance.IsBetweenScenes && !Ui.HasWindow && !SceneController.Instance.cameras.IsShowing
        && InputManager.Instance.IsPlayerFree && !(EasyTutorial.Instance && EasyTutorial.Instance.IsTeaching);

    static bool IsNewcomer => ApplicationBehaviour.OpenCount <= 1 && Clock.GameTime < FirstCalmSeconds;
}
