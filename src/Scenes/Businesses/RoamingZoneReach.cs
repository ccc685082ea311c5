namespace Quenvar.SceneBuilders;

/// <summary>Sets the reach of an offer's sign, which comes and goes, often to another place: what is there then decides how far it reaches.</summary>
sealed class RoamingZoneReach : Component
{
    public FloorPlace place = null!;
    public List<FloorPlace> others = [];

    Vector3 _centre, _size;

    protected override void OnCreate() => (_centre, _size) = (place.Trigger.Centre, place.Trigger.Size);

    protected override void OnEnable()
    {
        (place.Trigger.Centre, place.Trigger.Size) = (_centre, _size);
        ZoneReach.Extend(place, others.FindAll(static other => other.Trigger.IsActiveAndEnabled));
    }
}
