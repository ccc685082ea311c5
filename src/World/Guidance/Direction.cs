/*
 * Chooses a ray's way along its start object's own axes.
 */
namespace PlovikStudio.Utilities;

/// <summary>
/// RayCaster casts any unlisted value as Down.
/// </summary>
public enum Direction { Forward, Backward, Up, Down }
