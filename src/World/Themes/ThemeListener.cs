namespace Quenvar.World;

/// <summary>Hears of themes while it is on, and once at its start, as its scene may come later than the theme.</summary>
public abstract class ThemeListener : Component, IGameEventListener<object?>
{
    public EnvironmentController environment = null!;

    public abstract void OnEventRaised(object? theme);

    protected override void OnEnable()
    {
        environment.onEnvChanged.RegisterListener(this);
        OnEventRaised(EnvironmentController.CurrentEnvType);
    }

    protected override void OnDisable() => environment.onEnvChanged.UnregisterListener(this);
}
