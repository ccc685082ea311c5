/*
 * Switches a character between washing, idling and sleeping, with an animation and particles to
 * match. SetWashing moves him between the first two and starts or stops a sleep timer; only that
 * timer, run out, puts him to sleep. Each change triggers the clip of the same state through the
 * animation controller.
 */
using System.Collections;
using PlovikStudio.Utilities;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>Brushes shoes while his machine works, and nods off when it stands still for long. The machine tells him.</summary>
public sealed class ShoeGuy : Component
{
    public enum WashingGuyStates { Idle, Wash, Sleep }

    public ShoeGuyAnimationController shoeGuyAnimationController = null!;
    public SceneObject washingParticle = null!, sleepParticle = null!;

    /// <summary>Seconds without work until he sleeps.</summary>
    public float sleepActivationDuration = 20;

    public WashingGuyStates currentWashingGuyState;

    Routine? _sleepTimer;

    /// <summary>
    /// Repeating a call replays no animation and doesn't put off sleep: with 20 seconds set, told
    /// to stop at 0 and again at 15, he still sleeps at 20.
    /// </summary>
    public void SetWashing(bool washing)
    {
        sleepParticle.Active = false;
        washingParticle.Active = washing;
        if (washing)
        {
            if (currentWashingGuyState != WashingGuyStates.Wash) shoeGuyAnimationController.Wash();
            _sleepTimer?.Stop();
            _sleepTimer = null;
        }
        else if (currentWashingGuyState != WashingGuyStates.Idle)
        {
            shoeGuyAnimationController.Idle();
            _sleepTimer ??= StartRoutine(FallAsleep());
        }
        // Set last, as the branches above compare with the state he was in before.
        currentWashingGuyState = washing ? WashingGuyStates.Wash : WashingGuyStates.Idle;
    }

    protected override void OnStart() => _sleepTimer ??= StartRoutine(FallAsleep());

    IEnumerator FallAsleep()
    {
        yield return Wait.Seconds(sleepActivationDuration);
        // Cleared so that the next stop can start a new timer, which happens only while this is
        // null.
        _sleepTimer = null;
        // A timer begun in OnStart can run out while he washes, if SetWashing came before it.
        if (currentWashingGuyState != WashingGuyStates.Idle) yield break;
        currentWashingGuyState = WashingGuyStates.Sleep;
        shoeGuyAnimationController.Sleep();
        sleepParticle.Active = true;
    }
}

/// <summary>Starts the states of the animator beside it.</summary>
public sealed class ShoeGuyAnimationController : Component
{
    static readonly AnimationHasher<ShoeGuy.WashingGuyStates> ShoeGuyAnimations = new();

    ClipPlayer _animator = null!;

    public void Idle() => Play(ShoeGuy.WashingGuyStates.Idle);

    public void Wash() => Play(ShoeGuy.WashingGuyStates.Wash);

    public void Sleep() => Play(ShoeGuy.WashingGuyStates.Sleep);

    protected override void OnCreate() => _animator = Find<ClipPlayer>()!;

    void Play(ShoeGuy.WashingGuyStates state) => _animator.Trigger(ShoeGuyAnimations.GetAnimationId(state));
}
