using System.Collections;
using PlovikStudio.ArcadeIdleSystem.Characters;
using PlovikStudio.ArcadeIdleSystem.Configs;
using PlovikStudio.ArcadeIdleSystem.Data;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.ArcadeIdleSystem.Storages;
using PlovikStudio.Managers;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>
/// The column of items that a character carries. The character's brain sets it up. Contacts with storages wake it; while it touches one and
/// its carrier stands, it trades at the end of every frame, as fast as the carrier's hands allow.
/// </summary>
public partial class IdleStack : Component, IStacker
{
    /// <summary>Room beyond the capacity, for storages that don't care about it.</summary>
    const int SpareRoom = 30;

    const float SecondsBetweenAdded = 0.15f;

    static readonly Wait AddPause = Wait.Seconds(SecondsBetweenAdded);

    /// <summary>The kinds that it takes.</summary>
    public List<Currency> collectibleCurrencies = [];

    /// <summary>The items hang below it.</summary>
    public SceneObject rootTransform = null!;

    /// <summary>Taken from the character unless set.</summary>
    public CharacterItem? characterItem;

    /// <summary>The kinds that are carried, in order of their first item.</summary>
    public readonly List<Currency> ownedCurrencies = [];

    public int collectCapacity = 4;

    /// <summary>Seconds that an item flies, and that a storage waits for its next turn.</summary>
    public float stackDuration = 1.5f;

    /// <summary>Reaches the storages.</summary>
    public Collider col = null!;

    /// <summary>Room that the carried items take.</summary>
    public int currentCapacity;

    /// <summary>What this character deals in.</summary>
    public Picture? mainItemIcon;

    /// <summary>Neither takes nor gives.</summary>
    public bool stackLock;

    /// <summary>Divides the time that an item takes.</summary>
    public float stackSpeedFactor = 1;

    /// <summary>Sign above a stack that can't take the next item.</summary>
    public SceneObject? maxMarker;
    public float maxMarkerOffset = 1;

    /// <summary>Contacts are ignored, because somebody else drives the stack.</summary>
    public bool checkLock;

    /// <summary>The kind that was added last.</summary>
    public string lastItemId = "";

    public Action? onItemAdded;

    protected Character? character;

    readonly ItemColumn _column;
    readonly MaxSign _maxSign;
    IMovingCharacter? _movingCharacter;
    StackStates _state = StackStates.Empty;

    public IdleStack()
    {
        _column = new(OnItemLanded);
        _maxSign = new(this, _column);
    }

    public Action? OnStacked { get; set; }

    /// <summary>Bottom first.</summary>
    public List<ResourceItem> allResItems => _column.Items;

    /// <summary>The carried items of each accepted kind; the newest is given first.</summary>
    public Dictionary<Currency, Stack<ResourceItem>> resourceItems => _column.Piles;

    public virtual int CollectCapacity => collectCapacity;

    public virtual Character? Character => character;

    public StackStates CurrentStackState
    {
        get => _state;
        set
        {
            _state = value;
            ShowCarrying();
        }
    }

    public virtual float StackDuration { get => stackDuration; set => stackDuration = value; }

    public virtual bool IsFrontStacker => true;

    public virtual bool IsCharacterMoving => _movingCharacter.IsAlive() && _movingCharacter.IsMoving;

    public SceneObject RootTransform => rootTransform;

    public bool IsHolding => CurrentStackState != StackStates.Empty;

    /// <summary>A customer of the carpet shop has got all that it came for.</summary>
    public bool HasFulled { get; set; }

    public int CurrentCapacity
    {
        get => currentCapacity;
        set
        {
            currentCapacity = value;
            ownedCurrencies.Clear();
            foreach (var item in allResItems)
                if (!ownedCurrencies.Contains(item.currency)) ownedCurrencies.Add(item.currency);
            RefreshState();
        }
    }

    protected bool IsPlayer => Character!.characterType == CharacterType.Player;

    public void ResolveDependencies()
    {
        _movingCharacter = FindInParents<IMovingCharacter>();
        InitFields();
    }

    /// <summary>Makes it ready to carry what its character can by now. Only some kinds have bounds.</summary>
    public virtual void InitFields(int? initialMinCapacity = null, int? initialMaxCapacity = null)
    {
        if (!character) character = FindInParents<Character>();
        stackSpeedFactor = GameManager.configs.playerStackSpeedFactor;
        if (Find<Body>() == null) Object.Add<Body>();
        SetCharacterItems();
        _column.Root = rootTransform;
        _column.Accept(collectibleCurrencies);
    }

    /// <summary>Takes capacity and speed over from the character's record.</summary>
    public virtual void SetCharacterItems()
    {
        if (characterItem == null && character) characterItem = character.characterItem;
        if (characterItem == null || !character) return;
        character.LoadData();
        collectCapacity = character.PersistData.collectCapacity;
        StackDuration = BaseDuration;
    }

