namespace Engine;

sealed partial class TemplateReader
{
    /// <summary>
    /// Sets all fields that the template does not mention. Each field gets the object below its component that has the same name.
    /// </summary>
    void BindParts(in Part part)
    {
        foreach (var component in part.Object.Components)
        {
            foreach (var field in BoundField.Of(component.GetType()))
            {
                if (!field.IsPart || field.Get(component) is { } value && value is not System.Collections.ICollection { Count: 0 })
                    continue;
                if (field.IsList)
                {
                    if (FindBelow(part.Object, field.Name, typeof(SceneObject)) is SceneObject holder)
                        field.SetAll(component, [.. holder.Children.Select(c => As(c, field.ItemType)).Where(c => c is not null)]);
                }
                else
                    field.Set(component, FindBelow(part.Object, field.Name, field.ItemType));
                if (field.Get(component) is null && field.IsRequired)
                    Templates.Report(part.Scope.File, part.Line, $"{component.GetType().Name} needs a part '{field.Name}' with {field.ItemType.Name}.");
            }
        }
    }

    /// <summary>
    /// Finds the object to which a value refers. "#name" or "#name/below" is the nearest object with that name, "#" is the object itself,
    /// and "@path" is another template.
    /// </summary>
    static object? FindPart(SceneObject thing, string text, Type type, out string error)
    {
        error = "";
        if (text.Length == 0)
            return null;
        var found = text[0] switch
        {
            '#' when text.Length == 1 => As(thing, type),
            '#' => FindNearest(thing, text[1..], type),
            '@' when Templates.Find(text[1..]) is { } stored => As(stored, type),
            _ => null,
        };
        if (found is null)
            error = text[0] is '#' or '@' ? $"There is no part '{text}' with {type.Name}." : $"A part is written '#{text}'.";
        return found;
    }

    static object? FindNearest(SceneObject thing, string path, Type type)
    {
        var slash = path.IndexOf('/');
        var name = slash < 0 ? path : path[..slash];
        for (var at = thing; at is { Parent: not null }; at = at.Parent)
        {
            if (slash < 0 && (Matches(at, name) && As(at, type) is { } own ? own : FindBelow(at, name, type)) is { } found)
                return found;
            if (slash >= 0 && FindBelow(at, name, typeof(SceneObject)) is SceneObject holder && holder.Find(path[(slash + 1)..]) is { } inner)
                return As(inner, type);
        }
        return null;
    }

    /// <summary>Finds the first object below another one that has this name and a component of this type, level by level.</summary>
    static object? FindBelow(SceneObject thing, string name, Type type)
    {
        var level = new Queue<SceneObject>(thing.Children);
        while (level.TryDequeue(out var part))
        {
            if (Matches(part, name) && As(part, type) is { } found)
                return found;
            foreach (var child in part.Children)
                level.Enqueue(child);
        }
        return null;
    }

    static bool Matches(SceneObject part, string name) => part.Name.TrimStart('_').Equals(name.TrimStart('_'), StringComparison.OrdinalIgnoreCase);

    static object? As(SceneObject part, Type type) =>
        type == typeof(SceneObject) ? part
        : type.IsInstanceOfType(part.Transform) ? part.Transform
        : part.Components.FirstOrDefault(type.IsInstanceOfType);
}
