using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Tutorial;
using PlovikStudio.Managers;
using Quenvar.Engine;
using Quenvar.Gallery;

namespace Quenvar.Tests.Guidance;

public sealed class GuideTests
{
    [Fact]
    public void Debug()
    {
        using var world = new HeadlessWorld();
        var close = GuideRoom.Open(true);
        world.RunUntil(() => { var t = Scenes.FindFirst<Tutorial>(); return t && t.tutorialIsActive; }, 20);
        world.Run(0.2f);
        var it = Scenes.FindFirst<Tutorial>()!;
        var line = it.onBoardingDash!;
        Assert.Fail($"{line.sfObject.ActiveInScene} {line.lineRenderer.IsOn} {line.lineRenderer.From} {line.lineRenderer.To} {line.lineRenderer.Repeats} {line.lineRenderer.Offset}; {it.arrowLooker.IsOn} {it.arrowLooker.target} {it.arrowLooker.arrowModel.ActiveInScene} {it.arrowLooker.arrowModel.Position} {GameManager.Instance.PlayerTransform.Position}");
    }
}
