namespace Quenvar.Engine;

/// <summary>The two axes of the interface, as vectors number them.</summary>
static class UiAxis
{
    public const int Horizontal = 0, Vertical = 1;
}
