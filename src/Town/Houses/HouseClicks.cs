namespace Quenvar.Town;

/// <summary>
/// Sends the player to the door of the house on which he clicks, or to the price beside it while it is for sale. Lives on the map and looks every
/// frame.
/// </summary>
public sealed class HouseClicks : Component
{
    /// <summary>How far the pointer may move during a click, in units of the interface. Whoever moves it farther meant to steer.</summary>
    const float Slip = 15;

    /// <summary>Size of a house for clicks, and the height of its middle: about as much as one sees of it.</summary>
    const float Radius = 4.2f, Middle = 2.6f;

    /// <summary>Size of the sign before a house, on which one may click as well.</summary>
    const float SignRadius = 1.4f;

    /// <summary>Most units between the door of a house and its price.</summary>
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
