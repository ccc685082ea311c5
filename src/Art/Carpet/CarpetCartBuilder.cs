namespace Quenvar.Art.Carpet;

/// <summary>Builds the little cart on which the player's rolled carpets follow him. Its shaft points to +z, where he walks.</summary>
public static class CarpetCartBuilder
{
    /// <summary>Height at which carpets lie on the cart.</summary>
    public const float DeckHeight = 0.38f;

    const float WheelRadius = 0.18f;

    static readonly MeshData Deck = Shape.Model(cart =>
    {
        cart.Paint(Palette.Yellow).At(0, 0.32f, 0).Box(1.5f, 0.12f, 0.62f, 0.05f).Paint(Palette.Dirty);
        foreach (int side in Sides.Both) cart.At(0, 0.42f, side * 0.27f).Box(1.5f, 0.12f, 0.08f, 0.04f, 1);
        // The shaft and its handle.
        cart.Paint(Palette.White).Bar(new(0, 0.34f, 0.28f), new(0, 0.66f, 0.95f), 0.04f)
            .Bar(new(-0.16f, 0.66f, 0.95f), new(0.16f, 0.66f, 0.95f), 0.045f);
    });

    static readonly MeshData Wheels = Shape.Model(wheels => wheels.Wheels(0, 0, WheelRadius, 1.16f), stands: false);

    public static void Build(SceneObject host)
    {
        host.Put(Deck, name: "Cart");
        RollingWheels.AddWheels(host, Wheels, WheelRadius, 0);
    }
}
