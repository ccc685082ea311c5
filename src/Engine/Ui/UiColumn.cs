namespace Quenvar.Engine;

/// <summary>Lines up children one below the other, from the top.</summary>
public class UiColumn() : UiFlow(UiAxis.Vertical);
