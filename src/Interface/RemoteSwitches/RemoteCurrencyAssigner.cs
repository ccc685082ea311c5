namespace _Game.Scripts;

/// <summary>Gives a currency's counter the icon or the text that belongs to one look of the interface.</summary>
public sealed class RemoteCurrencyAssigner : RemoteUISetter
{
    public CurrencyUI currencyUI = null!;
    public bool isIcon;

    [Unwired("Only without an icon.")]
    public UiText text = null!;

    [Unwired("Only of an icon.")]
    public SceneObject icon = null!;

    public override void ConfigUI()
    {
        if (!IsActive) return;
        if (isIcon) currencyUI.icon = icon;
        else
        {
            currencyUI.text = text;
            currencyUI.UpdateCurrencyCount();
        }
    }
}
