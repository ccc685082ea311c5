namespace _Game.Scripts.CarWashSystems.ToiletSystem;

/// <summary>The zone where paper is taken: it holds whoever stops there, his hands do the rest.</summary>
public sealed class ToiletPaperZone : SnapZone<ToiletPaperGenerator>
{
    protected override void Resolve(ToiletPaperGenerator resolver) { }

    protected override void OnZoneWaitComplete() { }
}
