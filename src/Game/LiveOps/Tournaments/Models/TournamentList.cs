/*
 * Lists the tournaments, among which GetCurrentTournament looks for the configured id.
 */
namespace _Game.Scripts;

public sealed class TournamentList : ListModel<TournamentModel>;
