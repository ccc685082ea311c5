namespace Quenvar.SceneBuilders;

/// <summary>Sets the reach of an offer's zone, which comes to another place each time: what is there then decides how far it reaches.</summary>
sealed class RoamingZoneReach : Component
{
    public BoxCollider zone = null!;
    public List<BoxCollider> triggers = [];

    Vector3 _centre, _size;

    protected override void OnCreate() => (_centre, _size) = (zone.Centre, zone.Size);

    protected override void OnEnable()
    {
        (zone.Centre, zone.Size) = (_centre, _size);
        ZoneReach.Extend(zone, triggers.FindAll(static trigger => trigger.IsActiveAndEnabled));
    }
}
