namespace Quenvar.Carpet;

/// <summary>
/// A room that opens when its building is bought, as lists of what changes then. Walls sink and rise by the third number of their scale, from
/// five to a hundred. The handler above shows it at once as it should be; a purchase plays the change.
/// </summary>
public abstract class RoomExtender : Component, IEnvironmentExtender
{
    const float ShrinkSeconds = 0.3f, SlideSeconds = 0.5f, WallSeconds = 0.35f, MaxWallDelay = 0.25f, FinishDelay = 0.5f, PopSeconds = 0.5f,
        FlatScale = 5;

    /// <summary>The building whose purchase opens the room.</summary>
    public Building building = null!;

    /// <summary>Objects that are simply there from the purchase on, and those that promise the room until then.</summary>
    public List<SceneObject> openingObjectsAtStart = [], closingObjectsAtStart = [];

    /// <summary>What stands behind all rooms and makes way for this one, and where it stands before and after.</summary>
    public SceneObject? nextRoomTransform, nextRoomFirstTransform, nextRoomSecondTransform;

    public List<SceneObject> grounds = [], closingWalls = [], openingWalls = [];

    /// <summary>Furniture that pops up all at once, and things that are shown one by one afterwards.</summary>
    public List<SceneObject> scaleObjects = [], scaleAndHighlightObjects = [];

    /// <summary>Buildings that come with the room and cost nothing.</summary>
    public List<Building> unlockingBuildings = [];

    public abstract int InitializationOrder { get; }

    public virtual void ResolveDependencies(EnvironmentExtendHandler handler) { }

    public void TryClosing()
    {
        if (building.IsUnlocked) return;
        Close();
        building.onUnlocked.Add(StartAnimate);
    }

    public void TryOpening()
    {
        if (!building.IsUnlocked) return;
        Open();
        UnlockBuildings();
    }

    public void Close() => Show(isOpen: false);

    public void Open() => Show(isOpen: true);

    public void StartAnimate()
    {
        SetActive(openingObjectsAtStart, isActive: true);
        foreach (var one in closingObjectsAtStart) one.ScaleTo(0, ShrinkSeconds).Ease(Ease.InBack).OnComplete(() => one.Active = false);
        var change = Tweens.Sequence(this);
        if (nextRoomTransform) change.Append(nextRoomTransform.MoveTo(nextRoomSecondTransform!.Position, SlideSeconds).Ease(Ease.InOutQuad));
        change.Call(SinkOldWalls).AppendPause(WallSeconds).Call(GrowFloors).Call(RaiseNewWalls).AppendPause(FinishDelay).Call(Finish);
    }

    /// <summary>Opens the room for use once all that is new stands.</summary>
    protected virtual void Finish()
    {
        PopFurniture();
        UnlockBuildings();
    }

    protected void PopFurniture()
    {
        foreach (var one in scaleObjects) one.PopIn(one.LocalScale, PopSeconds);
    }

    /// <summary>Unlocks the buildings that come with the room, but for those that are there already: they have told so when they were new.</summary>
    protected void UnlockBuildings()
    {
        foreach (var one in unlockingBuildings)
            if (!one.IsUnlocked) one.UnlockBuildingWithSave();
    }

    void Show(bool isOpen)
    {
        SetActive(closingObjectsAtStart, !isOpen);
        SetActive(closingWalls, !isOpen);
        foreach (var list in new[] { openingObjectsAtStart, openingWalls, grounds, scaleObjects, scaleAndHighlightObjects }) SetActive(list, isOpen);
        if (isOpen && nextRoomTransform) nextRoomTransform.Position = nextRoomSecondTransform!.Position;
    }

    void SinkOldWalls()
    {
        foreach (var wall in closingWalls)
            wall.ScaleZTo(FlatScale, WallSeconds).Delay(GameRandom.Cosmetic.Float(0, MaxWallDelay)).OnComplete(() => wall.Active = false);
    }

    void GrowFloors()
    {
        foreach (var floor in grounds)
        {
            floor.Active = true;
            floor.ScaleTo(1, WallSeconds).From(Vector3.Zero).Ease(Ease.InQuart);
        }
    }

    void RaiseNewWalls()
    {
        foreach (var wall in openingWalls)
        {
            var size = wall.LocalScale;
            wall.LocalScale = size with { Z = FlatScale };
            wall.Active = true;
            wall.ScaleZTo(size.Z, WallSeconds).Delay(GameRandom.Cosmetic.Float(0, MaxWallDelay));
        }
    }

    static void SetActive(List<SceneObject> objects, bool isActive)
    {
        foreach (var one in objects) one.Active = isActive;
    }
}
