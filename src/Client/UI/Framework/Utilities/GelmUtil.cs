/*
 * Looks up objects and components in the scene tree, and also adds, removes, detaches, destroys
 * and scrolls to them. There are two ways to name a part: GetChild follows a path from the given
 * object, while FindChild and FindComponent search all levels below it through FindBelow and
 * Matches; FindReference picks one of the two by the form of the name. The methods that take a
 * Type do the component work, and the generic and component overloads only convert arguments and
 * results for them. A missing object mostly travels through as null and ends in null, an empty
 * array or no action.
 */
namespace Morvik.Util;

/// <summary>Finds the parts of a window by name. Callers should store the result, because each call searches again.</summary>
public static class GelmUtil
{
    public static readonly string pathSeparator = "/";
    /// <summary>
    /// The same separator as an array, the form that TrimStart and Split are given. Static fields
    /// are initialised from top to bottom, so this one must stay below pathSeparator.
    /// </summary>
    public static readonly char[] pathSeparatorChar = [pathSeparator[0]];

    /// <summary>
    /// Leading separators are removed before the lookup, so "/Panel/Title" and "Panel/Title" lead
    /// to the same call of Find. An empty name returns the object itself.
    /// </summary>
    public static SceneObject? GetChild(SceneObject? obj, string name = "") =>
        !obj.Exists() ? null : name.Length == 0 ? obj : obj.Find(name.TrimStart(pathSeparatorChar));

    /// <summary>
    /// Finds a descendant by name or path, depth first. In a path, the names before the last one are those of the parents.
    /// </summary>
    public static SceneObject? FindChild(SceneObject? obj, string name, bool isSelf = false)
    {
        // Unlike in GetChild, an empty name is not a reference to the object itself; it finds
        // nothing.
        if (!obj.Exists() || name.Length == 0)
            return null;
        // With isSelf, the object's own name is compared with the whole text before the search
        // below begins. The search returns the first match as it is, since the function passed to
        // it hands back its argument.
        return isSelf && obj.Name == name ? obj : FindBelow(obj, name.Split(pathSeparatorChar), static found => found);
    }

    /// <summary>
    /// "/Panel/Title" and an empty name go to GetChild. "Title" and "Panel/Title" go to FindChild
    /// and may match at any depth.
    /// </summary>
    public static SceneObject? FindReference(SceneObject? obj, string name = "") =>
        IsPath(name) ? GetChild(obj, name) : FindChild(obj, name);

    public static T? FindReference<T>(SceneObject? obj, string name = "", bool isAutoAdd = false) where T : Component, new()
    {
        // The search by name passes over objects that lack the component, so it can return one
        // from a later object with the same name. The path form looks at one object only.
        var found = IsPath(name) ? GetComponent<T>(obj, name) : FindComponent<T>(obj, name);
        // The component is added only if no object reached by this name has it. It then goes to
        // the first object that FindReference finds; if there is none, the result is null even
        // with isAutoAdd.
        return found.Exists() || !isAutoAdd ? found : FindReference(obj, name)?.Add<T>();
    }

    /// <summary>
    /// Null means that the object or part is missing; an empty array means that it has no living
    /// children. The array is a copy, so callers may change the hierarchy while they loop over it.
    /// </summary>
    public static SceneObject[]? GetChildren(SceneObject? obj, string name = "") =>
        GetChild(obj, name)?.Children.Where(c => !c.IsDying).ToArray();

    public static void RemoveAllChildren(SceneObject? obj, string name = "")
    {
        // Looping over the copy matters, because SetParent takes the child out of the collection
        // being read. The children are only detached here, not destroyed.
        foreach (var child in GetChildren(obj, name) ?? [])
            child.SetParent(null, keepWorld: false);
    }

    /// <summary>Destroys all children of the object, or of its descendant with the given name.</summary>
    public static void DestroyAllChildren(SceneObject? obj, string name = "")
    {
        // GetChildren leaves out children that are already dying, so Destroy is not called on them
        // a second time.
        foreach (var child in GetChildren(obj, name) ?? [])
            child.Destroy();
    }

