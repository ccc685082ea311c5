namespace Quenvar.Engine;

/// <summary>Who decides on the size of the elements in a row or column.</summary>
public enum ChildSize
{
    /// <summary>The children keep their own size.</summary>
    Own,

    /// <summary>The children get as much as their contents need.</summary>
    Fit,

    /// <summary>The children share the room that there is.</summary>
    Fill,
}
