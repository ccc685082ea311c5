namespace _Game.Scripts;

/// <summary>
/// Dresses the player in one of his skins and remembers which. Sits on the player's model; start-up wires it when the first scene is there.
/// All skins share one model, which changes its clothes.
/// </summary>
public sealed class CharacterSwitcher : Component
{
    const float SpinDegrees = 1800, SpinSeconds = 3;
    const int FullGlowPercent = 100;

    /// <summary>All skins that the player can have, each once.</summary>
    public List<CharacterProps> characterPropsList = [];

    public Figure figure = null!;

    /// <summary>Changes the clothes of the player's figure.</summary>
    public ClothSwitcher clothSwitcher = null!;

    /// <summary>Gloves that are shown while the player can carry more.</summary>
    public SceneObject? gloveModel;

    /// <summary>Wings, on for skins that have some.</summary>
    public FairyWingController? fairyWingController;

    /// <summary>The laundry's surroundings, which follow the skin.</summary>
    public EnvironmentController environment = null!;

    bool _isInitialized;

    /// <summary>Raised when the player puts on another skin, or the same one anew.</summary>
    public static event Action<SkinTypes>? OnCharacterSwitched;

    /// <summary>Raised when a skin is put on that rides for free: whatever else is ridden goes.</summary>
    public event Action? onBreakRideable;

    static CharacterSwitcher() => Statics.OnReset(() => OnCharacterSwitched = null);

    public CharacterProps CurrentCharacterProp { get; private set; } = null!;
    public SkinTypes ActiveSkin { get; private set; }

    /// <summary>The animator of the player's model, the same in every skin.</summary>
    public CharacterAnimatorController CharacterAnimatorController => figure.Find<CharacterAnimatorController>()!;

    /// <summary>Dresses the player in the skin worn last, or in the one that everybody has if a save names one that doesn't exist.</summary>
    public void ResolveDependencies()
    {
        _isInitialized = true;
        var skin = PersistManager.Instance.LastSelectedSkinType;
        ConvertCharacter(characterPropsList.Exists(props => props.skinType == skin) ? skin : SkinTypes.MainCharacter);
    }

    public void ConvertCharacter(SkinTypes skin)
    {
        if (skin == SkinTypes.Default || !_isInitialized) return;
        CurrentCharacterProp = characterPropsList.Find(props => props.skinType == skin)
            ?? throw new ArgumentException($"There is no skin {skin}.", nameof(skin));
        clothSwitcher.ChangeSkin(skin);
        if (fairyWingController) fairyWingController.Enabled = PlayerSkins.RowOf(skin).HasWings;
        bool ridesForFree = CurrentCharacterProp.hasSpeedBoost;
        if (ridesForFree) onBreakRideable.Raise();
        PersistManager.Instance.PlayerOnInfiniteRideable = ridesForFree;
        PersistManager.Instance.LastSelectedSkinType = skin;
        ActiveSkin = skin;
        OnCharacterSwitched.Raise(skin);
        FindInParents<StackerRootController>()!.activeSkinType = skin;
    }

    /// <summary>Lets the player spin ever faster, glow, and come out of it in another skin. The surroundings follow the skin.</summary>
    public void ConvertCharacterWithAnimation(SkinTypes skin)
    {
        if (skin == SkinTypes.Default) return;
        Object.LocalRotateTo(new(0, SpinDegrees, 0), SpinSeconds, makesFullTurns: true).Ease(Ease.InQuad);
        environment.FollowSkin(skin, SpinSeconds);
        Tween.Count(this, 0, FullGlowPercent, SpinSeconds, SetGlow).OnComplete(() =>
        {
            ConvertCharacter(skin);
            Object.LocalRotateTo(new(0, SpinDegrees, 0), SpinSeconds, makesFullTurns: true).Ease(Ease.OutQuad);
            Tween.Count(this, FullGlowPercent, 0, SpinSeconds, SetGlow);
        });
    }

    public void SetGlove(bool isShown)
    {
        if (gloveModel) gloveModel.Active = isShown;
    }

    void SetGlow(long percent)
    {
        foreach (var renderer in figure.Object.FindAll<MeshView>()) renderer.Override(Material.Emission, percent / 100f);
    }
}
