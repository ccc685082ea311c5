/*
 * Switches a running scene between older and newer surroundings, and between styles of the
 * interface. The parameterless methods each pass a fixed choice to Open or Show, which store it in
 * the current LaundryRemoteConfig and then update what the scene holds. DeleteEnv instead keeps
 * the newer objects and destroys the older views, so that switch can't be undone in the open
 * scene.
 */
namespace _Game.Scripts;

/// <summary>Changes the surroundings and the style of the screen at once, without another configuration. Called by testers.</summary>
public sealed class EnvSetCheats : Component
{
    const float ThemeSeconds = 0.3f;

    public EnvironmentController environment = null!;

    public void OpenOld() => Open(isNew: false, EnvironmentTypes.Normal);

    public void OpenNew() => Open(isNew: true, EnvironmentTypes.Normal);

    public void OpenOldBarbie() => Open(isNew: false, EnvironmentTypes.Barbie);

    public void OpenNewBarbie() => Open(isNew: true, EnvironmentTypes.Barbie);

    public void OpenOldHalloween() => Open(isNew: false, EnvironmentTypes.Halloween);

    public void OpenNewHalloween() => Open(isNew: true, EnvironmentTypes.Halloween);

    public void OpenOldUIs() => Show(UIType.Default);

    public void OpenNewUIsSquared() => Show(UIType.Square);

    public void OpenNewUIsCurved() => Show(UIType.Curve);

    void Open(bool isNew, EnvironmentTypes theme)
    {
        // Set first, so that whatever reads the configuration during the steps below finds the new
        // choice.
        LaundryRemoteConfig.Current.newEnvActive = isNew;
        environment.ChangeEnvWithAnim(theme, ThemeSeconds, isInstant: true);
        // Scenes may do without a light of their own.
        var light = Scenes.FindFirst<LightningSettingsConfigurator>();
        if (light && isNew) light.Configure();
        else if (light) light.ConfigureBack();
        foreach (var setter in Scenes.FindAll<RemoteEnvSetter>())
        {
            foreach (var shown in setter.newObj) shown.Active = isNew;
            // Older views are only disabled, so a later call with isNew false can bring them back.
            foreach (var view in setter.oldObj) view.Enabled = !isNew;
        }
    }

    static void Show(UIType style)
    {
        LaundryRemoteConfig.Current.activeUIType = style;
        // The style isn't passed on, so it must be stored before this loop. Inactive setters are
        // included.
        foreach (var setter in Scenes.FindAll<RemoteUISetter>(includesInactive: true)) setter.ConfigUI();
    }
}

/// <summary>Removes the older surroundings for good. Called by testers.</summary>
public sealed class EnvDeleter : Component
{
    public void DeleteEnv()
    {
        foreach (var setter in Scenes.FindAll<RemoteEnvSetter>())
        {
            foreach (var shown in setter.newObj) shown.Active = true;
            foreach (var view in setter.oldObj) Scenes.DestroyNow(view);
            // Goes last, as both loops read the setter's lists.
            Scenes.DestroyNow(setter);
        }
    }
}
