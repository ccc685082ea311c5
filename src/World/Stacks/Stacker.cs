namespace _Game.Scripts;

/// <summary>
/// A column of items for businesses whose partners aren't storages. It takes while its carrier stands, and gives also while he walks. Each
/// kind decides how much it carries and when it may trade. The carrier's brain sets it up.
/// </summary>
public abstract class Stacker : TradingStack, IStacker
{
    /// <summary>Currency whose pieces count in the wallet while they are carried.</summary>
    public Currency? economyCurrency;

    /// <summary>The collider that touches the partners.</summary>
    public Collider trigger = null!;

    /// <summary>Its clip is heard at each item, the higher the fuller the hands.</summary>
    public SoundSource? audioSource;

    float _stackDuration = 1.5f;

    /// <summary>Room that the carried items take.</summary>
    public int CurrentCapacity { get; set; }

    public override bool IsFull => CurrentCapacity >= CollectCapacity;
    public bool IsEmpty => CurrentCapacity <= 0;
    public bool IsHolding => CurrentCapacity > 0;

    protected override Collider ReachCollider => trigger;
    protected override float MaxSignHeight => 1;
    protected override float ItemFlightSeconds => _stackDuration;

    public virtual void ResolveDependencies()
    {
        FindMover();
        _stackDuration = FindInParents<IPersistDataContainer>()!.CharacterPersistData.stackDuration
            / LaundryRemoteConfig.Current.playerStackSpeedFactor;
        column.Root = rootTransform;
        column.Accept(collectibleCurrencies);
    }

    public override void HandleStorages(Collider other)
    {
        var target = other.FindInParents<IStackerTarget>();
        if (target.IsAlive() && target.IsStackerTargetAvailable && RequestApprovalToInteract(other))
        {
            if (target is IOutputContainer output)
            {
                if (!IsCharacterMoving && pacing.CanTake(target)) CollectResourceItem(output);
            }
            else if (target is IInputContainer { IsFullPotentially: false } input && pacing.CanGive(target)) DropResourceItem(input);
        }
        if (IsCharacterMoving) HideMaxSign();
    }

    /// <summary>Puts an item on top of the stack. One that the stack can't accept stays where it is.</summary>
    public void AddOneItem(ResourceItem item, bool isAnimated, bool beyondCapacity)
    {
        if (!CanAccept(item, beyondCapacity)) return;
        column.Add(item, isAnimated ? _stackDuration : null, isForward: true);
        CurrentCapacity += SizeOf(item);
        if (item.currency == economyCurrency) IdleInventory.EarnMoney(item.value);
        onItemAdded.Raise();
    }

    /// <summary>Gives a container at most one item of each kind that it accepts.</summary>
    public void DropResourceItem(IInputContainer inputContainer)
    {
        if (!inputContainer.HasCurrency(collectibleCurrencies)) return;
        foreach (var kind in inputContainer.Currencies)
        {
            if (inputContainer.IsFullPotentially || inputContainer.CurrentState == Storage.State.Full) return;
            var item = column.FindTop(kind);
            if (item == null) continue;
            OnDroppingResourceItem(inputContainer);
            pacing.RecordGive(inputContainer, _stackDuration);
            PlayFeedbacks();
            column.Remove(item);
            CurrentCapacity -= SizeOf(item);
            inputContainer.Owner.StartRoutine(inputContainer.AddItem(item, _stackDuration));
            if (kind == economyCurrency) IdleInventory.SpendMoney(item.value);
            HideMaxSign();
            OnStacked.Raise();
        }
    }

    public void PlayFeedbacks()
    {
        if (audioSource) StackSound.Play(audioSource, column.Items.Count, CollectCapacity);
    }

    /// <summary>Gives all carried items back to the pool. The stack can go on at once.</summary>
    public void Clear()
    {
        pacing.ClearWaits();
        if (CurrentCapacity == 0) return;
        CurrentCapacity = 0;
        column.ReturnAll();
        OnStacked.Raise();
    }

    protected abstract bool RequestApprovalToInteract(Collider other);

    /// <summary>Called before an item leaves the stack for a container.</summary>
    protected abstract void OnDroppingResourceItem(IInputContainer inputContainer);

    protected override bool IsPartner(Collider other) => other.FindInParents<IStackerTarget>().IsAlive();

    /// <summary>Takes at most one item from a container, after a look at it.</summary>
    void CollectResourceItem(IOutputContainer container)
    {
        var next = container.LastItem;
        if (next == null) return;
        if (CollectCapacity < CurrentCapacity + next.currency.capacity)
        {
            ShowMaxSign();
            return;
        }
        if (IsFull || !container.HasCurrencyInStorage(collectibleCurrencies)
            || !CanAccept(next) || !container.TryGettingItem(this, out var item))
            return;
        pacing.RecordTake(container, _stackDuration);
        AddOneItem(item, isAnimated: true, beyondCapacity: false);
        PlayFeedbacks();
        OnStacked.Raise();
    }
}
