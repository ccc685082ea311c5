namespace _Game.Scripts;

/// <summary>The switch between the player's own things and his pets. Back on the player's side whenever the wardrobe opens.</summary>
public sealed class PetInventoryOrganizer : Component
{
    const float HeaderDelay = 0.1f;

    /// <summary>Headers of the shelves on the character's side.</summary>
    public List<SceneObject> headers = [];

    public UiText headerButtonText = null!;

    /// <summary>Shows whose side is open.</summary>
    public UiImage headerImage = null!;

    /// <summary>Shows whose side the switch leads to.</summary>
    public UiImage leftImage = null!;

    public Picture petSprite = null!, characterSprite = null!;
    public InventoryTab petTab = null!, characterTab = null!;
    public UiButton button = null!;

    bool _isOnPet;

    /// <summary>Changes between the character's and the pets' side and opens the shelf there.</summary>
    public void Convert()
    {
        Show(!_isOnPet);
        (_isOnPet ? petTab : characterTab).OnTabClicked();
        if (_isOnPet) return;
        CoroutineExecuter.InvokeDelayedInGame(this, HeaderDelay, () => characterTab.ScaleHeader(true));
    }

    protected override void OnCreate() => button.onClick.Add(Convert);

    protected override void OnEnable() => Show(isOnPet: false);

    void Show(bool isOnPet)
    {
        _isOnPet = isOnPet;
        headerImage.Picture = isOnPet ? petSprite : characterSprite;
        leftImage.Picture = isOnPet ? characterSprite : petSprite;
        headerButtonText.Text = isOnPet ? "PET" : "CHARACTER";
        foreach (var header in headers) header.Active = !isOnPet;
    }
}
