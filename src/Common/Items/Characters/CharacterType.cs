/*
 * Tells player, AI and helper characters apart; an unset value is Player.
 */
namespace _Game.Scripts;

public enum CharacterType { Player, AI, Helper }
