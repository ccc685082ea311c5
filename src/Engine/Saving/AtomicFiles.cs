using System.Buffers;

namespace Quenvar.Engine;

/// <summary>The moments of a write between which the process may die without loss.</summary>
enum WriteStep { Created, Written, Flushed, Renamed }

/// <summary>
/// Replaces files so that a reader finds either the old or the new text, whenever the process ends: written beside the file, flushed to the
/// disk, renamed. In the program all that is written until the next <see cref="Commit"/> takes its place together, beside the frames, and is
/// tried again until all of it has; tests wait for each file.
/// </summary>
static class AtomicFiles
{
    /// <summary>Endings for the names of files that aren't whole yet, and of those that were put aside.</summary>
    public const string UnfinishedExtension = ".tmp", DamagedExtension = ".damaged";

    /// <summary>Seconds until what couldn't be written is tried again.</summary>
    const double RetrySeconds = 5;

    /// <summary>The first and the last pause, each twice as long as the one before, in which another program may let go of a file.</summary>
    const int MinPauseMilliseconds = 10, MaxPauseMilliseconds = 640;

    /// <summary>What the systems call a disk that is full, or on which the player has used up his share.</summary>
    static readonly int[] FullDiskErrors = [28, 69, 122, unchecked((int)0x80070027), unchecked((int)0x80070070)];

    static readonly Lock Gate = new();

    /// <summary>Files whose newest content isn't in its place yet.</summary>
    static readonly Dictionary<string, Pending> PendingWrites = [];

    /// <summary>The newest content of all files that were read or written, in case their folder vanishes.</summary>
    static readonly Dictionary<string, ArrayBufferWriter<byte>> KnownContents = [];

    /// <summary>Files whose newest content couldn't be written.</summary>
    static readonly HashSet<string> Unwritten = [];

    static Task s_lastWriting = Task.CompletedTask;
    static bool s_hasUncommittedWrites;
    static double s_nextTryTime;

    static AtomicFiles() => Statics.OnReset(() =>
    {
        WaitForDisk();
        WritesInBackground = false;
        OnWriteStep = null;
        Unwritten.Clear();
        KnownContents.Clear();
        PendingWrites.Clear();
        s_hasUncommittedWrites = false;
        s_nextTryTime = 0;
        SaveClaim.Release();
    });

    /// <summary>Whether files are written beside the frames, so that they wait for each other and nobody for the disk.</summary>
    public static bool WritesInBackground { get; set; }

    /// <summary>Whether something waits for <see cref="Commit"/> and not for the disk.</summary>
    public static bool HasUncommittedWrites => s_hasUncommittedWrites && Clock.RealTime >= s_nextTryTime;

    /// <summary>Whether something that was written didn't reach the disk, and no later write of the same file did.</summary>
    public static bool IsFailing
    {
        get { lock (Gate) return Unwritten.Count > 0; }
    }

    /// <summary>Called after each step of a write; what it throws ends the write there, as a crash would.</summary>
    public static Action<string, WriteStep>? OnWriteStep { get; set; }

    /// <summary>The newest content of a file, or null when there is none. One that can't be read is a <see cref="SaveException"/>.</summary>
    public static byte[]? Read(string path)
    {
        lock (Gate)
        {
            if (PendingWrites.TryGetValue(path, out var pending)) return pending.Content.WrittenSpan.ToArray();
        }
        try
        {
            byte[] content = [];
            Insist(() => content = File.ReadAllBytes(path));
            lock (Gate) Remember(path, content);
            return content;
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
        lock (Gate) return PendingWrites.ContainsKey(path) || File.Exists(path);
    }

    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        try
        {
            BeginWrite(path, content);
        }
        catch
        {
            RecordOutcome(path, isWritten: false);
            throw;
        }
    }

    /// <summary>Lets all that was written since the last time take its place.</summary>
    public static void Commit()
    {
        if (SaveClaim.HasVanished) RewriteFolder();
        lock (Gate)
        {
            if (!HasUncommittedWrites) return;
            s_hasUncommittedWrites = false;
            var files = PendingWrites.Where(static write => write.Value.Writing is null).ToDictionary();
            string? folder = SaveClaim.Folder;
            s_lastWriting = s_lastWriting.ContinueWith(_ => PutInPlace(files, folder), TaskScheduler.Default);
            foreach (var (path, pending) in files) PendingWrites[path] = pending with { Writing = s_lastWriting };
        }
    }

    /// <summary>
    /// Gives a damaged file a free name beside its own, so that repairing it loses nothing. Needs no room on the disk unless the
    /// file also <paramref name="keepsOriginal"/>. Returns the new name, or null if there is no such file or it can't be kept.
    /// </summary>
    public static string? KeepAside(string path, bool keepsOriginal = false)
    {
        WaitForDisk(path);
        if (!File.Exists(path)) return null;
        string aside = path + DamagedExtension;
        for (int i = 2; File.Exists(aside); i++) aside = $"{path}{DamagedExtension}{i}";
        try
        {
            Insist(() =>
            {
                if (keepsOriginal) File.Copy(path, aside);
                else File.Move(path, aside);
            });
            Log.Warning($"A damaged file was kept as {aside}.");
            return aside;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The damaged file {path} can't be kept aside: {failure.Message}");
            return null;
        }
    }

