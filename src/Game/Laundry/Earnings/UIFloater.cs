namespace _Game.Scripts;

/// <summary>Lets money fly from a window to its counter, in shares of the same size. Stands beside whoever pays, and is told how much.</summary>
public sealed class UIFloater : Component
{
    /// <summary>Where it sets out.</summary>
    public SceneObject startPosRec = null!;

    /// <summary>How many icons fly, and what each is worth.</summary>
    public int creatingObjectPerItem = 1, earningValue = 1;

    /// <summary>Seconds from one to the next.</summary>
    public float delayPerObject;

    public void SendItem()
    {
        var floater = MenuManager.Instance.GetMoneyFloater(SceneController.activeSceneType);
        floater.StartRoutine(
            floater.EarnCurrencies(startPosRec.Position, creatingObjectPerItem * earningValue, creatingObjectPerItem, 0, delayPerObject));
    }
}
