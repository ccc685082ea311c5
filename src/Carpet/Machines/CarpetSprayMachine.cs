namespace _Game.Scripts.Carpet.CarpetMachines;

/// <summary>The machine that sprays away what bugs have left on a carpet.</summary>
public sealed class CarpetSprayMachine : CarpetCleaningMachine
{
    public float foamerRadius = 1;

    CarpetCloth? _cloth;

    public override void ChangeSize() { }

    public override bool IsHittedCarpet() => _cloth = FindCloth(foamerRadius);

    public override void Clean() => _cloth!.FindInParents<BugCarpetArea>()!.Spray();
}