    /// <summary>Forgets a file or folder that is deleted on purpose, so that it isn't written again when everything else is.</summary>
    public static void Forget(string path)
    {
        lock (Gate)
        {
            foreach (string known in KnownContents.Keys)
            {
                if (known != path && !known.StartsWith(path + Path.DirectorySeparatorChar, StringComparison.Ordinal)) continue;
                KnownContents.Remove(known);
                PendingWrites.Remove(known);
            }
        }
    }

    /// <summary>
    /// Lets the files take their places that an earlier program has left beside them. What can't yet counts as written, and is tried again.
    /// </summary>
    public static void FinishWrites(string folder)
    {
        if (Attempt(folder, () => SaveJournal.Finish(folder))) return;
        Attempt(folder, () =>
        {
            foreach (string path in SaveJournal.FindUnfinished(folder))
            {
                byte[] content = File.ReadAllBytes(path + UnfinishedExtension);
                lock (Gate) AddPending(path, content, isBeside: false);
            }
        });
    }

    /// <summary>
    /// Does something with a file. On Windows another program, such as a virus scanner, may be in the way for a moment: there it is tried for a
    /// second more, unless something was tried in vain already.
    /// </summary>
    public static void Insist(Action work)
    {
        for (int pause = MinPauseMilliseconds; OperatingSystem.IsWindows() && !IsFailing && pause <= MaxPauseMilliseconds; pause *= 2)
        {
            try
            {
                work();
                return;
            }
            catch (Exception failure) when (IsOfDisk(failure) && failure is not (FileNotFoundException or DirectoryNotFoundException))
            {
                Thread.Sleep(pause);
            }
        }
        work();
    }

    /// <summary>Waits until everything written is on the disk, if that can be done now.</summary>
    public static void WaitForDisk()
    {
        lock (Gate) s_nextTryTime = 0;
        Commit();
        Task last;
        lock (Gate) last = s_lastWriting;
        last.Wait();
    }

    static void WaitForDisk(string path)
    {
        bool isPending;
        lock (Gate) isPending = PendingWrites.ContainsKey(path);
        if (isPending) WaitForDisk();
    }

    static void BeginWrite(string path, ReadOnlySpan<byte> content)
    {
        if (WritesInBackground && WaitsForEarlierWrite(path, content)) return;
        try
        {
            WriteBeside(path, content);
        }
        catch (Exception failure) when (WritesInBackground && IsOfDisk(failure))
        {
            lock (Gate) AddPending(path, content, isBeside: false);
            return;
        }
        lock (Gate)
        {
            if (WritesInBackground)
            {
                AddPending(path, content, isBeside: true);
                return;
            }
            Remember(path, content);
        }
        Flush(path);
        Rename(path);
    }

    /// <summary>
    /// Puts a write off while an earlier one of the same file is under way: the name beside the file is taken until that ends, and frames don't wait.
    /// False if nothing stands in the way.
    /// </summary>
    static bool WaitsForEarlierWrite(string path, ReadOnlySpan<byte> content)
    {
        lock (Gate)
        {
            if (!PendingWrites.TryGetValue(path, out var earlier)) return false;
            if (earlier.Writing is not null || !earlier.IsBeside)
            {
                AddPending(path, content, isBeside: false);
                return true;
            }
            // If the new write fails half way, the earlier one is no longer whole there.
            PendingWrites[path] = earlier with { IsBeside = false };
            return false;
        }
    }

    static void AddPending(string path, ReadOnlySpan<byte> content, bool isBeside)
    {
        PendingWrites[path] = new(Remember(path, content), isBeside);
        s_hasUncommittedWrites = true;
    }

    /// <summary>
    /// Copies a file's content. The copy takes the place of the last one unless that is on its way to the disk: saves come every few seconds.
    /// </summary>
    static ArrayBufferWriter<byte> Remember(string path, ReadOnlySpan<byte> content)
    {
        bool isTaken = PendingWrites.TryGetValue(path, out var write) && write.Writing is not null;
        if (isTaken || !KnownContents.TryGetValue(path, out var copy)) KnownContents[path] = copy = new();
        copy.ResetWrittenCount();
        copy.Write(content);
        return copy;
    }

    /// <summary>
    /// Writes all files again after somebody has deleted their folder. Otherwise what changes from now on would be all that is left of the game.
    /// </summary>
    static void RewriteFolder()
    {
        string folder = SaveClaim.Folder!;
        Log.Warning($"{folder} has vanished and is written again.");
        SaveClaim.Release();
        SaveClaim.TryTake(folder);
        KeyValuePair<string, ArrayBufferWriter<byte>>[] files;
        lock (Gate) files = [.. KnownContents];
        foreach (var (path, content) in files)
        {
            if (Exists(path)) continue;
            try
            {
                Write(path, content.WrittenSpan);
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                Log.Exception(failure, $"Writing {path} again");
            }
        }
    }

