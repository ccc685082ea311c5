namespace Quenvar.Playthrough;

/// <summary>What stands in the way of a course.</summary>
enum Hazard { Bar, Cart, Brush }

/// <summary>Two gates side by side, of which one takes one.</summary>
sealed record GatePair(float Z, DoorItem Left, DoorItem Right);

/// <summary>One level: its name, the colour of its floor, its gates and what stands between them.</summary>
sealed record CoursePlan(string Name, uint Colour, GatePair[] Gates, (float Z, Hazard Hazard)[] Hazards)
{
    /// <summary>The walker is carried along and only moves sideways.</summary>
    public bool IsSlide { get; init; }

    public const float Width = 7.2f, Length = 48;

    /// <summary>Where the curtain hangs, and how near one comes before it opens.</summary>
    public const float CurtainZ = 5.5f, CurtainRadius = 4;

    public const int SoapCount = 8;

    /// <summary>A square of the floor has a plughole, through which one sees the tub below.</summary>
    public const int PlugholeRow = 9, PlugholeRows = 2;

    const float FirstSoapZ = 8, SoapGap = 5, FirstPlaceZ = 15.5f, SecondPlaceZ = 25.5f, ThirdPlaceZ = 35.5f, LastPlaceZ = 40.5f;

    static readonly DoorItem
        Plus4 = MakeGain(OperationType.Add, 4), Plus5 = MakeGain(OperationType.Add, 5), Plus6 = MakeGain(OperationType.Add, 6),
        Double = MakeGain(OperationType.Multiply, 2), Triple = MakeGain(OperationType.Multiply, 3),
        Minus3 = MakeLoss(OperationType.Subtract, 3), Minus4 = MakeLoss(OperationType.Subtract, 4), Half = MakeLoss(OperationType.Divide, 2);

    public static readonly CoursePlan[] SortedLevels =
    [
        new("Level 1", 0xFFDDB0, [new(LastPlaceZ, Plus4, Double)], []),
        new("Level 2", 0xBDEBD3, [new(FirstPlaceZ, Minus3, Half), new(LastPlaceZ, Plus5, Double)], [(SecondPlaceZ, Hazard.Bar)]),
        new("Level 3", 0xD6C8F7, [new(LastPlaceZ, Plus6, Double)], [(FirstPlaceZ, Hazard.Cart), (SecondPlaceZ, Hazard.Brush)]),
    ];

    public static readonly CoursePlan SlideLevel = new("Slide", 0x9FDDF7, [new(FirstPlaceZ, Plus4, Minus3), new(LastPlaceZ, Plus6, Double)],
        [(SecondPlaceZ, Hazard.Cart), (ThirdPlaceZ, Hazard.Brush)]) { IsSlide = true };

    public static readonly CoursePlan[] RandomLevels =
        [new("Random level", 0xFFC6DC, [new(LastPlaceZ, Triple, Minus4)],
            [(FirstPlaceZ, Hazard.Bar), (SecondPlaceZ, Hazard.Cart), (ThirdPlaceZ, Hazard.Brush)])];

    /// <summary>Pieces of soap lie to the left and right in turn, and at the height of neither gates nor hazards.</summary>
    public static (float X, float Z) PlaceOfSoap(int number) => (number % 2 == 0 ? -1.7f : 1.7f, FirstSoapZ + number * SoapGap);

    static DoorItem MakeGain(OperationType operation, float factor) => new(DoorType.Positive, operation, factor, "SOAP");

    static DoorItem MakeLoss(OperationType operation, float factor) => new(DoorType.Negative, operation, factor, "SOAP");
}
