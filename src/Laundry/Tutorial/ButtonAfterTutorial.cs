using _Game.Scripts.Carpet;
using PlovikStudio.ArcadeIdleSystem.Tutorial;

namespace Quenvar.Laundry;

/// <summary>
/// Keeps a button of the heads-up display closed until the player has learnt the laundry; then it pops up. Sits on what holds the button.
/// </summary>
public sealed class ButtonAfterTutorial : Component
{
    public ButtonActivator activator = null!;

    protected override void OnCreate()
    {
        if (PersistManager.Instance.IsOnboardingDone) return;
        activator.CloseButton();
        Tutorial.onLaundryBoardingDone += Open;
    }

    protected override void OnDestroy() => Tutorial.onLaundryBoardingDone -= Open;

    void Open()
    {
        Tutorial.onLaundryBoardingDone -= Open;
        if (activator) activator.OpenButton();
    }
}
