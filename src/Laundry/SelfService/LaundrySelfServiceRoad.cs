namespace _Game.Scripts;

/// <summary>A road of those who wash for themselves. The very first customer of a new game is shown to the player.</summary>
public sealed class LaundrySelfServiceRoad : FootRoad
{
    const int FramesBeforeTutorial = 5;

    public Template<LaundrySelfServiceRoadController>? customerTemplate, onboardingCustomerTemplate;

    LaundrySelfServiceRoadManager _manager = null!;
    bool _isTutorial;

    protected override FootRoadManager Manager => _manager;

    /// <summary>Called by the road manager at its creation.</summary>
    public void ResolveDependencies(LaundrySelfServiceRoadManager manager) => _manager = manager;

    protected override void CreateCustomer(float position) =>
        _manager.CreateCustomer(this, _isTutorial ? onboardingCustomerTemplate! : customerTemplate!, position);

    /// <summary>Brings customers, the first one as a tutorial. Whoever ends that also gives the stick back to the player.</summary>
    protected override IEnumerator StartSpawning()
    {
        yield return Wait.Frames(FramesBeforeTutorial);
        while (IsGrowing) yield return null;
        if (!PersistManager.Instance.IsSelfCustomerOnBoardingDone)
        {
            InputManager.Instance.SetJoystickActive(isActive: false, LaundrySelfServiceRoadManager.TutorialRequestId);
            _isTutorial = true;
            Spawn();
            _isTutorial = false;
        }
        yield return base.StartSpawning();
    }
}
