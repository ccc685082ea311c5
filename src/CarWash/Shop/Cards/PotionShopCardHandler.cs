namespace _Game.Scripts;

/// <summary>Says on a potion's card how long the potion works.</summary>
public sealed class PotionShopCardHandler : ShopCardHandler
{
    const int SecondsPerMinute = 60;

    public UiText durationText = null!;

    public override void Resolve(IPurchaseCard card) => durationText.Text = $"{(int)offerPrize.duration / SecondsPerMinute} min";
}
