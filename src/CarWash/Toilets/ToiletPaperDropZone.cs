namespace _Game.Scripts.CarWashSystems.ToiletSystem;

/// <summary>The zone from which paper is thrown into a toilet. Open while the toilet has none.</summary>
public sealed class ToiletPaperDropZone : SnapZone<Toilet>
{
    protected override void Resolve(Toilet resolver) => HideZone(Object);

    protected override void OnZoneWaitComplete() { }
}
