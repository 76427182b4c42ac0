/*
 * Turns a tree of scene objects into bytes and builds new objects from them, as often as asked.
 * The bytes hold a mark, then the tree, then the bound fields of its components. Writing and
 * reading both fill a list in the same order, each object before its components and these before
 * its children, and references are stored as indexes into that list. A field may refer to anything
 * in the tree, so fields are handled only once the tree is complete.
 */
using System.Reflection;

namespace Engine;

/// <summary>
/// An object with everything below it, in the format in which the content tool stores it. It includes the bound fields of all components.
/// </summary>
public sealed class StoredObject : EngineObject
{
    /// <summary>
    /// Bytes that begin with another number are refused, so a change to the layout of the bytes
    /// needs a new number here.
    /// </summary>
    const uint Mark = 0x314A424F;

    readonly byte[] _bytes;

    /// <summary>
    /// Keeps the array itself and not a copy. Each creation reads it again, so its contents must
    /// not change afterwards.
    /// </summary>
    StoredObject(string name, byte[] bytes) => (Name, _bytes) = (name, bytes);

    /// <summary>Reads an object that <see cref="Write"/> has stored; throws for other versions of the format.</summary>
    public static StoredObject Read(string name, byte[] bytes) =>
        bytes.Length > sizeof(uint) && BitConverter.ToUInt32(bytes) == Mark
            ? new(name, bytes)
            : throw new InvalidDataException($"'{name}' holds no objects, or those of another version. Building the content again mends it.");

    /// <summary>Converts an object and everything below it to bytes.</summary>
    public static byte[] Write(SceneObject root)
    {
        var bytes = new MemoryStream();
        using var to = new BinaryWriter(bytes);
        var things = new List<EngineObject>();
        to.Write(Mark);
        WriteTree(to, root, things);
        foreach (var component in things.OfType<Component>())
        {
            var fields = Cloning.BoundFields(component.GetType());
            to.Write((ushort)fields.Length);
            foreach (var field in fields)
            {
                to.Write(Cloning.BoundName(field));
                // Collects the value in a stream of its own, because its length has to stand
                // before it.
                var value = new MemoryStream();
                StoredValues.Write(new(value), field.GetValue(component), field.FieldType, things);
                to.Write((int)value.Length);
                // The buffer can be longer than the value, so only the written part is copied.
                to.Write(value.GetBuffer(), 0, (int)value.Length);
            }
        }
        return bytes.ToArray();
    }

    /// <summary>Creates the stored objects, below a parent or at the root of the scene. To be called on the game's main thread.</summary>
    public SceneObject Create(SceneObject? parent = null)
    {
        var from = new BinaryReader(new MemoryStream(_bytes));
        from.ReadUInt32();
        var things = new List<EngineObject>();
        // Keeps the objects inactive until all their fields are read.
        var root = ReadTree(from, null, things, out var isActive);
        foreach (var component in things.OfType<Component>())
        {
            var fields = Cloning.BoundFields(component.GetType());
            for (var left = from.ReadUInt16(); left > 0; left--)
            {
                var name = from.ReadString();
                var length = from.ReadInt32();
                // The length leads past a stored field that the class no longer has. A field of
                // the class that was not stored keeps the value from its constructor.
                var next = from.BaseStream.Position + length;
                if (Array.Find(fields, f => Cloning.BoundName(f) == name) is { } field)
                    field.SetValue(component, StoredValues.Read(from, field.FieldType, things));
                from.BaseStream.Position = next;
            }
        }
        // The stored position now counts relative to this parent. This comes before activation, so
        // that components wake below their final parent.
        if (parent is not null)
            root.SetParent(parent, keepWorld: false);
        // Wakes the tree if the root was stored as active and its parent is active; otherwise
        // everything stays asleep.
        root.Active = isActive;
        return root;
    }

    /// <summary>
    /// The order of additions decides the indexes: a root with one component and one child gives 0
    /// for the root, 1 for the component and 2 for the child.
    /// </summary>
    static void WriteTree(BinaryWriter to, SceneObject thing, List<EngineObject> things)
    {
        things.Add(thing);
        to.Write(thing.Name);
        to.Write(thing.Tag);
        to.Write(thing.Layer);
        to.Write(thing.Active);
        var place = thing.Transform;
        StoredValues.WritePlain(to, place.LocalPosition);
        StoredValues.WritePlain(to, place.LocalRotation);
        StoredValues.WritePlain(to, place.LocalScale);
        to.Write((ushort)thing.Components.Count);
        foreach (var component in thing.Components)
        {
            things.Add(component);
            to.Write(ComponentTypes.NameOf(Checked(component.GetType())));
            to.Write(component.Enabled);
        }
        to.Write((ushort)thing.Children.Count);
        foreach (var child in thing.Children)
            WriteTree(to, child, things);
    }

    /// <summary>
    /// Applies in both directions; on reading, it throws before an instance of an unmarked class is
    /// created.
    /// </summary>
    static Type Checked(Type component) => component.IsDefined(typeof(EffectPartAttribute)) ? component
        : throw new InvalidDataException($"An effect cannot contain a {component.Name}. If its class is harmless, mark it with [EffectPart].");

    /// <summary>
    /// Must read in exactly the order in which WriteTree writes. The stored active state is handed
    /// to the caller instead of being applied here.
    /// </summary>
    SceneObject ReadTree(BinaryReader from, SceneObject? parent, List<EngineObject> things, out bool isActive)
    {
        var thing = new SceneObject(from.ReadString(), parent, isActive: false) { Tag = from.ReadString(), Layer = from.ReadInt32() };
        things.Add(thing);
        isActive = from.ReadBoolean();
        thing.Transform.Place(StoredValues.ReadPlain<Vector3>(from), StoredValues.ReadPlain<Quaternion>(from), StoredValues.ReadPlain<Vector3>(from));
        for (var left = from.ReadUInt16(); left > 0; left--)
        {
            var type = ComponentTypes.Find(from.ReadString(), out var error) ?? throw new InvalidDataException($"'{Name}' cannot be built: {error}");
            var component = thing.Add((Component)Activator.CreateInstance(Checked(type), nonPublic: true)!);
            component.Enabled = from.ReadBoolean();
            things.Add(component);
        }
        for (var left = from.ReadUInt16(); left > 0; left--)
        {
            var child = ReadTree(from, thing, things, out var isChildActive);
            // Sets only the child's own flag: its parent is still inactive, so no component wakes
            // yet.
            child.Active = isChildActive;
        }
        return thing;
    }
}
