using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.ArcadeIdleSystem.Utils;
using Quenvar.Engine;

namespace PlovikStudio.ArcadeIdleSystem.Storages;

/// <summary>
/// A place where items wait in columns. Carriers, machines and desks add and take; ask <see cref="CanAccept"/> before letting go of an item
/// and <see cref="LastItem"/> before taking one. Works only when called: it has no hook that runs every frame.
/// </summary>
public abstract partial class Storage : Component, ISaver
{
    public enum State { Idle, Empty, Full }

    public State currentState = State.Empty;

    /// <summary>Full from this number of items on.</summary>
    public int capacity;

    /// <summary>Whose stacks ignore this storage.</summary>
    public List<CharacterType> unAcceptableCharacterTypes = [];

    /// <inheritdoc cref="unAcceptableCharacterTypes"/>
    public List<AIBrainType> unAcceptableAIBrainTypesTypes = [];

    /// <summary>Accepted kinds. The first that isn't of special customers is rebuilt after a scene change.</summary>
    public List<Currency> currencies = [];

    /// <summary>Through it characters reach the storage.</summary>
    public Collider? trigger;

    public float reArrangeDuration = 0.1f;

    /// <summary>The columns; without any there is one at the storage itself.</summary>
    public List<SceneObject> slots = [];

    /// <summary>The player never takes from it.</summary>
    public bool isCashDesk;

    /// <summary>Sign above a full storage.</summary>
    public SceneObject? maxText;

    /// <summary>Step from one item of a column to the next.</summary>
    public float offset = 0.1f;

    /// <summary>Forgets its contents when the scene is left.</summary>
    public bool overrideQuitSave;

    /// <summary>What it holds, oldest first.</summary>
    public List<ResourceItem> items = [];

    public readonly WiredEvent<ResourceItem> onAddItem = new();

    /// <summary>With no item when a money pile is collected.</summary>
    public readonly WiredEvent<ResourceItem?> onTakeItem = new();

    public ProduceMethod produceMethod;
    public float jumpPower = 1;

    /// <summary>The player neither takes from it nor drops into it.</summary>
    public bool isSelfMachine;

    /// <summary>Hands out the items of special customers first.</summary>
    public bool vipItemsPriority;

    /// <summary>Full once all that is on its way has landed.</summary>
    public bool isFullPotentially;

    /// <summary>The player may take from it beyond what he can carry.</summary>
    public bool bypassUserCapacity;

    /// <summary>Stacks ignore it while this is off.</summary>
    public bool isAvailable1 = true;

    public bool IsFull => currentState == State.Full;

    public bool HasCurrency(Currency currency) => currencies.Contains(currency);

    public bool HasCurrency(List<Currency> anyOf)
    {
        foreach (var currency in anyOf)
            if (currencies.Contains(currency)) return true;
        return false;
    }

    public bool HasCurrency<T>(Dictionary<Currency, T>.KeyCollection anyOf)
    {
        foreach (var currency in anyOf)
            if (currencies.Contains(currency)) return true;
        return false;
    }

    public bool HasCurrencyOnly(Currency currency) => currencies.Count == 1 && currencies[0] == currency;

    public bool HasCurrencyInStorage<T>(Dictionary<Currency, T>.KeyCollection anyOf)
    {
        foreach (var item in items)
            if (anyOf.Contains(item.currency)) return true;
        return false;
    }

    public void SetFields(Currency currency, int capacity, ProduceMethod produceMethod)
    {
        if (!currencies.Contains(currency)) currencies.Add(currency);
        this.capacity = capacity;
        this.produceMethod = produceMethod;
    }

    public void SetCapacity(int capacity)
    {
        this.capacity = capacity;
        RefreshState();
        isFullPotentially = IsFull;
        UpdateMaxText();
    }

    public void SetColliderActive(bool isActive)
    {
        if (trigger) trigger.Object.Active = isActive;
    }

    protected override void OnCreate()
    {
        Key = FormattableString.Invariant($"({Position.X:F2}, {Position.Y:F2}, {Position.Z:F2})");
        if (slots.Count == 0) slots.Add(Scenes.Create("DefaultSlot", Object));
        PrepareMaxText();
    }

    protected override void OnEnable()
    {
        if (!overrideQuitSave) Subscribe();
        SettleArrivals();
    }

    protected override void OnDisable() => UnSubscribe();

    protected override void OnStart()
    {
        if (items.Count == 0) currentState = State.Empty;
    }

    void RefreshState() => currentState = items.Count >= capacity ? State.Full : items.Count == 0 ? State.Empty : State.Idle;
}
