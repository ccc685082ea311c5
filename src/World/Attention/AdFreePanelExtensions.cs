using PlovikStudio.Ads.InterstitialSystem;

namespace Quenvar.World;

/// <summary>Opens and closes a whole screen between which no ad comes. Called by whoever owns the screen.</summary>
public static class AdFreePanelExtensions
{
    extension(PanelFader panel)
    {
        /// <summary>
        /// Opens the screen. False if it is open already, or still on its way, and between two businesses: it would come along to the next one.
        /// </summary>
        public bool TryOpenAdFree()
        {
            if (!panel.CanFade(isClosing: false) || SceneManager.Instance.IsBetweenScenes) return false;
            InterstitialHandler.ActivityHandler.SetDisabled(panel.InstanceId);
            panel.SetFade(isClosing: false, joyStickState: true);
            return true;
        }

        /// <summary>Closes the screen. False if it is closed already, or still on its way.</summary>
        public bool TryCloseAdFree()
        {
            if (!panel.CanFade(isClosing: true)) return false;
            InterstitialHandler.ActivityHandler.SetEnabled(panel.InstanceId);
            panel.SetFade(isClosing: true, joyStickState: true);
            return true;
        }
    }
}
