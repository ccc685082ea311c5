namespace Quenvar.Art;

/// <summary>
/// The parts of a pile of money. Notes fill the slots one after another, so each block of a list lies where the notes it replaces lay.
/// </summary>
public sealed record MoneyPile(List<SceneObject> Slots, List<MeshView> Little, List<MeshView> Medium, List<MeshView> Big, List<MeshView> Huge)
{
    /// <summary>How high a pile grows, in notes.</summary>
    public const int Layers = 15;

    /// <summary>Lays a tray with nine slots and all blocks, switched off. Put notes <see cref="Money.Step"/> above each other.</summary>
    public static MoneyPile Build(SceneObject place)
    {
        MoneyTray.Put(place, new(Money.Width / 3, Money.Depth / 3), [.. Enumerable.Range(0, 9).Select(Money.Place)]);
        var slots = new List<SceneObject>();
        for (int i = 0; i < 9; i++)
        {
            var (x, z) = Money.Place(i);
            slots.Add(place.Marker($"Slot {i}", new(x, 0.03f, z)));
        }
        return new(slots, Blocks("Little", Money.Little, 1), Blocks("Medium", Money.Medium, 5),
            Blocks("Big", Money.Big, 15), Blocks("Huge", Money.Huge, 15));

        List<MeshView> Blocks(string name, MoneyBlock block, int layers)
        {
            var views = new List<MeshView>();
            for (int layer = 0; layer + layers <= Layers; layer += layers)
                Scenes.CreateInactive(name, place, made =>
                {
                    made.LocalPosition = new(0, 0.03f + layer * Money.Step, 0);
                    views.Add(made.Show(block.Lidless));
                });
            return views;
        }
    }
}
