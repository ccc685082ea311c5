/*
 * Sells one set of goods through a drop zone, with a record of its own that starts available and
 * locked. The zone calls DropZoneHandle, which starts a routine that takes money frame by frame
 * and adds it to the record. Once nothing remains to be paid, the record is unlocked, listeners
 * are told, the zone closes and the goods appear.
 */
using System.Collections;
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Configs;
using PlovikStudio.ArcadeIdleSystem.Data;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.ArcadeIdleSystem.Utils;
using PlovikStudio.ArcadeIdleSystem.Zones;
using Quenvar.Art;
using Quenvar.Content;
using Quenvar.Engine;

namespace Quenvar.Gallery;

/// <summary>The smallest thing that can be bought: its zone drains the price, and then its goods appear. Called by the zone.</summary>
public sealed class GalleryShop : Component, IDropZoneBuilding
{
    const int Price = 150;
    const float SpendSeconds = 1, OpenSeconds = 0.4f;

    public DropZone Zone = null!;
    public List<SceneObject> Goods = [];

    readonly BuildingPersistData _record = new(available: true, unlocked: false, new()
    {
        id = "plant", title = "Plant", icon = Icons.Money, cost = new() { costType = CostType.Currency, currency = Currencies.Money, amount = Price },
    });

    public bool IsUnlocked => _record.unlocked;
    public bool IsAvailable => _record.available;
    public WiredEvent OnUnlocked { get; } = new();
    public WiredEvent onSetAvailable { get; } = new();
    public SceneObject LockedTransform => Zone.Object;
    public string BuildingKey => _record.id;

    public void MakeBuildingAvailableWithCamera() => onSetAvailable.Raise();

    public void InvokeBuildingUnlocked() => BuildingEvents.onBuildingUnlocked.Raise(this);

    public void DropZoneHandle(DropZone dropZone)
    {
        if (!IsUnlocked) StartRoutine(SpendMoney());
    }

    /// <summary>
    /// Needs Zone to be set beforehand. The zone shares this record, so it can show payments as
    /// they are booked.
    /// </summary>
    protected override void OnCreate()
    {
        Zone.building = this;
        Zone.SetBuildingData(_record);
        Zone.SetInitialFields(isClose: false);
    }

    IEnumerator SpendMoney()
    {
        float due = 0;
        while (Zone.IsReady && _record.cost.RemainingAmount > 0)
        {
            // Money is whole, so the fraction waits for the next frame. With a frame of 0.016 s,
            // 2.4 falls due: 2 are asked for and 0.4 stays. The minimum keeps the last payment
            // from going over the price.
            due += Price / SpendSeconds * Clock.Delta;
            int paid = IdleInventory.SpendMoney(Math.Min((int)due, _record.cost.RemainingAmount), Currencies.Money);
            due -= (int)due;
            _record.cost.paidAmount += paid;
            Zone.Refresh(OpenSeconds, isClose: false);
            yield return null;
        }
        // Whoever leaves early keeps what is paid, since it stands in the record; the next call
        // goes on from there.
        if (_record.cost.RemainingAmount > 0) yield break;
        // Set before the events, so that listeners who ask IsUnlocked get the new answer.
        _record.unlocked = true;
        OnUnlocked.Raise();
        InvokeBuildingUnlocked();
        Zone.Refresh(OpenSeconds, isClose: true);
        ItemAnimation.ShowObjects(false, OpenSeconds, null, OpenerMethod.ScaleUpDown, null, null, Goods);
    }
}
