namespace _Game.Scripts;

/// <summary>Clicks and vibrations for every feature that asks, as far as the player's settings allow. Lives in the managers scene.</summary>
public sealed class FeedbackManager : Singleton<FeedbackManager>
{
    /// <summary>Frames from one ready vibration pattern to the next; those in between are dropped.</summary>
    const int LockedFrameCount = 5;

    const float PulseSeconds = 0.25f, RepairPause = 0.04f, RepairAmplitude = 0.28f, RepairFrequency = 0.18f;

    static readonly Wait PulseWait = Wait.Seconds(PulseSeconds);

    int _unlockedFrame, _clickFrame = -1;
    double _lastRepairTime = double.NegativeInfinity;
    bool _isContinuous;
    Routine? _pulses;

    /// <summary>Plays one click, however many ask for it in the same frame.</summary>
    public void PlaySound()
    {
        if (_clickFrame == Clock.Frame || !PersistManager.Instance.SoundsEnabled) return;
        _clickFrame = Clock.Frame;
        SoundManager.Instance.PlaySound(SoundType.Click);
    }

    public void GenerateHaptic(HapticType preset)
    {
        if (Clock.Frame < _unlockedFrame || !PersistManager.Instance.HapticsEnabled) return;
        _unlockedFrame = Clock.Frame + LockedFrameCount;
        Haptics.PlayPattern((int)preset);
    }

    /// <summary>Vibrates for one pulse, which is never dropped.</summary>
    public void GenerateHaptic(float amplitude, float frequency)
    {
        if (PersistManager.Instance.HapticsEnabled) Haptics.PlayPulse(amplitude, frequency);
    }

    /// <summary>Vibrates lightly for repairs, which may ask in every frame.</summary>
    public void PlayRepairHaptic()
    {
        if (!PersistManager.Instance.HapticsEnabled || Clock.GameTime - _lastRepairTime < RepairPause) return;
        _lastRepairTime = Clock.GameTime;
        Haptics.PlayPulse(RepairAmplitude, RepairFrequency);
    }

    /// <summary>Vibrates until switched off; while it does, new strengths are ignored.</summary>
    public void SetContinuousHaptic(bool isOn, float amplitude, float frequency)
    {
        if (isOn == _isContinuous) return;
        _isContinuous = isOn;
        if (isOn) _pulses = StartRoutine(Pulse(amplitude, frequency));
        else StopRoutine(_pulses);
    }

    static IEnumerator Pulse(float amplitude, float frequency)
    {
        while (PersistManager.Instance.HapticsEnabled)
        {
            Haptics.PlayConstant(amplitude, frequency);
            yield return PulseWait;
        }
    }
}
