namespace _Game.Scripts;

/// <summary>Whoever can repair cars.</summary>
public interface ICarRepairman : ICanCompleteTasks
{
    /// <summary>Seconds of work done in a second.</summary>
    float RepairPower { get; }

    /// <summary>Called in every frame of work.</summary>
    void FixFeedback();
}

/// <summary>Where one kind of repair is done. Opened by its stage while a car needs that.</summary>
public sealed class RepairServiceZone : WorkZone<CarRepairStage, ICarRepairman>
{
    public ICarRepairman? CurrentRepairman
    {
        get => Worker;
        set => Worker = value;
    }
}
