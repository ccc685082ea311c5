using PlovikStudio.ArcadeIdleSystem.Data;

namespace PlovikStudio.ArcadeIdleSystem.Characters;

/// <summary>
/// What everybody who walks about has in common: the kind, the record of what that kind can do, and what is carried. Reads the record at
/// creation and again when its brain is set up; hears the contacts of its own collider.
/// </summary>
public class Character : Component
{
    /// <summary>Tag of the zones in which alone a stack is awake.</summary>
    public const string Zone = "Zone";

    /// <summary>The visible body, which can be lifted off the ground.</summary>
    public SceneObject? characterModel;

    public CharacterType characterType;
    public AIBrainType aiBrainType;
    public CharacterItem characterItem = null!;

    /// <summary>What the character carries; the first stack below it unless set.</summary>
    public IdleStack? idleStack;

    CharacterBrain? _characterBrain;

    /// <summary>The record of what this kind of character can do by now.</summary>
    public CharacterPersistData PersistData { get; set; } = null!;

    public virtual CharacterBrain? CharacterBrain
    {
        get
        {
            if (_characterBrain == null) _characterBrain = Find<CharacterBrain>();
            return _characterBrain;
        }
    }

    public void LoadData() => PersistData = IdleInventory.GetCharacterData(characterItem);

    protected override void OnCreate() => LoadData();

    protected override void OnStart()
    {
        if (idleStack == null) idleStack = FindInChildren<IdleStack>();
    }

    protected override void OnTriggerEnter(Collider other) => SetStackAwake(other, isAwake: true);

    protected override void OnTriggerExit(Collider other) => SetStackAwake(other, isAwake: false);

    void SetStackAwake(Collider other, bool isAwake)
    {
        if (other.Object.Tag == Zone && idleStack && idleStack.WakesInZones) idleStack.Enabled = isAwake;
    }
}
