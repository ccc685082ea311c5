/*
 * Renames a player within one tournament: userId is the id known so far.
 */
namespace _Game.Scripts;

public sealed record EditUserId(int tournamentId, string? userId, string newUserId);
