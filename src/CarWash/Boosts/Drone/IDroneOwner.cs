namespace _Game.Scripts;

/// <summary>The boost that the drone works for, as long as its effect is active.</summary>
public interface IDroneOwner
{
    bool IsEffectActive { get; }
}
