namespace _Game.Scripts;

/// <summary>Mends machines that cars wash themselves with.</summary>
public sealed class EngineerWorker : ZoneWorker<AutoServiceFixer, IEngineer>, IEngineer
{
    public float FixPower => Power;

    protected override float Near => 1.2f;

    public void FixFeedback() { }
}