    static void WriteBeside(string path, ReadOnlySpan<byte> content)
    {
        Folders.Create(Path.GetDirectoryName(path)!);
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write, BufferSize = 0 };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using var file = new FileStream(path + UnfinishedExtension, options);
        OnWriteStep?.Invoke(path, WriteStep.Created);
        file.Write(content);
        OnWriteStep?.Invoke(path, WriteStep.Written);
    }

    static void Flush(string path)
    {
        using (var file = new FileStream(path + UnfinishedExtension, FileMode.Open, FileAccess.Write)) file.Flush(flushToDisk: true);
        OnWriteStep?.Invoke(path, WriteStep.Flushed);
    }

    static void Rename(string path)
    {
        File.Move(path + UnfinishedExtension, path, overwrite: true);
        RecordOutcome(path, isWritten: true);
        OnWriteStep?.Invoke(path, WriteStep.Renamed);
    }

    /// <summary>Puts files in their places and strikes them off the list of what is pending, or has all of them tried again later.</summary>
    static void PutInPlace(Dictionary<string, Pending> files, string? folder)
    {
        bool isDone = false;
        try
        {
            isDone = TryPutInPlace(files, folder);
        }
        catch (IOException failure) when (IsDiskFull(failure))
        {
            // That is logged already. None takes its place before there is room for all.
        }
        catch (Exception failure)
        {
            Log.Exception(failure, "Writing saves");
            isDone = true;
        }
        lock (Gate)
        {
            foreach (var (path, write) in files)
            {
                bool isNewest = PendingWrites.TryGetValue(path, out var newest) && newest.Content == write.Content;
                if (!isNewest) continue;
                if (isDone) PendingWrites.Remove(path);
                else PendingWrites[path] = new(write.Content, IsBeside: false);
            }
            if (isDone) return;
            s_hasUncommittedWrites = true;
            s_nextTryTime = Clock.RealTime + RetrySeconds;
        }
    }

    /// <summary>
    /// Lets files take their places: all are whole on the disk before the first one does, and a list sees to it that the last one does, too.
    /// False if one didn't: the list stays then, for the next try or the next program, and so does what was written beside its files.
    /// </summary>
    static bool TryPutInPlace(Dictionary<string, Pending> files, string? folder)
    {
        // What the last try has left goes first. If it still can't, it is written anew with the rest and holds up nobody.
        if (folder is not null && !Attempt(folder, () => SaveJournal.Finish(folder))) Attempt(folder, () => SaveJournal.Delete(folder));
        var whole = new List<string>();
        foreach (var (path, write) in files)
            if (Attempt(path, () => FlushOrRepeat(path, write))) whole.Add(path);
        if (folder is not null) Attempt(folder, () => SaveJournal.Write(folder, whole));
        bool isDone = whole.Count == files.Count;
        foreach (string path in whole) isDone &= Attempt(path, () => Rename(path));
        return isDone && (folder is null || Attempt(folder, () =>
        {
            SaveJournal.Delete(folder);
            RecordOutcome(folder, isWritten: true);
        }));
    }

    /// <summary>Brings a file's new content to the disk. If what was written beside the file is gone by now, writes it again.</summary>
    static void FlushOrRepeat(string path, Pending write)
    {
        try
        {
            if (!write.IsBeside) WriteBeside(path, write.Content.WrittenSpan);
            Flush(path);
        }
        catch (IOException)
        {
            WriteBeside(path, write.Content.WrittenSpan);
            Flush(path);
        }
    }

    /// <summary>Does a part of the work; false if that failed, which is logged the first time. A full disk ends the work.</summary>
    static bool Attempt(string path, Action work)
    {
        try
        {
            Insist(work);
            return true;
        }
        catch (Exception failure) when (IsOfDisk(failure))
        {
            if (RecordOutcome(path, isWritten: false)) Log.Exception(failure, $"Writing {path}");
            if (IsDiskFull(failure)) throw;
            return false;
        }
    }

    static bool IsOfDisk(Exception failure) => failure is IOException or UnauthorizedAccessException;

    static bool IsDiskFull(Exception failure) => FullDiskErrors.Contains(failure.HResult);

    /// <summary>Notes whether a file could be written; false if it was so before, too.</summary>
    static bool RecordOutcome(string path, bool isWritten)
    {
        lock (Gate) return isWritten ? Unwritten.Remove(path) : Unwritten.Add(path);
    }

    /// <param name="Content">The new content, which readers get already.</param>
    /// <param name="IsBeside">Whether it was written beside the file and only has to take its place.</param>
    /// <param name="Writing">The work of writing it; none until it is committed.</param>
    readonly record struct Pending(ArrayBufferWriter<byte> Content, bool IsBeside, Task? Writing = null);
}
