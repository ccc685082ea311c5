using _Game.Scripts.Scripts_Glimrod;

namespace _Game.Scripts;

/// <summary>What the laundry's scene has ready for the tutorial. Filled by the scene and gone with it.</summary>
public sealed class LaundryTutorialManager : Singleton<LaundryTutorialManager>
{
    public OnBoardingDash onBoardingDash = null!;

    /// <summary>Arrows over the targets of the tutorial, in the same order as <see cref="targetList"/>.</summary>
    public List<SceneObject> arrowList = [];

    /// <summary>Where the tutorial leads: basket, machine input, machine output, rail entry, cash desk.</summary>
    public List<SceneObject> targetList = [];

    public LaundryTutorialManager() => dontDestroy = false;
}
