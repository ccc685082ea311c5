namespace Quenvar.SceneBuilders;

/// <summary>Adds what all tutorials teach with: arrows that hover over places, a ring round whom they are for, and words on the screen.</summary>
static class GuideProps
{
    /// <summary>Models of furniture high enough to hide an arrow have a collider on this layer.</summary>
    public const string ObstacleLayerName = "Obstacle";

    const float PointerOffsetY = -1.3f, TiltDegrees = 20;

    /// <summary>
    /// Height of arrows over floor and tables, and how far they bob. Seen from above, a higher one would point at what lies behind.
    /// </summary>
    const float HoverHeight = 1.8f, BobDistance = 0.4f;

    static readonly Vector3 NearViewOffset = new(0, 15, -15);

    /// <summary>Adds a ring round the player's feet, where he could be taken for somebody else.</summary>
    public static SceneObject AddRing(SceneObject parent, float size) => Scenes.Create("Ring", parent, made => made.Add<FloorMark>(ring =>
    {
        ring.Size = new(size);
        ring.CornerRadius = size / 2;
        ring.DashLength = 0;
        ring.FrameWidth = size / 10;
        ring.PlateColour = ((Rgba)0xFFE05C).WithOpacity(0.45f);
        ring.FrameColour = Palette.Yellow;
    })).Object;

    /// <summary>Adds what a tutorial of several steps points with: an arrow that comes down to each place, and a camera that visits it.</summary>
    public static TutorialArrowController AddArrowController(SceneObject tutorial)
    {
        var pointers = AddArrowController(tutorial, AddPointer(tutorial));
        pointers.cam = CameraBuilder.AddCamera(tutorial);
        pointers.camOffset = NearViewOffset;
        return pointers;
    }

    /// <summary>Adds what a tutorial of several steps points with, without a camera, and with an arrow of the tutorial's own.</summary>
    public static TutorialArrowController AddArrowController(SceneObject tutorial, SceneObject arrow) => tutorial.Add<TutorialArrowController>(it =>
    {
        it.cameras = BusinessBuilder.Shared.cameraHandler;
        it.arrows.verticalArrow = arrow;
        it.arrows.horizontalArrow = BusinessBuilder.Shared.arrowLooker;
        it.screenArrow = BusinessBuilder.Shared.worldToCanvasTutorialArrow;
    });

    /// <summary>Adds what shows the player where his load belongs that is in the way.</summary>
    public static void AddLoadGuide(SceneObject business, PlayerBrain player) =>
        Scenes.Create("Load guide", business, made => made.Add<LoadGuide>(it =>
        {
            it.hands = (PlayerIdleStack)player.Stacker!;
            it.pointer = AddArrowController(made, AddPointer(made));
        }));

    /// <summary>Adds an arrow that its owner puts over one place after the other. Hidden until it is needed.</summary>
    public static SceneObject AddPointer(SceneObject tutorial) =>
        Scenes.CreateInactive("Pointer", tutorial, made => AddArrow(made, made.Position + new Vector3(0, PointerOffsetY, 0)).Active = true);

    /// <summary>Adds an arrow that hovers over a place. Hidden until it is needed.</summary>
    public static SceneObject AddArrow(SceneObject parent, Vector3 place) => Scenes.CreateInactive("Arrow", parent, made =>
    {
        made.Position = place;
        var lifted = Scenes.Create("Lifted", made);
        made.Add<ArrowLifter>(it =>
        {
            it.player = BusinessBuilder.Shared.playerMovement.Object;
            it.arrow = lifted;
        });
        var spot = Scenes.Create("Spot", lifted);
        made.Add<ArrowPositionAdjusterByCamera>(it =>
        {
            it.cameras = BusinessBuilder.Shared.cameraHandler;
            it.target = spot;
            it.visibleVec = new(0, HoverHeight, 0);
            it.obstructionMask = 1 << PhysicsLayers.GetOrAdd(ObstacleLayerName);
        });
        var moving = Scenes.Create("Moving", spot);
        made.Add<ArrowAnimator>(it =>
        {
            it.target = moving;
            it.maxYSize = BobDistance;
        });
        made.Add<ArrowModelSelectorFromRemote>(it =>
        {
            it.oldModel = AddModel(moving, ArrowModels.Flat.Value);
            it.newModel = AddModel(moving, ArrowModels.Round.Value);
        });
    });

    /// <summary>Adds a model of an arrow. Hidden until it is chosen; faces the camera and leans back a little.</summary>
    static SceneObject AddModel(SceneObject parent, MeshData mesh) => Scenes.CreateInactive("Model", parent, made =>
    {
        made.LocalEulerAngles = new(-TiltDegrees, 180, 0);
        made.Show(mesh);
    });

    /// <summary>Makes words above the screen's lower edge that say how something is done. They aren't shown during films.</summary>
    public static Template<UiGroup> MakeHint(string text, float width) => new("Hint", made =>
    {
        made.Add<UiCanvas>(layer => layer.SortingOrder = Windows.HudSortingOrder);
        var pill = Elements.AddBox(made, Gauges.DarkLook, "Pill").Place(Anchor.Bottom, 0, 240, width, 96);
        Elements.AddText(pill.Object, text, Style.Plain.Sized(38)).Fill(24, 0, 24);
        var group = pill.Object.Add<UiGroup>();
        pill.Object.Add<FadingLayer>(it =>
        {
            it.group = group;
            it.fader = BusinessBuilder.Shared.canvasFader;
        });
        return made.Add<UiGroup>();
    });

    /// <summary>Adds a hint for a player who does nothing for a while where he may not know how to go on.</summary>
    public static void AddIdleHint(SceneObject business, Template<UiGroup> hint, float delay, Func<bool> isIdle) =>
        business.Add<IdleHint>(it =>
        {
            it.hint = hint.Create(business);
            it.isIdle = isIdle;
            it.delay = delay;
        });
}
