using ZandrelSDK;

namespace Quenvar.Sdk;

/// <summary>What the file with the installation's ids holds.</summary>
public sealed class IdDatabase
{
    public string zandrelId = "";
    public string clientId = "";

    public override string ToString() => $"zandrelId: {zandrelId}\nclientId: {clientId}";
}

/// <summary>
/// Who this installation is: by the id that it gave itself, and by the one that the server knows it under.
/// Until there is a second one, the first stands in. Owned by <see cref="ZandrelCore"/>.
/// </summary>
sealed class ZandrelIds(ZandrelCore core)
{
    IdDatabase? _idDatabase;

    /// <summary>This run goes by the id that the installation gave itself.</summary>
    public bool UsesClientIdForBackend { get; private set; }

    /// <summary>This is the installation's first run. Known after the first question for <see cref="ClientId"/>.</summary>
    public bool IsFirstOpen { get; private set; }

    /// <summary>Id that the server knows this installation under. May be empty before the service layer is ready.</summary>
    public string ZandrelId
    {
        get
        {
            if (Database.zandrelId.Length == 0 && core.IsReady) UseClientIdForZandrelId();
            return Database.zandrelId;
        }
    }

    public string ClientId
    {
        get
        {
            if (Database.clientId.Length > 0) return Database.clientId;
            IsFirstOpen = true;
            Database.clientId = Ulid.NewUlid().ToString();
            Save();
            return Database.clientId;
        }
    }

    IdDatabase Database => _idDatabase ??= Load();

    public void UpdateZandrelId(string id, bool writeFile)
    {
        Database.zandrelId = id;
        if (writeFile) Save();
    }

    public void UseClientIdForZandrelId()
    {
        if (UsesClientIdForBackend) return;
        UsesClientIdForBackend = true;
        UpdateZandrelId(ClientId, writeFile: true);
        ZandrelLogger.LogAlways("`ClientId` is being used for `ZandrelId`", ZandrelLogType.Info);
    }

    void Save() => FileUtils.SaveToFile(FileType.ZandrelId, Database);

    static IdDatabase Load()
    {
        var read = new IdDatabase();
        try
        {
            read = FileUtils.ReadFromFile<IdDatabase>(FileType.ZandrelId) ?? read;
        }
        catch (Exception failure)
        {
            ZandrelLogger.LogWarning($"This installation's ids can't be read, so it gets new ones: {failure.Message}");
        }
        ZandrelLogger.Log($"Loaded id database\n{read}");
        return read;
    }
}
