namespace _Game.Scripts.BuildingSystem;

/// <summary>
/// The floor of a changing room: whoever stands there opens the wardrobe.
/// He is back there when he leaves it, so the room waits until he has walked out.
/// </summary>
public sealed class DressingRoomZone : SnapZone<DressingRoom>
{
    DressingRoom _dressingRoom = null!;
    bool _waitsForLeaving;

    public void OpenPopup() => _dressingRoom.OpenPopup();

    protected override void Resolve(DressingRoom resolver) => _dressingRoom = resolver;

    protected override void OnZoneWaitComplete()
    {
        _waitsForLeaving = true;
        canSnap = false;
        OpenPopup();
    }

    protected override void OnTriggerStay(Collider other)
    {
        if (!_waitsForLeaving) base.OnTriggerStay(other);
    }

    /// <summary>Notes that the player has walked out. Going into the wardrobe, where nothing feels him, is no leaving.</summary>
    protected override void OnTriggerExit(Collider other)
    {
        base.OnTriggerExit(other);
        _waitsForLeaving = false;
        canSnap = true;
    }
}
