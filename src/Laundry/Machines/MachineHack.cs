namespace _Game.Scripts;

/// <summary>Lets the machine beside it run fast while the player learns the laundry. Begins soon after the scene has.</summary>
public sealed class MachineHack : Component
{
    const float StartDelay = 1.5f;

    public float newSpeed = 5;

    public VoidEvent onOnboardingDone = null!;

    protected override void OnStart()
    {
        if (!PersistManager.Instance.IsOnboardingDone) StartRoutine(Hack(Find<IHackableMachine>()!));
    }

    IEnumerator Hack(IHackableMachine machine)
    {
        yield return Wait.Seconds(StartDelay);
        if (PersistManager.Instance.IsOnboardingDone) yield break;
        machine.Hack(newSpeed);
        Object.Add<VoidEventListener>(it => it.gameEvent = onOnboardingDone).eventResponse.Add(_ => machine.RevertHack());
    }
}