    /// <summary>
    /// Tells whether target is origin itself or one of its ancestors below searchRoot. The root is
    /// excluded: with A above B above C, the call (C, A, null) gives true, but (C, A, A) gives
    /// false, because the loop stops on reaching A before comparing it. A null root lets the walk
    /// run to the top.
    /// </summary>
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

    /// <summary>
    /// The overloads for components work on the object that owns the component. A missing component
    /// becomes a null object and gets the same result as one.
    /// </summary>
    public static SceneObject? GetChild(Component? component, string name = "") => GetChild(ObjectOf(component), name);
    public static SceneObject? FindChild(Component? component, string name, bool isSelf = false) => FindChild(ObjectOf(component), name, isSelf);
    public static SceneObject? FindReference(Component? component, string name = "") => FindReference(ObjectOf(component), name);
    public static T? FindReference<T>(Component? component, string name = "", bool isAutoAdd = false) where T : Component, new() =>
        FindReference<T>(ObjectOf(component), name, isAutoAdd);
    public static SceneObject[]? GetChildren(Component? component, string name = "") => GetChildren(ObjectOf(component), name);
    public static void RemoveAllChildren(Component? component, string name = "") => RemoveAllChildren(ObjectOf(component), name);
    public static void DestroyAllChildren(Component? component, string name = "") => DestroyAllChildren(ObjectOf(component), name);

    /// <summary>
    /// Accepts a missing object, so it can describe a failed lookup: for null and "Title" the text
    /// is "Object:null" and, on the next line, "Name:Title". The description line appears only if
    /// optional is not null.
    /// </summary>
    public static string CreateExceptionMessage(SceneObject? obj, string name, string? optional = null) =>
        $"Object:{(obj.Exists() ? obj.Name : "null")}\nName:{name}{(optional is null ? "" : $"\nDesc:{optional}")}";

    /// <summary>
    /// Only builds the exception; throwing it is up to the caller.
    /// </summary>
    public static Exception CreateException(SceneObject? obj, string name, string? optional = null) =>
        new(CreateExceptionMessage(obj, name, optional));

    /// <summary>
    /// A separator inside the name is not enough: "Panel/Title" does not count as a path here and
    /// is searched for at all depths.
    /// </summary>
    static bool IsPath(string name) => name.Length == 0 || name.StartsWith(pathSeparator, StringComparison.Ordinal);

    /// <summary>
    /// Existence is checked before Object is read, so the overloads can be called with a component
    /// that is null or gone.
    /// </summary>
    static SceneObject? ObjectOf(Component? component) => component.Exists() ? component.Object : null;

    /// <summary>
    /// Visits each child before its own descendants and returns the first result of pick that is
    /// not null. The start object itself is not tested, which is why callers handle isSelf on their
    /// own.
    /// </summary>
    static T? FindBelow<T>(SceneObject obj, string[] path, Func<SceneObject, T?> pick) where T : class
    {
        foreach (var child in obj.Children)
        {
            // Skips the whole branch below a dying object, not just the object.
            if (child.IsDying)
                continue;
            // If the names match but pick returns null, for example because the component is
            // missing, the search goes on below this child and then among its siblings.
            var found = (Matches(child, path) ? pick(child) : null) ?? FindBelow(child, path, pick);
            if (found is not null)
                return found;
        }
        return null;
    }

    /// <summary>
    /// Compares from the last name upwards. For "Panel/Title" the object must be called Title and
    /// its direct parent Panel. The walk does not stop at the object where the search began, so a
    /// search started at Panel also finds its child Title by "Panel/Title".
    /// </summary>
    static bool Matches(SceneObject obj, string[] path)
    {
        var at = obj;
        for (var i = path.Length - 1; i >= 0; i--, at = at.Parent)
        {
            // If the path is longer than the chain of parents, at becomes null and the comparison
            // fails, so the result is false and not an exception.
            if (at?.Name != path[i])
                return false;
        }
        return true;
    }

    // Methods that find, add and remove components of the object at a path. An empty path means the object itself.

    public static bool HasComponent(Type type, SceneObject? obj, string name = "") => GetComponent(type, obj, name).Exists();

    public static Component? GetComponent(Type type, SceneObject? obj, string name = "") => GetComponents(type, obj, name).FirstOrDefault();

