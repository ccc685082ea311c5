/*
 * Kinds of message; zero has no name, so an unset Code matches none.
 */
namespace Nakama;

public enum NotificationCode
{
    YouBanned = -8, SocketClosed = -7, FriendJoinedGame = -6, FriendWantToJoinGroup = -5, GroupJoinRequestAccepted = -4,
    UserAcceptedFriendInvite = -3, UserSentFriendInvite = -2, UserWantsToChat = -1, Announcement = 1, EarnedReward = 2, TournamentEnd = 3,
}