    /// <summary>Follows an upgrade.</summary>
    public virtual void ChangeStack()
    {
        collectCapacity = BaseCapacity;
        ChangeCollectSpeed();
        RefreshState();
    }

    public virtual void ChangeCollectSpeed() => StackDuration = BaseDuration;

    public void OnCharacterLevelUpgrade(object? obj)
    {
        if (obj is CharacterItem kind && kind.id == characterItem?.id && Character) ChangeStack();
    }

    /// <summary>Asked before a storage lets go of an item: a refused one would belong to nobody.</summary>
    public bool CanAccept(ResourceItem item, bool byPassCapacity = false) =>
        _column.Piles.ContainsKey(item.currency)
        && (item.isVip || ((byPassCapacity || CurrentStackState != StackStates.Full) && allResItems.Count < CollectCapacity + SpareRoom));

    /// <summary>Puts an item on top. One that it can't accept stays where it is.</summary>
    public virtual void AddOneItem(ResourceItem item, bool animateWith, bool byPassCapacity)
    {
        if (!CanAccept(item, byPassCapacity)) return;
        _column.Add(item, animateWith ? StackDuration : null, isForward: IsPlayer || Character!.aiBrainType == AIBrainType.SuperWorker);
        lastItemId = item.currency.id;
        CurrentCapacity += SizeOf(item);
        CountMoney(item);
        onItemAdded.Raise();
        OnStacked.Raise();
        if (Character!.aiBrainType == AIBrainType.CarpetCustomer && CurrentStackState == StackStates.Full) HasFulled = true;
    }

    /// <summary>One after the other.</summary>
    public void AddItems(List<ResourceItem> items, Action? completion) => StartRoutine(Adding(items, completion));

    /// <summary>Hands over everything at once, bottom first. The items stay where they are.</summary>
    public List<ResourceItem> TakeAllItems()
    {
        List<ResourceItem> taken = [.. allResItems];
        _column.Forget();
        CurrentCapacity = 0;
        OnStacked.Raise();
        return taken;
    }

    /// <summary>Gives everything back to the pool. It takes nothing more until it is made ready again.</summary>
    public void Clear()
    {
        HasFulled = false;
        _column.ReturnAll();
        _column.Piles.Clear();
        _gates.OpenAll();
        CurrentCapacity = 0;
        CurrentStackState = StackStates.Empty;
        OnStacked.Raise();
    }

    public bool HasItemType(string id) => ownedCurrencies.Exists(kind => kind.id == id);

    /// <summary>For what is to be heard and felt at every item.</summary>
    public virtual void PlayFeedbacks() { }

    protected int BaseCapacity => Brain ? Character!.PersistData.collectCapacity : characterItem!.collectCapacity;

    protected float BaseDuration => (Brain ? Character!.PersistData.stackDuration : characterItem!.stackDuration) / stackSpeedFactor;

    CharacterBrain? Brain => Character ? Character.CharacterBrain : null;

    /// <summary>Money counts in the wallet while it is carried.</summary>
    protected virtual void CountMoney(ResourceItem item)
    {
        if (item.currency == SceneController.MapCurrency) IdleInventory.EarnMoney(item.value);
    }

    /// <summary>Lets the character hold its arms as if it carried something, or not.</summary>
    protected virtual void ShowCarrying()
    {
        var brain = Brain;
        var animator = brain ? brain.CharacterAnimatorController : null;
        if (animator) animator.SetCarrying(currentCapacity > 0);
    }

    /// <summary>An item has hopped into its place.</summary>
    protected virtual void OnItemLanded() { }

    protected override void OnCreate() => IdleInventory.onCharacterLevelUpgrade += OnCharacterLevelUpgrade;

    protected override void OnDestroy() => IdleInventory.onCharacterLevelUpgrade -= OnCharacterLevelUpgrade;

    protected void RefreshState() => CurrentStackState =
        currentCapacity >= CollectCapacity ? StackStates.Full : allResItems.Count == 0 ? StackStates.Empty : StackStates.Idle;

    /// <summary>Some carry things of any size one by one.</summary>
    int SizeOf(ResourceItem item) => Character!.aiBrainType switch
    {
        AIBrainType.VipCustomer or AIBrainType.ShoeCustomer or AIBrainType.ShoeWorker or AIBrainType.CarpetCustomer => 1,
        _ => item.currency.dontIncreaseCapacity ? 0 : item.currency.capacity,
    };

    IEnumerator Adding(List<ResourceItem> items, Action? completion)
    {
        foreach (var item in items)
        {
            AddOneItem(item, true, false);
            yield return AddPause;
        }
        completion.Raise();
    }
}
