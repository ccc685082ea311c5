namespace Quenvar.Engine;

/// <summary>Lines up children side by side, from the left.</summary>
public class UiRow() : UiFlow(UiAxis.Horizontal);
