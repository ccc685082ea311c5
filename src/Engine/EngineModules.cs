namespace Quenvar.Engine;

/// <summary>Puts every area of the engine into the frame loop, once for the process. Within a phase they run in this order.</summary>
public static class EngineModules
{
    static bool s_installed;

    public static void Install()
    {
        Main.TakeOverThread();
        if (s_installed) return;
        s_installed = true;
        App.Install();
        Input.Install();
        Scenes.Install();
        Ui.Install();
        PendingSaves.Install();
        Physics.Install();
        Nav.Install();
        Tweens.Install();
        ClipPlayer.Install();
        CameraRig.Install();
        Audio.Install();
    }
}
