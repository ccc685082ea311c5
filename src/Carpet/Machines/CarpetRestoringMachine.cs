namespace Quenvar.Carpet;

/// <summary>A machine that works with something round, all along its way.</summary>
public abstract class CarpetRestoringMachine : CarpetClothMachine
{
    public float foamerRadius = 0.8f;

    protected override CarpetCloth? FindTouchedCloth() => FindClothWithin(foamerRadius);

    protected override void Work(CarpetCloth cloth, Vector3 lastSpot)
    {
        KeepWorkingOn(cloth);
        cloth.Stroke(lastSpot, CleaningSpot.Position, foamerRadius);
    }
}
