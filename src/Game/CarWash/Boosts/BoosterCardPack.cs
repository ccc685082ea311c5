/*
 * Holds two card counts in memory and mirrors them in the activity tracker. OnStart reads both,
 * and a spend lowers one count, then writes both back. The storage keys are built from uniqueID,
 * so changing that id cuts the pack off from counts saved before.
 */
using PlovikStudio.Managers;
using PlovikStudio.Utilities;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>The player's cards, each of which pays for one boost. Loads them on its first frame; the boosts' popups spend them.</summary>
public sealed class BoosterCardPack : Component, IUniqueKeyContainer
{
    public int ownedPotionCount, ownedDoubleIncomeCount;

    public string uniqueID = "carwash_cards";

    public string UniqueID => uniqueID;

    string PotionKey => $"{uniqueID}_potion";
    string DoubleIncomeKey => $"{uniqueID}_doubleIncome";

    public void UsePotion()
    {
        // At zero the call changes nothing and tells the caller nothing, so the count has to be
        // checked before a boost is given.
        if (ownedPotionCount <= 0) return;
        ownedPotionCount--;
        SaveCards();
    }

    public void UseDoubleIncome()
    {
        if (ownedDoubleIncomeCount <= 0) return;
        ownedDoubleIncomeCount--;
        SaveCards();
    }

    protected override void OnStart()
    {
        var activities = GameManager.Instance.ActivityTracker;
        ownedPotionCount = activities.Load(PotionKey, ownedPotionCount);
        ownedDoubleIncomeCount = activities.Load(DoubleIncomeKey, ownedDoubleIncomeCount);
    }

    void SaveCards()
    {
        var activities = GameManager.Instance.ActivityTracker;
        activities.Save(PotionKey, ownedPotionCount);
        activities.Save(DoubleIncomeKey, ownedDoubleIncomeCount);
        activities.Save();
    }
}
