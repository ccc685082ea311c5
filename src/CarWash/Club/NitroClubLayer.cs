namespace Quenvar.CarWash;

/// <summary>The layer of the club's keys. They have one of their own, so that looking for them finds nothing else.</summary>
public static class NitroClubLayer
{
    public static readonly int Number = Layers.Add("NitroKey");

    public static int Mask => 1 << Number;
}
