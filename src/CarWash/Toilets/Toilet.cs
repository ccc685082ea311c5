using Quenvar.Art.CarWash;

namespace _Game.Scripts.CarWashSystems.ToiletSystem;

/// <summary>
/// A toilet whose roll of paper lasts for so many guests. Without paper it is taped up, and a job for whoever brings the next roll: that is thrown in
/// from its zone. The toilet handler resolves it and sends guests.
/// </summary>
public sealed class Toilet : Component, IInputContainer, IHasTaskCompleter, IZoneResolver
{
    const float ThrowHeight = 3, ThrowSeconds = 0.8f, DoorSeconds = 0.3f;

    public ToiletPaperDropZone toiletPaperZone = null!;

    /// <summary>Where guests stand, and where rolls of paper fly.</summary>
    public SceneObject toiletPoint = null!;

    public ParticleEmitter toiletParticle = null!, toiletPaperParticle = null!;

    /// <summary>Tape and sign that are shown while there is no paper.</summary>
    public SceneObject closedToiletTape = null!, noPaperLeft = null!;

    public SceneObject door = null!;
    public SoundSource sound = null!;
    public SoundClip? flushSound;

    /// <summary>The kinds of pieces that count as toilet paper.</summary>
    public List<Currency> toiletPaperCurrency = [];

    /// <summary>For how many more guests there is paper.</summary>
    int _toiletPaperAmount;

    bool _isThrowingPaper;

    /// <summary>The guest of the toilet: from the moment at which it is promised to him until he has left it.</summary>
    ToiletCustomer? _toiletCustomer;

    ICanCompleteTasks _taskCompleter = null!;

    /// <summary>Raised when the next guest may come.</summary>
    public event Action<Toilet>? onToilableSetToAvailable;

    /// <summary>Raised when a guest has used the last of the roll.</summary>
    public event Action<Toilet>? onToiletPaperFinished;

    public event Action<Toilet>? onToiletPaperAdded;
    public event Action<ICarMapWorkerTask>? OnTaskArised;
    public event Action<ICarMapWorkerTask, ICanCompleteTasks>? OnTaskStarted;
    public event Action<ICarMapWorkerTask>? OnTaskComplete;

    /// <summary>Never raised, as a roll that was thrown always arrives.</summary>
    public event Action<ICarMapWorkerTask>? OnTaskLeftIncomplete { add { } remove { } }

    /// <summary>Whether the section of the toilet is open.</summary>
    public bool IsOpen { get; set; }

    public bool IsAvailable => IsOpen && HasToiletPaper && !_toiletCustomer;
    public SceneObject ToiletPoint => toiletPoint;
    public SceneObject TargetPlace => toiletPoint;
    public Storage.State CurrentState => HasToiletPaper ? Storage.State.Full : Storage.State.Empty;
    public bool IsStackerTargetAvailable => !HasToiletPaper;
    public bool IsFullPotentially => HasToiletPaper || _isThrowingPaper;
    public List<Currency> Currencies => toiletPaperCurrency;
    public Component Owner => this;

    bool HasToiletPaper => _toiletPaperAmount > 0;
    static int GuestsPerRoll => LaundryRemoteConfig.Current.carWashConfigs.customerPerToiletPaper;

    /// <summary>Sets the toilet up, with a full roll.</summary>
    public void ResolveDependencies()
    {
        _toiletPaperAmount = GuestsPerRoll;
        ShowPaper();
        toiletPaperZone.ResolveDependencies(this);
    }

    public void SetOccupied(ToiletCustomer customer) => _toiletCustomer = customer;

    public void OnToiletBeingUsed()
    {
        toiletParticle.Play();
        SetDoor(isOpen: false);
    }

    public void OnToiletUsageFinished()
    {
        toiletParticle.Stop();
        sound.PlayOneShot(flushSound);
        SetDoor(isOpen: true);
    }

    /// <summary>Called when a guest goes. The toilet may have been emptied meanwhile, and even be the next guest's.</summary>
    public void OnCustomerLeftToilet(ToiletCustomer customer)
    {
        if (_toiletCustomer != customer) return;
        _toiletCustomer = null;
        _toiletPaperAmount--;
        if (HasToiletPaper) onToilableSetToAvailable.Raise(this);
        else
        {
            AskForPaper();
            onToiletPaperFinished.Raise(this);
        }
    }

    /// <summary>Takes the paper away without counting that, such as in a new section.</summary>
    public void SetToiletPaperEmpty()
    {
        _toiletPaperAmount = 0;
        _toiletCustomer = null;
        AskForPaper();
    }

    public bool HasCurrency(List<Currency> kinds) => toiletPaperCurrency.Exists(kinds.Contains);

    public void SetTaskCompleter(ICanCompleteTasks completer) => _taskCompleter = completer;

    /// <summary>Takes a roll from a carrier. Its flight takes its own time, whatever is asked for.</summary>
    public IEnumerator AddItem(ResourceItem item, float seconds) => TakePaper(item, _taskCompleter);

    /// <summary>Lets somebody throw a roll in, after which the next guest may come.</summary>
    public IEnumerator TakePaper(ResourceItem roll, ICanCompleteTasks thrower)
    {
        _isThrowingPaper = true;
        OnTaskStarted.Raise(this, thrower);
        roll.Object.Parent = null;
        yield return roll.JumpTo(toiletPoint, ThrowHeight, ThrowSeconds);
        Pool.Return(roll);
        _isThrowingPaper = false;
        _toiletPaperAmount = GuestsPerRoll;
        ShowPaper();
        toiletPaperParticle.Play();
        toiletPaperZone.TweenClosed();
        onToilableSetToAvailable.Raise(this);
        onToiletPaperAdded.Raise(this);
        OnTaskComplete.Raise(this);
    }

    void AskForPaper()
    {
        ShowPaper();
        OnTaskArised.Raise(this);
        toiletPaperZone.TweenOpen();
    }

    void ShowPaper()
    {
        closedToiletTape.Active = noPaperLeft.Active = !HasToiletPaper;
        SetDoor(HasToiletPaper);
    }

    void SetDoor(bool isOpen)
    {
        Tweens.Kill(door);
        door.LocalRotateTo(isOpen ? ToiletStallBuilder.OpenDoorAngles : ToiletStallBuilder.ClosedDoorAngles, DoorSeconds);
    }
}
