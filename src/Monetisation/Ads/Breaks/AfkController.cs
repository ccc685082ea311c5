namespace _Game.Scripts;

/// <summary>
/// Stops the game with a diamond as a greeting when nobody has touched anything for long, if the configuration wants that at all. Looks every frame.
/// </summary>
public sealed class AfkController : Component
{
    const int PopupSortingOrder = 400;
    const float TypeSize = 50;

    float _idleSeconds;

    static AfkController() => Statics.OnReset(() => IsAfk = false);

    /// <summary>Whether nobody has touched anything for long, so that time stands still until the player takes his diamond.</summary>
    public static bool IsAfk { get; private set; }

    static PlovikStudio.RemoteConfigs.AfkControllerContainer Configs => LaundryRemoteConfig.Current.AfkControllerContainer;

    public static bool CanBeAfk => Configs.afkControlCondition switch
    {
        AfkControlConditions.EveryOne => true,
        AfkControlConditions.NoAdsUsers => AdsManager.Instance.IsAdsOff,
        _ => false,
    };

    public static void SetAfk()
    {
        IsAfk = true;
        GamePause.Stop();
        var popup = MenuManager.Instance.ClaimPopup;
        popup.onClaimed += EndAfk;
        popup.sendEvent = true;
        popup.canvas.SortingOrder = PopupSortingOrder;
        popup.Show();
        popup.detailText.Text = "HERE'S A DIAMOND\nFOR YOU!";
        popup.detailText.TypeSize = TypeSize;
        var analytics = AnalyticsManager.Instance;
        analytics.SendEvent($"{analytics.playerLocation.NameInEvents}:claim_popup:offer:other:show");
    }

    static void EndAfk()
    {
        IsAfk = false;
        MenuManager.Instance.ClaimPopup.onClaimed -= EndAfk;
    }

    protected override void OnStart()
    {
        if (!Configs.hasAfkControl) Scenes.Destroy(Object);
    }

    /// <summary>Counts the time without a touch, but none that stands still and no ad break, whose announcement would lie on the greeting.</summary>
    protected override void OnFrame()
    {
        _idleSeconds = Input.IsPlayerActive || AdsManager.Instance.IsBreakRunning ? 0 : _idleSeconds + Clock.Delta;
        if (_idleSeconds < Configs.afkControlDuration) return;
        _idleSeconds = 0;
        if (CanBeAfk) SetAfk();
    }
}
