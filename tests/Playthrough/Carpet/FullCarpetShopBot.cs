using _Game.Scripts.Carpet;

namespace Quenvar.Playthrough;

/// <summary>Buys and improves all that the carpet shop has. The carpets still need somebody who washes them.</summary>
sealed class FullCarpetShopBot : Bot
{
    const int FramesBetweenPurchases = 60;

    readonly CarpetBot _washer = new();
    bool _isOpen;

    public override IEnumerable<(string Name, float Value)> Figures => _washer.Figures;

    public override void Play(PlayerHands hands)
    {
        if (CanPlay && SceneController.activeSceneType != SceneType.Carpet) SkipTutorial();
        if (!Enter(SceneType.Carpet)) return;
        if (!_isOpen)
        {
            _isOpen = true;
            foreach (var type in Enum.GetValues<CarpetUpgradeType>())
                while (CarpetUpgradeController.IsOnSale(type) && !CarpetUpgradeController.Instance.IsMax(type))
                    CarpetUpgradeController.Instance.OnCarpetUpgraded(type, CostType.Free);
            if (!CarpetCheckout.IsCashierHired) Scenes.FindFirst<CarpetCheckout>(includesInactive: true)!.OnCashierBought(popFx: false);
        }
        if (Clock.Frame % FramesBetweenPurchases == 0) CurrentScene.UnlockAll();
        _washer.Play(hands);
    }

    /// <summary>It holds the machines back until the player has done by himself what the staff does here.</summary>
    public static void SkipTutorial() => SavedRecords.Save("carpet_tutorial", new EasyTutorial.TutorialData { isTutorialCompleted = true });
}
