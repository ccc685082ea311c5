/*
 * Moves the stick by holding the pointer on a circling point, and at set frames pays out money,
 * diamonds and tickets from around the player; one frame counter drives both.
 */
namespace Quenvar.Playthrough;

/// <summary>Drags the stick in a circle and is paid now and then.</summary>
sealed class HudBot : Bot
{
    const int FramesBetweenPayments = 150;

    int _frames;

    public override void Play(PlayerHands hands)
    {
        if (!CanPlay) return;
        float turn = ++_frames * 0.05f;
        var middle = new Vector2(Screen.Width / 2f, Screen.Height * 0.2f);
        // Of each 240 frames, remainders 0 to 9 hold the middle, 10 to 200 circle it at a distance
        // of 70, and 201 to 239 let go.
        if (_frames % 240 > 200) hands.ReleasePointer();
        else hands.HoldPointer(middle + (_frames % 240 < 10 ? default : new Vector2(MathF.Cos(turn), MathF.Sin(turn)) * 70));
        if (_frames % FramesBetweenPayments != 20) return;
        var here = GameManager.Instance.playerMovement.Position;
        MenuManager.Instance.GetMoneyFloater(default).EarnCurrencyFromWorld(here, 1250, 20, 0);
        MenuManager.Instance.DiamondFloater.EarnCurrencyFromWorld(here + new Vector3(2, 0, 1), 30, 8, 0.2f);
        MenuManager.Instance.TicketFloater.EarnCurrencyFromWorld(here + new Vector3(-2, 0, 1), 3, 3, 0.4f);
    }
}
