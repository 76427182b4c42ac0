using System.Collections.Concurrent;
using System.Reflection;
using System.Xml.Linq;
using System.Xml;

namespace Engine;

/// <summary>Stored objects such as windows: read from XML files once, copied whenever one is wanted.</summary>
public static class Templates
{
    static readonly Dictionary<string, SceneObject?> Stored = [];
    static readonly HashSet<string> Reported = [];
    static Theme? _theme;
    static Task<Theme>? _reading;
    static SceneObject? _shelf;
    static readonly ConcurrentQueue<string> Saved = [];
    static FileSystemWatcher? _watcher;

    /// <summary>The folder with the files; a template's path is the file's below it, without ".xml".</summary>
    public static string Folder
    {
        get;
        set
        {
            field = value;
            Clear();
        }
    } = "content/ui";

    /// <summary>Gives the text of a key that a template names as "$Key", or none for an unknown key.</summary>
    public static Func<string, string?>? TextOf { get; set; }

    /// <summary>Gives the mesh of a name; only while content is built.</summary>
    public static Func<string, Mesh?>? MeshOf { get; set; }

    /// <summary>Raised for each fault in a file, with the file's path below the folder and the line; the log has it too.</summary>
    public static event Action<string, int, string>? FaultFound;

    /// <summary>Lets templates use the components of an assembly.</summary>
    public static void AddComponents(Assembly assembly) => ComponentTypes.Add(assembly);

    /// <summary>A new copy of a stored object, or none when there is no such file.</summary>
    public static SceneObject? Create(string path, SceneObject? parent = null) => Find(path)?.Clone(parent);

    /// <summary>The stored object itself, to be copied; it never wakes. None when there is no such file.</summary>
    public static SceneObject? Find(string path)
    {
        if (Stored.TryGetValue(path, out var known))
            return known;
        var file = path + ".xml";
        if (!File.Exists(Path.Combine(Folder, file)))
        {
            Log.Error("templates", $"There is no template {file} in {Folder}.");
            return null;
        }
        if (Read(file) is not { } root)
            return Stored[path] = null;
        return new TemplateReader(Shared, file, Shelf).Read(root, made => Stored[path] = made);
    }

    /// <summary>Forgets all stored objects; copies live on.</summary>
    public static void Clear()
    {
        foreach (var thing in Stored.Values)
            thing?.DestroyNow();
        Stored.Clear();
        Reported.Clear();
        _theme = null;
        _reading = null;
    }

    static Theme Shared => _theme ??= _reading?.Result ?? new Theme(Folder);

    /// <summary>Begins to read what all templates share, beside what else a start has to do.</summary>
    public static void Prepare() => _reading = Task.Run(() => new Theme(Folder));

    /// <summary>Whether a file below the folder holds theme or blocks and no template.</summary>
    public static bool IsShared(string file) => Theme.IsShared(file);

    /// <summary>Logs a fault, once however many templates use the block in which it stands.</summary>
    internal static void Report(string file, int line, string text)
    {
        var message = $"{file}({line}): {text}";
        if (!Reported.Add(message))
            return;
        Log.Error("templates", message);
        FaultFound?.Invoke(file, line, text);
    }

    /// <summary>The root element of a file, or none when it is no proper XML.</summary>
    internal static XElement? Read(string file)
    {
        try
        {
            return XDocument.Load(Path.Combine(Folder, file), LoadOptions.SetLineInfo).Root;
        }
        catch (Exception e) when (e is XmlException or IOException)
        {
            Report(file, (e as XmlException)?.LineNumber ?? 0, e.Message);
            return null;
        }
    }

    /// <summary>Holds the stored objects outside every scene, so that no search finds them.</summary>
    static SceneObject Shelf
    {
        get
        {
            if (_shelf.Exists())
                return _shelf;
            _shelf = new SceneObject("templates", isActive: false) { Layer = Layers.Ui };
            Scenes.Disown(_shelf);
            _shelf.SetScene(null);
            return _shelf;
        }
    }

    /// <summary>Raised after a file was saved while templates are watched, with the path of its template; an empty path means all of them.</summary>
    public static event Action<string>? Changed;

    /// <summary>From here on saved files are read anew. Listen to <see cref="Changed"/> and copy the template again.</summary>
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
