using System.Numerics;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.ArcadeIdleSystem.Storages;
using Quenvar.Content;
using Quenvar.Engine;

namespace Quenvar.Gallery;

/// <summary>Puts what it gets on several tables in turn, pays a note for each piece, and clears a table that is full. Works every frame.</summary>
public sealed class GallerySorter : Component
{
    const float Pause = 0.25f, Flight = 0.35f, Vanish = 0.3f;

    public Storage From = null!;
    public CurrencyStorage Pile = null!;
    public List<Storage> Tables = [];

    int _next;
    float _wait;

    protected override void OnFrame()
    {
        _wait -= Clock.Delta;
        if (_wait > 0 || From.items.Count == 0) return;
        _wait = Pause;
        var table = Tables[_next++ % Tables.Count];
        if (table.IsFull) Clear(table);
        if (table.isFullPotentially) return;
        table.TryAdd(From.TakeFirstItem()!, Flight, table.produceMethod);
        var note = Pool.Take(Pieces.Note, Object);
        note.Object.LocalPosition = new(0, 1, 0);
        Pile.TryAdd(note, Flight);
    }

    static void Clear(Storage table)
    {
        while (table.LastItem) Remove(table.TakeLastItem()!);
    }

    static void Remove(ResourceItem item) => item.ScaleTo(Vector3.Zero, Vanish).Ease(Ease.InBack).OnComplete(() => Pool.Return(item));
}
