using Quenvar.Engine;

namespace PlovikStudio.ArcadeIdleSystem.Utils.AlternativeOnboarding;

/// <summary>One step of the onboarding that a scene plays itself: shown while it is on.</summary>
public sealed class AlternativeOnboarding : Component
{
    /// <summary>Where the player is put.</summary>
    public SceneObject characterPivot = null!;
}
