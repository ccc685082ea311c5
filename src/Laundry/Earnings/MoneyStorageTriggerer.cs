namespace PlovikStudio.ArcadeIdleSystem.Storages;

/// <summary>Starts to collect every money pile in its trigger, for as long as it is on.</summary>
public sealed class MoneyStorageTriggerer : Component
{
    /// <summary>Seconds of rest after each pile, as the sound of money is no background music.</summary>
    public float pause;

    double _nextCollectTime;

    protected override void OnTriggerStay(Collider other)
    {
        if (Clock.GameTime < _nextCollectTime) return;
        var pile = other.FindInParents<CurrencyStorage>();
        if (!pile) return;
        _nextCollectTime = Clock.GameTime + pause;
        pile.TakeLastItem();
    }
}
