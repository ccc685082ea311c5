namespace _Game.Scripts;

/// <summary>
/// The carpets that the player drags along in the carpet shop: as many as there are free stations, and one at a time of those that are unique.
/// He trades also while he walks, and leaves everything behind when he goes.
/// </summary>
public sealed class PlayerCarpetStack : PlayerIdleStack
{
    const float StackSeconds = 0.2f, StackOffset = -1.24f, BugMachineStackOffset = -1.7f;

    /// <summary>The player may take no carpet of a kind that he only carries one at a time.</summary>
    bool _isUniqueKindLocked;

    public override float StackDuration { get => StackSeconds; set => stackDuration = value; }

    public override int CollectCapacity => CleanManager.currentUnlockedCarpetCount;

    public override bool IsFrontStacker => false;

    public override bool IsCharacterMoving => false;

    protected override SceneType Business => SceneType.Carpet;

    public void ChangeUnqStackState(bool isLocked)
    {
        _isUniqueKindLocked = isLocked;
        HideMaxSign();
    }

    /// <summary>Follows the number of free stations. A player who still can't take more is told so again.</summary>
    public override void ChangeStack()
    {
        RefreshState();
        HideMaxSign();
    }

    public override void OnSpawn()
    {
        base.OnSpawn();
        InitFields();
        CleanManager.onCarpetAreaUnlocked += ChangeStack;
        CarpetManager.OnCarpetMachineChanged += OnCarpetMachineChanged;
        OnCarpetMachineChanged(new(PersistManager.Instance.LastSelectedFoamerMachine, isInUse: true));
    }

    public override void OnDespawn()
    {
        base.OnDespawn();
        Clear();
        CleanManager.onCarpetAreaUnlocked -= ChangeStack;
        CarpetManager.OnCarpetMachineChanged -= OnCarpetMachineChanged;
    }

    public override void CollectResourceItem(Storage storage)
    {
        if (storage.isCashDesk || storage.isSelfMachine) return;
        if (IsTooMuch(storage) || (storage.items.Count > 0 && HasUniqueAlready(storage))) Refuse(storage.LastItem!.currency);
        else TakeFrom(storage);
    }

    /// <summary>Gives a station its kind of carpet. Whoever stands there with others only is shown where they belong.</summary>
    public override void DropResourceItem(Storage storage)
    {
        base.DropResourceItem(storage);
        if (HoldsOnlyOtherKinds(storage)) ShowWay();
    }

    protected override void Refuse(Currency next)
    {
        base.Refuse(next);
        if (IsHolding) ShowWay();
    }

    /// <summary>Leads the player to where his newest carpet belongs. Who walks past needs no advice.</summary>
    void ShowWay()
    {
        if (!base.IsCharacterMoving) TellBlocked(allResItems[^1].currency);
    }

    /// <summary>Whether a station takes carpets, but none of those that are to be washed here.</summary>
    bool HoldsOnlyOtherKinds(Storage storage)
    {
        if (storage.isSelfMachine || !Currencies.DirtyCarpets.Contains(storage.currencies[0])) return false;
        bool hasDirty = false;
        foreach (var carpet in allResItems)
        {
            if (storage.currencies.Contains(carpet.currency)) return false;
            hasDirty |= Currencies.DirtyCarpets.Contains(carpet.currency);
        }
        return hasDirty;
    }

    bool HasUniqueAlready(Storage storage) =>
        storage.currencies.Exists(static kind => kind.isUniqueCurrency)
        && resourceItems.TryGetValue(storage.currencies[0], out var pile)
        && (_isUniqueKindLocked || pile.Count > 0);

    /// <summary>Makes room for the player's machine before the load, as some are longer than others.</summary>
    void OnCarpetMachineChanged(CarpetCleaningTuple machine)
    {
        bool isLong = machine.machineType is CarpetCleaningMachineType.BugVacuum or CarpetCleaningMachineType.BugSprayer;
        rootTransform.LocalPosition = rootTransform.LocalPosition with { Z = isLong ? BugMachineStackOffset : StackOffset };
    }
}
