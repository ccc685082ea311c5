namespace Quenvar.Art;

/// <summary>How somebody looks: a body and what is worn on it, one garment a slot. Outfits never change, so figures can share them.</summary>
public sealed class Outfit
{
    static readonly int SlotCount = Enum.GetValues<BodySlot>().Length;

    readonly WornGarment?[] _garments = new WornGarment?[SlotCount];

    public Outfit(uint skin, BodyBuild build, params ReadOnlySpan<WornGarment> garments)
    {
        Skin = skin;
        Build = build;
        foreach (var garment in garments) _garments[(int)garment.Slot] = garment;
    }

    public uint Skin { get; }
    public BodyBuild Build { get; }

    public WornGarment? this[BodySlot slot] => _garments[(int)slot];

    /// <summary>What shows of a garment: a hat presses the hair down and leaves no room for a bun, a mask none for glasses.</summary>
    public WornGarmentPart[] PartsOf(BodySlot slot)
    {
        if (this[slot] is not { } garment) return [];
        if (this[BodySlot.Hat] is not { } hat) return garment.Parts;
        bool isHidden = slot == BodySlot.HairTop || slot == BodySlot.Glasses && hat.HidesGlasses;
        return isHidden ? [] : garment.PartsUnderHat ?? garment.Parts;
    }

    public Outfit With(WornGarment garment) => Changed(garment.Slot, garment);

    public Outfit Without(BodySlot slot) => Changed(slot, garment: null);

    Outfit Changed(BodySlot slot, WornGarment? garment)
    {
        var outfit = new Outfit(Skin, Build);
        _garments.CopyTo(outfit._garments, 0);
        outfit._garments[(int)slot] = garment;
        return outfit;
    }
}
