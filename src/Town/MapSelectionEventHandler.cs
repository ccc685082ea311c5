/*
 * Waits until the carpet house is unlocked, then reports both houses as shown and listens for the
 * one the player enters. Before that, entering either sends nothing.
 */
namespace _Game.Scripts;

/// <summary>Tells analytics which way the player takes in town, once he has a choice. Stands in the town's scene.</summary>
public sealed class MapSelectionEventHandler : Component
{
    static readonly Wait SettlingWait = Wait.RealSeconds(0.1f);

    public SceneBuilding carpet = null!, laundry = null!;

    protected override void OnEnable() => StartRoutine(Watch());

    protected override void OnDisable()
    {
        // Removing a handler that was never added does nothing, so this also works while the
        // carpet house is still locked.
        carpet.onSceneZoneComplete -= OnCarpetChosen;
        laundry.onSceneZoneComplete -= OnLaundryChosen;
    }

    IEnumerator Watch()
    {
        yield return SettlingWait;
        if (carpet.IsUnlocked) OnCarpetOpen();
        else carpet.onUnlocked.Add(OnCarpetOpen);
    }

    void OnCarpetOpen()
    {
        Send("carpet", EventOutcome.Show);
        Send("laundry", EventOutcome.Show);
        carpet.onSceneZoneComplete += OnCarpetChosen;
        laundry.onSceneZoneComplete += OnLaundryChosen;
    }

    static void OnCarpetChosen() => Send("carpet", EventOutcome.No_Level);

    static void OnLaundryChosen() => Send("laundry", EventOutcome.No_Level);

    /// <summary>
    /// The outcome ends up in the event's name: carpet with Show becomes
    /// map:carpet:enter:other:show.
    /// </summary>
    static void Send(string scene, EventOutcome outcome) => AnalyticsManager.Instance.SendSceneSelectionEvent(scene, outcome);
}
