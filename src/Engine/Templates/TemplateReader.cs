using System.Xml.Linq;

namespace Engine;

/// <summary>Creates the objects of one template file.</summary>
/// <remarks>First creates all objects, then sets their fields, because fields may refer to objects further down in the file.</remarks>
sealed partial class TemplateReader(Theme theme, string file, SceneObject shelf)
{
    readonly record struct Part(SceneObject Object, List<Setting> Settings, List<(XElement Element, TemplateScope Scope)> Records, TemplateScope Scope, int Line);

    readonly List<Part> _parts = [];

    /// <summary>
    /// Creates the template's objects. They are stored before their fields are set, because two templates may refer to each other.
    /// </summary>
    public SceneObject? Read(XElement root, Action<SceneObject> store)
    {
        var made = Build(root, shelf, new TemplateScope(file), new Use([], [], [], Path.GetFileNameWithoutExtension(file)));
        if (made is null)
            return null;
        store(made);
        foreach (var part in _parts)
            SetFields(part);
        foreach (var part in _parts)
            BindParts(part);
        return made;
    }

    /// <summary>Settings, components and records that an element adds to a block (a reusable part of a template).</summary>
    sealed record Use(List<Setting> Settings, List<string> Kinds, List<(XElement, TemplateScope)> Records, string? Name = null);

    SceneObject? Build(XElement element, SceneObject parent, TemplateScope scope, Use use)
    {
        var settings = scope.Read(element);
        var condition = settings.FindIndex(s => s.Name == "if");
        if (condition >= 0 && settings[condition].Value is "" or "false")
            return null;
        if (condition >= 0)
            settings.RemoveAt(condition);
        var kinds = element.Name.LocalName.Split('.');
        var records = element.Elements().Where(IsRecord).Select(e => (e, scope)).ToList();
        var block = kinds[0] == "Use" ? FindStored(settings, scope, element) : theme.FindBlock(kinds[0]);
        if (block is not null)
            return BuildBlock(element, parent, scope, block,
                new([.. settings, .. use.Settings], [.. kinds[1..], .. use.Kinds], [.. records, .. use.Records], use.Name ?? kinds[0]));
        if (kinds[0] == "Use")
            return null;

        settings = Merge([.. settings, .. use.Settings]);
        var line = Theme.LineOf(element);
        var isUi = kinds[0] != "Node" && (parent.HasRect || parent == shelf);
        var thing = new SceneObject(Take("name") ?? use.Name ?? kinds[0], parent, isUi, isActive: Take("active") != "false");
        if (Take("layer") is { } layer)
            thing.Layer = Layers.Find(layer) is >= 0 and var number ? number : Fault(0, $"There is no layer '{layer}'.");
        thing.Tag = Take("tag") ?? thing.Tag;
        thing.Place = PlaceOf(element, scope);
        foreach (var kind in (IEnumerable<string>)[.. kinds, .. use.Kinds])
            AddComponent(thing, kind, scope.File, line);
        Place(thing, settings);
        _parts.Add(new(thing, settings, [.. records, .. use.Records], scope, line));
        BuildChildren(element, thing, scope);
        return thing;

        string? Take(string name)
        {
            var at = settings.FindIndex(s => s.Name == name);
            if (at < 0)
                return null;
            var value = settings[at].Value;
            settings.RemoveAt(at);
            return value;
        }

        int Fault(int result, string text)
        {
            Templates.Report(scope.File, line, text);
            return result;
        }
    }

    /// <summary>
    /// Whether an element sets a field instead of creating an object. Names of fields begin with a lower-case letter, names of objects with
    /// a capital.
    /// </summary>
    static bool IsRecord(XElement element) => !char.IsUpper(element.Name.LocalName[0]);

    SceneObject? BuildBlock(XElement element, SceneObject parent, TemplateScope scope, Block block, Use use)
    {
        var values = new Dictionary<string, string>(block.Parameters);
        var rest = new List<Setting>();
        foreach (var setting in use.Settings)
        {
            if (values.ContainsKey(setting.Name))
                values[setting.Name] = setting.Value;
            else
                rest.Add(setting);
        }
        var inner = new TemplateScope(block.File, values, element, scope);
        var made = Build(block.Content, parent, inner, use with { Settings = rest });
        if (made is not null && !inner.HasSlot)
            BuildChildren(element, made, scope);
        return made;
    }

    void BuildChildren(XElement element, SceneObject thing, TemplateScope scope)
    {
        foreach (var child in element.Elements())
        {
            if (IsRecord(child))
                continue;
            if (child.Name.LocalName != "Slot")
                Build(child, thing, scope, new([], [], []));
            else if (scope is { User: { } user, Outer: { } outer })
            {
                scope.HasSlot = true;
                BuildChildren(user, thing, outer);
            }
        }
    }

    /// <summary>Finds another template that is used as a part of this one.</summary>
    Block? FindStored(List<Setting> settings, TemplateScope scope, XElement element)
    {
        var at = settings.FindIndex(s => s.Name == "template");
        var stored = at < 0 ? "" : settings[at].Value + ".xml";
        if (at >= 0)
            settings.RemoveAt(at);
        if (stored == file || !File.Exists(Path.Combine(Templates.Folder, stored)))
        {
            Templates.Report(scope.File, Theme.LineOf(element), $"'Use' needs the path of another template; '{stored}' is none.");
            return null;
        }
        return Templates.Read(stored) is { } root ? new Block(stored, [], root) : null;
    }

    /// <summary>Combines settings. Those from styles come first, and later settings replace earlier ones with the same name.</summary>
    List<Setting> Merge(List<Setting> settings)
    {
        var merged = new Dictionary<string, Setting>(StringComparer.OrdinalIgnoreCase);
        foreach (var style in settings.Where(s => s.Name == "style"))
        {
            foreach (var name in style.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                if (theme.FindStyle(name) is not { } found)
                    Templates.Report(style.File, style.Line, $"The theme has no style '{name}'.");
                else
                    found.ForEach(s => merged[s.Name] = s);
            }
        }
        foreach (var setting in settings.Where(s => s.Name != "style"))
            merged[setting.Name] = setting;
        return [.. merged.Values];
    }

    /// <summary>
    /// Returns the line of the template that created an element. For elements of a block (a reusable part), it is the line that uses the
    /// block, because authors look for errors there.
    /// </summary>
    static TemplatePlace PlaceOf(XElement element, TemplateScope scope)
    {
        while (scope is { User: { } user, Outer: { } outer })
        {
            element = user;
            scope = outer;
        }
        return new(scope.File, Theme.LineOf(element));
    }

    static void AddComponent(SceneObject thing, string kind, string file, int line)
    {
        if (kind is "Object" or "Node")
            return;
        if (ComponentTypes.Find(kind, out var error) is not { } type)
            Templates.Report(file, line, error);
        else
            thing.Add((Component)Activator.CreateInstance(type, nonPublic: true)!);
    }
}
