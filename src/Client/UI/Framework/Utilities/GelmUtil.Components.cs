/*
 * Finds, adds and removes components whose type is given at run time, on an object or on the part
 * that GetChild finds at a path below it. The plural methods collect candidates from the part, its
 * parents or its descendants and filter them with OfType; the singular ones take the first entry
 * of such a result. A missing object or part gives null or an empty array. FindComponent searches
 * by name instead, through FindBelow.
 */
namespace Morvik.Util;

// Components of the part at a path; without a path it is the object itself.
public static partial class GelmUtil
{
    public static bool HasComponent(Type type, SceneObject? obj, string name = "") => GetComponent(type, obj, name).Exists();

    public static Component? GetComponent(Type type, SceneObject? obj, string name = "") => GetComponents(type, obj, name).FirstOrDefault();

    public static Component[] GetComponents(Type type, SceneObject? obj, string name = "") => OfType(type, GetChild(obj, name)?.Components);

    public static Component? GetComponentOrAdd(Type type, SceneObject? obj, string name = "") => AddComponent(type, obj, name);

    /// <summary>
    /// Returns the existing component unless isRedundance is true, which adds another one each
    /// time. If there is no part at the path, nothing is created and the result is null.
    /// </summary>
    public static Component? AddComponent(Type type, SceneObject? obj, string name = "", bool isRedundance = false) =>
        (isRedundance ? null : GetComponent(type, obj, name)) ?? GetChild(obj, name)?.Add((Component)Activator.CreateInstance(type)!);

    public static void RemoveComponent(Type type, SceneObject? obj, string name = "") => GetComponent(type, obj, name)?.Remove();

    public static Component? GetComponentInParent(Type type, SceneObject? obj, string name = "") =>
        GetComponentsInParent(type, obj, name).FirstOrDefault();

    public static Component[] GetComponentsInParent(Type type, SceneObject? obj, string name = "", bool includeNonActive = false)
    {
        var found = new List<Component>();
        // The walk starts at the part itself, so the nearest components come first. An inactive
        // object is passed over, but the walk goes on to its parents.
        for (var at = GetChild(obj, name); at is not null; at = at.Parent)
        {
            if (includeNonActive || at.ActiveInHierarchy)
                found.AddRange(OfType(type, at.Components));
        }
        return [.. found];
    }

    public static Component? GetComponentInChildren(Type type, SceneObject? obj, string name = "") =>
        GetComponentsInChildren(type, obj, name).FirstOrDefault();

    public static Component[] GetComponentsInChildren(Type type, SceneObject? obj, string name = "", bool includeNonActive = false) =>
        OfType(type, GetChild(obj, name)?.GetAllBelow<Component>(includeNonActive));

    /// <summary>
    /// Inactive parents count here, unlike in GetComponentInParent, which leaves them out.
    /// </summary>
    public static Component? GetComponentInParentIgnoreSelf(Type type, SceneObject? obj, string name = "") =>
        GetComponentsInParentIgnoreSelf(type, obj, name, includeNonActive: true)?.FirstOrDefault();

    /// <summary>None, and not an empty list, when there is no such component at all.</summary>
    public static Component[]? GetComponentsInParentIgnoreSelf(Type type, SceneObject? obj, string name = "", bool includeNonActive = false) =>
        GetComponentsInParent(type, obj, name, includeNonActive) is { Length: > 0 } found ? NotOn(GetChild(obj, name), found) : null;

    public static Component? GetComponentInChildrenIgnoreSelf(Type type, SceneObject? obj, string name = "") =>
        GetComponentsInChildrenIgnoreSelf(type, obj, name, includeNonActive: true).FirstOrDefault();

    public static Component[] GetComponentsInChildrenIgnoreSelf(Type type, SceneObject? obj, string name = "", bool includeNonActive = false) =>
        NotOn(GetChild(obj, name), GetComponentsInChildren(type, obj, name, includeNonActive));

    /// <summary>Passes over parts of that name that lack the component, and goes on inside them.</summary>
    public static Component? FindComponent(Type type, SceneObject? obj, string name, bool isSelf = false)
    {
        // An empty name finds nothing here, whereas in the Get methods it stands for the object
        // itself.
        if (!obj.Exists() || name.Length == 0)
            return null;
        return (isSelf && obj.Name == name ? GetComponent(type, obj) : null) ?? FindBelow(obj, name.Split(pathSeparatorChar), part => GetComponent(type, part));
    }

    /// <summary>
    /// IsInstanceOfType also accepts derived classes and implemented interfaces, so the type may be
    /// an interface.
    /// </summary>
    static Component[] OfType(Type type, IEnumerable<Component>? components) =>
        components?.Where(c => type.IsInstanceOfType(c) && !c.IsDying).ToArray() ?? [];

    static Component[] NotOn(SceneObject? self, Component[] components) => Array.FindAll(components, c => c.Object != self);
}
