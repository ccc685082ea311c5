using PlovikStudio.ArcadeIdleSystem.Configs;
using Quenvar.Art;
using Quenvar.Content;
using Quenvar.Places;

namespace Quenvar.Playthrough;

/// <summary>Windows with sample contents over the real laundry: they show what the looks can do, and nothing in them does anything.</summary>
static class SampleWindow
{
    /// <summary>A bot that opens the window once the game can be played.</summary>
    public static Bot Show(Action build) => new ScriptBot(3600, _ =>
    {
        foreach (var (currency, amount) in new[] { (Currencies.Money, 12_450), (Currencies.Diamond, 340), (Currencies.Ticket, 12) })
            IdleInventory.EarnMoney(amount, currency);
        build();
    });

    /// <summary>Opens an empty window and gives its sheet.</summary>
    public static PanelParts Open(string title, Tone tone, float width, float height)
    {
        var (popup, sheet) = Windows.Popup($"Sample {title}", title, tone, width, height);
        popup.Show();
        return sheet;
    }
}
