/*
 * Adds no members to the reward that it derives from, only a type of its own.
 */
namespace _Game.Scripts;

public class MysteryRewardItem : RewardItem;
