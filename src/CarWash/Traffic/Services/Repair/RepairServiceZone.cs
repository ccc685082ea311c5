namespace _Game.Scripts;

/// <summary>The zone where one kind of repair is done. Opened by its stage while a car needs that.</summary>
public sealed class RepairServiceZone : WorkZone<CarRepairStage, ICarRepairman>
{
    public ICarRepairman? CurrentRepairman
    {
        get => Worker;
        set => Worker = value;
    }
}
