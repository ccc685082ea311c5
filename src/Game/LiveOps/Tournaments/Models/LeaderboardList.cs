/*
 * Gives the abstract list a concrete type, which TournamentAPI.Request must be able to create.
 */
namespace _Game.Scripts;

public sealed class LeaderboardList : ListModel<RankModel>;
