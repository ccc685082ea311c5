namespace Quenvar.SceneBuilders;

/// <summary>
/// A place on the floor where people stand for something: a sign, at which they pay or open a window, whatever they work with there, or a doorway.
/// Nobody shall be at a sign and at another place at once.
/// </summary>
/// <param name="Trigger">What notices whoever stands there.</param>
/// <param name="Sign">Name of the sign; null where one works or comes in.</param>
/// <param name="Owner">The building that the place belongs to, if any.</param>
sealed record FloorPlace(BoxCollider Trigger, ZoneName? Sign, Building? Owner)
{
    /// <summary>Ground in square units that two places may share: less than a body takes, so that nobody stands there by chance.</summary>
    public const float MaxSharedGround = 0.28f;

    /// <summary>Distance from where people stand to what they touch, with the body and with both hands.</summary>
    public const float BodyReach = 0.3f;
    const float ArmReach = 0.55f;

    /// <summary>Whether the place is where its offer appears, which is somewhere else each time.</summary>
    public bool Roams => Trigger.FindInParents<RewardOfferManager>() || Trigger.Find<IRewardedZone>().IsAlive();

    /// <summary>Whether the place is a mat on which a machine waits.</summary>
    public bool IsStand => Trigger.Find<StandZone>();

    /// <summary>Where what is offered stands, seen from its sign; nowhere else than the sign of what isn't offered.</summary>
    public Vector3 OfferedPlace => RewardOfferProps.FindStandPlace(Trigger.FindInParents<RewardPopupZone>());

    float Reach => Trigger.FindInParents<Storage>() ? ArmReach : BodyReach;

    /// <summary>Finds all places of a business, whether they are there already or not.</summary>
    public static List<FloorPlace> FindAll(SceneObject root)
    {
        var signs = new Dictionary<BoxCollider, ZoneName>();
        foreach (var name in root.FindAllInChildren<ZoneName>(includesInactive: true))
        {
            var trigger = name.FindInParents<BoxCollider>();
            if (trigger && trigger.Find<Zone>()) signs[trigger] = name;
        }
        var places = new List<FloorPlace>();
        foreach (var box in root.FindAllInChildren<BoxCollider>(includesInactive: true))
            if (box.IsTrigger && (IsInUse(box.Find<Zone>()) || IsForPlayer(box.FindInParents<Storage>()) || box.Find<Doorway>()))
                places.Add(new(box, signs.GetValueOrDefault(box), box.FindInParents<Building>()));
        return places;
    }

    /// <summary>
    /// Whether the other place can be there at the same time. The sign that sells a building is gone before anything comes that is bought later, and
    /// of two signs on one spot there is only ever one.
    /// </summary>
    public bool CanMeet(FloorPlace other) => !IsGoneBefore(other) && !other.IsGoneBefore(this) && !TakesTurnsWith(other);

    /// <summary>The ground on which somebody is at both places, if this one took the given box. One without size if there is none.</summary>
    public Box FindSharedGround(in Box ground, FloorPlace other)
    {
        var (mine, others) = (new Vector3(Reach, 0, Reach), new Vector3(other.Reach, 0, other.Reach));
        var bounds = other.Trigger.Bounds;
        var min = Vector3.Max(ground.Min - mine, bounds.Min - others);
        return new(min, Vector3.Max(min, Vector3.Min(ground.Max + mine, bounds.Max + others)));
    }

    /// <summary>Whether one stands in a zone to do something, not only to read what it says.</summary>
    static bool IsInUse(Zone? zone) => zone && zone is not MockupZone;

    /// <summary>Whether the player deals with a storage. Money comes to him in passing, he never has to stand there.</summary>
    static bool IsForPlayer(Storage? storage) => storage
        && storage is not CurrencyStorage
        && !storage.isCashDesk && !storage.isSelfMachine
        && !storage.unAcceptableCharacterTypes.Contains(CharacterType.Player);

    bool TakesTurnsWith(FloorPlace other) => Sign && other.Sign && !Roams && !other.Roams && Trigger.Position == other.Trigger.Position;

    bool IsGoneBefore(FloorPlace other) =>
        Owner && other.Owner && Trigger.Find<DropZone>() && other != this && BuildingOrder.FindEarlier(other.Owner).Contains(Owner);
}
