namespace Quenvar.Laundry;

/// <summary>
/// Where pieces pile up while a queue waits for them, and who or what would help. Whatever comes after a slow step has nothing to do, so the last
/// step with a pile before it is the slow one.
/// </summary>
sealed record HoldUp(Storage Pile, Picture Help)
{
    /// <summary>Part of all waiting pieces that counts as a pile. There are always some before each step.</summary>
    const float PileShare = 0.25f;

    /// <summary>Null if nothing lies anywhere.</summary>
    public static HoldUp? Find(CustomerManager queue, RoomController rooms)
    {
        var piles = (
            from room in rooms.rooms
            from storage in room.storages
            where storage is not CheckOutInputStorage && !storage.isCashDesk && !storage.isSelfMachine && storage.items.Count > 0
            let piece = storage.items[0].currency
            let isClean = piece == queue.cleanItem
            where isClean || (queue.basket && queue.basket.HasCurrency(piece))
            group storage by (isClean, IsBeforeMachine: storage is InputStorage)).ToList();
        int total = piles.Sum(Count);
        var slow = piles.Where(pile => Count(pile) >= total * PileShare).OrderBy(static pile => pile.Key).LastOrDefault();
        if (slow is null) return null;
        var fullest = slow.MaxBy(static storage => storage.items.Count)!;
        return FindHelp(fullest) is { } help ? new(fullest, help) : null;
    }

    static int Count(IEnumerable<Storage> pile) => pile.Sum(static storage => storage.items.Count);

    /// <summary>The machine that is too slow, or whoever fetches things there. While one of them sleeps, one more would only sleep, too.</summary>
    static Picture? FindHelp(Storage pile)
    {
        if (pile is InputStorage)
        {
            var building = pile.FindInParents<Building>();
            return building ? building.buildingItem.icon : null;
        }
        var kind = Array.Find(LaundryJobs.All, job => job.Kind.carries.Contains(pile.items[0].currency))?.Kind;
        bool sleepsOne = Scenes.FindAll<AIWorkerBrain>().Exists(
            worker => worker.Character.characterItem == kind && worker.CurrentState == AIStates.Sleeping);
        return sleepsOne ? null : kind?.icon;
    }
}
