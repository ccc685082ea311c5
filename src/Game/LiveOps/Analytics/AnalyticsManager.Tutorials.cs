using PlovikStudio.Managers.Scene;

namespace _Game.Scripts;

public sealed partial class AnalyticsManager
{
    /// <summary>The player has learnt a business.</summary>
    public void SendTutorialDoneEvent(SceneType scene) =>
        EventPusher.PushFirebaseEvent(scene == SceneType.Carpet ? "c_tutorial_done" : "tutorial_done");
}
