/*
 * Walks the player between storages: with empty hands to a pile, with something in them to a
 * storage that takes it. Play keeps a goal over many frames and asks Find for a new one only when
 * the old has nothing more to give or take, so he doesn't turn round for each pile that grows.
 */
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.ArcadeIdleSystem.Storages;
using PlovikStudio.Managers;
using Quenvar.Engine;

namespace Quenvar.Playthrough;

/// <summary>Carries whatever lies about to where it is wanted, with full hands if it can.</summary>
sealed class CarryingBot : Bot
{
    /// <summary>
    /// A set, so a piece seen in the stack on many frames counts once.
    /// </summary>
    readonly HashSet<ResourceItem> _carried = [];
    Storage? _goal;

    public override IEnumerable<(string Name, float Value)> Figures => [("pieces_carried", _carried.Count)];

    public override void Play(PlayerHands hands)
    {
        var stack = Scenes.FindFirst<LaundryIdleStack>();
        if (!GameManager.Instance || !stack) return;
        _carried.UnionWith(stack.allResItems);
        // A pile stays the goal until it is empty or the stack full, even though he holds
        // something by then.
        if (_goal is OutputStorage && (_goal.items.Count == 0 || stack.CurrentStackState == StackStates.Full)) _goal = null;
        else if (_goal is InputStorage && (_goal.isFullPotentially || !_goal.HasCurrency(stack.ownedCurrencies))) _goal = null;
        if (_goal == null) _goal = stack.IsHolding ? Find<InputStorage>(stack) : Find<OutputStorage>(stack);
        if (_goal == null) hands.Stick = default;
        else Walk(hands, GameManager.Instance.PlayerTransform, _goal.trigger!.Position);
    }

    /// <summary>The fullest pile, or somebody who wants what is carried.</summary>
    static Storage? Find<T>(LaundryIdleStack stack) where T : Storage
    {
        Storage? best = null;
        foreach (var storage in Scenes.FindAll<T>())
        {
            if (storage.isCashDesk || storage.bypassUserCapacity || storage.unAcceptableCharacterTypes.Contains(CharacterType.Player)) continue;
            bool fits = storage is OutputStorage ? storage.LastItem is var item && item && stack.CanAccept(item)
                : !storage.isFullPotentially && storage.HasCurrency(stack.ownedCurrencies);
            // The first found wins among equals, as a later one must hold more.
            if (fits && (best == null || storage.items.Count > best.items.Count)) best = storage;
        }
        return best;
    }
}
