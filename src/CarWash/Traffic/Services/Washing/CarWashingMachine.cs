using Quenvar.Art.CarWash;

namespace _Game.Scripts;

/// <summary>The machine that every bay begins with: it foams the car, glides back, and then rinses it.</summary>
public sealed class CarWashingMachine : WashingArch
{
    const float BarSeconds = 0.25f, FoamShare = 0.32f;

    public ProgressUI foamProgressUI = null!;
    public SoundClip? foamSound;

    bool _isFoamed, _isRinsing;

    public event Action? onFoamingCompleted;

    /// <summary>Share of the whole wash that is done, from 0 to 1. Nothing is done while the machine glides back.</summary>
    public override float WorkDoneShare
    {
        get
        {
            if (_isRinsing) return (1 + Progress) / 2;
            return _isFoamed ? 0.5f : Progress / 2;
        }
    }

    protected override IEnumerator Wash()
    {
        _isFoamed = _isRinsing = false;
        User.OnStartedFoamingCar();
        foamProgressUI.SetProgressBar(0);
        foamProgressUI.ShowUI();
        floor.BeginSweep(WetFloor.GroundColour, WetFloor.FoamColour);
        Car.CarTextureHandler.SetFoamed(showsAtOnce: false);
        scrubber.SetFlowing(foams: true, rinses: false);
        PlayLoop(foamSound);
        yield return MoveAlongCar(foamProgressUI, () => floor.FoamAmount = Progress * FoamShare);

        _isFoamed = true;
        machineAudioSource.Stop();
        onFoamingCompleted.Raise();
        User.OnFinishedFoamingCar();
        Car.StopDirtParticle();
        Car.CarTextureHandler.SetFoamed(showsAtOnce: true);
        scrubber.SetFlowing(foams: false, rinses: false);
        yield return GlideBack();

        _isRinsing = true;
        User.OnStartedWateringCar();
        yield return Rinse(WetFloor.FoamColour);
    }

    /// <summary>Wets the floor, which gets clean towards the end.</summary>
    protected override void WetFloorWithWater()
    {
        if (Progress < 0.5f) floor.WaterAmount = Progress * 2 * FoamShare;
        else floor.WaterAmount = floor.FoamAmount = (1 - Progress) * 2 * FoamShare;
    }

    /// <summary>Shows the progress of the water in place of that of the foam, while the machine glides back to the tail.</summary>
    IEnumerator GlideBack()
    {
        waterProgressUI.SetProgressBar(0);
        foamProgressUI.HideUI(onComplete: () => waterProgressUI.ShowUI());
        return TimedMove.Run(BarSeconds * 2, share => SetProgress(1 - Numbers.Smooth(share)));
    }
}
