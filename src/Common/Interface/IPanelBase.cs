namespace _Game.Scripts;

/// <summary>A screen that can be opened and closed.</summary>
public interface IPanelBase
{
    void Open();
    void Close();
}
