namespace Quenvar.Tests;

/// <summary>A whole game in which the player comes to the shop.</summary>
public abstract class ShopRun : GameRun
{
    protected static IAPShop Shop => IapController.Instance.IAPShop;

    protected static bool IsShopOpen => Shop.panelFader.panel.Active;

    protected static bool CanWalk => InputManager.Instance.joystick!.Enabled;

    protected static bool IsLedFurtherDown => Shop.scrollContent.AnchoredPosition.Y > 100;

    protected static IAPOffer FindCard(string offerKey) =>
        Shop.Object.FindAllInChildren<IAPOffer>(includesInactive: true).Find(card => card.offerKey == offerKey)!;

    protected static void Buy(IAPOffer card) => Press(card.price.Button.Control);

    /// <summary>All of a small card is a button, also while it is sold out and has no price.</summary>
    protected static void PressCard(string offerKey) => Press(FindCard(offerKey).FindInChildren<UiButton>()!);

    protected static bool Owns(string item) => InventoryController.Instance.wearingData.HasBought(item);

    protected void OpenShop()
    {
        WaitForGame();
        WaitForDoors();
        Shop.Open();
        World.RunUntilWindowsRest();
        Assert.True(IsShopOpen);
    }

    protected void CloseShop()
    {
        Shop.Close();
        World.RunUntilWindowsRest();
    }
}
