namespace _Game.Scripts;

/// <summary>Which arrow the tutorials point with.</summary>
public enum ArrowOnboardingState
{
    Default,
    NewModel,
    Sprite,
}
