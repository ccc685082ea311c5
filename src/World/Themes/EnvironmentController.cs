namespace _Game.Scripts;

/// <summary>What the laundry's surroundings look like. Lives in the managers scene; whatever belongs to a theme listens.</summary>
public sealed class EnvironmentController : Component
{
    const float ToHalloweenSeconds = 0.6f, FromHalloweenSeconds = 0.3f, AfterglowSeconds = 4;

    /// <summary>Where hearts and bats begin to fly, seen from the camera.</summary>
    static readonly Vector3 HeartPlace = new(0, -0.86f, 1.65f), BatPlace = new(0, 0, 12.91f);

    public List<EnvironmentBlock> environmentBlocks = [];
    public ImageBlock images = new();

    /// <summary>Raised with the new theme.</summary>
    public ObjectEvent onEnvChanged = new();

    public HalloweenButton halloweenButton = null!;

    /// <summary>Darkens the picture while the old theme comes back.</summary>
    public CameraFader cameraFader = null!;

    public CameraHandler cameras = null!;

    /// <summary>Templates of what flies by when a new theme comes.</summary>
    public ParticlePrefabSystem.PrefabContainer templates = null!;

    /// <summary>Raised when the theme has changed and all listeners of <see cref="onEnvChanged"/> have followed.</summary>
    public event Action? onEnvironmentChanged;

    public static EnvironmentTypes CurrentEnvType
    {
        get => PersistManager.Instance.LastSelectedEnvType;
        set => PersistManager.Instance.LastSelectedEnvType = value;
    }

    static EnvironmentTypes ThemeOfLastSkin => PlayerSkins.RowOf(PersistManager.Instance.LastSelectedSkinType).Theme;

    /// <summary>
    /// Remembers a theme and covers the change with darkness, hearts or bats. Each change shows what is
    /// remembered by then, so that a second one in between doesn't get lost.
    /// </summary>
    public void ChangeEnvWithAnim(EnvironmentTypes theme, float seconds, bool isInstant)
    {
        if (theme == CurrentEnvType) return;
        CurrentEnvType = theme;
        halloweenButton.Show(leadsToHalloween: theme != EnvironmentTypes.Halloween);
        if (isInstant || (theme == EnvironmentTypes.Normal && cameraFader.fadeLock)) ShowCurrent();
        else if (theme == EnvironmentTypes.Normal) cameraFader.Fade(seconds, ShowCurrent);
        else if (theme == EnvironmentTypes.Barbie) ChangeWithBurst(templates.HeartParticlePrefab, HeartPlace, seconds);
        else ChangeWithBurst(templates.BatmanParticlePrefab, BatPlace, seconds);
    }

    /// <summary>Takes on the theme of a skin; with most of them, Halloween stays.</summary>
    /// <param name="skin">The skin that the player is about to wear.</param>
    /// <param name="seconds">Seconds that the change takes. With 0 it comes at once, as the usual look always does.</param>
    public void FollowSkin(SkinTypes skin, float seconds)
    {
        var theme = PlayerSkins.RowOf(skin).Theme;
        if (theme == EnvironmentTypes.Normal && CurrentEnvType == EnvironmentTypes.Halloween) return;
        ChangeEnvWithAnim(theme, seconds, isInstant: seconds == 0 || theme == EnvironmentTypes.Normal);
    }

    public void ChangeProps(EnvironmentTypes theme)
    {
        onEnvChanged.Raise(theme);
        foreach (var block in environmentBlocks) block.Set(theme);
        images.Set(theme);
        onEnvironmentChanged.Raise();
    }

    /// <summary>Leads into Halloween or back. Bound to the Halloween button.</summary>
    public void OnHalloweenButtonClicked()
    {
        bool isLeaving = CurrentEnvType == EnvironmentTypes.Halloween;
        if (isLeaving)
        {
            ChangeEnvWithAnim(ThemeOfLastSkin, FromHalloweenSeconds, isInstant: false);
            return;
        }
        halloweenButton.ReportFirstClick();
        SoundManager.Instance.PlaySound(SoundType.Halloween);
        ChangeEnvWithAnim(EnvironmentTypes.Halloween, ToHalloweenSeconds, isInstant: false);
    }

    protected override void OnCreate() => App.OnQuit += ShowNormal;

    /// <summary>Shows the theme of last time, unless it was Halloween and the season is over.</summary>
    protected override void OnStart()
    {
        bool isSeason = LaundryRemoteConfig.Current.isHalloweenActive;
        if (CurrentEnvType == EnvironmentTypes.Halloween && !isSeason) CurrentEnvType = ThemeOfLastSkin;
        if (CurrentEnvType != EnvironmentTypes.Normal) ChangeProps(CurrentEnvType);
        halloweenButton.Show(leadsToHalloween: CurrentEnvType != EnvironmentTypes.Halloween);
        halloweenButton.KeepOnlyInSeason(isSeason);
    }

    protected override void OnDestroy() => App.OnQuit -= ShowNormal;

    /// <summary>Brings the usual look back at the end, as materials are shared by all that runs in this process.</summary>
    void ShowNormal() => ChangeProps(EnvironmentTypes.Normal);

    void ShowCurrent() => ChangeProps(CurrentEnvType);

    /// <summary>Lets something fly across the picture while the theme changes.</summary>
    void ChangeWithBurst(Template<ParticleEmitter>? template, Vector3 place, float seconds)
    {
        if (template is not null)
        {
            var burst = template.Create(cameras.mainCamera.Object);
            burst.Object.LocalPosition = place;
            burst.EmissionSeconds = seconds;
            burst.Play();
            Scenes.Destroy(burst.Object, seconds + AfterglowSeconds);
        }
        ShowCurrent();
    }
}
