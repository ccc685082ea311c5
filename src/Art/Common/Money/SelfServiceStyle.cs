namespace Quenvar.Art;

/// <summary>What all machines share at which people serve themselves: bright colours, side by side, and a coin as large as a head.</summary>
public static class SelfServiceStyle
{
    public static readonly uint[] Colours = [0x5FD3BC, 0xFF9EBB, 0xFFD15C, 0xA68BF0];

    public static readonly MeshData Coin = Shape.Model(coin => coin
        .Paint(Palette.Gold, 0.6f).At(0, 0.3f, 0, 0, MathF.PI / 2).Cylinder(0.27f, 0.1f, 0.03f)
        .Paint(0xFFE38A, 0.6f).At(0, 0.3f, 0, 0, MathF.PI / 2).Cylinder(0.19f, 0.13f, 0.02f)
        .Paint(0xE8961E).At(0, 0.3f, 0).Box(0.07f, 0.2f, 0.15f, 0.02f, 1), stands: false); // its number

    /// <summary>Stands a coin on a machine, to be turned while it works.</summary>
    public static Turning AddCoin(SceneObject machine, float x, float y, float z) =>
        machine.Put(Coin, x, y, z, name: "Coin").Add<Turning>(turning => turning.DegreesPerSecond = 100);
}
