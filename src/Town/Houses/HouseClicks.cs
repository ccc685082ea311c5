namespace _Game.Scripts;

/// <summary>
/// Sends the player to the door of the house on which he clicks, or to the price beside it while it is for sale. Lives on the map and looks every
/// frame.
/// </summary>
public sealed class HouseClicks : Component
{
    /// <summary>Whoever moves the pointer farther meant to steer; in units of the interface.</summary>
    const float Slip = 15;

    /// <summary>About as much of a house as one sees.</summary>
    const float Radius = 4.2f, Middle = 2.6f;

    /// <summary>Of the sign before a house, on which one may click as well.</summary>
    const float SignRadius = 1.4f;

    /// <summary>No price stands farther from the door of its house.</summary>
    const float Beside = 4;

    public List<(Vector3 House, Vector3 Door)> places = [];

    Vector2 _pressed;

    protected override void OnFrame()
    {
        if (Input.HasPointerBegun) _pressed = Input.PointerPosition;
        if (!Input.HasPointerEnded || Input.IsPointerTaken || Ui.HasWindow || !InputManager.Instance.IsPlayerFree) return;
        if (Vector2.Distance(_pressed, Input.PointerPosition) > Slip * Screen.Scale) return;
        var (eye, way) = CameraRig.ScreenRay(_pressed);
        foreach (var (house, door) in places)
        {
            var sign = FindPrice(door) ?? door;
            if (IsHit(house + Vector3.UnitY * Middle, Radius) || IsHit(sign, SignRadius)) PlayerMovement.Current.WalkTo(sign);
        }

        bool IsHit(Vector3 middle, float radius) => Vector3.Cross(way.Normalized(), middle - eye).Length() < radius;
    }

    static Vector3? FindPrice(Vector3 door)
    {
        var price = Scenes.FindAll<Zone>().Find(zone => zone is IForSale { Price: not null } && Vector3.Distance(zone.Position, door) < Beside);
        return price ? price.Position : null;
    }
}
