using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.ArcadeIdleSystem.Storages;
using Quenvar.Engine;

namespace Quenvar.Gallery;

/// <summary>An invisible hand that carries from one storage to the next, piece by piece. Works every frame.</summary>
public sealed class GalleryHand : Component
{
    const float Pause = 0.5f, Flight = 0.5f;

    public Storage From = null!, To = null!;

    /// <summary>Becomes of what is carried; none leaves it as it is.</summary>
    public Template<ResourceItem>? Into;

    public Action? OnCarried;

    float _wait;

    protected override void OnFrame()
    {
        _wait -= Clock.Delta;
        if (_wait > 0 || From.items.Count == 0 || To.isFullPotentially || To.IsFull) return;
        _wait = Pause;
        var item = From.TakeLastItem()!;
        if (Into is not null)
        {
            var other = Pool.Take(Into, item.Position, item.Rotation);
            other.clothController!.InitCurrentCloth(item.clothController!.currentCloth!.clothItem);
            other.clothController.TransformModel(ClothType.Dirty, activateFx: true);
            Pool.Return(item);
            item = other;
        }
        To.TryAdd(item, Flight);
        OnCarried.Raise();
    }
}
