namespace _Game.Scripts;

/// <summary>The sheet of the wardrobe with its shelves, of which one is open. Lives with the panel.</summary>
public sealed class TabController : Component
{
    const int LivePriority = 1000;
    const float SkySeconds = 0.8f, WigglePause = 0.1f, WiggleStepPause = 0.15f;

    public List<InventoryTab> inventoryTabs = [];
    public CameraShot characterCam = null!, petCam = null!;

    /// <summary>The sky behind the stand, whose rays go out from behind whoever is looked at.</summary>
    public SceneObject sky = null!;

    /// <summary>Turns the character's stand, in spite of its name.</summary>
    public SimpleRotator petRotator = null!;

    /// <summary>Turns the pet's stand, in spite of its name.</summary>
    public SimpleRotator characterRotator = null!;

    public WardrobeScreen screen = null!;
    public InventoryTab? currentTab;

    bool _isInitialized;

    /// <summary>The stand of whoever is looked at.</summary>
    public SimpleRotator ShownStand => IsPetShown ? characterRotator : petRotator;

    /// <summary>The shelf that is open when the wardrobe is entered.</summary>
    public InventoryTab FirstShown => inventoryTabs[^1];

    bool IsPetShown => currentTab && currentTab.tabType == TabType.Pet;

    public void Init()
    {
        if (_isInitialized) return;
        _isInitialized = true;
        ChangeTab(FirstShown);
        FirstShown.header.ResetHeaderScale();
    }

    public void ChangeTab(InventoryTab tab)
    {
        bool isPet = tab.tabType == TabType.Pet;
        petCam.Priority = isPet ? LivePriority : -LivePriority;
        characterCam.Priority = isPet ? -LivePriority : LivePriority;
        petRotator.Enabled = !isPet;
        characterRotator.Enabled = isPet;
        currentTab = tab;
        CentreSky(SkySeconds);
        screen.ResetPreview();
        screen.SelectedSlot = null;
        foreach (var other in inventoryTabs) other.SetActiveTab(false);
        tab.SetActiveTab(true);
    }

    /// <summary>Moves the middle of the sky's rays behind whoever is looked at, as the camera sees it.</summary>
    public void CentreSky(float seconds)
    {
        Vector3 eye = (IsPetShown ? petCam : characterCam).Position, stand = ShownStand.Position;
        Tweens.Kill(sky);
        sky.MoveXTo(eye.X + (stand.X - eye.X) * (sky.Position.Z - eye.Z) / (stand.Z - eye.Z), seconds);
    }

    /// <summary>Sends a wave through the headers up to the open one, and back.</summary>
    public void StartWiggle() => StartRoutine(Wiggle());

    IEnumerator Wiggle()
    {
        StartRoutine(WiggleTabs(true));
        yield return Wait.Seconds(WigglePause);
        StartRoutine(WiggleTabs(false));
    }

    IEnumerator WiggleTabs(bool isUp)
    {
        if (currentTab != inventoryTabs[0]) currentTab!.header.ResetHeaderScale();
        for (int i = 1; i < inventoryTabs.Count; i++)
        {
            inventoryTabs[i].ScaleHeader(isUp);
            if (inventoryTabs[i] == currentTab) yield break;
            yield return Wait.Seconds(WiggleStepPause);
        }
    }
}
