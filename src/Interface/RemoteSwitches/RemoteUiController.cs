namespace _Game.Scripts;

/// <summary>Lets parts of the interface follow the configuration, once, on its first frame.</summary>
public sealed class RemoteUiController : Component
{
    public List<RemoteUISetter> remoteUISetters = [];

    protected override void OnStart()
    {
        foreach (var setter in remoteUISetters)
            if (setter) setter.ConfigUI();
    }
}
