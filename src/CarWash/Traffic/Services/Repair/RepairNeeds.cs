namespace Quenvar.CarWash;

/// <summary>What a broken car needs, as flags.</summary>
[Flags]
public enum RepairNeeds { None, Paint = 1, Tires = 2, Body = 4 }
