namespace Quenvar.Playthrough;

/// <summary>Counts those who have washed for themselves and go home.</summary>
sealed class SelfServiceLedger
{
    const int FramesBetweenLooks = 30;

    readonly HashSet<Component> _goingHome = [];

    public int ServedCustomers { get; private set; }

    /// <summary>Whether a piece belongs to somebody who washes for himself.</summary>
    public static bool IsOfSelfService(ResourceItem piece) =>
        piece.FindInParents<LaundrySelfCustomerBrain>() || piece.FindInParents<ShoeSelfCustomerBrain>()
        || piece.FindInParents<SelfWashMachine>() || piece.FindInParents<ShoeSelfMachine>();

    /// <summary>Called once a frame; the way home takes long enough for a look now and then.</summary>
    public void Update()
    {
        if (Clock.Frame % FramesBetweenLooks != 0) return;
        HashSet<Component> now =
        [
            .. Scenes.FindAll<LaundrySelfServiceRoad>().Where(road => road.isLastRoad).SelectMany(road => road.customers),
            .. Scenes.FindAll<ShoeSelfCustomerBrain>().Where(customer => customer.IsLeaving),
        ];
        ServedCustomers += now.Count(customer => !_goingHome.Contains(customer));
        _goingHome.Clear();
        _goingHome.UnionWith(now);
    }
}
