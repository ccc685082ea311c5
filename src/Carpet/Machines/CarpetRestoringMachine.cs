using _Game.Scripts.Carpet.CarpetMachines;

namespace Quenvar.Carpet;

/// <summary>A machine that works with something round, all along its way.</summary>
public abstract class CarpetRestoringMachine : CarpetCleaningMachine
{
    public float foamerRadius = 0.8f;

    CarpetCloth? _cloth;
    Vector3 _lastSpot;

    public override void ChangeSize() { }

    public override bool IsHittedCarpet()
    {
        var cloth = FindCloth(foamerRadius);
        if (cloth != _cloth) _lastSpot = CleaningSpot.Position;
        return _cloth = cloth;
    }

    public override void Clean()
    {
        WorkOn(_cloth!);
        _cloth!.Stroke(_lastSpot, CleaningSpot.Position, foamerRadius);
        _lastSpot = CleaningSpot.Position;
    }
}
