namespace _Game.Scripts.CarWashSystems.ToiletSystem;

/// <summary>Where paper is taken: it holds whoever stops there, his hands do the rest.</summary>
public sealed class ToiletPaperZone : SnapZone<ToiletPaperGenerator>
{
    protected override void Resolve(ToiletPaperGenerator resolver) { }

    protected override void OnZoneWaitComplete() { }
}

/// <summary>Where paper is thrown into a toilet. Open while that has none.</summary>
public sealed class ToiletPaperDropZone : SnapZone<Toilet>
{
    protected override void Resolve(Toilet resolver) => HideZone(Object);

    protected override void OnZoneWaitComplete() { }
}
