/*
 * Switches the currency counters on or off whenever a scene has loaded. OnStart enters the
 * counters from the list into two dictionaries, one by type for switching and one by currency for
 * the landing points. OnSceneChanged picks the types for the scene and goes through all registered
 * counters, so it finds nothing to switch before OnStart has run.
 */
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.Managers.Scene;
using PlovikStudio.Utilities;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>Shows in each scene the counters of what counts there. Lives beside them in the managers scene.</summary>
public sealed class CurrencyUIController : Singleton<CurrencyUIController>
{
    public List<CurrencyUI> currencyUis = [];

    /// <summary>Where money that flies to its counter lands.</summary>
    public readonly Dictionary<Currency, SceneObject> currencyPoints = [];

    public readonly WiredEvent onTicketChanged = new();

    readonly Dictionary<CurrencyType, CurrencyUI> currencyUisDic = [];

    public void OnSceneChanged(SceneType sceneType)
    {
        ReadOnlySpan<CurrencyType> shown = sceneType switch
        {
            SceneType.Laundry => [CurrencyType.Money, CurrencyType.Diamond, CurrencyType.Ticket],
            SceneType.Carpet => [CurrencyType.CarpetMoney, CurrencyType.Diamond, CurrencyType.Ticket],
            SceneType.Carwash => [CurrencyType.CarWashMoney, CurrencyType.Diamond, CurrencyType.Ticket],
            SceneType.SceneSelection => [CurrencyType.Money, CurrencyType.CarpetMoney, CurrencyType.CarWashMoney],
            _ => [],
        };
        // A scene without a list of its own leaves the counters as they were instead of hiding
        // them. In Carpet, Money and CarWashMoney go off while Diamond and Ticket stay on.
        if (shown.Length > 0)
            foreach (var type in currencyUisDic.Keys) SetCurrencyUI(type, shown.Contains(type));
        if (MenuManager.Instance) MenuManager.Instance.RefreshButtons();
    }

    /// <summary>
    /// Throws for a type that has no registered counter.
    /// </summary>
    public void SetCurrencyUI(CurrencyType currencyType, bool isShown) => currencyUisDic[currencyType].Object.Active = isShown;

    protected override void OnEnable() => SceneManager.onSceneLoaded += OnSceneChanged;

    protected override void OnDisable() => SceneManager.onSceneLoaded -= OnSceneChanged;

    protected override void OnStart()
    {
        foreach (var counter in currencyUis)
        {
            // Add throws on a duplicate, so no two counters in the list may share a type or a
            // currency.
            currencyUisDic.Add(counter.currencyType, counter);
            currencyPoints.Add(counter.currency, counter.icon);
        }
    }
}
