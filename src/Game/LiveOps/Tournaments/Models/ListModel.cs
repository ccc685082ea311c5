/*
 * Carries the rows of a list reply beside its success and status.
 */
namespace _Game.Scripts;

public abstract class ListModel<T> : BaseModel
{
    /// <summary>
    /// Null after a failed request, which is answered with a bare model.
    /// </summary>
    public T[]? result;
}
