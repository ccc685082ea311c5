namespace _Game.Scripts;

/// <summary>Owns something that is saved under a key.</summary>
public interface ISaveData
{
    string DataKey { get; }

    void SaveData();

    void LoadData();
}
