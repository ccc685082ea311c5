using PlovikStudio.Managers;
using Quenvar.Engine;

namespace PlovikStudio.ArcadeIdleSystem.Utils.AlternativeOnboarding;

/// <summary>
/// An onboarding of steps that a scene plays one after the other; what is connected to them calls this. On its first frame it clears
/// itself away if the player has learnt the game or arrows are to lead him.
/// </summary>
public sealed class OnBoardingControl : Component
{
    const string Player = "IdlePlayer";

    public SceneObject characterTransform = null!;
    public List<AlternativeOnboarding> allOnboardings = [];
    public List<SceneObject> closingObjectsAfterOnboarding = [], openingObjectsAfterOnboarding = [];

    int _onboardingDoneNumber;
    AlternativeOnboarding? _currentOnboarding;

    public void Initialize()
    {
        _onboardingDoneNumber = 0;
        characterTransform = Scenes.FindByTag(Player)!;
    }

    /// <summary>Shows the next step, if there is one.</summary>
    public void CreateOnboarding()
    {
        if (_onboardingDoneNumber >= allOnboardings.Count) return;
        _currentOnboarding = allOnboardings[_onboardingDoneNumber];
        _currentOnboarding.Object.Active = true;
    }

    public void OnboardingDone()
    {
        PersistManager.Instance.IsOnboardingDone = true;
        _onboardingDoneNumber++;
        if (_currentOnboarding) _currentOnboarding.Object.Active = false;
    }

    public void OnboardingStart()
    {
        PersistManager.Instance.IsOnboardingDone = false;
        CreateOnboarding();
    }

    public void OnboardingDoneAndStart()
    {
        OnboardingDone();
        OnboardingStart();
    }

    public void OnBoardingFinish()
    {
        foreach (var closing in closingObjectsAfterOnboarding) Scenes.Destroy(closing);
        foreach (var opening in openingObjectsAfterOnboarding) opening.Active = true;
    }

    public void SpawnCharacterInsideOnboarding()
    {
        if (_currentOnboarding) characterTransform.Position = _currentOnboarding.characterPivot.Position;
    }

    protected override void OnStart()
    {
        if (!GameManager.configs.useArrowOnboarding)
        {
            Initialize();
            if (!PersistManager.Instance.IsOnboardingDone)
            {
                CreateOnboarding();
                return;
            }
        }
        OnBoardingFinish();
        Scenes.Destroy(Object);
    }
}
