namespace _Game.Scripts.Carpet.CarpetMachines;

/// <summary>Sprays what is left of the bugs away.</summary>
public sealed class CarpetSprayMachine : CarpetCleaningMachine
{
    public float foamerRadius = 1;

    CarpetPaint? _cloth;

    public override void ChangeSize() { }

    public override bool IsHittedCarpet() => _cloth = FindCloth(foamerRadius);

    public override void Clean() => _cloth!.FindInParents<BugCarpetArea>()!.Spray();
}
