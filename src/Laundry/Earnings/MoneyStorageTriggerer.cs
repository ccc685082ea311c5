namespace PlovikStudio.ArcadeIdleSystem.Storages;

/// <summary>Starts to collect every money pile in its trigger, for as long as it is on.</summary>
public sealed class MoneyStorageTriggerer : Component
{
    protected override void OnTriggerStay(Collider other)
    {
        var pile = other.FindInParents<CurrencyStorage>();
        if (pile) pile.TakeLastItem();
    }
}
