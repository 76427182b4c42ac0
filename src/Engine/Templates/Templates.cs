using System.Collections.Concurrent;
using System.Reflection;
using System.Xml.Linq;
using System.Xml;

namespace Engine;

/// <summary>Templates of objects, such as windows. Each template is read from its XML file once and copied for every use.</summary>
public static class Templates
{
    static readonly Dictionary<string, SceneObject?> Stored = [];
    static readonly HashSet<string> Reported = [];
    static Theme? _theme;
    static Task<Theme>? _reading;
    static SceneObject? _shelf;
    static readonly ConcurrentQueue<string> Saved = [];
    static FileSystemWatcher? _watcher;

    /// <summary>Folder with the templates. A template is named by its path below this folder, without ".xml".</summary>
    public static string Folder
    {
        get;
        set
        {
            field = value;
            Clear();
        }
    } = "content/ui";

    /// <summary>Callback that returns the text for a key, which templates write as "$Key"; null for unknown keys.</summary>
    public static Func<string, string?>? TextOf { get; set; }

    /// <summary>Callback that returns a mesh by name. Only set while the content tool is running.</summary>
    public static Func<string, Mesh?>? MeshOf { get; set; }

    /// <summary>Raised for each error in a template, with the file's path, the line and a description. Errors are also logged.</summary>
    public static event Action<string, int, string>? FaultFound;

    /// <summary>Lets templates use the components of an assembly.</summary>
    public static void AddComponents(Assembly assembly) => ComponentTypes.Add(assembly);

    /// <summary>Creates a copy of a template's object; null if there is no such template.</summary>
    public static SceneObject? Create(string path, SceneObject? parent = null) => Find(path)?.Clone(parent);

    /// <summary>
    /// Returns a template's original object; null if there is no such template. The object is only meant to be copied and never becomes
    /// active.
    /// </summary>
    public static SceneObject? Find(string path)
    {
        if (Stored.TryGetValue(path, out var known))
            return known;
        var file = path + ".xml";
        if (!FileNames.StayInside(path) || !File.Exists(Path.Combine(Folder, file)))
        {
            Log.Error("templates", $"There is no template {file} in {Folder}.");
            return null;
        }
        if (Read(file) is not { } root)
            return Stored[path] = null;
        return new TemplateReader(Shared, file, Shelf).Read(root, made => Stored[path] = made);
    }

    /// <summary>Removes all templates from memory. Existing copies stay.</summary>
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

    /// <summary>Starts to read the styles and blocks that all templates share, on a background thread.</summary>
    public static void Prepare() => _reading = Task.Run(() => new Theme(Folder));

    /// <summary>Whether a file contains shared styles or blocks instead of a template.</summary>
    public static bool IsShared(string file) => Theme.IsShared(file);

    /// <summary>Reports an error in a template, only once even if several templates use the same faulty block.</summary>
    internal static void Report(string file, int line, string text)
    {
        var message = $"{file}({line}): {text}";
        if (!Reported.Add(message))
            return;
        Log.Error("templates", message);
        FaultFound?.Invoke(file, line, text);
    }

    /// <summary>Reads the root element of a file; null if it is not valid XML.</summary>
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

    /// <summary>
    /// Root object above all original template objects. It belongs to no scene, so that searches in scenes do not find them.
    /// </summary>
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

    /// <summary>
    /// Raised when a watched file was saved, with the path of its template. The path is empty if all templates may have changed.
    /// </summary>
    public static event Action<string>? Changed;

    /// <summary>
    /// Starts to watch the template files, and reads them again when they are saved. Listen to <see cref="Changed"/> to copy a template
    /// again.
    /// </summary>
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
        // Removes all templates, because any of them may contain the changed one. Only templates that are used again are read again.
        Clear();
        foreach (var file in files)
            Changed?.Invoke(IsShared(file) ? "" : file[..^".xml".Length]);
    }
}
