namespace Quenvar.Engine;

/// <summary>The moments of a write between which the process may die without loss.</summary>
enum WriteStep { Created, Written, Flushed, Renamed }

/// <summary>
/// Replaces files so that a reader finds either the old or the new text, whenever the process ends: written beside the file,
/// flushed to the disk, renamed. The program lets a background task wait for the disk; tests wait themselves.
/// </summary>
static class SaveDisk
{
    const string Unfinished = ".tmp", Damaged = ".damaged", Claim = "in-use.lock";

    /// <summary>What the systems call a file that another program has locked.</summary>
    const int WouldBlock = 11, WouldBlockOnMac = 35, SharingViolation = unchecked((int)0x80070020);

    static readonly Lock Gate = new();
    static readonly Dictionary<string, Pending> Writes = [];

    /// <summary>Files whose newest content couldn't be written.</summary>
    static readonly HashSet<string> Unwritten = [];

    static Task s_last = Task.CompletedTask;
    static FileStream? s_claim;

    static SaveDisk() => Statics.OnReset(() =>
    {
        Settle();
        InBackground = false;
        Interrupt = null;
        Unwritten.Clear();
        s_claim?.Dispose();
        s_claim = null;
    });

    /// <summary>Whether flushing and renaming happen beside the frames.</summary>
    public static bool InBackground { get; set; }

    /// <summary>Called after each step of a write; what it throws ends the write there, as a crash would.</summary>
    public static Action<string, WriteStep>? Interrupt { get; set; }

    /// <summary>The newest content of a file, or null when there is none. One that can't be read is a <see cref="SaveException"/>.</summary>
    public static byte[]? Read(string path)
    {
        lock (Gate)
        {
            if (Writes.TryGetValue(path, out var pending)) return pending.Content;
        }
        try
        {
            return File.ReadAllBytes(path);
        }
        catch (Exception failure) when (failure is FileNotFoundException or DirectoryNotFoundException)
        {
            return null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            throw new SaveException($"{path} can't be read: {failure.Message}", failure);
        }
    }

    public static bool Exists(string path)
    {
        lock (Gate) return Writes.ContainsKey(path) || File.Exists(path);
    }

    /// <summary>Whether something that was written didn't reach the disk, and no later write of the same file did.</summary>
    public static bool IsFailing
    {
        get { lock (Gate) return Unwritten.Count > 0; }
    }

    /// <summary>
    /// Takes a folder for this program until it ends, in whatever way: the system itself lets go of the file. False if another program has
    /// the folder. Where files can't be locked everybody may have it.
    /// </summary>
    public static bool TryClaim(string folder)
    {
        try
        {
            Folders.Create(folder);
            s_claim = new(Path.Combine(folder, Claim), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException failure) when (failure.HResult is WouldBlock or WouldBlockOnMac or SharingViolation)
        {
            return false;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{folder} can't be kept from other games: {failure.Message}");
        }
        return true;
    }

    public static bool IsClaim(string name) => name == Claim;

    /// <summary>The finished files of a folder, without those that were put aside.</summary>
    public static IEnumerable<string> FilesIn(string folder)
    {
        Settle();
        return Directory.Exists(folder) ? Directory.EnumerateFiles(folder).Where(IsFinished) : [];

        static bool IsFinished(string path) =>
            Path.GetFileName(path) is var name && !name.EndsWith(Unfinished, StringComparison.Ordinal) && !name.Contains(Damaged) && !IsClaim(name);
    }

    public static void Write(string path, byte[] content)
    {
        try
        {
            Begin(path, content);
        }
        catch
        {
            Note(path, isWritten: false);
            throw;
        }
    }

    static void Begin(string path, byte[] content)
    {
        Settle(path);
        Folders.Create(Path.GetDirectoryName(path)!);
        var file = Create(path + Unfinished);
        try
        {
            Interrupt?.Invoke(path, WriteStep.Created);
            file.Write(content);
            Interrupt?.Invoke(path, WriteStep.Written);
        }
        catch
        {
            file.Dispose();
            throw;
        }
        if (!InBackground)
        {
            Finish(path, file);
            return;
        }
        lock (Gate)
        {
            s_last = s_last.ContinueWith(_ => FinishInBackground(path, file, content), TaskScheduler.Default);
            Writes[path] = new(content, s_last);
        }
    }

    /// <summary>
    /// Gives a damaged file a free name beside its own, so that repairing it loses nothing. Needs no room on the disk unless the
    /// file also <paramref name="stays"/>.
    /// </summary>
    public static void KeepAside(string path, bool stays = false)
    {
        Settle(path);
        if (!File.Exists(path)) return;
        string aside = path + Damaged;
        for (int i = 2; File.Exists(aside); i++) aside = $"{path}{Damaged}{i}";
        try
        {
            if (stays) File.Copy(path, aside);
            else File.Move(path, aside);
            Log.Warning($"A damaged file was kept as {aside}.");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The damaged file {path} can't be kept aside: {failure.Message}");
        }
    }

    public static void Delete(string path)
    {
        Settle(path);
        if (File.Exists(path)) File.Delete(path);
    }

    /// <summary>Waits until everything written is on the disk.</summary>
    public static void Settle()
    {
        Task last;
        lock (Gate) last = s_last;
        last.Wait();
    }

    static void Settle(string path)
    {
        Pending pending;
        lock (Gate)
        {
            if (!Writes.TryGetValue(path, out pending)) return;
        }
        pending.End.Wait();
    }

    static FileStream Create(string path)
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write, BufferSize = 0 };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        return new(path, options);
    }

    static void Finish(string path, FileStream file)
    {
        using (file) file.Flush(flushToDisk: true);
        Interrupt?.Invoke(path, WriteStep.Flushed);
        File.Move(path + Unfinished, path, overwrite: true);
        Note(path, isWritten: true);
        Interrupt?.Invoke(path, WriteStep.Renamed);
    }

    static void FinishInBackground(string path, FileStream file, byte[] content)
    {
        try
        {
            try
            {
                Finish(path, file);
            }
            catch (IOException)
            {
                file = Create(path + Unfinished);
                file.Write(content);
                Finish(path, file);
            }
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"Writing {path}");
            Note(path, isWritten: false);
        }
        lock (Gate) Writes.Remove(path);
    }

    static void Note(string path, bool isWritten)
    {
        lock (Gate)
        {
            if (isWritten) Unwritten.Remove(path);
            else Unwritten.Add(path);
        }
    }

    readonly record struct Pending(byte[] Content, Task End);
}
