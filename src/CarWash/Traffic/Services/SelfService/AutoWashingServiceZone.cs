namespace _Game.Scripts;

/// <summary>The zone where a broken machine is fixed. Opened by its fixer.</summary>
public sealed class AutoWashingServiceZone : WorkZone<AutoServiceFixer, IEngineer>
{
    public IEngineer? CurrentEngineer
    {
        get => Worker;
        set => Worker = value;
    }
}
