namespace Morvik.Util;

/// <summary>Reaches the parts of a window by name. Whoever sets a window up keeps what it found.</summary>
public static partial class GelmUtil
{
    public static readonly string pathSeparator = "/";
    public static readonly char[] pathSeparatorChar = [pathSeparator[0]];

    public static SceneObject? GetChild(SceneObject? obj, string name = "") =>
        !obj.Exists() ? null : name.Length == 0 ? obj : obj.Find(name.TrimStart(pathSeparatorChar));

    /// <summary>Searches the whole subtree of a child before its next sibling. A path matches where the parents bear its first names.</summary>
    public static SceneObject? FindChild(SceneObject? obj, string name, bool isSelf = false)
    {
        if (!obj.Exists() || name.Length == 0)
            return null;
        return isSelf && obj.Name == name ? obj : FindBelow(obj, name.Split(pathSeparatorChar), static found => found);
    }

    public static SceneObject? FindReference(SceneObject? obj, string name = "") =>
        IsPath(name) ? GetChild(obj, name) : FindChild(obj, name);

    public static T? FindReference<T>(SceneObject? obj, string name = "", bool isAutoAdd = false) where T : Component, new()
    {
        var found = IsPath(name) ? GetComponent<T>(obj, name) : FindComponent<T>(obj, name);
        return found.Exists() || !isAutoAdd ? found : FindReference(obj, name)?.Add<T>();
    }

    public static SceneObject[]? GetChildren(SceneObject? obj, string name = "") =>
        GetChild(obj, name)?.Children.Where(c => !c.IsDying).ToArray();

    public static void RemoveAllChildren(SceneObject? obj, string name = "")
    {
        foreach (var child in GetChildren(obj, name) ?? [])
            child.SetParent(null, keepWorld: false);
    }

    /// <summary>The name is that of the parent whose children go.</summary>
    public static void DestroyAllChildren(SceneObject? obj, string name = "")
    {
        foreach (var child in GetChildren(obj, name) ?? [])
            child.Destroy();
    }

    public static bool ExistsInParent(SceneObject? origin, SceneObject? target, SceneObject? searchRoot)
    {
        if (!target.Exists())
            return false;
        for (var at = origin; at.Exists() && at != searchRoot; at = at.Parent)
        {
            if (at == target)
                return true;
        }
        return false;
    }

    public static SceneObject? GetChild(Component? component, string name = "") => GetChild(ObjectOf(component), name);
    public static SceneObject? FindChild(Component? component, string name, bool isSelf = false) => FindChild(ObjectOf(component), name, isSelf);
    public static SceneObject? FindReference(Component? component, string name = "") => FindReference(ObjectOf(component), name);
    public static T? FindReference<T>(Component? component, string name = "", bool isAutoAdd = false) where T : Component, new() =>
        FindReference<T>(ObjectOf(component), name, isAutoAdd);
    public static SceneObject[]? GetChildren(Component? component, string name = "") => GetChildren(ObjectOf(component), name);
    public static void RemoveAllChildren(Component? component, string name = "") => RemoveAllChildren(ObjectOf(component), name);
    public static void DestroyAllChildren(Component? component, string name = "") => DestroyAllChildren(ObjectOf(component), name);

    public static string CreateExceptionMessage(SceneObject? obj, string name, string? optional = null) =>
        $"Object:{(obj.Exists() ? obj.Name : "null")}\nName:{name}{(optional is null ? "" : $"\nDesc:{optional}")}";

    public static Exception CreateException(SceneObject? obj, string name, string? optional = null) =>
        new(CreateExceptionMessage(obj, name, optional));

    static bool IsPath(string name) => name.Length == 0 || name.StartsWith(pathSeparator, StringComparison.Ordinal);

    static SceneObject? ObjectOf(Component? component) => component.Exists() ? component.Object : null;

    static T? FindBelow<T>(SceneObject obj, string[] path, Func<SceneObject, T?> pick) where T : class
    {
        foreach (var child in obj.Children)
        {
            if (child.IsDying)
                continue;
            var found = (Matches(child, path) ? pick(child) : null) ?? FindBelow(child, path, pick);
            if (found is not null)
                return found;
        }
        return null;
    }

    static bool Matches(SceneObject obj, string[] path)
    {
        var at = obj;
        for (var i = path.Length - 1; i >= 0; i--, at = at.Parent)
        {
            if (at?.Name != path[i])
                return false;
        }
        return true;
    }
}
