/*
 * Reports itself as empty and available at all times, so it never fills up: each item flies to the
 * bin's point and then returns to the pool.
 */
namespace _Game.Scripts.CarWashSystems.ToiletSystem;

/// <summary>A bin that takes rolls nobody wants, from anybody who stands near.</summary>
public sealed class PaperTrash : Component, IInputContainer
{
    const float ThrowHeight = 1;

    public SceneObject trashPoint = null!;
    public List<Currency> toiletPaperCurrency = [];

    public Storage.State CurrentState => Storage.State.Empty;
    public bool IsFullPotentially => false;
    public bool IsStackerTargetAvailable => true;
    public List<Currency> Currencies => toiletPaperCurrency;
    public Component Owner => this;

    public bool HasCurrency(List<Currency> kinds) => true;

    public IEnumerator AddItem(ResourceItem item, float seconds)
    {
        // Detached before the jump, so that the roll doesn't move along with its former parent
        // while it flies.
        item.Object.Parent = null;
        yield return item.JumpTo(trashPoint, ThrowHeight, seconds);
        Pool.Return(item);
    }
}
