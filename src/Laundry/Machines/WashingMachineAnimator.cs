using Quenvar.Art.Laundry;

namespace PlovikStudio.ArcadeIdleSystem.Buildings;

/// <summary>Lets the models of any machine above it work when that works, and wear its level. Hears the machine every frame.</summary>
public sealed class WashingMachineAnimator : Component
{
    public WasherView washer = null!;
    public IroningBandView? band;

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
