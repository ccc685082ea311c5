namespace Quenvar.Engine;

/// <summary>An element whose contents ask for room: a text, a row, a column.</summary>
interface IUiContent
{
    /// <summary>Width or height that the contents need.</summary>
    /// <param name="axis">One of <see cref="UiAxis"/>.</param>
    /// <param name="width">The width that the element has, on which its height may depend.</param>
    float MeasureWanted(int axis, float width);
}
