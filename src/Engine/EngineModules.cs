namespace Quenvar.Engine;

/// <summary>Puts every area of the engine into the frame loop, once for the process. Within a phase they run in this order.</summary>
public static class EngineModules
{
    static bool s_isInstalled;

    public static void Install()
    {
        MainThread.TakeOverThread();
        if (s_isInstalled) return;
        s_isInstalled = true;
        App.Install();
        Input.Install();
        Scenes.Install();
        Ui.Install();
        PendingSaves.Install();
        Physics.Install();
        Navigation.Install();
        Tweens.Install();
        ClipPlayer.Install();
        CameraRig.Install();
        Audio.Install();
    }
}
