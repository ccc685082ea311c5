namespace Quenvar.Art;

/// <summary>Lays out the parts of a pile of money.</summary>
public static class MoneyPileBuilder
{
    /// <summary>How high a pile grows, in notes.</summary>
    public const int MaxLayers = 15;

    /// <summary>Height of the felt on which the lowest notes lie.</summary>
    const float GroundHeight = 0.03f;

    /// <summary>Lays a tray with nine slots and all blocks, switched off. Put notes <see cref="MoneyModels.NoteHeight"/> above each other.</summary>
    public static MoneyPileParts Build(SceneObject host)
    {
        MoneyTrayBuilder.Build(host, new(MoneyModels.Width / 3, MoneyModels.Depth / 3),
            [.. Enumerable.Range(0, MoneyModels.NotesPerLayer).Select(MoneyModels.PlaceOf)]);
        var slots = new List<SceneObject>();
        for (int i = 0; i < MoneyModels.NotesPerLayer; i++)
        {
            var (x, z) = MoneyModels.PlaceOf(i);
            slots.Add(host.AddEmpty($"Slot {i}", new(x, GroundHeight, z)));
        }
        return new(slots, AddBlocks("Little", MoneyModels.Little, layers: 1), AddBlocks("Medium", MoneyModels.Medium, layers: 5),
            AddBlocks("Big", MoneyModels.Big, layers: 15), AddBlocks("Huge", MoneyModels.Huge, layers: 15));

        List<MeshView> AddBlocks(string name, MoneyBlock block, int layers)
        {
            var views = new List<MeshView>();
            for (int layer = 0; layer + layers <= MaxLayers; layer += layers)
                Scenes.CreateInactive(name, host, made =>
                {
                    made.LocalPosition = new(0, GroundHeight + layer * MoneyModels.NoteHeight, 0);
                    views.Add(made.Show(block.PlainModel));
                });
            return views;
        }
    }
}
