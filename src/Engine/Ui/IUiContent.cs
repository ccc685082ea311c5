namespace Quenvar.Engine;

/// <summary>An element whose contents ask for room: a text, a row, a column.</summary>
interface IUiContent
{
    /// <summary>Width (axis 0) or height (axis 1) that the contents need; the height may depend on the width.</summary>
    float MeasureWanted(int axis, float width);
}
