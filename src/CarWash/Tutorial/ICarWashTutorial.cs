namespace _Game.Scripts;

/// <summary>One step of the tutorial in the car wash.</summary>
public interface ICarWashTutorial
{
    /// <summary>Key under which the activity store remembers that the step is done.</summary>
    string Key { get; }

    event Action? OnCompleted;

    bool IsCompleted { get; set; }

    /// <summary>Called once by the tutorial, when the scene stands.</summary>
    void ResolveDependencies(CarWashOnboarding onboarding);

    void StartTutorial();
}
