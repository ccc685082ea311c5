namespace _Game.Scripts;

/// <summary>A worker who does one repair after the other, whatever it is.</summary>
public sealed class CarRepairWorker : ZoneWorker<CarRepairStage, ICarRepairman>, ICarRepairman
{
    const float SlideSeconds = 0.5f;

    public float RepairPower => Power;

    protected override float ArrivalDistance => 1;

    public void FixFeedback() { }

    protected override void TakePlace(SceneObject zone)
    {
        Tweens.Kill(Object);
        base.TakePlace(zone);
        this.MoveTo(zone.Position with { Y = Position.Y }, SlideSeconds);
    }
}