    /// <summary>
    /// If GetChild finds nothing, OfType receives null and returns an empty array, so the methods
    /// built on this one need no check of their own.
    /// </summary>
    public static Component[] GetComponents(Type type, SceneObject? obj, string name = "") => OfType(type, GetChild(obj, name)?.Components);

    /// <summary>
    /// Relies on the default isRedundance of false, with which AddComponent returns a component
    /// that is already there.
    /// </summary>
    public static Component? GetComponentOrAdd(Type type, SceneObject? obj, string name = "") => AddComponent(type, obj, name);

    /// <summary>
    /// The null-conditional call also skips its argument, so no instance is created if there is no
    /// object to hold it.
    /// </summary>
    public static Component? AddComponent(Type type, SceneObject? obj, string name = "", bool isRedundance = false) =>
        (isRedundance ? null : GetComponent(type, obj, name)) ?? GetChild(obj, name)?.Add((Component)Activator.CreateInstance(type)!);

    /// <summary>
    /// Removes only the first matching component; others of the same type stay.
    /// </summary>
    public static void RemoveComponent(Type type, SceneObject? obj, string name = "") => GetComponent(type, obj, name)?.Remove();

    public static Component? GetComponentInParent(Type type, SceneObject? obj, string name = "") =>
        GetComponentsInParent(type, obj, name).FirstOrDefault();

    public static Component[] GetComponentsInParent(Type type, SceneObject? obj, string name = "", bool includeNonActive = false)
    {
        var found = new List<Component>();
        // The object at the path is included, ahead of its parents. Callers that want only the
        // parents use the IgnoreSelf versions.
        for (var at = GetChild(obj, name); at is not null; at = at.Parent)
        {
            if (includeNonActive || at.ActiveInHierarchy)
                found.AddRange(OfType(type, at.Components));
        }
        return [.. found];
    }

    /// <summary>
    /// Considers active objects only, since includeNonActive keeps its default of false.
    /// </summary>
    public static Component? GetComponentInChildren(Type type, SceneObject? obj, string name = "") =>
        GetComponentsInChildren(type, obj, name).FirstOrDefault();

    public static Component[] GetComponentsInChildren(Type type, SceneObject? obj, string name = "", bool includeNonActive = false) =>
        OfType(type, GetChild(obj, name)?.GetAllBelow<Component>(includeNonActive));

    /// <summary>
    /// The null-conditional operator is needed because the plural method returns null if neither
    /// the object nor its parents have such a component. If only the object itself has one, that
    /// method returns an empty array.
    /// </summary>
    public static Component? GetComponentInParentIgnoreSelf(Type type, SceneObject? obj, string name = "") =>
        GetComponentsInParentIgnoreSelf(type, obj, name, includeNonActive: true)?.FirstOrDefault();

    /// <summary>
    /// Components of all parents, without those of the object itself. If there are none, the result is null, not an empty list.
    /// </summary>
    public static Component[]? GetComponentsInParentIgnoreSelf(Type type, SceneObject? obj, string name = "", bool includeNonActive = false) =>
        GetComponentsInParent(type, obj, name, includeNonActive) is { Length: > 0 } found ? NotOn(GetChild(obj, name), found) : null;

    /// <summary>
    /// Includes components on inactive descendants, unlike GetComponentInChildren.
    /// </summary>
    public static Component? GetComponentInChildrenIgnoreSelf(Type type, SceneObject? obj, string name = "") =>
        GetComponentsInChildrenIgnoreSelf(type, obj, name, includeNonActive: true).FirstOrDefault();

    public static Component[] GetComponentsInChildrenIgnoreSelf(Type type, SceneObject? obj, string name = "", bool includeNonActive = false) =>
        NotOn(GetChild(obj, name), GetComponentsInChildren(type, obj, name, includeNonActive));

    /// <summary>
    /// Finds a component on a descendant with this name. A descendant with the name but without the component is skipped; the search
    /// continues among its children.
    /// </summary>
    public static Component? FindComponent(Type type, SceneObject? obj, string name, bool isSelf = false)
    {
        if (!obj.Exists() || name.Length == 0)
            return null;
        // If the object itself has the right name but lacks the component, the search still
        // continues below it.
        return (isSelf && obj.Name == name ? GetComponent(type, obj) : null) ?? FindBelow(obj, name.Split(pathSeparatorChar), part => GetComponent(type, part));
    }

