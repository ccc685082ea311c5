namespace Quenvar.Art.Carpet;

/// <summary>
/// Builds a low counter with four bays for carpets; where they are handed in, a colour tells which kind belongs where.
/// Customers stand at its +z side, where the rolls show their ends.
/// </summary>
public static class CarpetCounterBuilder
{
    public const float Width = BayCount * BayWidth + DeskWidth, Depth = 1.5f;

    const int BayCount = 4;
    const float BayWidth = 0.66f, DeskWidth = 1, TopHeight = 0.5f;

    static readonly Lazy<MeshData>
        DropOff = new(() => MakeModel(Palette.Dirty, Palette.DirtySoft, static bay => CarpetRoll.KindColourOf((CarpetCustomerType)bay))),
        PickUp = new(() => MakeModel(Palette.Clean, Palette.CleanSoft, static _ => Palette.CleanSoft));

    static readonly MeshData Register = Shape.Model(register => register
        .Paint(Palette.Ink).At(0, 0.1f, 0).Box(0.56f, 0.2f, 0.46f, 0.06f) // till
        .Paint(Palette.White).At(0, 0.21f, -0.08f, 0, -0.3f).Box(0.42f, 0.05f, 0.22f, 0.02f) // keys
        .Paint(Palette.Ink).At(0, 0.4f, 0.1f, 0, 0.3f).Box(0.6f, 0.38f, 0.08f, 0.04f) // screen
        // Price, which faces the customer.
        .Paint(Palette.Yellow, 0.6f).At(0, 0.4f, 0.16f, 0, 0.3f).Box(0.28f, 0.14f, 0.03f, 0.01f, 1), stands: false);

    /// <summary>Builds the counter and returns a slot for each kind in its order; rolls put there point to the customers.</summary>
    public static List<SceneObject> Build(SceneObject host, bool isPickUp)
    {
        host.Put((isPickUp ? PickUp : DropOff).Value, name: "Counter");
        host.Put(Register, Width / 2 - DeskWidth / 2, 0.86f, -0.1f, name: "Register");
        return [.. Enumerable.Range(0, BayCount).Select(bay => host.AddEmpty($"Slot {bay}", new(MiddleOf(bay), TopHeight, 0), new(0, 90, 0)))];
    }

    static float MiddleOf(int bay) => -Width / 2 + (BayCount - bay - 0.5f) * BayWidth;

    static MeshData MakeModel(uint colour, uint softColour, Func<int, uint> colourOf) => Shape.Model(counter =>
    {
        counter.Paint(Palette.Ink).At(0, 0.06f, 0).Box(Width - 0.16f, 0.12f, Depth - 0.16f, 0.04f, 1) // plinth
            .Paint(colour).At(0, TopHeight / 2, 0).Box(Width, TopHeight - 0.08f, Depth, 0.1f) // counter
            .Paint(Palette.White).At(0, TopHeight - 0.04f, 0).Box(Width + 0.06f, 0.1f, Depth + 0.06f, 0.04f) // its top
            .Paint(colour).At((Width - DeskWidth) / 2, 0.66f, 0).Box(DeskWidth, 0.3f, Depth, 0.08f) // desk
            .Paint(Palette.White).At((Width - DeskWidth) / 2, 0.82f, 0).Box(DeskWidth + 0.08f, 0.1f, Depth + 0.08f, 0.04f); // its top
        for (int bay = 0; bay < BayCount; bay++)
        {
            uint kind = colourOf(bay);
            counter.Paint(kind).At(MiddleOf(bay), TopHeight + 0.012f, 0).Tile(BayWidth - 0.1f, Depth - 0.12f, 0.01f);
            // A rolled carpet seen from its end.
            counter.At(MiddleOf(bay), TopHeight / 2, Depth / 2 + 0.01f, 0, MathF.PI / 2)
                .Paint(Palette.White).Lathe((0, 0.02f), (0.19f, 0.02f), (0.2f, -0.02f));
            foreach (var (ring, isKind) in new[] { (0.16f, true), (0.11f, false), (0.06f, true) })
                counter.Paint(isKind ? kind : Palette.White).At(MiddleOf(bay), TopHeight / 2, Depth / 2 + 0.05f - ring * 0.1f, 0, MathF.PI / 2)
                    .Lathe((0, 0), (ring, 0));
        }
        counter.Paint(softColour);
        for (int post = 0; post <= BayCount; post++)
            foreach (int side in Sides.Both)
                counter.At(-Width / 2 + post * BayWidth + (post == 0 ? 0.06f : 0), TopHeight + 0.12f, side * 0.55f)
                    .Lathe((0, 0.16f), (0.05f, 0.13f), (0.05f, -0.12f));
    });
}
