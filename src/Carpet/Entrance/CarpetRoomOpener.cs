/// <summary>
/// Lets the closed house of the carpet shop become the open one when it is bought: what kept it shut flies off, what belongs to it comes out of
/// the ground, and the way in appears. Sits in town.
/// </summary>
public sealed class CarpetRoomOpener : Component
{
    const float ColourSeconds = 1.5f, SwitchDelay = 1.15f, DoorSeconds = 0.5f;

    public Building building = null!;
    public List<SceneObject> closingObjects = [], openingObjects = [];
    public SceneObject closingObjectsParent = null!, openingObjectsParent = null!;

    /// <summary>The zone that leads into the carpet shop.</summary>
    public SceneObject snapzone = null!;

    public SceneObject closedGround = null!, openedGround = null!;

    /// <summary>The ground of the house, which takes on a colour on its way from closed to open.</summary>
    public MeshView groundRenderer = null!;
    public Rgba colorToChange;

    protected override void OnStart()
    {
        Show(isOpen: building.IsUnlocked);
        snapzone.Active = building.IsUnlocked;
        if (!building.IsUnlocked) building.onUnlocked.Add(StartAnimate);
    }

    void Show(bool isOpen)
    {
        closedGround.Active = !isOpen;
        openedGround.Active = isOpen;
        closingObjectsParent.Active = !isOpen;
        openingObjectsParent.Active = isOpen;
    }

    void StartAnimate()
    {
        Tween.To(groundRenderer, static view => view.Tint, static (view, colour) => view.Tint = colour, colorToChange, ColourSeconds);
        foreach (var one in closingObjects) HouseOpening.FlyOff(one);
        CoroutineExecuter.InvokeDelayedInGame(this, SwitchDelay, Rise);
    }

    void Rise()
    {
        Show(isOpen: true);
        foreach (var one in openingObjects) HouseOpening.Rise(one);
        snapzone.PopIn(snapzone.LocalScale, DoorSeconds);
    }
}
