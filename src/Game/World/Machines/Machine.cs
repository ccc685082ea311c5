/*
 * Adds sound, work events and editor panel values to a crafter. In each frame Animate reads the
 * states of the input and output storages and picks the event and sound, before the base class
 * does its own step. The panel rows are chosen by item id; a machine with another id shows and
 * takes no values.
 */
namespace PlovikStudio.ArcadeIdleSystem.Buildings;

/// <summary>A crafter that is seen and heard at work. Its looks listen to the two events, which come every frame.</summary>
public class Machine : Crafter, IEditorPanelSetter, IEditorPanelGetter
{
    /// <summary>The working sound.</summary>
    public SoundSource? audioSource;

    public event Action? OnMachineStopped;

    /// <summary>With the number of items that wait in the input.</summary>
    public event Action<int>? OnMachineWork;

    public void SetEditorPanelValues(EditorPanel panel)
    {
        // RowsOf gives null for an id without rows; the pattern then fails and the panel stays
        // untouched.
        if (RowsOf(panel) is not var (capacity, duration)) return;
        capacity.SetInitialValue(persistData.inputCapacity);
        duration.SetInitialValue(persistData.produceDuration);
    }

    public void GetEditorPanelValues(EditorPanel panel)
    {
        if (RowsOf(panel) is var (capacity, duration))
        {
            // Rows that weren't edited leave the record alone. Fractions are cut off and 1 is the
            // least: 2.7 becomes 2, and 0.5 becomes 0 and then 1.
            if (capacity.HasChanged) persistData.inputCapacity = Math.Max(1, (int)capacity.Value);
            if (duration.HasChanged) persistData.produceDuration = Math.Max(1, (int)duration.Value);
        }
        UpdateData();
    }

    (RangeInputField Capacity, RangeInputField Duration)? RowsOf(EditorPanel panel) => buildingItem.id switch
    {
        "washing_machine" => (panel.machineInputCapacity, panel.machineProduceDuration),
        "washing_machine_1" => (panel.machine1InputCapacity, panel.machine1ProduceDuration),
        "washing_machine_2" => (panel.machine2InputCapacity, panel.machine2ProduceDuration),
        _ => null,
    };

    /// <summary>What it takes in may say what becomes of it.</summary>
    protected override Template<ResourceItem>? ResultOf(ResourceItem item) => item.yieldResource;

    protected override void OnCreate()
    {
        base.OnCreate();
        // LoadData leaves a locked building UnderConstruction; set after the base creation, this
        // makes the machine Idle whether bought or not.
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
        if (input == Storage.State.Empty && output == Storage.State.Empty)
        {
            OnMachineStopped.Raise();
            if (audioSource) audioSource.Stop();
            return;
        }
        // With both storages full neither event is raised, and the sound is left as it is.
        if (input == Storage.State.Full && output == Storage.State.Full) return;
        OnMachineWork.Raise(inputStorage.items.Count);
        if (audioSource == null) return;
        // This runs every frame, so IsPlaying keeps the sound from being started again while it
        // plays.
        if (!PersistManager.Instance.SoundsEnabled) audioSource.Stop();
        else if (HasEnoughResources && !audioSource.IsPlaying) audioSource.Play();
    }
}
