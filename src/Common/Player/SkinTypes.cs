namespace _Game.Scripts;

/// <summary>What the player looks like. The numbers stand in save files.</summary>
public enum SkinTypes
{
    Default, MainCharacter, Ottoman, Fairy, Barbie, Ken, BlackMainCharacter, WomanMainCharacter, BlackWomanMainCharacter,
    BlueStickMan, OrangeStickMan, King,
}
