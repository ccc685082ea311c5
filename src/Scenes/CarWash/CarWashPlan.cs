using Quenvar.Art.CarWash;

namespace Quenvar.SceneBuilders;

/// <summary>
/// Where everything in the car wash stands, seen from above with x to the right and z to the back. Cars drive from the front to the back;
/// drivers get out on the left. What belongs to a bay or a barrier is told from there.
/// </summary>
static class CarWashPlan
{
    /// <summary>Edges of the ground on which people walk.</summary>
    public const float Left = -31, Right = 40, Front = -14.5f, Back = 6;

    /// <summary>x from which on hills begin on either side.</summary>
    public const float LeftHillX = -34, RightHillX = 46;

    /// <summary>z of the streets before and behind the yard, and their width. Each of them has two lanes.</summary>
    public const float EntryStreetZ = -21.5f, ExitStreetZ = 10.5f, StreetWidth = 6.2f, LaneWidth = 3.1f;

    public const float QueueZ = -15.2f, BarrierZ = -12, BaysFrontZ = -5.5f;

    /// <summary>The camera's distance and pitch, how far it turns at either end of the yard, and how far it goes to the front.</summary>
    public const float CameraDistance = 17, CameraPitchDegrees = 52, MaxCameraTurnDegrees = 8, CameraFrontZ = -20;

    public static readonly CarWashSectionPlan
        Washing = new("CAR WASH", 0x35A7F2, Side: -1, BarrierX: -11, EntryLaneZ: -23, ExitLaneZ: 12, BayXs: [-6.2f, -11, -15.8f])
        {
            SignOrnament = SignBoardBuilder.Bubbles,
        },
        Repair = new("REPAIR", 0xFF9A3D, Side: 1, BarrierX: 8.95f, EntryLaneZ: -23, ExitLaneZ: 12, BayXs: [1.6f, 6.5f, 11.4f, 16.3f])
        {
            SignOrnament = SignBoardBuilder.Wheels,
        },
        SelfService = new("SELF WASH", 0x17B8A6, Side: -1, BarrierX: null, EntryLaneZ: -20, ExitLaneZ: 9, BayXs: [-21.6f, -27])
        {
            SignOrnament = SignBoardBuilder.Bubbles,
        },
        Toilets = new("REST STOP", 0x9B7BEA, Side: 1, BarrierX: 29, EntryLaneZ: -20, ExitLaneZ: 9, BayXs: [24.5f, 33.5f, 21.1f, 36.9f]);

    public static readonly CarWashSectionPlan[] Sections = [SelfService, Washing, Repair, Toilets];

    /// <summary>The floor in tiles, from left to right: how many columns have which colour.</summary>
    public static readonly (int Columns, uint Colour)[] FloorColours =
        [(10, 0xBDEBDA), (12, 0xB5DFF6), (3, 0xFBE3C0), (16, 0xFFD6AC), (18, 0xD8CAFA)];

    public const int FloorRowCount = 17;

    /// <summary>
    /// Places seen from a washed car: the machine's step at both ends of its way, money, the offer of a better machine, and the sign.
    /// </summary>
    public static readonly Vector3 FootboardStart = new(-2.4f, 0, -2.4f), FootboardEnd = new(-2.4f, 0, 2.4f), WashMoneyPlace = new(-2.4f, 0, -4.7f),
        BetterMachinePlace = new(-2.4f, 0, 4.8f), WetSignPlace = new(1.45f, 0.02f, -3);

    /// <summary>Places seen from a broken car: where one paints, changes tires and beats out dents.</summary>
    public static readonly Vector3
        PaintZonePlace = new(-2.4f, 0, -1.5f), TireZonePlace = new(-2.4f, 0, 0.2f), DentZonePlace = new(-2.4f, 0, 1.9f);

    public static readonly Vector3 RepairMoneyPlace = new(-2.4f, 0, -4), ToolCartPlace = new(-2.3f, 0, 3.9f), TirePlace = new(-2.5f, 0, 5.1f),
        PaintPlace = new(1.45f, 0, 2.7f);

    /// <summary>Places seen from a car that washes itself: where the machine is fixed, and where money lies.</summary>
    public static readonly Vector3 FixZonePlace = new(-2.7f, 0, -2.4f), SelfServiceMoneyPlace = new(-2.7f, 0, -4.6f);

    /// <summary>Places seen from a barrier: where it is opened, where money lies, and where a worker is offered.</summary>
    public static readonly Vector3 BarrierZonePlace = new(3.4f, 0, -0.2f), BarrierMoneyPlace = new(5.2f, 0, 1.3f),
        BarrierOfferPlace = new(9.5f, 0, -1.9f);

