using Quenvar.Art.Laundry;

namespace PlovikStudio.ArcadeIdleSystem.Buildings;

/// <summary>Lets the models of any machine above it work when that works, and wear its level. Hears the machine every frame.</summary>
public sealed class WashingMachineAnimator : Component
{
    public WasherLook washer = null!;
    public IroningBandLook? band;

    Machine _machine = null!;

    protected override void OnCreate() => _machine = FindInParents<Machine>()!;

    protected override void OnEnable()
    {
        Show(_machine.inputStorage.items.Count);
        _machine.OnMachineStopped += Stop;
        _machine.OnMachineWork += Show;
    }

    protected override void OnDisable()
    {
        _machine.OnMachineStopped -= Stop;
        _machine.OnMachineWork -= Show;
    }

    void Stop() => Show(0);

    void Show(int waiting)
    {
        washer.IsWorking = waiting > 0 || _machine is WashMachine { IsWashing: true };
        if (washer.Level != _machine.persistData.currentLevel) washer.Level = _machine.persistData.currentLevel;
        if (band) band.IsWorking = _machine is WashMachine { IsBandMoving: true };
    }
}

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
