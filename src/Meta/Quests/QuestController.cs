using PlovikStudio.Ads.InterstitialSystem;

namespace _Game.Scripts;

/// <summary>Opens and closes the quest window. No advertisement comes in between.</summary>
public sealed class QuestController : Component
{
    public PanelFader panelFader = null!;

    /// <summary>It stays open whatever the player does.</summary>
    public bool closeLock;

    public void OpenPanel()
    {
        if (!panelFader.CanFade(isClosing: false)) return;
        InterstitialHandler.ActivityHandler.SetDisabled(InstanceId);
        panelFader.SetFade(false, true);
    }

    public void ClosePanel()
    {
        if (closeLock || !panelFader.CanFade(isClosing: true)) return;
        InterstitialHandler.ActivityHandler.SetEnabled(InstanceId);
        panelFader.SetFade(true, true);
    }

    /// <summary>The rows only take their quests once they have been on.</summary>
    protected override void OnStart()
    {
        panelFader.panel.Active = true;
        panelFader.panel.Active = false;
    }
}
