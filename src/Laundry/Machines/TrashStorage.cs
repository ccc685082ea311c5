/*
 * Shrinks items during their flight, then records them and returns them to the pool after a delay.
 */
namespace PlovikStudio.ArcadeIdleSystem.Storages;

/// <summary>A storage in which everything that lands shrinks away.</summary>
public sealed class TrashStorage : InputStorage
{
    const float KeepSeconds = 2.5f;

    protected override void OnArrivalStarted(ResourceItem item, float seconds) => item.ScaleTo(Vector3.Zero, seconds).Ease(Ease.InCirc);

    protected override void Record(ResourceItem item)
    {
        Tweens.Kill(item.Object);
        item.Object.LocalScale = Vector3.Zero;
        base.Record(item);
        CoroutineExecuter.InvokeDelayedInGame(this, KeepSeconds, () =>
        {
            // An item may have been taken out during the delay, so only one still stored goes
            // back.
            if (items.Contains(item)) Pool.Return(TakeItem(item));
        });
    }
}
