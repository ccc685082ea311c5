using Quenvar.Engine;

namespace Quenvar.Services;

/// <summary>Base of the stand-ins for outside services, which behave as their script says.</summary>
public abstract class SimulatedService(ServiceScript script) : IService
{
    int _answersGiven;

    public bool IsInitialized { get; private set; }

    protected ServiceScript Script { get; } = script;

    protected string Name => GetType().Name;

    public virtual void Start(Action<ServiceAnswer> answered) => Reply(() =>
    {
        IsInitialized = !Script.Failing;
        answered(Script.Failing ? new(IsSuccess: false, $"{Name} does not start.") : new(IsSuccess: true));
    });

    /// <summary>Runs an answer on a later frame, or never while the service hangs.</summary>
    protected void Reply(Action answer)
    {
        if (Script.Hanging) return;
        if (Script.DelaySeconds > 0) Later.InRealTime(Script.DelaySeconds, () => MainThread.Post(answer));
        else PostToLaterFrame(answer);
    }

    /// <summary>Posts an answer so that it runs on a later frame. What a click posts would otherwise still run in the frame of the click.</summary>
    protected static void PostToLaterFrame(Action answer)
    {
        int frame = Clock.Frame;
        MainThread.Post(() =>
        {
            if (Clock.Frame > frame) answer();
            else MainThread.Post(answer);
        });
    }

    /// <summary>The next scripted answer, or the given one when the script is over.</summary>
    protected string NextAnswer(string usual) => _answersGiven < Script.Answers.Count ? Script.Answers[_answersGiven++] : usual;

    /// <summary>Asks the player through a presenter. The first answer counts; one that breaks is answered as a failure.</summary>
    protected static void Ask(Action<Action<bool>> show, Action<bool> answered, Action<string> failed)
    {
        bool isAnswered = false;
        try
        {
            show(answer => Answer(() => answered(answer)));
        }
        catch (Exception failure)
        {
            Log.Exception(failure, "Showing an overlay");
            Answer(() => failed(failure.Message));
        }

        void Answer(Action answer)
        {
            if (isAnswered) return;
            isAnswered = true;
            PostToLaterFrame(answer);
        }
    }
}
