namespace _Game.Scripts;

/// <summary>Moves the laundry's boost timers aside while the wardrobe is open. Wired by the scene's controller until the scene is left.</summary>
public sealed class LaundryRewardedTimerHandler
{
    public List<TimerUI> rewardedTimers = [];

    /// <summary>Buttons that offer workers, which make room for the wardrobe, too.</summary>
    public List<RewardedButton> rewardedButtons = [];

    public void Initialize()
    {
        SceneManager.WhenLeft(OnSceneChangeStarted);
        SkinChangePanel.onSkinChangePanelOpened += MoveAside;
        SkinChangePanel.onSkinChangePanelClosed += MoveBack;
    }

    void OnSceneChangeStarted(SceneType left)
    {
        SkinChangePanel.onSkinChangePanelOpened -= MoveAside;
        SkinChangePanel.onSkinChangePanelClosed -= MoveBack;
    }

    void MoveAside()
    {
        foreach (var timer in rewardedTimers) timer.OnSkinChangePanelOpened();
        foreach (var button in rewardedButtons)
            if (button) button.SetAnimBool(false);
    }

    void MoveBack()
    {
        foreach (var timer in rewardedTimers) timer.OnSkinChangePanelClosed();
    }
}
