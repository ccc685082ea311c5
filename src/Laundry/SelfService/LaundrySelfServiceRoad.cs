namespace _Game.Scripts;

/// <summary>A road of those who wash for themselves. The very first customer of a new game is shown to the player.</summary>
public sealed class LaundrySelfServiceRoad : FootRoad
{
    const int FramesBeforeLesson = 5;

    public Template<LaundrySelfServiceRoadController>? customerTemplate, onboardingCustomerTemplate;

    LaundrySelfServiceRoadManager _manager = null!;
    bool _isLesson;

    protected override FootRoadManager Manager => _manager;

    /// <summary>Called by the road manager at its creation.</summary>
    public void ResolveDependencies(LaundrySelfServiceRoadManager manager) => _manager = manager;

    protected override void CreateCustomer(float position) =>
        _manager.CreateCustomer(this, _isLesson ? onboardingCustomerTemplate! : customerTemplate!, position);

    /// <summary>Brings customers, the first one as a lesson. Whoever ends that also gives the stick back to the player.</summary>
    protected override IEnumerator StartSpawning()
    {
        yield return Wait.Frames(FramesBeforeLesson);
        while (IsGrowing) yield return null;
        if (!PersistManager.Instance.IsSelfCustomerOnBoardingDone)
        {
            InputManager.Instance.SetJoystickActive(false, LaundrySelfServiceRoadManager.LessonRequestId);
            _isLesson = true;
            Spawn();
            _isLesson = false;
        }
        yield return base.StartSpawning();
    }
}
