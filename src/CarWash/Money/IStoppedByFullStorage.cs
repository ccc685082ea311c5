namespace Quenvar.CarWash;

/// <summary>A service that stops taking cars while its money spot is full.</summary>
public interface IStoppedByFullStorage
{
    void OnCurrencyStorageFull();

    void OnCurrencyCollected();
}
