/*
 * Sets up the laundry's rewarded timer, current room and scene change button when the scene
 * resolves, and names the event category after the current room.
 */
namespace _Game.Scripts;

/// <summary>Wires the laundry.</summary>
public sealed class LaundrySceneController : SceneController
{
    /// <summary>Where staff is hired.</summary>
    public Popup laundryHRPopup = null!;

    public readonly LaundryRewardedTimerHandler rewardedTimerHandler = new();

    public Popup LaundryHRPopup => laundryHRPopup;

    /// <summary>Follows the room that the player stands in.</summary>
    public override string SceneEventCategory => GameManager.Instance.currentRoom switch
    {
        RoomType.Laundry => "laundry",
        RoomType.Shoe => "shoe",
        RoomType.Self => "self",
        RoomType.UI => "screen",
        _ => "global",
    };

    protected override void Resolve()
    {
        rewardedTimerHandler.Initialize();
        base.Resolve();
        // Until here SceneEventCategory goes by the room set before; from now on it gives
        // "laundry" until the room changes.
        GameManager.Instance.currentRoom = RoomType.Laundry;
        new LaundrySceneChangeButtonHandler().Resolve(this);
    }
}
