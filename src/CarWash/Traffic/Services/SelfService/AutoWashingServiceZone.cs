namespace _Game.Scripts;

/// <summary>Where a broken machine is fixed. Opened by its fixer.</summary>
public sealed class AutoWashingServiceZone : WorkZone<AutoServiceFixer, IEngineer>
{
    public IEngineer? CurrentEngineer
    {
        get => Worker;
        set => Worker = value;
    }
}
