namespace PlovikStudio.ArcadeIdleSystem.Buildings;

/// <summary>A fan that turns while the machine between its two storages has something to do. Works each physics step.</summary>
public sealed class Fan : Component
{
    const float Speed = 1000;

    public InputStorage inputStorage = null!;
    public OutputStorage OutputStorage = null!;
    public List<ParticleBurst> winds = [], smokes = [];

    bool _isRunning = true;

    protected override void OnPhysicsStep()
    {
        bool hasItems = inputStorage.items.Count > 0;
        bool runs = hasItems && !inputStorage.IsFull && !OutputStorage.IsFull;
        if (runs != _isRunning) Switch(runs);
        if (runs) Object.LocalEulerAngles += new Vector3(0, 0, Speed * Clock.Delta);
    }

    void Switch(bool runs)
    {
        _isRunning = runs;
        foreach (var burst in winds) Blow(burst, runs);
        foreach (var burst in smokes) Blow(burst, runs);
    }

    static void Blow(ParticleBurst burst, bool blows)
    {
        if (blows) burst.Play();
        else burst.Stop();
    }
}
