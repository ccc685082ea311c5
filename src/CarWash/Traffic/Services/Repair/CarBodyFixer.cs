using _Game.Scripts.CarWashSystems.CarSystem.CarTypes;

namespace _Game.Scripts;

/// <summary>Beats the dents out of bonnet, bumper, roof and right door, one after the other.</summary>
public sealed class CarBodyFixer : CarRepairStage
{
    /// <summary>Numbers of the dents in the order in which they are beaten out.</summary>
    static readonly int[] DentOrder = [0, 2, 1, 3];

    /// <summary>Seconds of work for each dent.</summary>
    public float duration = 0.6f;

    public SoundSource fixSound = null!;
    public ParticleEmitter fixParticle = null!;

    float _passedSeconds;

    public override void SetCar(RepairCar car)
    {
        base.SetCar(car);
        _passedSeconds = 0;
    }

    protected override void OnServiceProcessStart()
    {
        fixSound.Play();
        fixParticle.Play();
    }

    protected override void OnServiceProcessExit()
    {
        fixSound.Stop();
        fixParticle.Stop();
    }

    protected override void PreparedZoneTick(float workSeconds)
    {
        int part = (int)(_passedSeconds / duration);
        _passedSeconds = MathF.Min(_passedSeconds + workSeconds, (part + 1) * duration);
        Car.carView.SetDent(DentOrder[part], Eases.At(Ease.OutBack, part + 1 - _passedSeconds / duration));
        float progress = _passedSeconds / duration / DentOrder.Length;
        SetProgress(progress);
        if (progress < 1) return;
        Car.smokeParticle.Stop();
        OnStageCompleted();
    }
}
