/*
 * Draws a car's damage anew at each spawn and shows it through its look, dents, wheels and
 * particles. OnCarSpawned stores the needs before anything reads them, and the three flags report
 * them for the rest of the visit. SetTiresBroken keeps engine speed, visible wheels and wobble in
 * step, at spawn and again when the service ends.
 */
using _Game.Scripts.CarWashSystems.CarSystem.CarEngines;

namespace _Game.Scripts.CarWashSystems.CarSystem.CarTypes;

/// <summary>A car that comes with worn paint, flat tires or dents, sparking and smoking, and leaves as good as new.</summary>
public sealed class RepairCar : ServedCar<CarRepairService>
{
    const float WobbleRadiansPerSecond = 8, WobbleDegrees = 3, UprightSeconds = 0.35f;

    /// <summary>Good wheels and flat ones, of which only one set is shown.</summary>
    public SceneObject[] spareTires = [], brokenTires = [];

    /// <summary>Particles of flat tires, of a dented bonnet, and of fresh paint.</summary>
    public ParticleEmitter[] sparkParticles = [];

    public ParticleEmitter smokeParticle = null!, glitterParticle = null!;

    RepairNeeds _needs;

    public bool IsPaintRequired => _needs.HasFlag(RepairNeeds.Paint);
    public bool IsTireChangeRequired => _needs.HasFlag(RepairNeeds.Tires);
    public bool IsCarBodyFixRequired => _needs.HasFlag(RepairNeeds.Body);
    public override CarService.ServiceType RequiredServiceType => CarService.ServiceType.CarRepair;
    public override RepairCarEngine CarEngine { get; } = new();

    /// <summary>
    /// Compares array references, so pass one of the two fields itself: a copy would hide both
    /// sets.
    /// </summary>
    public void ShowTires(SceneObject[] tires)
    {
        foreach (var tire in spareTires) tire.Active = tires == spareTires;
        foreach (var tire in brokenTires) tire.Active = tires == brokenTires;
    }

    public override void OnServiceEntrance()
    {
        foreach (var sparks in sparkParticles) sparks.Stop();
        // Wobble stays subscribed until ServiceCompleted, so an engine tick during these turns
        // would overwrite the shell's rotation.
        carBody.RotateTo(Quaternion.Identity, UprightSeconds);
        carView.Shell.LocalRotateTo(Vector3.Zero, UprightSeconds);
        base.OnServiceEntrance();
    }

    public override void ServiceCompleted()
    {
        // Comes before the base call, which starts the exit, so that the car leaves on good wheels
        // at full speed.
        SetTiresBroken(false);
        base.ServiceCompleted();
    }

    protected override void OnCarSpawned()
    {
        _needs = RepairTypeGenerator.GetRepairType();
        SetTiresBroken(IsTireChangeRequired);
        // Only one look shows at a time: a car that needs both body and paint work appears
        // scratched.
        if (IsCarBodyFixRequired) CarTextureHandler.SetScratched(showsAtOnce: true);
        else if (IsPaintRequired) CarTextureHandler.SetHalfPainted(showsAtOnce: true);
        else CarTextureHandler.SetCleared(showsAtOnce: true);
        for (int part = 0; part < carView.Model.Dents.Length; part++) carView.SetDent(part, IsCarBodyFixRequired ? 1 : 0);
        if (IsCarBodyFixRequired) smokeParticle.Play();
        base.OnCarSpawned();
    }

    void SetTiresBroken(bool isBroken)
    {
        CarEngine.SetTiresBroken(isBroken);
        // Removing first keeps a repeated call from subscribing Wobble twice.
        CarEngine.onEngineTicked -= Wobble;
        ShowTires(isBroken ? brokenTires : spareTires);
        CarEngine.tires = isBroken ? brokenTires : spareTires;
        carView.Shell.LocalRotation = Quaternion.Identity;
        if (!isBroken) return;
        CarEngine.onEngineTicked += Wobble;
        foreach (var sparks in sparkParticles) sparks.Play();
    }

    /// <summary>
    /// Sine plus one runs from 0 to 2, so the shell leans 0 to 6 degrees, to one side only.
    /// </summary>
    void Wobble(float enginePower, float deltaSpeed) => carView.Shell.LocalRotation = Quaternion.CreateFromAxisAngle(
        Vector3.UnitZ, ((float)Math.Sin(WobbleRadiansPerSecond * Clock.GameTime) + 1) * WobbleDegrees * Angles.RadiansPerDegree);
}
