using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>The player's body, one for the whole run. The player handler wires it and tells it when another brain takes over.</summary>
public sealed class PlayerCharacter : Component
{
    PlayerHandler _playerHandler = null!;

    /// <summary>Steers the body at present.</summary>
    public PlayerBrain CharacterBrain { get; private set; } = null!;

    public void ResolveDependencies(PlayerHandler handler)
    {
        _playerHandler = handler;
        handler.OnPlayerSwitch += SwitchBrain;
    }

    void SwitchBrain() => CharacterBrain = _playerHandler.ActivePlayer.PlayerBrain;
}
