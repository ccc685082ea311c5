/*
 * Leads the player along the signs of PaymentRoom in their order. Time counts only in calls where
 * Walk returns true, and it starts again from zero for the next sign. Nothing happens before the
 * game and a building exist, during a tap, or after the last sign.
 */
using Building = _Game.Scripts.BuildingSystem.Building;

namespace Quenvar.Playthrough;

/// <summary>Pays on one sign after the other.</summary>
sealed class PaymentBot : Bot
{
    const float StaySeconds = 3.5f;

    int _next;
    float _stoodSeconds;

    public override IEnumerable<(string Name, float Value)> Figures =>
        [("reached", _next), ("unlocked", Scenes.FindAll<IBuilding>().Count(building => building.IsUnlocked))];

    public override void Play(PlayerHands hands)
    {
        if (!Scenes.FindFirst<Building>() || !GameManager.Instance || _next == PaymentRoom.Signs.Length || hands.IsTapping) return;
        if (!Walk(hands, GameManager.Instance.playerMovement.Object, PaymentRoom.Signs[_next])) return;
        _stoodSeconds += Clock.Delta;
        if (_stoodSeconds < StaySeconds) return;
        _stoodSeconds = 0;
        _next++;
    }
}
