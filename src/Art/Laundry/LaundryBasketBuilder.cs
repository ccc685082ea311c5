namespace Quenvar.Art.Laundry;

/// <summary>Builds the big basket into which customers drop what they bring.</summary>
public static class LaundryBasketBuilder
{
    const float BottomHeight = 0.4f, OuterRingRadius = 0.8f, InnerRingRadius = 0.3f;

    static readonly MeshData Model = Shape.Model(basket =>
    {
        const int staves = 24;
        basket.Paint(Palette.Wood).At(0, 0.4f, 0).Lathe((0, -0.04f), (1.08f, -0.04f), (1.16f, 0.36f), (1.2f, 0.36f), (1.04f, -0.4f), (0, -0.4f));
        for (int i = 0; i < staves; i++)
        {
            float turn = i * MathF.Tau / staves;
            var (sin, cos) = MathF.SinCos(turn);
            basket.Paint(i % 2 == 0 ? Palette.WoodDark : Palette.WoodLight)
                .At(cos * 1.15f, 0.4f, sin * 1.15f, -turn, 0, -0.2f).Box(0.1f, 0.74f, 0.26f, 0.04f, 1);
        }
        // A thick round rim, turned like a ring.
        basket.Paint(Palette.Dirty).At(0, 0.8f, 0).Lathe([.. Outline.Arc(1.21f, 0, 0.1f, 1, 0, 8)]);
    });

    /// <summary>Builds the basket and returns its twelve slots, an inner ring heaped over an outer one.</summary>
    public static List<SceneObject> Build(SceneObject host)
    {
        host.Put(Model, name: "Basket");
        var slots = new List<SceneObject>();
        for (int i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i < 9 ? i * MathF.Tau / 9 : i * MathF.Tau / 3 + 0.3f);
            float radius = i < 9 ? OuterRingRadius : InnerRingRadius;
            slots.Add(host.AddEmpty($"Slot {i}", new Vector3(sin * radius, i < 9 ? BottomHeight : BottomHeight + 0.08f, cos * radius)));
        }
        return slots;
    }
}
