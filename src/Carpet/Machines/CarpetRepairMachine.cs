namespace Quenvar.Carpet;

/// <summary>The machine that sews holes in carpets up.</summary>
public sealed class CarpetRepairMachine : CarpetRestoringMachine;
