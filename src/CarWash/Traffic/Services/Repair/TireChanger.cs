/*
 * Swaps a car's tires in two halves that share one progress bar. SetCar records the resting poses
 * and resets both timers; each tick of the base stage then feeds Remove until its timer is full,
 * and Fit after that. Both place tires through Move, from the recorded poses and the share of work
 * done, so interrupted work resumes where it stopped. Finish restores the poses before it reports
 * the stage as completed.
 */
using _Game.Scripts.CarWashSystems.CarSystem.CarTypes;

namespace _Game.Scripts;

/// <summary>Lets flat tires spin off into the sky, and new ones come down from there.</summary>
public sealed class TireChanger : CarRepairStage
{
    const float RemovalDegreesPerSecond = 720, FittingDegreesPerSecond = 1080, SkyHeight = 15, ClackShare = 0.85f;

    /// <summary>Seconds of work to take the tires off, and again to put new ones on.</summary>
    public float duration = 1;

    public SoundSource tireChangeSound = null!;
    public SoundClip? offSound, onSound;

    readonly List<(Vector3 Place, Quaternion Rotation)> _startPoses = [];
    float _removalSeconds, _fittingSeconds;
    bool _hasPlayedNewTireSound;

    public override void SetCar(RepairCar car)
    {
        base.SetCar(car);
        _startPoses.Clear();
        // Poses come from the spare tires but serve the broken ones too, so both sets must match
        // by index.
        foreach (var tire in car.spareTires) _startPoses.Add((tire.LocalPosition, tire.LocalRotation));
        _removalSeconds = _fittingSeconds = 0;
        _hasPlayedNewTireSound = false;
    }

    protected override void OnServiceProcessStart()
    {
        // Work resumed after a break keeps its timer, so the sound isn't repeated.
        if (_removalSeconds == 0) tireChangeSound.PlayOneShot(offSound);
    }

    /// <summary>
    /// Nothing to stop: tires move only in ticks, and the sounds are one-shots.
    /// </summary>
    protected override void OnServiceProcessExit() { }

    protected override void PreparedZoneTick(float workSeconds)
    {
        if (_removalSeconds < duration) Remove(workSeconds);
        else Fit(workSeconds);
        SetProgress((_removalSeconds + _fittingSeconds) / duration / 2);
        if (_fittingSeconds >= duration) Finish();
    }

    /// <summary>Takes the tires off: first off the axle, then up at twice the pace.</summary>
    void Remove(float workSeconds)
    {
        bool isOffAxle = _removalSeconds >= duration / 2;
        // With a duration of 1, the first half takes 0.5 seconds of work and the second about
        // 0.25.
        _removalSeconds = MathF.Min(duration, _removalSeconds + (isOffAxle ? workSeconds * 2 : workSeconds));
        float share = _removalSeconds / duration;
        float axleDistance = Eases.At(Ease.OutElastic, MathF.Min(1, share * 2));
        float height = MathF.Max(0, share - 0.5f) * 2 * SkyHeight;
        for (int i = 0; i < _startPoses.Count; i++) Move(Car.brokenTires[i], i, axleDistance, height, workSeconds * RemovalDegreesPerSecond);
        if (share < 1) return;
        // Shrunk before they are shown, so that Fit can grow them from nothing.
        foreach (var tire in Car.spareTires) tire.LocalScale = Vector3.Zero;
        Car.ShowTires(Car.spareTires);
    }

    /// <summary>Puts new tires on: first down beside the axle, then onto it.</summary>
    void Fit(float workSeconds)
    {
        _fittingSeconds = MathF.Min(duration, _fittingSeconds + workSeconds);
        float share = _fittingSeconds / duration;
        // Runs the elastic curve backwards: share 0.5 gives 1, fully beside the axle, and share 1
        // gives 0, on it.
        float axleDistance = share < 0.5f ? 1 : Eases.At(Ease.OutElastic, 2 - share * 2);
        float height = MathF.Max(0, 1 - share * 2) * SkyHeight;
        for (int i = 0; i < _startPoses.Count; i++)
        {
            Car.spareTires[i].LocalScale = new(Eases.At(Ease.OutBack, share));
            Move(Car.spareTires[i], i, axleDistance, height, workSeconds * FittingDegreesPerSecond);
        }
        if (share <= ClackShare || _hasPlayedNewTireSound) return;
        _hasPlayedNewTireSound = true;
        tireChangeSound.PlayOneShot(onSound);
    }

    void Finish()
    {
        // Move adds up rotation, so both sets need their recorded poses back.
        for (int i = 0; i < _startPoses.Count; i++)
        {
            PutBack(Car.spareTires[i], i);
            PutBack(Car.brokenTires[i], i);
        }
        // Set before completion is reported, as the last stage makes the bay lower the car.
        Car.CarEngine.tires = Car.spareTires;
        OnStageCompleted();
    }

    void PutBack(SceneObject tire, int index)
    {
        tire.LocalPosition = _startPoses[index].Place;
        tire.LocalRotation = _startPoses[index].Rotation;
        tire.LocalScale = Vector3.One;
    }

    /// <param name="axleDistance">How far the tire is from its axle, to its own side.</param>
    void Move(SceneObject tire, int index, float axleDistance, float height, float turnDegrees)
    {
        var start = _startPoses[index].Place;
        // The sign of X picks the side: a tire at negative X moves further that way.
        tire.LocalPosition = start + new Vector3(start.Normalised().X * axleDistance, height, 0);
        tire.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitX, turnDegrees * Angles.RadiansPerDegree);
    }
}
