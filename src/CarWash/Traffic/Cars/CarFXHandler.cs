namespace _Game.Scripts.CarWashSystems.CarSystem;

/// <summary>Lets the tires of a car smoke for a moment when it takes a sharp corner. The car starts it at each spawn.</summary>
public sealed class CarFXHandler(Car car, ParticleEmitter[] tireTrails)
{
    /// <summary>Degrees that the car's nose has to be behind its way before the tires smoke.</summary>
    const float SmokingTurnDegrees = 15;

    const float SmokeSeconds = 0.7f;

    /// <summary>Whether tires may smoke. Off while the camera goes along with the car.</summary>
    public bool isTireTrailsActive = true;

    bool _isEmitting;
    float _passedSeconds;

    public void Initialize()
    {
        SetEmitting(false);
        car.CarEngine.OnRotationChange += OnRotationChange;
    }

    public void OnDespawn()
    {
        car.CarEngine.OnRotationChange -= OnRotationChange;
        car.OnTick -= CountSmokeTime;
    }

    void OnRotationChange(float degrees)
    {
        if (!isTireTrailsActive || _isEmitting || degrees <= SmokingTurnDegrees) return;
        _passedSeconds = 0;
        SetEmitting(true);
        car.OnTick += CountSmokeTime;
    }

    void CountSmokeTime()
    {
        _passedSeconds += Clock.Delta;
        if (_passedSeconds <= SmokeSeconds) return;
        car.OnTick -= CountSmokeTime;
        SetEmitting(false);
    }

    void SetEmitting(bool isEmitting)
    {
        _isEmitting = isEmitting;
        foreach (var trail in tireTrails) trail.SetFlowing(isEmitting);
    }
}
