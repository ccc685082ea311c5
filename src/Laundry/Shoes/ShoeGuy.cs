namespace _Game.Scripts;

/// <summary>Stands at a shoe machine, which tells him when there is work. Left idle for long, he falls asleep.</summary>
public sealed class ShoeGuy : Component
{
    public enum WashingGuyStates { Idle, Wash, Sleep }

    /// <summary>Effects that are shown while the cleaner washes, and while he sleeps.</summary>
    public SceneObject? washingParticle, sleepParticle;

    /// <summary>Idle seconds until the cleaner falls asleep.</summary>
    public float sleepActivationDuration = 12;

    public Figure figure = null!;

    Routine? _sleepTimer;

    public WashingGuyStates CurrentWashingGuyState { get; private set; }

    public void SetWashing(bool isWashing)
    {
        if (washingParticle) washingParticle.Active = isWashing;
        var state = isWashing ? WashingGuyStates.Wash : WashingGuyStates.Idle;
        if (CurrentWashingGuyState == state) return;
        _sleepTimer?.Stop();
        if (!isWashing) _sleepTimer = StartRoutine(FallAsleep());
        Enter(state);
    }

    protected override void OnEnable()
    {
        Enter(WashingGuyStates.Idle);
        _sleepTimer = StartRoutine(FallAsleep());
    }

    IEnumerator FallAsleep()
    {
        yield return Wait.Seconds(sleepActivationDuration);
        Enter(WashingGuyStates.Sleep);
    }

    void Enter(WashingGuyStates state)
    {
        CurrentWashingGuyState = state;
        if (sleepParticle) sleepParticle.Active = state == WashingGuyStates.Sleep;
        figure.ClipPlayer.Trigger(state switch
        {
            WashingGuyStates.Wash => FigureClips.Work,
            WashingGuyStates.Sleep => FigureClips.Doze,
            _ => FigureClips.Idle,
        });
    }
}
