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
    public ParticleBurst fixParticle = null!;

    float _passedTime;

    public override void SetCar(RepairCar car)
    {
        base.SetCar(car);
        _passedTime = 0;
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

    protected override void PreparedZoneTick(float work)
    {
        int part = (int)(_passedTime / duration);
        _passedTime = MathF.Min(_passedTime + work, (part + 1) * duration);
        Car.look.Dent(DentOrder[part], Eases.At(Ease.OutBack, part + 1 - _passedTime / duration));
        float progress = _passedTime / duration / DentOrder.Length;
        SetProgress(progress);
        if (progress < 1) return;
        Car.smokeParticle.Stop();
        OnStageCompleted();
    }
}
