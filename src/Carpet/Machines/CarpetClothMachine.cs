using _Game.Scripts.Carpet.CarpetMachines;

namespace Quenvar.Carpet;

/// <summary>A machine that works on the cloth of carpets. It looks for one in each frame, and knows where it was on it before.</summary>
public abstract class CarpetClothMachine : CarpetCleaningMachine
{
    /// <summary>How much the machine's pitch rises from the first touch of a carpet to its last.</summary>
    const float SoundPitchRise = 0.35f;

    CarpetCloth? _cloth;
    Vector3 _lastSpot;

    public sealed override bool IsHittedCarpet()
    {
        var cloth = FindTouchedCloth();
        if (cloth != _cloth) _lastSpot = CleaningSpot.Position;
        _cloth = cloth;
        return cloth;
    }

    public sealed override void Clean()
    {
        Work(_cloth!, _lastSpot);
        _lastSpot = CleaningSpot.Position;
    }

    /// <summary>The cloth that the machine touches, if it lies on one of the machine's layers.</summary>
    protected abstract CarpetCloth? FindTouchedCloth();

    /// <summary>Does one frame of work on a cloth.</summary>
    /// <param name="cloth">What the machine touches.</param>
    /// <param name="lastSpot">Where on this cloth the machine worked last.</param>
    protected abstract void Work(CarpetCloth cloth, Vector3 lastSpot);

    protected CarpetCloth? FindClothWithin(float radius) =>
        Physics.OverlapSphere(CleaningSpot.Position, radius, Results, layersToClean) > 0 ? Results[0].Find<CarpetCloth>() : null;

    /// <summary>Keeps the cloth at work, and sounds the brighter the nearer that is to its end.</summary>
    protected void KeepWorkingOn(CarpetCloth cloth)
    {
        cloth.KeepAwake();
        audioSource.Pitch = 1 + cloth.Progress * SoundPitchRise;
    }
}
