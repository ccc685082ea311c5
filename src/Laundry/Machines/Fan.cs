/*
 * Compares both storages each step and switches the emitters only on a change, while the rotation
 * advances on every running step.
 */
namespace PlovikStudio.ArcadeIdleSystem.Buildings;

/// <summary>A fan that turns while the machine between its two storages has something to do. Works each physics step.</summary>
public sealed class Fan : Component
{
    const float DegreesPerSecond = 1000;

    public InputStorage inputStorage = null!;
    public OutputStorage OutputStorage = null!;
    public List<ParticleEmitter> winds = [], smokes = [];

    /// <summary>
    /// Starts true so that a fan with nothing to do at its first step stops its emitters.
    /// </summary>
    bool _isRunning = true;

    protected override void OnPhysicsStep()
    {
        bool hasItems = inputStorage.items.Count > 0;
        // A full input halts the fan too, not just an empty one or a full output.
        bool isRunning = hasItems && !inputStorage.IsFull && !OutputStorage.IsFull;
        if (isRunning != _isRunning) SetRunning(isRunning);
        if (isRunning) Object.LocalEulerAngles += new Vector3(0, 0, DegreesPerSecond * Clock.Delta);
    }

    void SetRunning(bool isRunning)
    {
        _isRunning = isRunning;
        foreach (var emitter in winds) Blow(emitter, isRunning);
        foreach (var emitter in smokes) Blow(emitter, isRunning);
    }

    static void Blow(ParticleEmitter emitter, bool isBlowing)
    {
        if (isBlowing) emitter.Play();
        else emitter.Stop();
    }
}
