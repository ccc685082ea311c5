namespace Quenvar.Engine;

/// <summary>Lets every area of the engine join the frames and the coming and going of scenes, once for the process. They run in this order.</summary>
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
        Pool.Install();
        Ui.Install();
        PendingSaves.Install();
        Physics.Install();
        Navigation.Install();
        Tweens.Install();
        MotionClipPlayer.Install();
        CameraRig.Install();
        MeshGroup.Install();
        Audio.Install();
    }
}
