namespace _Game.Scripts.Carpet;

/// <summary>A place where customers stand or sit. Its object says which way they face. Has no hooks.</summary>
public sealed class CarpetLineDot : LineDot
{
    /// <summary>For chairs only.</summary>
    public CarpetChairDotType carpetChairDotType;

    public CarpetLineDotType carpetLineDotType;

    /// <summary>That customer has come and turned round.</summary>
    public bool hasCustomerArrived;
}
