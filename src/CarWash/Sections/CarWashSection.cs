using _Game.Scripts.CarWashSystems.Sections.Abstracts;

namespace _Game.Scripts.CarWashSystems.Sections;

/// <summary>The part of the yard where cars are washed. It is open from the start; only its bays are bought.</summary>
public sealed class CarWashSection : ServiceSection
{
    public override bool IsUnlocked => true;

    protected override void BindServices() { }

    protected override IEnumerator TweenActivation()
    {
        yield break;
    }
}
