using _Game.Scripts.Utilities;

namespace PlovikStudio.Ads.InterstitialSystem;

/// <summary>
/// Times the ads that interrupt play. The scene of each business has one, wired by its controller; it
/// says how often and from when on. One elapsed time serves all scenes.
/// </summary>
public abstract class InterstitialHandler
{
    /// <summary>Seconds after the player's arrival in a business in which no ad comes.</summary>
    const float ArrivalSeconds = 20;

    /// <summary>
    /// Seconds of undisturbed play before each ad, so that it doesn't follow on the heels of another window or spoil the joy at something new.
    /// </summary>
    const float MinCalmSeconds = 8;

    static float s_passedSeconds;

    float _calmSeconds;

    SceneController _sceneController = null!;

    static InterstitialHandler() => Statics.OnReset(() =>
    {
        s_passedSeconds = 0;
        ActivityHandler = new(isActive: true);
        onDue = null;
    });

    /// <summary>Raised when an ad is due. Whoever has ads tries to show one.</summary>
    public static event Action? onDue;

    /// <summary>Whoever must not be interrupted holds ads off here, under an id. A scene change drops all holds.</summary>
    public static ActivityHandler ActivityHandler { get; private set; } = new(isActive: true);

    /// <summary>Seconds since the last ad. Testers can set it.</summary>
    public float PassedSeconds { get => s_passedSeconds; set => s_passedSeconds = value; }

    /// <summary>Seconds of play from one ad to the next.</summary>
    protected abstract float PeriodSeconds { get; }

    public static void ResetTimer() => s_passedSeconds = 0;

    /// <summary>Puts the next ad off by seconds.</summary>
    public static void DelayInterstitialTimer(float delay) => s_passedSeconds = MathF.Max(0, s_passedSeconds - delay);

    public void ResolveDependencies(SceneController sceneController)
    {
        _sceneController = sceneController;
        SceneManager.WhenLeft(OnSceneLeft);
        BusinessPurchases.onBought += RestartCalm;
        Popup.OnOpening += PostponeForWindow;
        s_passedSeconds = MathF.Max(0, MathF.Min(s_passedSeconds, PeriodSeconds - ArrivalSeconds));
        Resolve();
    }

    /// <summary>Subscribes the timer of ads, at once or when the business has got that far.</summary>
    protected abstract void Resolve();

    /// <summary>Lets the next ad come in so many seconds.</summary>
    protected void SetLeftTime(float seconds) => s_passedSeconds = PeriodSeconds - seconds;

    /// <summary>Lets the time to the next ad run from now on, for as long as the scene is loaded.</summary>
    protected void SubscribeTimer() => _sceneController.OnTick += Tick;

    protected virtual void Tick()
    {
        bool isActive = ActivityHandler.IsActive;
        _calmSeconds = isActive && QuietMoment.IsNothingShown ? _calmSeconds + Clock.Delta : 0;
        if (!isActive) return;
        s_passedSeconds += Clock.Delta;
        if (s_passedSeconds < PeriodSeconds || _calmSeconds < MinCalmSeconds || !QuietMoment.IsNow) return;
        onDue.Raise();
        ResetTimer();
    }

    /// <summary>Puts the next ad off when a window opens, so that the two don't follow each other at once.</summary>
    static void PostponeForWindow(Popup window) =>
        DelayInterstitialTimer(window.isHr ? LaundryRemoteConfig.Current.interstitialHrDelayTime : LaundryRemoteConfig.Current.interstitialDelayTime);

    void RestartCalm(int price, SceneObject? bought) => _calmSeconds = 0;

    void OnSceneLeft(SceneType left)
    {
        BusinessPurchases.onBought -= RestartCalm;
        Popup.OnOpening -= PostponeForWindow;
        ActivityHandler.Clear();
    }
}
