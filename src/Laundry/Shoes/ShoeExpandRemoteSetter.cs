namespace _Game.Scripts;

/// <summary>Chooses each time it is enabled what stands in the expansion of the shoe room.</summary>
public sealed class ShoeExpandRemoteSetter : Component
{
    public SceneObject? shoeExpandMachines;
    public SceneObject? timerGo;

    /// <summary>Whether the object belongs to the self-service: then it shows only where the configuration has one.</summary>
    public bool isSelf;

    protected override void OnEnable()
    {
        if (isSelf)
        {
            Object.Active = LaundryRemoteConfig.Current.hasShoeSelfService;
            return;
        }
        if (shoeExpandMachines) shoeExpandMachines.Active = true;
        if (timerGo) timerGo.Active = false;
    }
}
