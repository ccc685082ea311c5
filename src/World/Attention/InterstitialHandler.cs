using _Game.Scripts.Utilities;

namespace PlovikStudio.Ads.InterstitialSystem;

/// <summary>
/// Times the advertisements between scenes of play. Each business scene has one, wired by its controller; it says how often and from when on.
/// One elapsed time serves all scenes.
/// </summary>
public abstract class InterstitialHandler
{
    /// <summary>Seconds after the player's arrival at a place in which no advertisement comes.</summary>
    const float ArrivalSeconds = 20;

    /// <summary>
    /// Seconds of undisturbed play before each advertisement, so that it doesn't follow on the heels of another window or spoil the joy at
    /// something new.
    /// </summary>
    const float LeastCalmSeconds = 8;

    static float s_passedSeconds;

    float _calmSeconds;

    SceneController _sceneController = null!;

    static InterstitialHandler() => Statics.OnReset(() =>
    {
        s_passedSeconds = 0;
        ActivityHandler = new(true);
        onDue = null;
    });

    /// <summary>Raised when an advertisement is due. Whoever has advertisements tries to show one.</summary>
    public static event Action? onDue;

    /// <summary>Whoever must not be interrupted holds advertisements off here, under an id. A scene change drops all holds.</summary>
    public static ActivityHandler ActivityHandler { get; private set; } = new(true);

    /// <summary>Seconds since the last advertisement. Testers can set it.</summary>
    public float PassedSeconds { get => s_passedSeconds; set => s_passedSeconds = value; }

    /// <summary>Seconds of play from one advertisement to the next.</summary>
    protected abstract float PeriodSeconds { get; }

    public static void ResetTimer() => s_passedSeconds = 0;

    /// <summary>Puts the next advertisement off by seconds.</summary>
    public static void DelayInterstitialTimer(float delay) => s_passedSeconds = MathF.Max(0, s_passedSeconds - delay);

    public void ResolveDependencies(SceneController sceneController)
    {
        _sceneController = sceneController;
        SceneManager.onSceneChangeStarted += OnSceneLeft;
        BusinessPurchases.onBought += RestartCalm;
        Popup.OnOpening += PostponeForWindow;
        s_passedSeconds = MathF.Max(0, MathF.Min(s_passedSeconds, PeriodSeconds - ArrivalSeconds));
        Resolve();
    }

    /// <summary>Subscribes the timer of advertisements, at once or when the business has got that far.</summary>
    protected abstract void Resolve();

    /// <summary>Lets the next advertisement come in so many seconds.</summary>
    protected void SetLeftTime(float seconds) => s_passedSeconds = PeriodSeconds - seconds;

    /// <summary>Lets the time to the next advertisement run from now on, for as long as the scene is loaded.</summary>
    protected void SubscribeTimer() => _sceneController.OnTick += Tick;

    protected virtual void Tick()
    {
        bool isActive = ActivityHandler.IsActive;
        _calmSeconds = isActive && QuietMoment.IsNow ? _calmSeconds + Clock.Delta : 0;
        if (!isActive) return;
        s_passedSeconds += Clock.Delta;
        if (s_passedSeconds < PeriodSeconds || _calmSeconds < LeastCalmSeconds) return;
        onDue.Raise();
        ResetTimer();
    }

    /// <summary>Puts the next advertisement off when a window opens, so that the two don't follow each other at once.</summary>
    static void PostponeForWindow(Popup window) =>
        DelayInterstitialTimer(window.isHr ? LaundryRemoteConfig.Current.interstitialHrDelayTime : LaundryRemoteConfig.Current.interstitialDelayTime);

    void RestartCalm(int price, SceneObject? bought) => _calmSeconds = 0;

    void OnSceneLeft(SceneType left)
    {
        SceneManager.onSceneChangeStarted -= OnSceneLeft;
        BusinessPurchases.onBought -= RestartCalm;
        Popup.OnOpening -= PostponeForWindow;
        ActivityHandler.Clear();
    }
}
