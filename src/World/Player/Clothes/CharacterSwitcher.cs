namespace _Game.Scripts;

/// <summary>
/// Dresses the player in one of his skins and remembers which. Sits on the player's model; start-up wires it when the first scene is there.
/// All skins share one model, which changes its clothes.
/// </summary>
public sealed class CharacterSwitcher : Component
{
    const float SpinDegrees = 1800, SpinTime = 3;

    /// <summary>All skins, each once.</summary>
    public List<CharacterProps> characterPropsList = [];

    public Figure figure = null!;

    /// <summary>Changes the figure's clothes.</summary>
    public ClothSwitcher clothSwitcher = null!;

    /// <summary>Shown while the player can carry more.</summary>
    public SceneObject? gloveModel;

    /// <summary>On for those who have wings.</summary>
    public FairyWingController? fairyWingController;

    /// <summary>They follow the skin.</summary>
    public EnvironmentController surroundings = null!;

    readonly List<MeshView> _renderers = [];
    bool _isInit;

    /// <summary>The player wears another skin, or the same one anew.</summary>
    public static event Action<SkinTypes>? OnCharacterSwitched;

    /// <summary>A skin that rides for free was put on: whatever else is ridden goes.</summary>
    public event Action? onBreakRideable;

    static CharacterSwitcher() => Statics.OnReset(() => OnCharacterSwitched = null);

    public CharacterProps CurrentCharacterProp { get; private set; } = null!;
    public SkinTypes ActiveSkin { get; private set; }

    /// <summary>That of the model in every skin.</summary>
    public CharacterAnimatorController CharacterAnimatorController => figure.Find<CharacterAnimatorController>()!;

    /// <summary>Puts on what was worn last, or what everybody has if a save names somebody unknown.</summary>
    public void ResolveDependencies()
    {
        _isInit = true;
        var skin = PersistManager.Instance.LastSelectedSkinType;
        ConvertCharacter(characterPropsList.Exists(props => props.skinType == skin) ? skin : SkinTypes.MainCharacter);
    }

    public void ConvertCharacter(SkinTypes skin)
    {
        if (skin == SkinTypes.Default || !_isInit) return;
        CurrentCharacterProp = characterPropsList.Find(props => props.skinType == skin)
            ?? throw new ArgumentException($"There is no skin {skin}.", nameof(skin));
        clothSwitcher.ChangeSkin(skin);
        if (fairyWingController) fairyWingController.Enabled = skin == SkinTypes.Fairy;
        bool ridesForFree = CurrentCharacterProp.hasSpeedBoost;
        if (ridesForFree) onBreakRideable.Raise();
        PersistManager.Instance.PlayerOnInfiniteRideable = ridesForFree;
        PersistManager.Instance.LastSelectedSkinType = ActiveSkin = skin;
        OnCharacterSwitched.Raise(skin);
        var load = FindInParents<StackerRootController>()!;
        load.activeSkinType = skin;
        load.UpdateRoot();
    }

    /// <summary>The player spins ever faster, glows, and comes out of it as somebody else. The surroundings follow the skin.</summary>
    public void ConvertCharacterWithAnimation(SkinTypes skin)
    {
        if (skin == SkinTypes.Default) return;
        Object.LocalRotateTo(new(0, SpinDegrees, 0), SpinTime, fullTurns: true).Ease(Ease.InQuad);
        surroundings.FollowSkin(skin, skin is SkinTypes.Barbie or SkinTypes.Ken ? SpinTime : 0);
        Tween.Count(this, 0, 100, SpinTime, glow => SetGlow(glow / 100f)).OnComplete(() =>
        {
            ConvertCharacter(skin);
            Object.LocalRotateTo(new(0, SpinDegrees, 0), SpinTime, fullTurns: true).Ease(Ease.OutQuad);
            Tween.Count(this, 100, 0, SpinTime, glow => SetGlow(glow / 100f));
        });
    }

    public void SetGlove(bool isShown)
    {
        if (gloveModel) gloveModel.Active = isShown;
    }

    void SetGlow(float glow)
    {
        figure.Object.FindAll(_renderers);
        foreach (var renderer in _renderers) renderer.Override(Material.Emission, glow);
    }
}
