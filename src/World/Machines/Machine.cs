namespace PlovikStudio.ArcadeIdleSystem.Buildings;

/// <summary>A crafter that is seen and heard at work. Its looks listen to the two events, which come every frame.</summary>
public class Machine : Crafter
{
    /// <summary>Plays the sound of the machine at work.</summary>
    public SoundSource? audioSource;

    public event Action? OnMachineStopped;

    /// <summary>Raised every frame while the machine works, with the number of items that wait in the input.</summary>
    public event Action<int>? OnMachineWork;

    /// <summary>What the machine makes of an item: the item itself may say so.</summary>
    protected override Template<ResourceItem>? ResultOf(ResourceItem item) => item.yieldResource;

    protected override void OnCreate()
    {
        base.OnCreate();
        CurrentState = State.Idle;
    }

    protected override void OnFrame()
    {
        Animate();
        base.OnFrame();
    }

    protected void Animate()
    {
        var (input, output) = (inputStorage.currentState, outputStorage.currentState);
        bool isEmpty = input == Storage.State.Empty && output == Storage.State.Empty;
        if (isEmpty || (input == Storage.State.Full && output == Storage.State.Full))
        {
            if (isEmpty) OnMachineStopped.Raise();
            if (audioSource) audioSource.Stop();
            return;
        }
        OnMachineWork.Raise(inputStorage.items.Count);
        if (audioSource == null) return;
        if (!PersistManager.Instance.SoundsEnabled) audioSource.Stop();
        else if (HasEnoughResources && !audioSource.IsPlaying) audioSource.Play();
    }
}
