/*
 * Runs a bot through three visits to the carpet shop, with a walk to town after the first and the
 * second: it buys rooms, then starts work on carpets, and at last looks at what has become of
 * them. Create sets the order, and the steps build on each other, as Work needs the stations that
 * Buy has opened and BeginWork has loaded.
 */
using _Game.Scripts.Carpet;
using static Quenvar.Playthrough.ScriptSteps;

namespace Quenvar.Playthrough;

/// <summary>Leaves carpets in all states of the work, walks to town, and finds them again.</summary>
static class CarpetReturnScript
{
    static readonly BuildingItem[] Bought =
    [
        Buildings.CarpetArea1, Buildings.CarpetArea2, Buildings.CarpetArea3, Buildings.VipArea,
        Buildings.UpgradeRoom, Buildings.BugRoom, Buildings.RepairRoom,
    ];

    public static ScriptBot Create() => new(2,
        GoTo(SceneType.Carpet), LookOn, _ => Buy(), GoTo(SceneType.SceneSelection), LookOn, GoTo(SceneType.Carpet), LookOn,
        _ => BeginWork(), LookOn, _ => Work(), GoTo(SceneType.SceneSelection), LookOn, GoTo(SceneType.Carpet), LookOn, LookOn,
        _ => StandAt(new(0, 0, 9)), LookOn, LookOn);

    static void Buy()
    {
        Scenes.FindFirst<CarpetTutorial>()!.IsTutorialCompleted = true;
        CurrentScene.Unlock(Bought);
    }

    static void BeginWork()
    {
        // Rooms in the list that are no CarpetArea fail the pattern and are passed over, as are
        // stations that already hold a carpet.
        foreach (var item in Bought)
            if (CurrentScene.Find(item) is CarpetArea { hasCarpet: false } station) station.PreLoadCarpet();
        // The bug and repair stations are items of their own beside the rooms in Bought, so the
        // loop doesn't reach them.
        if (CurrentScene.Find(Buildings.BugArea) is BugCarpetArea { hasCarpet: false } bugs) bugs.PreLoadCarpet();
        if (CurrentScene.Find(Buildings.RepairArea) is RepairCarpetArea { hasCarpet: false } torn) torn.PreLoadCarpet();
    }

    /// <summary>Foams one half and one whole carpet, gets one ready, and sprays the bugs' for 42 % of the time.</summary>
    static void Work()
    {
        CarpetBrush.StrokeFromLeft((CarpetStation)CurrentScene.Find(Buildings.CarpetArea1), 0.5f);
        CarpetBrush.StrokeFromLeft((CarpetStation)CurrentScene.Find(Buildings.CarpetArea2), 1);
        ((CarpetStation)CurrentScene.Find(Buildings.CarpetArea3)).OnCleaningFinished();
        foreach (var bug in Scenes.FindAll<Bug>()) bug.OnVacuumEnd();
        var sprayed = (BugCarpetArea)CurrentScene.Find(Buildings.BugArea);
        // Set before Spray is called: a duration of 10 would start it at 4.2.
        sprayed.currentSprayTime = LaundryRemoteConfig.Current.carpetSprayDuration * 0.42f;
        sprayed.Spray();
        StandAt(new(0, 0, 2));
    }

    static void StandAt(Vector3 place) => GameManager.Instance.playerMovement.agent.PlaceAt(Businesses.Carpet.Origin + place);
}
