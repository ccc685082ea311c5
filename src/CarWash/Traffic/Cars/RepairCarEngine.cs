namespace _Game.Scripts.CarWashSystems.CarSystem.CarEngines;

/// <summary>The engine of a broken car, which goes slowly while the tires are flat.</summary>
public sealed class RepairCarEngine : CarEngine
{
    const float FlatTireSpeedScale = 0.72f;

    bool _isTiresBroken;

    public override float TargetSpeed
    {
        get => _isTiresBroken ? base.TargetSpeed * FlatTireSpeedScale : base.TargetSpeed;
        set => base.TargetSpeed = value;
    }

    public void SetTiresBroken(bool isBroken) => _isTiresBroken = isBroken;
}
