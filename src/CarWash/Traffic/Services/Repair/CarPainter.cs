using _Game.Scripts.CarWashSystems.CarSystem.CarTypes;

namespace _Game.Scripts;

/// <summary>Paints a car: takes a spray gun along it, and the car shines where that has passed.</summary>
public sealed class CarPainter : CarRepairStage
{
    /// <summary>Seconds of work that painting takes.</summary>
    public float duration = 2;

    /// <summary>The spray gun, with both ends of its way.</summary>
    public SceneObject painter = null!;

    public Vector3 startLocalPos, endLocalPos;
    public ParticleEmitter paintParticle = null!;
    public SoundSource paintSound = null!;

    float _passedSeconds;

    public override void SetCar(RepairCar car)
    {
        base.SetCar(car);
        _passedSeconds = 0;
        painter.LocalPosition = startLocalPos;
        paintParticle.Colour = car.CarTextureHandler.GetPaintColor();
    }

    protected override void OnServiceProcessStart()
    {
        Car.CarTextureHandler.SetCleared(showsAtOnce: false);
        paintParticle.SetFlowing(true);
        paintSound.Play();
    }

    protected override void OnServiceProcessExit()
    {
        paintParticle.SetFlowing(false);
        paintSound.Stop();
    }

    protected override void PreparedZoneTick(float workSeconds)
    {
        _passedSeconds += workSeconds;
        float progress = MathF.Min(1, _passedSeconds / duration);
        float oldPlace = painter.LocalPosition.Z;
        painter.LocalPosition = Vector3.Lerp(startLocalPos, endLocalPos, Eases.At(Ease.InOutSine, progress));
        Car.CarTextureHandler.Brush(oldPlace, painter.LocalPosition.Z);
        SetProgress(progress);
        if (progress < 1) return;
        Car.CarTextureHandler.SetCleared(showsAtOnce: true);
        Car.glitterParticle.Play();
        OnStageCompleted();
    }
}
