namespace PlovikStudio.ArcadeIdleSystem.Buildings;

/// <summary>A fan that turns while the machine between its two storages has something to do. Works each physics step.</summary>
public sealed class Fan : Component
{
    const float DegreesPerSecond = 1000;

    public InputStorage inputStorage = null!;
    public OutputStorage OutputStorage = null!;
    public List<ParticleBurst> winds = [], smokes = [];

    bool _isRunning = true;

    protected override void OnPhysicsStep()
    {
        bool hasItems = inputStorage.items.Count > 0;
        bool isRunning = hasItems && !inputStorage.IsFull && !OutputStorage.IsFull;
        if (isRunning != _isRunning) Switch(isRunning);
        if (isRunning) Object.LocalEulerAngles += new Vector3(0, 0, DegreesPerSecond * Clock.Delta);
    }

    void Switch(bool isRunning)
    {
        _isRunning = isRunning;
        foreach (var burst in winds) Blow(burst, isRunning);
        foreach (var burst in smokes) Blow(burst, isRunning);
    }

    static void Blow(ParticleBurst burst, bool isBlowing)
    {
        if (isBlowing) burst.Play();
        else burst.Stop();
    }
}
