namespace PlovikStudio.ArcadeIdleSystem.Utils.AlternativeOnboarding;

/// <summary>
/// Explains the laundry to a new player step by step where no line on the floor leads him. Begins on its first frame and goes as soon as it isn't
/// needed; its steps say when they are done.
/// </summary>
public sealed class OnBoardingControl : Component
{
    /// <summary>The steps of the tutorial in their order, each switched off at first.</summary>
    public List<AlternativeOnboarding> allOnboardings = [];

    /// <summary>What is hidden and what is shown when there are no steps, or none any more.</summary>
    public List<SceneObject> closingObjectsAfterOnboarding = [], openingObjectsAfterOnboarding = [];

    int _doneCount;
    AlternativeOnboarding? _currentOnboarding;

    public void CreateOnboarding()
    {
        if (_doneCount >= allOnboardings.Count) return;
        _currentOnboarding = allOnboardings[_doneCount];
        _currentOnboarding.Object.Active = true;
    }

    /// <summary>
    /// Called by each step when it is done. Only the last one ends the tutorial: whoever quits before it learns the rest another time.
    /// </summary>
    public void OnboardingDone()
    {
        _currentOnboarding!.Object.Active = false;
        _doneCount++;
        if (_doneCount == allOnboardings.Count) PersistManager.Instance.IsOnboardingDone = true;
    }

    public void OnboardingDoneAndStart()
    {
        OnboardingDone();
        CreateOnboarding();
    }

    public void OnBoardingFinish()
    {
        foreach (var closed in closingObjectsAfterOnboarding) Scenes.Destroy(closed);
        foreach (var opened in openingObjectsAfterOnboarding) opened.Active = true;
    }

    protected override void OnStart()
    {
        if (!GuidanceStyle.HasFloorLine && !PersistManager.Instance.IsOnboardingDone)
        {
            CreateOnboarding();
            return;
        }
        OnBoardingFinish();
        Scenes.Destroy(Object);
    }
}
