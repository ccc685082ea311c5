namespace PlovikStudio.ArcadeIdleSystem.Buildings;

/// <summary>Drives away what stood before the bag room.</summary>
public sealed class BagRoomOpener : BaseOpener
{
    const float Way = 50, Seconds = 6;

    public override void HideObjects(List<SceneObject> objects)
    {
        foreach (var place in objects)
            if (place.Active) place.MoveXTo(place.Position.X + Way, Seconds).Ease(Ease.Linear).OnComplete(() => place.Active = false);
    }
}
