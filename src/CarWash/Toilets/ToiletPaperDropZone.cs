namespace _Game.Scripts.CarWashSystems.ToiletSystem;

/// <summary>Where paper is thrown into a toilet. Open while that has none.</summary>
public sealed class ToiletPaperDropZone : SnapZone<Toilet>
{
    protected override void Resolve(Toilet resolver) => HideZone(Object);

    protected override void OnZoneWaitComplete() { }
}