    /// <summary>
    /// Dying components are dropped here, so the lookups treat them as already gone. In
    /// AddComponent this means that a dying component does not prevent a new one from being added.
    /// </summary>
    static Component[] OfType(Type type, IEnumerable<Component>? components) =>
        components?.Where(c => type.IsInstanceOfType(c) && !c.IsDying).ToArray() ?? [];

    static Component[] NotOn(SceneObject? self, Component[] components) => Array.FindAll(components, c => c.Object != self);

    /// <summary>
    /// Scrolls a child into view and returns the new scroll position. With alignment 1, the upper edges of child and view are aligned; with
    /// 0, the lower edges.
    /// </summary>
    public static float ScrollToChil(ScrollView scrollRect, SceneObject go, float align)
    {
        var contentHeight = scrollRect.Content!.Height;
        var viewHeight = scrollRect.View.Height;
        // Content that fits into the view needs no scrolling, so the position is left as it is.
        // The check also keeps the divisor below positive.
        if (contentHeight <= viewHeight)
            return 0;
        var area = go.Rect.Area;
        // Height of the child's lower edge above the bottom of the content. The formula needs the
        // child's local position to be measured from the top edge of the content, with negative
        // values further down.
        var bottom = contentHeight + go.Rect.LocalPosition.Y + area.Y;
        // With content 1000, view 200, a child of height 100 and bottom 650, alignment 1 gives
        // (650 - 100) / 800 = 0.6875: the view then spans 550 to 750, and 750 is the child's upper
        // edge. Alignment 0 gives 650 / 800 = 0.8125. Clamping matters near the ends: bottom 950
        // with alignment 0 would give 1.1875 and becomes 1.
        var position = Math.Clamp((bottom + align * (area.Height - viewHeight)) / (contentHeight - viewHeight), 0, 1);
        scrollRect.VerticalNormalizedPosition = position;
        return position;
    }

    // Generic versions of the methods above, which take the component type as a type parameter.

    public static bool HasComponent<T>(SceneObject? obj, string name = "") where T : class => HasComponent(typeof(T), obj, name);
    public static T? GetComponent<T>(SceneObject? obj, string name = "") where T : class => GetComponent(typeof(T), obj, name) as T;
    public static T[] GetComponents<T>(SceneObject? obj, string name = "") where T : class => Cast<T>(GetComponents(typeof(T), obj, name));
    public static T? GetComponentOrAdd<T>(SceneObject? obj, string name = "") where T : class => GetComponentOrAdd(typeof(T), obj, name) as T;
    /// <summary>
    /// If T has to be created, it must be a concrete component class with a public parameterless
    /// constructor; an interface is enough only when a match already exists.
    /// </summary>
    public static T? AddComponent<T>(SceneObject? obj, string name = "", bool isRedundance = false) where T : class =>
        AddComponent(typeof(T), obj, name, isRedundance) as T;
    public static void RemoveComponent<T>(SceneObject? obj, string name = "") where T : class => RemoveComponent(typeof(T), obj, name);
    public static T? GetComponentInParent<T>(SceneObject? obj, string name = "") where T : class => GetComponentInParent(typeof(T), obj, name) as T;
    public static T[] GetComponentsInParent<T>(SceneObject? obj, string name = "", bool includeNonActive = false) where T : class =>
        Cast<T>(GetComponentsInParent(typeof(T), obj, name, includeNonActive));
    public static T? GetComponentInChildren<T>(SceneObject? obj, string name = "") where T : class => GetComponentInChildren(typeof(T), obj, name) as T;
    public static T[] GetComponentsInChildren<T>(SceneObject? obj, string name = "", bool includeNonActive = false) where T : class =>
        Cast<T>(GetComponentsInChildren(typeof(T), obj, name, includeNonActive));
    public static T? GetComponentInParentIgnoreSelf<T>(SceneObject? obj, string name = "") where T : class => GetComponentInParentIgnoreSelf(typeof(T), obj, name) as T;
    /// <summary>
    /// Cast replaces the null of the untyped method with an empty array, so the two versions differ
    /// when nothing is found.
    /// </summary>
    public static T[] GetComponentsInParentIgnoreSelf<T>(SceneObject? obj, string name = "", bool includeNonActive = false) where T : class =>
        Cast<T>(GetComponentsInParentIgnoreSelf(typeof(T), obj, name, includeNonActive));
    public static T? GetComponentInChildrenIgnoreSelf<T>(SceneObject? obj, string name = "") where T : class =>
        GetComponentInChildrenIgnoreSelf(typeof(T), obj, name) as T;
    public static T[] GetComponentsInChildrenIgnoreSelf<T>(SceneObject? obj, string name = "", bool includeNonActive = false) where T : class =>
        Cast<T>(GetComponentsInChildrenIgnoreSelf(typeof(T), obj, name, includeNonActive));
    public static T? FindComponent<T>(SceneObject? obj, string name, bool isSelf = false) where T : class => FindComponent(typeof(T), obj, name, isSelf) as T;

