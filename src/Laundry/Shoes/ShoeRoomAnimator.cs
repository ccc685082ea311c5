namespace _Game.Scripts;

/// <summary>
/// The show with which the shoe room opens: the tree before it sinks, walls change, the roof flies away, and the first things in the room are
/// bought along with it. Shows on its first frame what the record says, then waits for the purchase.
/// </summary>
public sealed class ShoeRoomAnimator : Component
{
    const float StepSeconds = 0.55f, FlightSeconds = 5.35f;
    const float SunkTreeHeight = -5, SunkWallHeight = -4, RestingRoofHeight = 0.5f, RisenRoofHeight = 5, RoofEndX = 70;

    /// <summary>Local height at which the new wall stands, and local x from which the roof flies off. The scene has to build for both.</summary>
    public const float StandingWallHeight = 0.25f, RoofStartX = 30;

    public Building building = null!;

    /// <summary>What moves while the room opens.</summary>
    public SceneObject tree = null!, closingWall = null!, openingWall = null!, roof = null!;

    /// <summary>What is shown once the room is open, and what is shown until then.</summary>
    public List<SceneObject> openingObjects = [], closingObjects = [];

    /// <summary>Buildings that are bought along with the room.</summary>
    public List<Building> openingBuildings = [];

    public void Init()
    {
        if (building.IsUnlocked)
        {
            Open();
            return;
        }
        Close();
        building.onUnlocked.Add(StartAnimate);
    }

    /// <summary>Shows the open room. Somebody may have left in the middle of the show: what comes with the room is then still to be had.</summary>
    public void Open()
    {
        Show(isOpen: true);
        OpenBuildings();
    }

    public void Close() => Show(isOpen: false);

    public void StartAnimate() => StartRoutine(Animate());

    protected override void OnStart() => Init();

    void Show(bool isOpen)
    {
        roof.Active = false;
        tree.Active = closingWall.Active = !isOpen;
        openingWall.Active = isOpen;
        ShowObjects(isOpen);
    }

    void ShowObjects(bool isOpen)
    {
        foreach (var part in openingObjects) part.Active = isOpen;
        foreach (var part in closingObjects) part.Active = !isOpen;
    }

    void OpenBuildings()
    {
        foreach (var included in openingBuildings)
            if (!included.IsUnlocked) included.UnlockBuildingWithSave();
    }

    IEnumerator Animate()
    {
        yield return tree.LocalMoveYTo(SunkTreeHeight, StepSeconds);
        tree.Active = false;
        roof.Active = true;
        yield return roof.LocalMoveYTo(RisenRoofHeight, StepSeconds).From(RestingRoofHeight);
        yield return closingWall.LocalMoveYTo(SunkWallHeight, StepSeconds);
        closingWall.Active = false;
        openingWall.Active = true;
        yield return openingWall.LocalMoveYTo(StandingWallHeight, StepSeconds).From(SunkWallHeight);
        ShowObjects(isOpen: true);
        OpenBuildings();
        yield return roof.LocalMoveXTo(RoofEndX, FlightSeconds).From(RoofStartX);
        roof.Active = false;
    }
}
