namespace Quenvar.Town;

/// <summary>
/// Sends the player to the door of the house on which he clicks. While it is for sale he stops beside its price, where a look costs nothing; only
/// another click leads him onto the sign, and only if he can pay all of it. Sits on the town's root and looks every frame.
/// </summary>
public sealed class HouseClicks : Component
{
    /// <summary>How far the pointer may move during a click, in units of the interface. Whoever moves it farther meant to steer.</summary>
    const float MaxPointerDistance = 15;

    /// <summary>Size of a house for clicks, and the height of its middle: about as much as one sees of it.</summary>
    const float HouseRadius = 4.2f, HouseMiddleHeight = 2.6f;

    /// <summary>Size of the sign before a house, on which one may click as well.</summary>
    const float SignRadius = 1.4f;

    /// <summary>Most units between the door of a house and its price.</summary>
    const float PriceReach = 4;

    /// <summary>Distance to the ground on which one pays, for whoever only reads the price, and how much farther he may stand.</summary>
    const float ReadingDistance = 0.35f, ReadingTolerance = 0.5f;

    public List<(Vector3 House, Vector3 Door)> places = [];
    public PlayerMovement player = null!;

    Vector2 _pressedPlace;

    protected override void OnFrame()
    {
        if (Input.IsPointerPressed) _pressedPlace = Input.PointerPosition;
        if (!Input.IsPointerReleased || Input.IsPointerTaken || Ui.HasWindow || !InputManager.Instance.IsPlayerFree) return;
        if (Vector2.Distance(_pressedPlace, Input.PointerPosition) <= MaxPointerDistance * Screen.Scale) WalkToHouseAt(_pressedPlace);
    }

    void WalkToHouseAt(Vector2 screenPlace)
    {
        var (eye, direction) = CameraRig.ScreenToRay(screenPlace);
        foreach (var (house, door) in places)
        {
            var zone = FindPrice(door);
            var sign = zone ? zone.Position : door;
            var houseMiddle = house + Vector3.UnitY * HouseMiddleHeight;
            if (!IsHit(houseMiddle, HouseRadius) && !IsHit(sign, SignRadius)) continue;
            player.WalkTo(zone ? ChooseGoalAt(zone) : door);
        }

        bool IsHit(Vector3 middle, float radius) => Vector3.Cross(direction.Normalised(), middle - eye).Length() < radius;
    }

    /// <summary>The near left corner of a price, where one covers nothing of it; for whoever has read it and can pay, the sign itself.</summary>
    Vector3 ChooseGoalAt(Zone price)
    {
        var aside = (price.Find<BoxCollider>()!.Bounds.Min - new Vector3(ReadingDistance, 0, ReadingDistance)) with { Y = price.Position.Y };
        float readingRadius = Vector3.Distance(price.Position, aside) + ReadingTolerance;
        bool hasRead = Vector3.Distance(price.Position, player.Position) < readingRadius;
        return hasRead && price is IForSale { CanPay: true } ? price.Position : aside;
    }

    /// <summary>Where a house is paid; null if it isn't for sale.</summary>
    public static Zone? FindPrice(Vector3 door) =>
        Scenes.FindAll<Zone>().Find(zone => zone is IForSale { Price: not null } && Vector3.Distance(zone.Position, door) < PriceReach);
}
