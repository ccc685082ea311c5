namespace _Game.Scripts;

/// <summary>Turns something black when it is shown in the newer surroundings.</summary>
public sealed class EnvColorChanger : Component
{
    /// <summary>It stands in the world and isn't part of the interface.</summary>
    public bool isSprite;

    [Unwired("Only in the world.")]
    public MeshView image = null!;

    [Unwired("Only in the interface.")]
    public UiImage image2 = null!;

    protected override void OnEnable()
    {
        if (!LaundryRemoteConfig.Current.newEnvActive) return;
        if (isSprite) image.Tint = Rgba.Black;
        else image2.Color = Rgba.Black;
    }
}

/// <summary>Chooses between older and newer models when it is enabled.</summary>
public sealed class RemoteEnvSetter : Component
{
    public List<MeshView> oldObj = [];
    public List<SceneObject> newObj = [];

    protected override void OnEnable()
    {
        bool isNew = LaundryRemoteConfig.Current.newEnvActive;
        foreach (var view in oldObj) view.Enabled = !isNew;
        foreach (var shown in newObj) shown.Active = isNew;
    }
}

/// <summary>Light for older and newer surroundings, chosen on its first frame. Other scenes have their own.</summary>
public sealed class LightningSettingsConfigurator : Component
{
    static readonly Vector3 OldSun = new Vector3(242, 245, 207) / 255;

    /// <summary>Of the newer surroundings; the older ones lie in a haze.</summary>
    public Lighting currentLight = Lighting.Day;

    public void Configure() => Lighting.Current = currentLight;

    public void ConfigureBack() => Lighting.Current = currentLight with { Sun = OldSun, HasFog = true };

    protected override void OnStart()
    {
        if (LaundryRemoteConfig.Current.newEnvActive) Configure();
        else ConfigureBack();
    }

    protected override void OnDisable() => Lighting.Current = Lighting.Day;
}
