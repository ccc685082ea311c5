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
    public const float Curtain = 5.5f, CurtainRadius = 4;

    public const int Soaps = 8;

    /// <summary>A square of the floor has a plughole, through which one sees the tub below.</summary>
    public const int PlugholeRow = 9, PlugholeRows = 2;

    const float FirstSoap = 8, SoapGap = 5, First = 15.5f, Second = 25.5f, Third = 35.5f, Last = 40.5f;

    static readonly DoorItem
        Plus4 = Gain(OperationType.Add, 4), Plus5 = Gain(OperationType.Add, 5), Plus6 = Gain(OperationType.Add, 6),
        Double = Gain(OperationType.Multiply, 2), Triple = Gain(OperationType.Multiply, 3),
        Minus3 = Loss(OperationType.Subtract, 3), Minus4 = Loss(OperationType.Subtract, 4), Half = Loss(OperationType.Divide, 2);

    public static readonly CoursePlan[] Sorted =
    [
        new("Level 1", 0xFFDDB0, [new(Last, Plus4, Double)], []),
        new("Level 2", 0xBDEBD3, [new(First, Minus3, Half), new(Last, Plus5, Double)], [(Second, Hazard.Bar)]),
        new("Level 3", 0xD6C8F7, [new(Last, Plus6, Double)], [(First, Hazard.Cart), (Second, Hazard.Brush)]),
    ];

    public static readonly CoursePlan Slide = new("Slide", 0x9FDDF7, [new(First, Plus4, Minus3), new(Last, Plus6, Double)],
        [(Second, Hazard.Cart), (Third, Hazard.Brush)]) { IsSlide = true };

    public static readonly CoursePlan[] Random =
        [new("Random level", 0xFFC6DC, [new(Last, Triple, Minus4)], [(First, Hazard.Bar), (Second, Hazard.Cart), (Third, Hazard.Brush)])];

    /// <summary>Pieces of soap lie to the left and right in turn, and at the height of neither gates nor hazards.</summary>
    public static (float X, float Z) Soap(int number) => (number % 2 == 0 ? -1.7f : 1.7f, FirstSoap + number * SoapGap);

    static DoorItem Gain(OperationType operation, float factor) => new(DoorType.Positive, operation, factor, "SOAP");

    static DoorItem Loss(OperationType operation, float factor) => new(DoorType.Negative, operation, factor, "SOAP");
}
