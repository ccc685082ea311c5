/*
 * Builds three scripts for the town: its houses on sale and opened, a click on each plot, and the
 * player placed in the taxi's way. The helpers change settings or buildings first and the scene
 * after that, so that the next scene starts with them.
 */
using _Game.Scripts.CarWashSystems.CarwashSceneChangeSystem;
using static Quenvar.Playthrough.ScriptSteps;

namespace Quenvar.Playthrough;

/// <summary>The town's houses and its taxi.</summary>
static class TownScripts
{
    public static ScriptBot SellHouses() => new(5,
        _ => SellCarpets(isFree: false), LookOn, GoTo(SceneType.Laundry), _ => SellCarpets(isFree: true), LookOn,
        _ => OpenHouses(), GoTo(SceneType.SceneSelection), LookOn);

    public static ScriptBot ClickOnHouses() => new(2,
        [GoTo(SceneType.SceneSelection), LookOn, LookOn, .. TownPlan.Plots.Reverse().Select(plot => ClickOn(plot.Place)), LookOn]);

    public static ScriptBot StopTaxi() => new(2,
        GoTo(SceneType.SceneSelection), LookOn, LookOn,
        _ => GameManager.Instance.playerMovement.agent.PlaceAt(Businesses.Town.Origin + new Vector3(7.5f, 0, -16.8f)));

    static void SellCarpets(bool isFree)
    {
        LaundryRemoteConfig.Current.CarpetRoomOpeningCondition = new() { isFree = isFree };
        // Switches on the entries map_carpet_money and map_carwash_money.
        foreach (string shop in new[] { "carpet", "carwash" }) LaundryRemoteConfig.Current.oneTimePrizeConfigs[$"map_{shop}_money"].isActive = true;
        SceneManager.Instance.ChangeScene(SceneType.SceneSelection);
    }

    static void OpenHouses()
    {
        // Both buildings are looked up in the current scene, so this has to run in town; it leaves
        // for the laundry, and the script then comes back.
        Scenes.FindFirst<CarwashBuilding>(includesInactive: true)!.SetUnlocked();
        Scenes.FindFirst<PetGroomingBuilding>()!.SetUnlocked();
        SceneManager.Instance.ChangeScene(SceneType.Laundry);
    }

    /// <param name="place">Seen from the town's origin.</param>
    static Action<PlayerHands> ClickOn(Vector3 place) => hands =>
    {
        // Worked out when the step runs and not when the script is built, so the camera's position
        // at that moment counts.
        var seen = CameraRig.WorldToScreen(Businesses.Town.Origin + place);
        hands.Tap(new Vector2(seen.X, seen.Y));
    };
}
