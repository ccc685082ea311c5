namespace Quenvar.CarWash;

/// <summary>Base of the tutorial's steps. Each starts the next one itself, so that a chain can be read from step to step.</summary>
public abstract class CarWashTutorialStep(string key) : ICarWashTutorial
{
    public event Action? OnCompleted;

    public string Key => key;
    public bool IsCompleted { get; set; }

    protected CarWashOnboarding Onboarding { get; private set; } = null!;
    protected TutorialArrow Arrow => Onboarding.TutorialArrow;

    /// <summary>Whether the step was done on an earlier visit, or just now.</summary>
    protected bool IsSaved => SavedEnd.Load();

    SavedValue<bool> SavedEnd => new(key, false);

    public virtual void ResolveDependencies(CarWashOnboarding onboarding) => Onboarding = onboarding;

    public abstract void StartTutorial();

    protected void Save() => SavedEnd.SaveWithWallet(true);

    protected void Complete()
    {
        IsCompleted = true;
        OnCompleted.Raise();
    }
}
