using Quenvar.Art.CarWash;

namespace _Game.Scripts;

/// <summary>The better machine, which needs no foam: water alone is enough.</summary>
public sealed class PremiumWashingMachine : WashingArch
{
    protected override IEnumerator Wash()
    {
        User.OnStartedFoamingCar();
        waterProgressUI.SetProgressBar(0);
        waterProgressUI.ShowUI();
        Car.StopDirtParticle();
        yield return Rinse(WetFloor.GroundColour);
    }
}
