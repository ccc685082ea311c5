using PlovikStudio.ArcadeIdleSystem.Configs;
using PlovikStudio.ArcadeIdleSystem.Storages;
using Quenvar.Content;
using Quenvar.Engine;

namespace Quenvar.Gallery;

/// <summary>Drops notes on a pile all the time, and collects it for whoever comes near. Hears the contacts of the pile's trigger.</summary>
public sealed class GalleryTill : Component
{
    const float Pause = 0.15f, Flight = 0.3f;
    const int NoteValue = 3;

    public CurrencyStorage Pile = null!;
    public UiText Counter = null!;

    float _wait;

    protected override void OnStart() =>
        IdleInventory.Instance.events.onMoneyChange.Add(() => Counter.Text = $"{IdleInventory.TotalMoney}");

    protected override void OnFrame()
    {
        _wait -= Clock.Delta;
        if (_wait > 0) return;
        _wait = Pause;
        var note = Pool.Take(Pieces.Note, Object);
        note.Object.LocalPosition = new(0, 1.5f, 1.5f);
        note.value = NoteValue;
        Pile.TryAdd(note, Flight);
    }

    protected override void OnTriggerStay(Collider other)
    {
        if (other.Find<GalleryWalker>() is var walker && walker) Pile.TakeLastItem();
    }
}
