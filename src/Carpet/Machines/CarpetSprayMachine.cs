namespace _Game.Scripts.Carpet.CarpetMachines;

/// <summary>The machine that sprays away what bugs have left on a carpet.</summary>
public sealed class CarpetSprayMachine : CarpetClothMachine
{
    public float foamerRadius = 1;

    protected override CarpetCloth? FindTouchedCloth() => FindClothWithin(foamerRadius);

    protected override void Work(CarpetCloth cloth, Vector3 lastSpot) => cloth.FindInParents<BugCarpetArea>()!.Spray();
}
