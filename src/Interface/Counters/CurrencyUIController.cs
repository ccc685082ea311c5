/*
 * Indexes the listed counters once at start: by currency type, to switch them on and off, and by
 * currency, to give flying money its target. Each loaded scene then shows the counters its
 * business names. Before the start has run the index is empty, so a scene load switches nothing.
 */
namespace _Game.Scripts;

/// <summary>Shows in each scene the counters of those currencies that matter there. Lives beside them in the managers scene.</summary>
public sealed class CurrencyUIController : Singleton<CurrencyUIController>
{
    public List<CurrencyUI> currencyUis = [];

    /// <summary>Where money that flies to its counter lands.</summary>
    public readonly Dictionary<Currency, SceneObject> currencyPoints = [];

    public readonly WiredEvent onTicketChanged = new();

    readonly Dictionary<CurrencyType, CurrencyUI> _countersByType = [];

    public void OnSceneChanged(SceneType sceneType)
    {
        // A scene without a business leaves the counters as they were.
        if (Business.Find(sceneType) is { } business)
            foreach (var type in _countersByType.Keys) SetCurrencyUI(type, business.ShownCurrencies.Contains(type));
        MenuManager.Instance.RefreshButtons();
    }

    /// <summary>
    /// Throws for a type that no listed counter has.
    /// </summary>
    public void SetCurrencyUI(CurrencyType currencyType, bool isShown) => _countersByType[currencyType].Object.Active = isShown;

    protected override void OnEnable() => SceneManager.onSceneLoaded += OnSceneChanged;

    protected override void OnDisable() => SceneManager.onSceneLoaded -= OnSceneChanged;

    protected override void OnStart()
    {
        foreach (var counter in currencyUis)
        {
            // Add throws on a repeated key, so no two counters may share a type or a currency.
            _countersByType.Add(counter.currencyType, counter);
            currencyPoints.Add(counter.currency, counter.icon);
            if (MenuManager.Instance) CurrencyFlight.Register(counter.currency, new(MenuManager.Instance.IAPCanvas.Find<UiCanvas>()!, counter.icon));
        }
    }
}
