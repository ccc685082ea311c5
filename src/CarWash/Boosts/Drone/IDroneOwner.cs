namespace _Game.Scripts;

/// <summary>For whom the drone works: it does so while his effect is active.</summary>
public interface IDroneOwner
{
    bool IsEffectActive { get; }
}
