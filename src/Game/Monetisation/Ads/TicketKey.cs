using PlovikStudio.ArcadeIdleSystem.Configs;

namespace PlovikStudio.Ads;

/// <summary>
/// On a button that takes tickets. It looks as if it couldn't be used while the player has too few; a press leads to the shop then. Looks every
/// frame.
/// </summary>
public sealed class TicketKey : Component
{
    public UiImage ground = null!;
    public BoxLook payable, tooDear;
    public int price;

    protected override void OnEnable() => Look();

    protected override void OnFrame() => Look();

    void Look() => ground.Box = IdleInventory.TotalTicket >= price ? payable : tooDear;
}
