using PlovikStudio.Managers;
using PlovikStudio.Managers.Scene;
using PlovikStudio.Utilities;

namespace _Game.Scripts;

/// <summary>
/// Where every feature reports what the player did. Created in the splash scene, because start-up needs it before the other managers are
/// there; it survives the loads.
/// </summary>
public sealed partial class AnalyticsManager : Singleton<AnalyticsManager>
{
    /// <summary>The player takes part in a tournament, which marks the names of events.</summary>
    public bool isJoinedToTournament;

    public EventPusher EventPusher { get; } = new();

    public void ResolveDependencies() => EventPusher.ResolveDependencies();

    /// <summary>Sends a key with parameters to the analytics suite, unless told otherwise, and the key alone as a design event.</summary>
    public void SendEvent(string key, Dictionary<string, object?>? parameters = null, bool isSuiteEvent = true, bool isItemNameInKey = false)
    {
        if (isSuiteEvent) EventPusher.PushFirebaseEvent(key, parameters ?? []);
        if (isJoinedToTournament) key = $"t{GameManager.configs.tournamentId}:{key}";
        if (isItemNameInKey && parameters != null && parameters.TryGetValue("item_name", out var item)) key += $":{item}";
        EventPusher.PushGAEvent(key);
    }

    /// <summary>The player has learnt a business.</summary>
    public void SendTutorialDoneEvent(SceneType scene) =>
        EventPusher.PushFirebaseEvent(scene == SceneType.Carpet ? "c_tutorial_done" : "tutorial_done");

    /// <summary>Reports that a save had to be repaired.</summary>
    public void SendBugFixEvent(string itemName) => SendEvent("bug_fix", new() { ["item_name"] = itemName });
}
