using System.Collections.Concurrent;

namespace Engine;

public static partial class Templates
{
    static readonly ConcurrentQueue<string> Saved = [];
    static FileSystemWatcher? _watcher;

    /// <summary>Raised after a file was saved while templates are watched, with the path of its template; an empty path means all of them.</summary>
    public static event Action<string>? Changed;

    /// <summary>From here on saved files are read anew. Whoever shows a template listens to <see cref="Changed"/> and copies it again.</summary>
    public static void Watch()
    {
        if (_watcher is not null)
            return;
        _watcher = new FileSystemWatcher(Path.GetFullPath(Folder), "*.xml") { IncludeSubdirectories = true };
        _watcher.Changed += Note;
        _watcher.Created += Note;
        _watcher.Renamed += Note;
        _watcher.EnableRaisingEvents = true;
        GameLoop.Add(Phase.Input, TakeSaved);

        static void Note(object sender, FileSystemEventArgs e) => Saved.Enqueue(e.Name!);
    }

    /// <summary>Ends the watching.</summary>
    public static void StopWatching()
    {
        _watcher?.Dispose();
        _watcher = null;
        GameLoop.Remove(Phase.Input, TakeSaved);
    }

    static void TakeSaved()
    {
        if (Saved.IsEmpty)
            return;
        var files = new HashSet<string>();
        while (Saved.TryDequeue(out var file))
            files.Add(file.Replace('\\', '/'));
        // Any template may contain any other, so all are read anew; only what is shown costs something.
        Clear();
        foreach (var file in files)
            Changed?.Invoke(IsShared(file) ? "" : file[..^".xml".Length]);
    }
}
