/*
 * Gives the component methods that take a Type a compile-time typed form. A call on a component
 * first goes through ObjectOf to get the object that owns it, then to the overload for objects,
 * which passes typeof(T) to the untyped method and converts the result back to T. Searching,
 * filtering and creating therefore happen only in the untyped methods, and a change there reaches
 * both sets of overloads.
 */
namespace Morvik.Util;

// The same with the type written as a type argument, on objects and on the objects of components.
public static partial class GelmUtil
{
    /// <summary>
    /// T is constrained to class and not to Component, so callers can ask for an interface that a
    /// component implements.
    /// </summary>
    public static bool HasComponent<T>(SceneObject? obj, string name = "") where T : class => HasComponent(typeof(T), obj, name);
    public static T? GetComponent<T>(SceneObject? obj, string name = "") where T : class => GetComponent(typeof(T), obj, name) as T;
    public static T[] GetComponents<T>(SceneObject? obj, string name = "") where T : class => Cast<T>(GetComponents(typeof(T), obj, name));
    /// <summary>
    /// Returns the component already there, if any, so repeated calls do not pile up components. It
    /// is null only if the object or the part at the path is missing.
    /// </summary>
    public static T? GetComponentOrAdd<T>(SceneObject? obj, string name = "") where T : class => GetComponentOrAdd(typeof(T), obj, name) as T;
    /// <summary>
    /// When something has to be created, T must be a concrete component class with a public
    /// parameterless constructor. With an interface as T, the call works only if a matching
    /// component is already present; otherwise Activator throws.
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
    /// The untyped method can return null here, but Cast turns that into an empty array, so callers
    /// of this version can loop over the result without a check.
    /// </summary>
    public static T[] GetComponentsInParentIgnoreSelf<T>(SceneObject? obj, string name = "", bool includeNonActive = false) where T : class =>
        Cast<T>(GetComponentsInParentIgnoreSelf(typeof(T), obj, name, includeNonActive));
    public static T? GetComponentInChildrenIgnoreSelf<T>(SceneObject? obj, string name = "") where T : class =>
        GetComponentInChildrenIgnoreSelf(typeof(T), obj, name) as T;
    public static T[] GetComponentsInChildrenIgnoreSelf<T>(SceneObject? obj, string name = "", bool includeNonActive = false) where T : class =>
        Cast<T>(GetComponentsInChildrenIgnoreSelf(typeof(T), obj, name, includeNonActive));
    public static T? FindComponent<T>(SceneObject? obj, string name, bool isSelf = false) where T : class => FindComponent(typeof(T), obj, name, isSelf) as T;

    /// <summary>
    /// ObjectOf returns null for a missing component, so the overloads from here on treat it like a
    /// missing object: false, null, an empty array or no action.
    /// </summary>
    public static bool HasComponent<T>(Component? component, string name = "") where T : class => HasComponent<T>(ObjectOf(component), name);
    public static T? GetComponent<T>(Component? component, string name = "") where T : class => GetComponent<T>(ObjectOf(component), name);
    public static T[] GetComponents<T>(Component? component, string name = "") where T : class => GetComponents<T>(ObjectOf(component), name);
    public static T? GetComponentOrAdd<T>(Component? component, string name = "") where T : class => GetComponentOrAdd<T>(ObjectOf(component), name);
    /// <summary>
    /// The new component is added to the object that owns the given component, or to the part at
    /// the path below that object.
    /// </summary>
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
    /// <summary>
    /// The owner of the component is itself considered only if isSelf is true; otherwise the search
    /// starts with its children.
    /// </summary>
    public static T? FindComponent<T>(Component? component, string name, bool isSelf = false) where T : class => FindComponent<T>(ObjectOf(component), name, isSelf);

    /// <summary>
    /// A Component[] cannot be cast to T[] as a whole, so each element is converted into a new
    /// array. The step through object is needed because T has no declared relation to Component.
    /// The element casts succeed because OfType has already kept only instances of T.
    /// </summary>
    static T[] Cast<T>(Component[]? found) where T : class => found is null ? [] : Array.ConvertAll(found, c => (T)(object)c);
}
