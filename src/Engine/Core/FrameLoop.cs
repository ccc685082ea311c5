namespace Quenvar.Engine;

/// <summary>The points of a frame at which the areas of the engine do their work, in this order.</summary>
public enum FramePhase
{
    Input,
    Pointer,

    /// <summary>Runs only while the game is suspended, between pointer and layout.</summary>
    Suspended,
    Loads,
    LoadReports,
    PhysicsContacts,
    Navigation,
    Tweens,
    Clips,
    Camera,
    Layout,
    Draw,
}

/// <summary>Runs the frames. Areas register their work for a phase, so this knows none of them.</summary>
public static class FrameLoop
{
    static readonly List<Action>[] Work = [.. Enum.GetValues<FramePhase>().Select(_ => new List<Action>())];

    static float s_pendingPhysicsSeconds;

    static FrameLoop() => Statics.OnReset(() =>
    {
        s_pendingPhysicsSeconds = 0;
        IsSuspended = false;
    });

    /// <summary>While set no clock, hook, routine or posted action advances.</summary>
    public static bool IsSuspended { get; internal set; }

    /// <summary>Real seconds of a suspended frame, which count for no clock of the game.</summary>
    public static float SuspendedDelta { get; private set; }

    /// <summary>Registers work for every coming frame of the process.</summary>
    public static void AddWork(FramePhase phase, Action work) => Work[(int)phase].Add(work);

    public static void RunFrame()
    {
        if (IsSuspended)
        {
            SuspendedDelta = Clock.Skip();
            Run(FramePhase.Input);
            Run(FramePhase.Pointer);
            Run(FramePhase.Suspended);
            Run(FramePhase.Layout);
            Run(FramePhase.Draw);
            return;
        }
        Clock.Advance();
        Run(FramePhase.Input);
        Run(FramePhase.Pointer);
        MainThread.RunPosted();
        Run(FramePhase.Loads);
        HookLists.RunStarts();
        Run(FramePhase.LoadReports);
        RunPhysics();
        HookLists.RunStarts();
        Run(FramePhase.Navigation);
        HookLists.RunFrames();
        Routine.Resume(WaitKind.Frames);
        Later.Run();
        Run(FramePhase.Tweens);
        Run(FramePhase.Clips);
        HookLists.RunLateFrames();
        Run(FramePhase.Camera);
        Run(FramePhase.Layout);
        Run(FramePhase.Draw);
        Routine.Resume(WaitKind.EndOfFrame);
        Scenes.DestroyDoomed();
    }

    static void RunPhysics()
    {
        s_pendingPhysicsSeconds += Clock.Delta;
        while (s_pendingPhysicsSeconds >= Clock.PhysicsStepSeconds - Clock.ToleranceSeconds)
        {
            s_pendingPhysicsSeconds -= Clock.PhysicsStepSeconds;
            Clock.IsInPhysicsStep = true;
            HookLists.RunPhysicsSteps();
            Routine.Resume(WaitKind.PhysicsStep);
            Run(FramePhase.PhysicsContacts);
            Clock.IsInPhysicsStep = false;
        }
    }

    static void Run(FramePhase phase)
    {
        foreach (var work in Work[(int)phase])
        {
            try { work(); }
            catch (Exception failure) { Log.Exception(failure, phase.ToString()); }
        }
    }
}
