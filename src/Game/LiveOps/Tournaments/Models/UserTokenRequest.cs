/*
 * Asks for a player's token under the studio's, since he may hold none yet.
 */
namespace _Game.Scripts;

public sealed record UserTokenRequest(string? userId, int tournamentId);
