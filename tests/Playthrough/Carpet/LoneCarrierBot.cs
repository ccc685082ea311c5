using _Game.Scripts.Carpet;
using _Game.Scripts.Carpet.CarpetWorker;

namespace Quenvar.Playthrough;

/// <summary>
/// Opens the carpet shop with a cashier, but only one station and one carrier. Somebody invisible washes there, and has always just brought a carpet
/// himself when the carrier comes with the next.
/// </summary>
sealed class LoneCarrierBot : Bot
{
    const int FramesBetweenDeeds = 60;

    readonly WorkWatch _watch = new();
    CarpetLedger? _ledger;

    public override IEnumerable<(string Name, float Value)> Figures => _ledger?.Figures ?? [];

    public override void Play(PlayerHands hands)
    {
        if (CanPlay && SceneController.activeSceneType != SceneType.Carpet) FullCarpetShopBot.SkipTutorial();
        if (!Enter(SceneType.Carpet)) return;
        if (_ledger is null)
        {
            _ledger = new(new());
            HireCarrier();
        }
        _ledger.Update();
        _watch.Update(_ledger.Work);
        if (Clock.Frame % FramesBetweenDeeds == 0) Help();
    }

    static void HireCarrier()
    {
        CurrentScene.Unlock(Buildings.CarpetArea1);
        Scenes.FindFirst<CarpetCheckout>()!.OnCashierBought(popFx: false);
        CarpetUpgradeController.Instance.OnCarpetUpgraded(CarpetUpgradeType.WorkerCount, CostType.Free);
    }

    static void Help()
    {
        var station = (CarpetArea)CurrentScene.Find(Buildings.CarpetArea1);
        var waiting = Scenes.FindFirst<CarpetCheckout>()!.checkOutInputStorage.checkOutOutputStorage;
        if (station.WantedMachine != CarpetCleaningMachineType.None) CarpetBrush.StrokeFromLeft(station, 1);
        else if (station.inputStorage.Object.IsActiveInScene && waiting.items.Count > 0 && Scenes.FindFirst<CarpetWorkerBrain>()!.IdleStack.IsHolding)
            station.inputStorage.AddItemInstantly(waiting.TakeLastItem()!);
    }
}
