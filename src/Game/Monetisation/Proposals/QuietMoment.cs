using PlovikStudio.Managers;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>Whether something may open by itself: no window is open, no camera shows anything and no doors are shut.</summary>
public static class QuietMoment
{
    public static bool IsNow =>
        SceneController.Instance && !SceneManager.Instance.isSceneChanging && !Ui.HasWindow && !GameManager.Instance.CameraHandler.IsShowing;
}
