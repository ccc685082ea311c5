namespace PlovikStudio.ArcadeIdleSystem.Characters;

/// <summary>The ids of the states and parameters that the animators of characters know.</summary>
public sealed class AIAnimations()
    : AnimationHasher<AIState>("IsCarrying", "WithHoverboard", "WithBroom", "WithCarpet", "Magnitude", "SpeedMultiplier");
