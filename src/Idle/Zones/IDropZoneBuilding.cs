namespace Quenvar.Idle;

/// <summary>A building that is paid by standing in its zone.</summary>
public interface IDropZoneBuilding : IBuilding
{
    /// <summary>Called when somebody has stood long enough in the zone: time to take money or to show an advertisement.</summary>
    void DropZoneHandle(DropZone dropZone);
}
