namespace _Game.Scripts;

/// <summary>
/// The wardrobe's window. Its sheet slides in from below when the wardrobe is entered and out before it is left;
/// whatever lies in its way hears of both. Told by the skin change controller.
/// </summary>
public sealed class SkinChangePanel : Component
{
    /// <summary>Heights of the wardrobe's sheet: where it waits, and where it stands on tall screens and on others.</summary>
    public const float HiddenSheetHeight = -2027, PhoneSheetHeight = -721, TabletSheetHeight = -581;

    const float HalfScreenHeight = 960, ShelfFootHeight = -84;

    const float SlideSeconds = 0.3f, SlideInDelay = 0.3f, SlideOutDelay = 0.5f, GrowSeconds = 0.5f, ColumnDelay = 0.4f, ColumnSeconds = 0.5f;

    public TabController container = null!;
    public WardrobeScreen screen = null!;
    public EnvironmentController environment = null!;

    /// <summary>Buttons that grow in once the sheet has arrived.</summary>
    public SceneObject petHeader = null!, exitButton = null!;

    public bool hasAnythingBought;

    public static event Action? onSkinChangePanelOpened, onSkinChangePanelClosed;

    static SkinChangePanel() => Statics.OnReset(() =>
    {
        onSkinChangePanelOpened = null;
        onSkinChangePanelClosed = null;
    });

    public bool isOpened { get; private set; }

    /// <summary>
    /// Height of the buttons on the sheet: in the middle between the shelf and the lower edge of the screen, which cuts the sheet off.
    /// </summary>
    static float ButtonHeight => (ShelfFootHeight - HalfScreenHeight - SheetHeight) / 2;

    static float SheetHeight => DeviceTypeChecker.IsTablet() ? TabletSheetHeight : PhoneSheetHeight;

    /// <summary>Opens the panel, at a moment when nothing can be seen.</summary>
    public void OpenPanel()
    {
        if (isOpened) return;
        isOpened = true;
        onSkinChangePanelOpened.Raise();
        Object.Active = true;
        if (screen.slots.Count == 0) screen.ResolveDependencies();
        container.Init();
        if (container.currentTab != container.FirstShown) container.ChangeTab(container.FirstShown);
        screen.SetClothesLocked(!PlayerSkins.IsDressable(PersistManager.Instance.LastSelectedSkinType));
        screen.MoveOwnedCharacters();
        screen.ResetPreview();
        screen.seller.Object.LocalPosition = new(0, ButtonHeight, 0);
        SlideIn();
        Ui.AddCloser(Leave);
    }

    public void ClosePanel()
    {
        if (!isOpened) return;
        isOpened = false;
        Ui.RemoveCloser(Leave);
        AnalyticsManager.Instance.SendButtonInventoryEvent(hasAnythingBought ? null : EventOutcome.Skip);
        hasAnythingBought = false;
        environment.FollowSkin(PersistManager.Instance.LastSelectedSkinType, seconds: 0);
        var column = container.currentTab!.rightTabController;
        column.Slide(InventoryRightTabController.InsidePadding, InventoryRightTabController.OutsidePadding, ColumnSeconds);
        petHeader.ScaleTo(0, GrowSeconds).Ease(Ease.InBack);
        exitButton.ScaleTo(0, GrowSeconds).Ease(Ease.InBack);
        container.LocalMoveYTo(HiddenSheetHeight, SlideSeconds).Delay(SlideOutDelay);
        screen.SelectedSlot = null;
        onSkinChangePanelClosed.Raise();
    }

    void SlideIn()
    {
        petHeader.LocalScale = Vector3.Zero;
        exitButton.LocalScale = Vector3.Zero;
        var column = container.currentTab!.rightTabController;
        column.SetPadding(InventoryRightTabController.OutsidePadding);
        container.LocalMoveYTo(SheetHeight, SlideSeconds).From(HiddenSheetHeight).Delay(SlideInDelay).OnComplete(() =>
        {
            container.StartWiggle();
            exitButton.ScaleTo(1, GrowSeconds).Ease(Ease.OutBack);
            petHeader.ScaleTo(1, GrowSeconds).Ease(Ease.OutBack);
            column.Slide(InventoryRightTabController.OutsidePadding, InventoryRightTabController.InsidePadding, ColumnSeconds).Delay(ColumnDelay);
        });
    }

    static bool Leave()
    {
        SkinChangeController.Instance.GoBackFromWardrobe();
        return true;
    }
}
