/*
 * Makes the basket's mesh once for the type, then gives each host that mesh and a set of empty
 * children as slots, listed from the outer ring to the inner.
 */
namespace Quenvar.Art.Laundry;

/// <summary>Builds the big basket into which customers drop what they bring.</summary>
public static class LaundryBasketBuilder
{
    const int OuterSlotCount = 9, InnerSlotCount = 3;
    const float OuterRingRadius = 0.8f, OuterRingHeight = 0.4f, InnerRingRadius = 0.3f, InnerRingHeight = OuterRingHeight + 0.08f;

    static readonly MeshData Model = Shape.Model(basket =>
    {
        // An even count keeps dark and light alternating where the circle closes.
        const int staves = 24;
        basket.Paint(Palette.Wood).At(0, 0.4f, 0).Lathe((0, -0.04f), (1.08f, -0.04f), (1.16f, 0.36f), (1.2f, 0.36f), (1.04f, -0.4f), (0, -0.4f));
        for (int i = 0; i < staves; i++)
        {
            float turnRadians = i * MathF.Tau / staves;
            var (sin, cos) = MathF.SinCos(turnRadians);
            // The tilt of 0.2 radians follows the wall, which widens from 1.04 to 1.2 over a
            // height of 0.76.
            basket.Paint(i % 2 == 0 ? Palette.WoodDark : Palette.WoodLight)
                .At(cos * 1.15f, 0.4f, sin * 1.15f, -turnRadians, 0, -0.2f).Box(0.1f, 0.74f, 0.26f, 0.04f, 1);
        }
        // A thick round rim, turned like a ring.
        basket.Paint(Palette.Dirty).At(0, 0.8f, 0).Lathe([.. Outline.Arc(1.21f, 0, 0.1f, 1, 0, 8)]);
    });

    /// <summary>Builds the basket and returns its twelve slots, an inner ring heaped over an outer one.</summary>
    public static List<SceneObject> Build(SceneObject host)
    {
        host.Put(Model, name: "Basket");
        var slots = new List<SceneObject>();
        for (int i = 0; i < OuterSlotCount; i++) AddSlot(i * MathF.Tau / OuterSlotCount, OuterRingRadius, OuterRingHeight);
        // Starting at 9 only adds three whole turns; the 0.3 radians put each inner slot near the
        // middle of an outer gap, which is about 0.7 wide.
        for (int i = OuterSlotCount; i < OuterSlotCount + InnerSlotCount; i++)
            AddSlot(i * MathF.Tau / InnerSlotCount + 0.3f, InnerRingRadius, InnerRingHeight);
        return slots;

        void AddSlot(float yawRadians, float radius, float height)
        {
            var (sin, cos) = MathF.SinCos(yawRadians);
            // The count is read before adding, so each name carries its slot's index.
            slots.Add(host.AddEmpty($"Slot {slots.Count}", new(sin * radius, height, cos * radius)));
        }
    }
}
