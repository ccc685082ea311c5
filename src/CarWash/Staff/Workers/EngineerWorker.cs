namespace _Game.Scripts;

/// <summary>A worker who mends the machines that cars wash themselves with.</summary>
public sealed class EngineerWorker : ZoneWorker<AutoServiceFixer, IEngineer>, IEngineer
{
    public float FixPower => Power;

    protected override float ArrivalDistance => 1.2f;

    public void FixFeedback() { }
}
