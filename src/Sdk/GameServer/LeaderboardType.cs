/*
 * Choices that INakamaAdapter.GetLeaderboardIdBy turns into a leaderboard id.
 */
namespace Nakama;

public enum LeaderboardType { Global, Weekly, Monthly }
