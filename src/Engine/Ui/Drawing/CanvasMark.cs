using System.Runtime.InteropServices;

namespace Quenvar.Engine;

/// <summary>What a mark paints; the numbers are known to the canvas shader.</summary>
public enum CanvasMarkKind { Box, Letter, Picture, Rays }

/// <summary>One thing on a canvas, laid out in memory as the canvas shader reads it. What the fields hold depends on the kind.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct CanvasMark
{
    /// <summary>Centre, half width and half height of the mark.</summary>
    public Vector4 Area;

    /// <summary>Box: corner radius, border, lip, shine. Letter: reach of the distances, outline, drop, height above the capitals' middle.
    /// Picture: reach, outline, drop, blur.</summary>
    public Vector4 Form;

    /// <summary>Box: shadow drop and blur. Letter: type size. Always: turn in radians and <see cref="CanvasMarkKind"/>.</summary>
    public Vector4 ShadowTurnKind;

    /// <summary>Box: stripe width and phase, notch. Letter and picture: left, top, right and bottom in the sheet, in pixels.</summary>
    public Vector4 Extra;

    /// <summary>Left, bottom, right and top of the visible part of the canvas.</summary>
    public Vector4 Clip;

    /// <summary>Radial fill: the direction it ends at, and 1, or 0 for none; then how softly the clip's top and bottom fade.</summary>
    public Vector4 Sweep;

    public Rgba Top, Bottom, Edge, ShadowColour;
}
