namespace Quenvar.Art;

/// <summary>A line to write in, with the short word at its end.</summary>
public sealed record TextFieldParts(UiTextField Field, UiImage Ground, UiText EndText);
