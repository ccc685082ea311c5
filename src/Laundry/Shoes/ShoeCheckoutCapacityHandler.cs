namespace _Game.Scripts;

/// <summary>Lets the shoe checkouts hold the more the more shoe machines stand, if the configuration says so. Hears their purchases.</summary>
public sealed class ShoeCheckoutCapacityHandler : Component
{
    const float StartDelay = 1;

    public List<Building> shoeMachines = [];
    public Storage[] storages = [];

    /// <summary>Sets how much the checkouts hold. Changes nothing for a number of machines that the configuration doesn't know.</summary>
    public void SetCapacities()
    {
        int unlocked = shoeMachines.Count(static machine => machine.IsUnlocked);
        var capacities = LaundryRemoteConfig.Current.ShoeCheckoutCapacities.capacitiesPerMachine;
        if (unlocked == 0 || unlocked > capacities.Length) return;
        foreach (var storage in storages) storage.SetCapacity(capacities[unlocked - 1]);
    }

    protected override void OnStart()
    {
        if (!LaundryRemoteConfig.Current.ShoeCheckoutCapacities.isActive) return;
        CoroutineExecuter.InvokeDelayed(this, StartDelay, SetCapacities);
        foreach (var machine in shoeMachines) machine.onUnlocked.Add(SetCapacities);
    }
}
