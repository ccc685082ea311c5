namespace _Game.Scripts.Carpet;

/// <summary>A place where customers stand or sit. Its object says which way they face. Has no hooks.</summary>
public sealed class CarpetLineDot : LineDot
{
    /// <summary>The kind of customer for whom the place counts, if it is a chair.</summary>
    public CarpetChairDotType carpetChairDotType;

    public CarpetLineDotType carpetLineDotType;

    /// <summary>The customer of this place has come and turned round.</summary>
    public bool hasCustomerArrived;

    /// <summary>Whether this is a chair that counts for a kind of customer.</summary>
    public bool IsChairFor(CarpetCustomerType kind) =>
        carpetLineDotType == CarpetLineDotType.ChairDot && carpetChairDotType == (CarpetChairDotType)kind;
}
