/*
 * Limits the list to pageSize tournaments; one beyond it counts as not listed.
 */
namespace _Game.Scripts;

public sealed record ListRequest(int pageSize);
