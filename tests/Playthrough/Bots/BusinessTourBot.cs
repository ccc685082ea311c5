namespace Quenvar.Playthrough;

/// <summary>Shows a business from place to place, as it is at first or with all that can be bought.</summary>
/// <param name="isFullyBought">Whether everything is bought first.</param>
/// <param name="stops">Where the player stops in turn, seen from the business's origin.</param>
sealed class BusinessTourBot(Business business, bool isFullyBought, params Vector3[] stops) : Bot
{
    const int FramesAtStop = 480, FramesBetweenPurchases = 60;

    int _frames;

    public override IEnumerable<(string Name, float Value)> Figures => [("stops", _frames / FramesAtStop)];

    public override void Play(PlayerHands hands)
    {
        if (!Enter(business.Type)) return;
        if (_frames == 0 && isFullyBought && business.Type == SceneType.Carwash) SelfRunningCarWash.BuyAll();
        if (isFullyBought && _frames % FramesBetweenPurchases == 0) CurrentScene.UnlockAll();
        if (_frames % FramesAtStop == 0)
            GameManager.Instance.playerMovement.agent.PlaceAt(business.Origin + stops[_frames / FramesAtStop % stops.Length]);
        _frames++;
        if (_frames % FramesBetweenPurchases != 0) return;
        foreach (var window in Scenes.FindAll<SalesPopup>())
            if (window.canvasGroup.Object.Active) window.Close();
    }
}
