namespace _Game.Scripts;

/// <summary>Lies in a level, counts when the player touches it, and is gone. Hears its own contacts.</summary>
public sealed class Collectible : Component
{
    public CollectibleItem.Type type;
    public CollectibleItem.FactorType factorType;
    public int valueOfCollectible;

    /// <summary>The kind of this thing, if that is listed.</summary>
    public CollectibleItem? collectableItem;

    protected override void OnStart() => collectableItem = CollectibleManager.Instance.allCollectableItems.ElementAtOrDefault((int)type);

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.Object.Tag != Player.ObjectTag) return;
        CollectibleManager.Instance.AddAmount(valueOfCollectible, type);
        Scenes.Destroy(Object);
    }
}