    /// <summary>Places seen from a zone in which somebody offers himself: where he waits, and where he comes from without crossing a lane.</summary>
    public static readonly Vector3 OfferedWorkerPlace = new(0, 0, 1.1f), RightEntrancePlace = new(6, 0, 0), RimEntrancePlace = new(1.4f, 0, 6.3f),
        EngineerEntrancePlace = new(0, 0, -5.1f), PaperCarrierEntrancePlace = new(-5.1f, 0, 0.7f);

    public static readonly Vector3 BuyZonePlace = new(0, 0, -4);

    /// <summary>
    /// Toilets, and the queue before them. There are fewer places than cars that park there: one sees drivers queue, and others wait in their cars.
    /// </summary>
    public static readonly Vector3[] StallPlaces = [new(28.2f, 0, 2.5f), new(29.8f, 0, 2.5f)], WaitingPlaces = [new(29, 0, -1.4f)];

    public static readonly Vector3
        ToiletMoneyPlace = new(27.5f, 0, -4.4f), PaperMillPlace = new(30.5f, 0, -4.4f), PaperBinPlace = new(29, 0, -7.8f),
        Start = new(-4, 0, -5.6f), FirstMoneyPlace = new(-1.2f, 0, -6.4f),
        StaffCornerZonePlace = new(-2.6f, 0, -9.4f), HiringZonePlace = new(-3.6f, 0, -11.4f), HiringDeskPlace = new(-3.6f, 0, -10),
        ToolZonePlace = new(0.6f, 0, -11.4f), ToolBenchPlace = new(0.6f, 0, -10),
        ClubPlace = new(-3.5f, 0, 21), ClubZonePlace = new(-3.5f, 0, 16.8f);

    /// <summary>z of the lane before the club, along which a car drives past it while the club is presented.</summary>
    public const float FilmLaneZ = 12.3f;

    public static readonly Vector3[]
        WasherRestPlaces = [new(-4.2f, 0, -4.1f), new(-4.2f, 0, -2.8f), new(-4.2f, 0, -1.5f)],
        RepairerRestPlaces = [new(-1.2f, 0, -7), new(0, 0, -7.4f), new(0.9f, 0, -8.4f), new(-2.4f, 0, -7)];

    /// <summary>Where new staff appears, and where the player stands when he has bought the corner for it.</summary>
    public static readonly Vector3 StaffEntrancePlace = new(-1.5f, 0, -8.6f), StaffCornerStepAsidePlace = new(-1.5f, 0, -11.4f);

    public static readonly Vector3 EngineerOfferPlace = new(-24.3f, 0, -9), PaperCarrierOfferPlace = new(25.6f, 0, -11.5f);

    public static readonly Vector3 EngineerRestPlace = new(-24.3f, 0, -6.6f), PaperCarrierRestPlace = new(29, 0, -3.4f);

    /// <summary>Places on the floor where boosts appear.</summary>
    public static readonly Vector3[] BoostPlaces =
    [
        new(-30, 0, -9), new(-17.6f, 0, -9.2f), new(-15, 0, -12.6f), new(3.2f, 0, -12.8f), new(-3.5f, 0, 4.6f), new(18.7f, 0, -8.4f),
        new(15.2f, 0, -13.2f), new(38.6f, 0, -8.8f),
    ];

    /// <summary>x at which people cross the street to the club, and z at which they cross the yard's lanes without a barrier.</summary>
    public const float ClubCrossingX = -3.6f, YardCrossingZ = -9;

    public static readonly Vector2[] Lamps =
    [
        new(-32, -15.6f), new(-18.4f, -15.6f), new(-2.2f, -15.6f), new(2.2f, -15.6f), new(17, -15.6f), new(24, -15.6f), new(41, -15.6f),
        new(-32, 16.4f), new(-9.6f, 16.4f), new(2.6f, 16.4f), new(22, 16.4f), new(41, 16.4f),
    ];

    /// <summary>x of the poles between which pennants hang, from left to right, where no car leaves.</summary>
    public static readonly float[] PoleXs = [-29.9f, -18.7f, -2.6f, 13.9f, 29, 39.4f];

    public static readonly Vector3 DuckPlace = new(-17.7f, 0, -12);

    /// <summary>Places where drivers may sit and children hop, on ground that would be bare.</summary>
    public static readonly (float X, float Z, uint Colour)[] Benches =
        [(3.9f, -10.9f, 0xFF9A3D), (21.6f, -10.6f, 0x9B7BEA)];

    public static readonly Vector2[] Hopscotch = [new(5.3f, -14.1f), new(16.8f, -12)];

    /// <summary>Puddles on the lanes, with the way they lie.</summary>
    public static readonly (float X, float Z, float YawDegrees)[] Puddles =
        [(-22.2f, -6.2f, 70), (-14, 12.4f, 10), (7.5f, 9, 190), (25.4f, 12.2f, 0)];

    /// <summary>x of the boxes of plants between the lanes, where nobody walks.</summary>
    public static readonly float[] PlantBoxXs = [-29.4f, -18.7f, -4.6f, -2.4f, 13.9f, 18.7f, 27, 31];

