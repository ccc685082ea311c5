namespace Quenvar.Engine;

/// <summary>The parts of a model that take their colour from whoever shows it: material 0 colours Main, material 1 Trim and so on.</summary>
public enum Dye : byte { None, Main, Trim, Extra, Skin }
