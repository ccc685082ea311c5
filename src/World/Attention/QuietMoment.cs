namespace _Game.Scripts;

/// <summary>Whether something may open by itself: the player may walk, no window is open, nothing is shown to him and no lesson goes on.</summary>
public static class QuietMoment
{
    /// <summary>Seconds for which somebody who plays for the first time is left alone.</summary>
    const double FirstCalm = 480;

    public static bool IsNow => !IsNewcomer && IsUndisturbing;

    /// <summary>The same for what belongs to a newcomer's first minutes.</summary>
    public static bool IsUndisturbing =>
        SceneController.Instance && !SceneManager.Instance.IsBetweenScenes && !Ui.HasWindow && !CameraHandler.Current.IsShowing
        && InputManager.Instance.IsPlayerFree && !(EasyTutorial.Instance && EasyTutorial.Instance.IsTeaching);

    static bool IsNewcomer => ApplicationBehaviour.OpenCount <= 1 && Clock.GameTime < FirstCalm;
}
