namespace _Game.Scripts;

/// <summary>Light for older and newer surroundings, chosen on its first frame. Other scenes have their own.</summary>
public sealed class LightningSettingsConfigurator : Component
{
    static readonly Vector3 OldSunColour = new Vector3(242, 245, 207) / 255;

    /// <summary>Light of the newer surroundings; the older ones lie in a haze.</summary>
    public Lighting currentLight = Lighting.Day;

    public void Configure() => Lighting.Current = currentLight;

    public void ConfigureBack() => Lighting.Current = currentLight with { SunLight = OldSunColour, HasFog = true };

    protected override void OnDisable() => Lighting.Current = Lighting.Day;

    protected override void OnStart()
    {
        if (LaundryRemoteConfig.Current.newEnvActive) Configure();
        else ConfigureBack();
    }
}