    /// <summary>
    /// From here on, the start object is the owner of the given component, so a component can look
    /// for its neighbours by passing itself.
    /// </summary>
    public static bool HasComponent<T>(Component? component, string name = "") where T : class => HasComponent<T>(ObjectOf(component), name);
    public static T? GetComponent<T>(Component? component, string name = "") where T : class => GetComponent<T>(ObjectOf(component), name);
    public static T[] GetComponents<T>(Component? component, string name = "") where T : class => GetComponents<T>(ObjectOf(component), name);
    public static T? GetComponentOrAdd<T>(Component? component, string name = "") where T : class => GetComponentOrAdd<T>(ObjectOf(component), name);
    public static T? AddComponent<T>(Component? component, string name = "", bool isRedundance = false) where T : class =>
        AddComponent<T>(ObjectOf(component), name, isRedundance);
    public static void RemoveComponent<T>(Component? component, string name = "") where T : class => RemoveComponent<T>(ObjectOf(component), name);
    public static T? GetComponentInParent<T>(Component? component, string name = "") where T : class => GetComponentInParent<T>(ObjectOf(component), name);
    public static T[] GetComponentsInParent<T>(Component? component, string name = "", bool includeNonActive = false) where T : class =>
        GetComponentsInParent<T>(ObjectOf(component), name, includeNonActive);
    public static T? GetComponentInChildren<T>(Component? component, string name = "") where T : class => GetComponentInChildren<T>(ObjectOf(component), name);
    public static T[] GetComponentsInChildren<T>(Component? component, string name = "", bool includeNonActive = false) where T : class =>
        GetComponentsInChildren<T>(ObjectOf(component), name, includeNonActive);
    public static T? GetComponentInParentIgnoreSelf<T>(Component? component, string name = "") where T : class =>
        GetComponentInParentIgnoreSelf<T>(ObjectOf(component), name);
    public static T[] GetComponentsInParentIgnoreSelf<T>(Component? component, string name = "", bool includeNonActive = false) where T : class =>
        GetComponentsInParentIgnoreSelf<T>(ObjectOf(component), name, includeNonActive);
    public static T? GetComponentInChildrenIgnoreSelf<T>(Component? component, string name = "") where T : class =>
        GetComponentInChildrenIgnoreSelf<T>(ObjectOf(component), name);
    public static T[] GetComponentsInChildrenIgnoreSelf<T>(Component? component, string name = "", bool includeNonActive = false) where T : class =>
        GetComponentsInChildrenIgnoreSelf<T>(ObjectOf(component), name, includeNonActive);
    public static T? FindComponent<T>(Component? component, string name, bool isSelf = false) where T : class => FindComponent<T>(ObjectOf(component), name, isSelf);

    /// <summary>
    /// Builds a real T[] element by element, since an array created as Component[] cannot be cast
    /// to T[].
    /// </summary>
    static T[] Cast<T>(Component[]? found) where T : class => found is null ? [] : Array.ConvertAll(found, c => (T)(object)c);
}
