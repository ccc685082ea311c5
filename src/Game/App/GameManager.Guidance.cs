using _Game.Scripts;

namespace PlovikStudio.Managers;

public sealed partial class GameManager
{
    /// <summary>At the player's feet; turns to where to go.</summary>
    public ArrowLooker arrowLooker = null!;

    /// <summary>The same on the screen.</summary>
    public WorldToCanvasTutorialArrow worldToCanvasTutorialArrow = null!;
}
