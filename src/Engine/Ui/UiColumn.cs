namespace Quenvar.Engine;

/// <summary>Children one below the other, from the top.</summary>
public class UiColumn() : UiFlow(1);
