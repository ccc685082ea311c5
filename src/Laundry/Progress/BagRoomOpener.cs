/*
 * Moves the active objects along X at constant speed and deactivates each on arrival.
 */
namespace PlovikStudio.ArcadeIdleSystem.Buildings;

/// <summary>Drives away what stood before the bag room.</summary>
public sealed class BagRoomOpener : BaseOpener
{
    const float DriveDistance = 50, DriveSeconds = 6;

    public override void HideObjects(List<SceneObject> objects)
    {
        // The target counts from each part's own X, so 10 goes to 60.
        foreach (var part in objects)
            if (part.Active) part.MoveXTo(part.Position.X + DriveDistance, DriveSeconds).Ease(Ease.Linear).OnComplete(() => part.Active = false);
    }
}
