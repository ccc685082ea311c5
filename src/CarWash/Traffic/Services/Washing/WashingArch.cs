using _Game.Scripts.CarWashSystems.CarSystem.CarTypes;
using Quenvar.Art.CarWash;

namespace Quenvar.CarWash;

/// <summary>
/// An arch of brushes that its washer pushes along a car, from the tail to the nose. Its bay opens it for a car and runs the wash; the car changes
/// its looks exactly where the arch has passed.
/// </summary>
public abstract class WashingArch
{
    const float OpenSeconds = 0.35f, SlowFromShare = 0.75f, SlowSpeedScale = 0.35f, PushSpeedScale = 0.1f, WetShare = 0.32f;

    /// <summary>The gantry moves along the car, and the machine hangs on it. The washer rides on the machine.</summary>
    public SceneObject step = null!, machineTransform = null!;

    /// <summary>The arch itself, which stays in the bay while no car is there.</summary>
    public SceneObject arch = null!;

    /// <summary>Places of the gantry at the start and at the end of its way, seen from the bay.</summary>
    public Vector3 startPlace, endPlace;

    /// <summary>How soon the machine follows its washer; more is sooner.</summary>
    public float damping = 6;

    public ScrubberParts scrubber = null!;
    public WetFloor floor = null!;
    public ProgressUI waterProgressUI = null!;
    public SoundSource machineAudioSource = null!;
    public SoundClip? waterSound;
    public WashingProcessSign washingProcessSign = null!;

    float _currentSpeed;

    public SceneObject MachineTransform => machineTransform;

    /// <summary>Whether the machine is there for the car that stands on the bay.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>Whether a wash is under way.</summary>
    public bool IsActive { get; private set; }

    /// <summary>Share of the whole wash that is done, from 0 to 1.</summary>
    public virtual float WorkDoneShare => Progress;

    protected float Progress { get; private set; }
    protected ICarWashingMachineUser User { get; private set; } = null!;
    protected BasicCar Car { get; private set; } = null!;

    public void ActivateWashing(CarWashingService bay, ICarWashingMachineUser user, BasicCar car)
    {
        User = user;
        Car = car;
        IsActive = true;
        SetProgress(0);
        floor.Clear();
        washingProcessSign.TweenOpen();
        bay.StartRoutine(RunWash(bay));
    }

    public void TweenOpen()
    {
        IsOpen = true;
        SetProgress(0);
        Tweens.Kill(step);
        step.Active = true;
        step.ScaleTo(1, OpenSeconds).From(Vector3.Zero).Ease(Ease.OutBack);
    }

    public void TweenClosed()
    {
        IsOpen = false;
        Tweens.Kill(step);
        step.ScaleTo(0, OpenSeconds).Ease(Ease.InBack).OnComplete(() => step.Active = false);
    }

    /// <summary>Runs the wash up to the moment at which the car shines.</summary>
    protected abstract IEnumerator Wash();

    /// <summary>Takes the machine along the car once, at the pace of its washer.</summary>
    protected IEnumerator MoveAlongCar(ProgressUI bar, Action onMoved)
    {
        _currentSpeed = 0;
        while (true)
        {
            Advance();
            bar.SetProgressBar(Progress);
            onMoved();
            if (Progress >= 1) yield break;
            yield return null;
        }
    }

    /// <summary>Takes the machine along the car with water, which makes the car clean.</summary>
    protected IEnumerator Rinse(Rgba oldFloorColour)
    {
        floor.BeginSweep(oldFloorColour, WetFloor.WaterColour);
        Car.CarTextureHandler.SetCleared(showsAtOnce: false);
        scrubber.SetFlowing(foams: false, rinses: true);
        PlayLoop(waterSound);
        yield return MoveAlongCar(waterProgressUI, WetFloorWithWater);
        machineAudioSource.Stop();
        scrubber.SetFlowing(foams: false, rinses: false);
        Car.CarTextureHandler.SetCleared(showsAtOnce: true);
    }

    protected virtual void WetFloorWithWater() => floor.WaterAmount = Progress * WetShare;

    protected void PlayLoop(SoundClip? clip)
    {
        machineAudioSource.Clip = clip;
        machineAudioSource.Play();
    }

    /// <summary>Moves the machine without touching the car.</summary>
    protected void SetProgress(float progress)
    {
        Progress = progress;
        step.LocalPosition = Vector3.Lerp(startPlace, endPlace, progress);
    }

    IEnumerator RunWash(CarWashingService bay)
    {
        yield return Wash();
        IsActive = false;
        User.OnFinishedWateringCar();
        bay.CompleteCarService();
        waterProgressUI.HideUI();
        floor.BeginDrying();
        washingProcessSign.TweenClose();
        TweenClosed();
    }

    void Advance()
    {
        float targetSpeed = User.RequestUsageTick() ? User.MaxCleaningSpeed * PushSpeedScale : 0;
        if (Progress > SlowFromShare)
        {
            float slowing = (Progress - SlowFromShare) / (1 - SlowFromShare);
            targetSpeed = Numbers.Lerp(targetSpeed, targetSpeed * SlowSpeedScale, slowing);
        }
        _currentSpeed = Numbers.Lerp(_currentSpeed, targetSpeed, damping * Clock.Delta);
        float oldPlace = step.LocalPosition.Z;
        SetProgress(MathF.Min(1, Progress + Clock.Delta * _currentSpeed));
        floor.SweptShare = Progress;
        if (step.LocalPosition.Z > oldPlace) Car.CarTextureHandler.Brush(oldPlace, step.LocalPosition.Z);
    }
}