    public static readonly Vector2[] Bushes =
    [
        new(-30, -16.2f), new(-28.4f, -16.6f), new(-17, -16.3f), new(-14.6f, -16.7f), new(-8, -16.4f), new(-6.4f, -16.1f), new(0, -16.5f),
        new(3.8f, -16.2f), new(5.6f, -16.6f), new(13, -16.2f), new(18, -16.5f),
        new(25.4f, -16.3f), new(33, -16.4f), new(37, -16.6f), new(42.4f, -12), new(42, -6), new(42.6f, 1),
        new(-33, -11), new(-32.6f, -3), new(-33, 4),
        new(-22, 16.8f), new(-12, 16.8f), new(7, 16.9f), new(16, 16.8f), new(25, 16.6f), new(33, 16.8f), new(38, 16.6f),
    ];

    public static readonly Vector2[] FlowerBeds =
    [
        new(-26, -16.3f), new(-12.9f, -16.6f), new(-3, -16.4f), new(1.2f, -16.3f), new(14.4f, -16.6f), new(21, -16.6f), new(35, -16.5f),
        new(42, -9), new(42.4f, -2.4f),
        new(-32.6f, -7), new(-32.8f, 0.6f),
        new(-27, 16.6f), new(-17, 16.4f), new(-8.5f, 16), new(1.6f, 16.2f), new(11, 16.4f), new(21, 16.4f), new(30, 16.5f), new(36, 16.3f),
    ];

    /// <summary>Where lanes part, with room for a few small flowers.</summary>
    public static readonly Vector2[] LaneForks = [new(-13.35f, -6.55f), new(-8.65f, -6.55f), new(4.1f, -6.1f), new(8.95f, -6.1f), new(13.8f, -6.1f)];

    /// <summary>Sheep on the hills, with the way they look.</summary>
    public static readonly (float X, float Z, float YawDegrees)[] Sheep =
        [(48.6f, -9, 30), (50, -7.4f, 200), (48.2f, 1.6f, 250), (-36.4f, -10, 160), (-37.4f, -7.6f, 20), (-36, 2.4f, 100)];

    /// <summary>Trees on the hills, with their size.</summary>
    public static readonly (float X, float Z, float Size)[] HillTrees =
    [
        (50.4f, -12.6f, 0.9f), (51, -2.4f, 1.1f), (49.4f, 4.6f, 0.8f), (-38.6f, -13, 1), (-39.2f, -3.6f, 1.15f), (-37.6f, 5, 0.85f),
        (54, -14, 1.1f), (56, -1.5f, 1.3f), (53.5f, 3.6f, 1), (55, 18, 1.2f), (50.6f, 19, 1), (58, -9, 1.2f), (60, 8, 1.3f),
        (-42, -14, 1.2f), (-43.4f, 0, 1.1f), (-41.6f, 5, 1.2f), (-43, 18, 1.1f), (-38.4f, 19.4f, 1.1f), (-46, -7, 1.2f),
        (-48, 9, 1.3f),
    ];

    /// <summary>Trees on the hill behind the club, with their size.</summary>
    public static readonly (float X, float Z, float Size)[] FarTrees =
        [(-9.8f, 30.6f, 0.8f), (-6.4f, 31.8f, 1), (-2.6f, 30.8f, 0.75f), (0.6f, 32, 0.95f), (4, 30.6f, 0.8f)];

    /// <summary>Round trees behind and before the yard, with their size.</summary>
    public static readonly (float X, float Z, float Size)[] Trees =
    [
        (-30, 17, 1.1f), (-25.5f, 19.5f, 1.3f), (-20, 17.2f, 1), (-15.5f, 20.5f, 1.25f), (-12.4f, 17, 0.9f), (5.4f, 17.2f, 0.95f),
        (9, 20, 1.3f), (13.5f, 17, 1.05f),
        (18.5f, 19.8f, 1.3f), (23.5f, 17.3f, 1), (28.5f, 19, 1.25f), (34, 17.6f, 1), (39, 19.6f, 1.2f),
        (-28, 25, 1.2f), (-18, 26, 1.3f), (-6.8f, 25, 1.2f),
        (0.4f, 24.6f, 1.3f), (14, 26, 1.2f), (25, 25.5f, 1.3f), (36, 26, 1.2f),
        (-29, -28, 1), (-17, -28.5f, 1.1f), (-6, -28, 1), (6, -28.5f, 1.1f), (17, -28, 1), (28, -28.5f, 1.1f), (39, -28, 1),
    ];

    /// <summary>x at which cars come and vanish inside a hill: -1 for the left one, 1 for the right one.</summary>
    public static float GetTunnelEndX(int side) => (side < 0 ? LeftHillX : RightHillX) + side * 6;
}
