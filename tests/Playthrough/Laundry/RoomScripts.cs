/*
 * Scripts that show rooms being offered and unlocked. The player is put in place through his agent
 * instead of walking there, so a script is only a short list of steps.
 */
using static Quenvar.Playthrough.ScriptSteps;

namespace Quenvar.Playthrough;

/// <summary>How the rooms beside the laundry open.</summary>
static class RoomScripts
{
    static readonly BuildingItem[] Rooms =
        [Buildings.SelfService, Buildings.ShoeRoom, Buildings.ShoeExpansion, Buildings.LaundryExpansion, Buildings.Lounge];

    public static ScriptBot OpenShoeRoom() => new(0.5f,
        _ => GameManager.Instance.playerMovement.agent.PlaceAt(new(-6, 0, -4.2f)), Unlock(Buildings.ShoeRoom));

    /// <summary>
    /// Each room gives three steps, so the five rooms make fifteen, played room by room in the
    /// order of Rooms.
    /// </summary>
    public static ScriptBot DrawCurtains() => new(2.5f,
        [.. Rooms.SelectMany(static room => (Action<PlayerHands>[])[StandBefore(room), Unlock(room), LookOn])]);

    public static ScriptBot ReadCurtain() => new(2.5f,
        Unlock(Buildings.LaundryExpansion), LookOn, StandBefore(Buildings.Lounge), LookOn, LookOn,
        StandBefore(Buildings.LaundryExpansion), LookOn);

    public static ScriptBot OfferLounge() => new(1, Unlock(Buildings.LaundryExpansion), _ => CurrentScene.Find(Buildings.Lounge).MakeAvailable());

    /// <summary>
    /// The room is looked up when the step runs, not when the script is put together.
    /// </summary>
    static Action<PlayerHands> StandBefore(BuildingItem room) =>
        _ => GameManager.Instance.playerMovement.agent.PlaceAt(CurrentScene.Find(room).dropZone!.Position);
}
