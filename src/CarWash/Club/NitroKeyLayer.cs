namespace Quenvar.CarWash;

/// <summary>The layer of the club's keys. They have one of their own, so that looking for them finds nothing else.</summary>
public static class NitroKeyLayer
{
    public static readonly int Number = PhysicsLayers.GetOrAdd("NitroKey");

    public static int Mask => 1 << Number;
}
