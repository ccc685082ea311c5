using PlovikStudio.Managers;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>Whether something may open by itself: the player may walk, no window is open, nothing is shown to him and no lesson goes on.</summary>
public static class QuietMoment
{
    public static bool IsNow =>
        SceneController.Instance && !SceneManager.Instance.isSceneChanging && !Ui.HasWindow && !GameManager.Instance.CameraHandler.IsShowing
        && InputManager.Instance.IsPlayerFree && !(EasyTutorial.Instance && EasyTutorial.Instance.IsTeaching);
}
