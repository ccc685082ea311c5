namespace _Game.Scripts;

/// <summary>
/// A gate that the player runs through and that changes a number of his. Whoever takes one shuts its neighbours out. Hears its own contacts; the
/// level applies what it calculates.
/// </summary>
public sealed class Door : Component
{
    public DoorItem doorItem;
    public MeshView objRenderer = null!;
    public Material positiveMaterial = null!, negativeMaterial = null!, neutralMaterial = null!;
    public UiText titleText = null!, operationText = null!;

    /// <summary>The other gates among which the player chooses.</summary>
    public List<Door> neighbourDoors = [];

    /// <summary>Whether the player has taken this gate or one of its neighbours. That stays so.</summary>
    public bool isTriggered;

    DoorType _initialType;

    /// <summary>What the gate makes of a number. See <see cref="DoorItem.CalculateMath"/> for what the result means.</summary>
    public float CalculateValue(float value) => doorItem.CalculateMath(value);

    public void SetType(DoorType type)
    {
        if (type == doorItem.type) return;
        doorItem.type = type;
        UpdateVisuals();
    }

    /// <summary>Gives the gate the type that it had at first.</summary>
    public void Reset() => SetType(_initialType);

    /// <summary>Shows what the gate does; called by builders when the item is set.</summary>
    public void UpdateVisuals()
    {
        UpdateTexture();
        UpdateText();
    }

    public void UpdateTexture() => objRenderer.Material = doorItem.type switch
    {
        DoorType.Neutral => neutralMaterial,
        DoorType.Negative => negativeMaterial,
        _ => positiveMaterial,
    };

    public void UpdateText()
    {
        titleText.Text = doorItem.title;
        operationText.Text = doorItem.SignedFactor;
    }

    protected override void OnStart()
    {
        isTriggered = false;
        _initialType = doorItem.type;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (!isTriggered && other.Object.Tag == Player.ObjectTag) TriggerDoor();
    }

    void TriggerDoor()
    {
        foreach (var neighbour in neighbourDoors) neighbour.isTriggered = true;
        isTriggered = true;
    }
}
