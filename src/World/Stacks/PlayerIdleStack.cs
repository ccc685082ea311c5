namespace _Game.Scripts;

/// <summary>
/// What the player carries in one business. Lives below that business's brain, which tells it when the player comes and goes; the items
/// hang on his body meanwhile. What he wears makes it larger and faster.
/// </summary>
public abstract class PlayerIdleStack : IdleStack, IPlayerStacker
{
    /// <summary>Its clip is heard at each item, the higher the fuller the player's hands.</summary>
    public SoundSource stackSound = null!;

    public PlayerCharacter playerCharacter = null!;

    /// <summary>The stack is set up. The wardrobe has nothing to say before.</summary>
    protected bool isInitialized;

    protected WardrobeItemProperties totalWardrobeItemProperties = new();

    /// <summary>Called with what the player holds while he reaches for something else, for which that leaves no room.</summary>
    public event Action<Currency>? onBlocked;

    public override Character Character => playerCharacter;

    /// <summary>The business in which the player carries this stack; decides where on his body it hangs.</summary>
    protected abstract SceneType Business { get; }

    public override void InitFields(int? initialMinCapacity = null, int? initialMaxCapacity = null)
    {
        character = playerCharacter;
        if (!isInitialized) WornBonus.onChanged += OnWardrobeItemsUpdated;
        isInitialized = true;
        base.InitFields(initialMinCapacity, initialMaxCapacity);
    }

    public virtual void OnSpawn() => SetStackerRoot();

    public virtual void OnDespawn() => rootTransform.SetParent(Object);

    public override void ChangeCollectSpeed() => StackDuration = BaseItemSeconds / (1 + (totalWardrobeItemProperties.extraStackSpeed ?? 0) / 100);

    public override void PlayFeedbacks() => StackSound.Play(stackSound, allResItems.Count, CollectCapacity);

    protected void TellBlocked(Currency load) => onBlocked.Raise(load);

    protected void SetStackerRoot() => StackerRootController.Hang(rootTransform, Business);

    /// <summary>Does nothing: the player's animator listens to the stack by itself.</summary>
    protected override void ShowCarrying() { }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        WornBonus.onChanged -= OnWardrobeItemsUpdated;
    }

    void OnWardrobeItemsUpdated(WardrobeItemProperties totals)
    {
        totalWardrobeItemProperties = totals;
        ChangeStack();
    }
}
