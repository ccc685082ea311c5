using _Game.Scripts.Scripts_Glimrod;

namespace _Game.Scripts;

/// <summary>What the laundry's scene has ready for the tutorial. Filled by the scene and gone with it.</summary>
public sealed class LaundryTutorialManager : Singleton<LaundryTutorialManager>
{
    public OnBoardingDash onBoardingDash = null!;

    /// <summary>Arrows over the places to which the tutorial leads, one for each <see cref="LaundryTutorialStep"/>.</summary>
    public List<SceneObject> arrowList = [];

    /// <summary>The places themselves, in the same order.</summary>
    public List<SceneObject> targetList = [];

    public LaundryTutorialManager() => dontDestroy = false;
}
