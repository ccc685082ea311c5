namespace Nakama;

/// <summary>What a player's metadata belongs to.</summary>
public enum MetadataType { Account, LeaderboardRecord, TournamentRecord }
