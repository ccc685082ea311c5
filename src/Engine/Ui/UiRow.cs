namespace Quenvar.Engine;

/// <summary>Children side by side, from the left.</summary>
public class UiRow() : UiFlow(0);
