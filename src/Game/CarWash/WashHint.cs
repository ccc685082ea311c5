using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>Says what to hold while the player stands on a machine and does nothing. Lives on the screen of the car wash.</summary>
public sealed class WashHint : Component
{
    const float Patience = 0.6f, FadeSpeed = 5;

    public UiGroup hint = null!;

    float _idle;

    protected override void OnFrame()
    {
        bool isIdle = CarWashSceneController.Current.GetPlayerBrain<CarwashPlayerBrain>().IsWashing && !Input.UseHeld;
        _idle = isIdle ? _idle + Clock.Delta : 0;
        hint.Alpha = Numbers.MoveTowards(hint.Alpha, _idle > Patience ? 1 : 0, Clock.Delta * FadeSpeed);
    }
}
