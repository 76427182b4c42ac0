/*
 * Duplicates a tree of scene objects in two passes. Clone first lets CopyTree build the new
 * objects and components and note each source with its twin in one dictionary, and then fills the
 * marked fields of the components, when the twins already exist. CopyValue uses that dictionary to
 * redirect references into the copied tree. The root stays inactive through both passes and gets
 * the state of its source just before it is hung below the parent. The fields found by reflection
 * are cached per type.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>
/// Copies objects with everything below them. Only fields with <see cref="BoundAttribute"/> are copied; all others keep their initial
/// values.
/// </summary>
static class Cloning
{
    static readonly ConcurrentDictionary<Type, FieldInfo[]> Fields = new();

    public static SceneObject Clone(SceneObject source, SceneObject? parent)
    {
        var copies = new Dictionary<EngineObject, EngineObject>();
        var copy = CopyTree(source, null, copies);
        foreach (var (from, to) in copies)
        {
            // Scene objects are in the map too, but CopyTree has already set their values.
            if (from is Component)
                CopyFields(from, to, from.GetType(), copies);
        }
        copy.Active = source.Active;
        if (parent is not null)
            copy.SetParent(parent, keepWorld: false);
        return copy;
    }

    /// <summary>Returns the fields of a type and its base types that templates can set.</summary>
    public static FieldInfo[] BoundFields(Type type) => Fields.GetOrAdd(type, static t =>
    {
        // Reads the declared fields level by level, because a lookup on the derived type alone
        // would leave out the private fields of its base types.
        var found = new List<FieldInfo>();
        for (var at = t; at is not null && at != typeof(object); at = at.BaseType)
            found.AddRange(at.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .Where(f => f.IsDefined(typeof(BoundAttribute))));
        return [.. found];
    });

    /// <summary>
    /// Returns a field's name in templates. For a field that the compiler created for a property, it is the name of the property.
    /// </summary>
    public static string BoundName(FieldInfo field) => field.Name[0] == '<' ? field.Name[1..field.Name.IndexOf('>')] : field.Name;

    static SceneObject CopyTree(SceneObject source, SceneObject? parent, Dictionary<EngineObject, EngineObject> copies)
    {
        // Keeps the root inactive until all fields are copied, because the creation hooks need the fields.
        var copy = new SceneObject(source.Name, parent, source.HasRect, parent is not null && source.Active)
        {
            Tag = source.Tag, Layer = source.Layer, Place = source.Place,
        };
        copies[source] = copy;
        copy.Transform.CopyFrom(source.Transform);
        foreach (var component in source.Components)
        {
            if (component.IsDying)
                continue;
            var twin = (Component)Activator.CreateInstance(component.GetType(), nonPublic: true)!;
            // Set before Add, which would put the type's name in place of an empty one.
            twin.Name = component.Name;
            copies[component] = copy.Add(twin);
            twin.Enabled = component.Enabled;
        }
        foreach (var child in source.Children)
        {
            // A dying child gets no twin, so copied references to it keep pointing to the
            // original.
            if (!child.IsDying)
                CopyTree(child, copy, copies);
        }
        return copy;
    }

    static void CopyFields(object from, object to, Type type, Dictionary<EngineObject, EngineObject> copies)
    {
        foreach (var field in BoundFields(type))
            field.SetValue(to, CopyValue(field.GetValue(from), copies));
    }

    static object? CopyValue(object? value, Dictionary<EngineObject, EngineObject> copies)
    {
        switch (value)
        {
            case null or string:
                return value;
            case EngineObject thing:
                // The map holds just the copied tree; a reference to anything outside it stays as
                // it is.
                return copies.GetValueOrDefault(thing, thing);
            case Transform place:
                // Transforms are not in the map, so the twin is found through the object that owns
                // it.
                return copies.GetValueOrDefault(place.Object, place.Object) is SceneObject owner ? owner.Transform : place;
            case Array array:
                var copy = Array.CreateInstance(array.GetType().GetElementType()!, array.Length);
                for (var i = 0; i < array.Length; i++)
                    copy.SetValue(CopyValue(array.GetValue(i), copies), i);
                return copy;
            case IList list when value.GetType().IsGenericType:
                var newList = (IList)Activator.CreateInstance(value.GetType())!;
                foreach (var item in list)
                    newList.Add(CopyValue(item, copies));
                return newList;
        }
        var type = value.GetType();
        // Values of unmarked types, such as numbers, are passed on as they are; an instance of an
        // unmarked class is then shared by source and copy.
        if (!type.IsDefined(typeof(BoundAttribute)))
            return value;
        var record = Activator.CreateInstance(type)!;
        // Works for structs too, because the record is boxed here and SetValue changes the box.
        CopyFields(value, record, type, copies);
        return record;
    }
}
