/*
 * Asks for a slice of the board; TournamentAPI takes 6 rows from offset 0.
 */
namespace _Game.Scripts;

public sealed record ListLeaderboardRequest(int tournamentId, int limit, int offset);
