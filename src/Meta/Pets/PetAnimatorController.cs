namespace _Game.Scripts;

/// <summary>
/// The animal that is seen of a pet. Its legs follow its way by themselves; its mover says whether it runs, and lets it rest in another
/// manner each time. Made when the pet first appears.
/// </summary>
public sealed class PetAnimatorController : Component
{
    static readonly int RestCount = Enum.GetValues<PetRest>().Length;

    public PetLook look = null!;

    PetFigure _figure = null!;

    public void SetRunning(bool isRunning) => _figure.IsRunning = isRunning;

    public void RandomizeIdle() => _figure.RestingPose = (PetRest)GameRandom.Cosmetic.Int(0, RestCount);

    protected override void OnCreate() => _figure = PetFigure.Build(Object, look);
}
