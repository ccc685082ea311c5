namespace Quenvar.World;

/// <summary>
/// Whether a window or a film may come that the player hasn't asked for: nothing else is shown to him, and he stands still, carries nothing, isn't at
/// work and doesn't click.
/// </summary>
public static class QuietMoment
{
    /// <summary>Seconds for which a player at his first start is left alone.</summary>
    const double FirstCalmSeconds = 480;

    /// <summary>Seconds for which the player has to stand still before: whoever has just stopped often wants to do something there.</summary>
    const double StillSeconds = 1.5;

    /// <summary>Seconds after a click in which the next one may follow, which would hit whatever has opened in its place.</summary>
    const double ClickSeconds = 1;

    /// <summary>Seconds for which everybody wants to see what has just been bought: a room opens, a roof flies off.</summary>
    const double OpeningSeconds = 3;

    public static bool IsNow => !IsNewcomer && IsNowForNewcomers;

    /// <summary>Whether something may come that belongs to a newcomer's first minutes: like <see cref="IsNow"/>, but also in these.</summary>
    public static bool IsNowForNewcomers => IsNothingShown && IsPlayerIdle;

    /// <summary>Whether the player is left to his play: he may walk, no window is open, nothing is shown to him and no tutorial goes on.</summary>
    public static bool IsNothingShown =>
        SceneController.Instance && !SceneManager.Instance.IsBetweenScenes && !Ui.HasWindow && !IsPlayerOccupied
        && Clock.GameTime >= BusinessPurchases.LastBuildingTime + OpeningSeconds
        && InputManager.Instance.IsPlayerFree && !(EasyTutorial.Instance && EasyTutorial.Instance.IsTeaching);

    /// <summary>Whether the player pays for something, or the camera shows him something.</summary>
    public static bool IsPlayerOccupied =>
        OngoingPayment.IsAny || (SceneController.Instance && SceneController.Instance.cameras.IsShowing);

    static bool IsPlayerIdle
    {
        get
        {
            var player = SceneController.Instance.PlayerBrain;
            return !player.HasHandsFull && Clock.GameTime >= player.Movement.LastMoveTime + StillSeconds
                && Clock.RealTime > Input.LastPointerTime + ClickSeconds;
        }
    }

    static bool IsNewcomer => ApplicationBehaviour.OpenCount <= 1 && Clock.GameTime < FirstCalmSeconds;
}
