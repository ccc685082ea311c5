namespace _Game.Scripts;

/// <summary>
/// The repair of a broken self-service machine. Its bay activates it at a breakdown and ticks it every frame;
/// it goes on while somebody works in its zone.
/// </summary>
public sealed class AutoServiceFixer : IZoneResolver
{
    const float OpenSeconds = 0.25f, CloseSeconds = 0.35f, Swings = 8, SwingDegreesPerSecond = 130;

    public float duration = 2;
    public AutoWashingServiceZone autoWashingRepairZone = null!;
    public ProgressUI progressUI = null!;

    /// <summary>The wrench, which turns to and fro while somebody works.</summary>
    public SceneObject wrenchModel = null!;

    public SoundSource audioSource = null!;

    AutoWashingService _autoWashingService = null!;
    float _fixSeconds;
    bool _isStageCompleted = true, _isWorking;

    public void ResolveDependencies(AutoWashingService service)
    {
        _autoWashingService = service;
        wrenchModel.Active = false;
        autoWashingRepairZone.ResolveDependencies(this);
        autoWashingRepairZone.OnRepairStageTrigger += StartWork;
        autoWashingRepairZone.OnTriggerInterrupted += StopWork;
    }

    public void Activate()
    {
        _isStageCompleted = false;
        _fixSeconds = 0;
        progressUI.SetProgressBar(0);
        progressUI.ShowUI();
        autoWashingRepairZone.TweenOpen();
    }

    public void Tick()
    {
        if (!_isWorking) return;
        var engineer = autoWashingRepairZone.CurrentEngineer!;
        engineer.FixFeedback();
        float workSeconds = Clock.Delta * engineer.FixPower;
        _fixSeconds += workSeconds;
        float progress = _fixSeconds / duration;
        progressUI.SetProgressBar(progress);
        float swing = 0.5f - MathF.Abs(Swings * progress % 2 - 1); // from -0.5 to 0.5 and back
        wrenchModel.LocalEulerAngles += new Vector3(0, 0, swing * SwingDegreesPerSecond * workSeconds);
        if (progress >= 1) OnStageCompleted();
    }

    void OnStageCompleted()
    {
        _isStageCompleted = true;
        StopWork();
        progressUI.HideUI();
        autoWashingRepairZone.OnTaskCompleted();
        autoWashingRepairZone.TweenClosed();
        _autoWashingService.OnMachineRepaired();
    }

    void StartWork()
    {
        if (_isStageCompleted || _isWorking) return;
        _isWorking = true;
        Tweens.Kill(wrenchModel);
        wrenchModel.Active = true;
        wrenchModel.ScaleTo(1, OpenSeconds).From(Vector3.Zero).Ease(Ease.OutBack);
        audioSource.Play();
    }

    /// <summary>Called when whoever worked has gone. What has been done stays done.</summary>
    void StopWork()
    {
        if (!_isWorking) return;
        _isWorking = false;
        audioSource.Stop();
        wrenchModel.PopOut(CloseSeconds);
    }
}
