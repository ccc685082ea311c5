namespace _Game.Scripts;

/// <summary>Opens and closes the quest window. No advertisement comes in between.</summary>
public sealed class QuestController : Component
{
    public PanelFader panelFader = null!;

    /// <summary>The quest window stays open whatever the player does.</summary>
    public bool closeLock;

    public void OpenPanel() => panelFader.TryOpenAdFree();

    public void ClosePanel()
    {
        if (!closeLock) panelFader.TryCloseAdFree();
    }

    /// <summary>Switches the window on and off once, because its rows only take their quests when they have been on.</summary>
    protected override void OnStart()
    {
        panelFader.panel.Active = true;
        panelFader.panel.Active = false;
    }
}
