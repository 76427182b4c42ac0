/*
 * Converts field values to bytes and back without storing their types, so reading needs the same
 * declared type as writing. Plain values, which are numbers, enums and structures made of them,
 * are written bare, while others begin with a byte that tells whether there is a value. Lists and
 * types marked as bound are handled by recursion into their items and fields. References to
 * objects become indexes into a list that the caller passes, which must have the same order on
 * both sides.
 */
using System.Collections;
using System.Reflection;

namespace Engine;

/// <summary>Writes and reads the values of bound fields. The format depends on the declared type of each field.</summary>
static class StoredValues
{
    public static void Write(BinaryWriter to, object? value, Type type, List<EngineObject> things)
    {
        // Read tests the same condition, and the two must stay alike, or reading would expect a
        // presence byte where there is none. An int takes 8 bytes, an int? with a value 9, and an
        // int? without one just 1.
        if (type.IsValueType && Nullable.GetUnderlyingType(type) is null && !type.IsDefined(typeof(BoundAttribute)))
        {
            WritePlain(to, value!);
            return;
        }
        // Continues with the type inside a nullable, because the checks for the bound mark below
        // concern that type.
        type = Nullable.GetUnderlyingType(type) ?? type;
        to.Write(value is not null);
        switch (value)
        {
            case null:
                break;
            case string text:
                to.Write(text);
                break;
            case Mesh mesh:
                MeshFile.Write(to, mesh);
                break;
            case Material material:
                to.Write(material.Name);
                break;
            case Curve curve:
                to.Write((ushort)curve.Keys.Count);
                foreach (var key in curve.Keys)
                    WritePlain(to, key);
                break;
            case SceneObject or Component or Transform:
                // A transform is no entry of the list, so the index of its object stands for it. A
                // reference that leads out of the stored tree throws.
                var part = value is Transform place ? place.Object : (EngineObject)value;
                to.Write(things.IndexOf(part) is >= 0 and var at ? at : throw new InvalidDataException($"'{part.Name}' stands outside of what is stored."));
                break;
            case IList list:
                to.Write(list.Count);
                foreach (var item in list)
                    Write(to, item, ItemType(type), things);
                break;
            default:
                // Plain values get here only from nullable fields, as the others have returned
                // above. The fields of a bound type follow each other without names or lengths, so
                // reading needs the same fields in the same order.
                if (type.IsValueType && !type.IsDefined(typeof(BoundAttribute)))
                    WritePlain(to, value);
                else if (type.IsDefined(typeof(BoundAttribute)))
                    Array.ForEach(Cloning.BoundFields(type), f => Write(to, f.GetValue(value), f.FieldType, things));
                else
                    throw new InvalidDataException($"A {type.Name} cannot be stored.");
                break;
        }
    }

    /// <summary>
    /// Chooses by declared type where Write chooses by the value itself, so each kind of value
    /// needs a branch in both methods.
    /// </summary>
    public static object? Read(BinaryReader from, Type type, List<EngineObject> things)
    {
        if (type.IsValueType && Nullable.GetUnderlyingType(type) is null && !type.IsDefined(typeof(BoundAttribute)))
            return ReadPlain(from, type);
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (!from.ReadBoolean())
            return null;
        if (type == typeof(string))
            return from.ReadString();
        if (type == typeof(Mesh))
            return MeshFile.Read(from);
        if (type == typeof(Material))
            return Materials.Find(from.ReadString(), out _);
        if (type == typeof(Curve))
        {
            var keys = new CurveKey[from.ReadUInt16()];
            for (var i = 0; i < keys.Length; i++)
                keys[i] = ReadPlain<CurveKey>(from);
            return new Curve(keys);
        }
        // The index may point to an object that comes later in the tree, so the list must be
        // complete before the first field is read.
        if (type == typeof(SceneObject) || type.IsAssignableTo(typeof(Component)))
            return things[from.ReadInt32()];
        if (type.IsAssignableTo(typeof(Transform)))
            return ((SceneObject)things[from.ReadInt32()]).Transform;
        if (type.IsAssignableTo(typeof(IList)))
        {
            var count = from.ReadInt32();
            var itemType = ItemType(type);
            var items = Array.CreateInstance(itemType, count);
            for (var i = 0; i < count; i++)
                items.SetValue(Read(from, itemType, things), i);
            // A list class is created through its constructor that takes a collection, as List<T>
            // has. The array counts as a single argument here, because its variable is declared as
            // Array.
            return type.IsArray ? items : Activator.CreateInstance(type, items);
        }
        if (type.IsValueType && !type.IsDefined(typeof(BoundAttribute)))
            return ReadPlain(from, type);
        // The record stays boxed as an object, so setting its fields also works for structures.
        var record = Activator.CreateInstance(type);
        Array.ForEach(Cloning.BoundFields(type), f => f.SetValue(record, Read(from, f.FieldType, things)));
        return record;
    }

    /// <summary>Writes a number, or a structure that consists of numbers.</summary>
    public static void WritePlain(BinaryWriter to, object value)
    {
        switch (value)
        {
            case float number:
                to.Write(number);
                break;
            case double number:
                to.Write(number);
                break;
            // All of these take 8 bytes, whatever their own size.
            case bool or byte or sbyte or short or ushort or int or uint or long or Enum:
                to.Write(Convert.ToInt64(value));
                break;
            default:
                // Goes down to the single numbers: a Vector3 becomes three floats, which take 12
                // bytes.
                foreach (var field in FieldsOf(value.GetType()))
                    WritePlain(to, field.GetValue(value)!);
                break;
        }
    }

    public static T ReadPlain<T>(BinaryReader from) where T : struct => (T)ReadPlain(from, typeof(T));

    /// <summary>
    /// Mirrors WritePlain. Float and double must be tested before IsPrimitive, which holds for them
    /// too and would read them as whole numbers.
    /// </summary>
    static object ReadPlain(BinaryReader from, Type type)
    {
        if (type == typeof(float))
            return from.ReadSingle();
        if (type == typeof(double))
            return from.ReadDouble();
        if (type.IsEnum)
            return Enum.ToObject(type, from.ReadInt64());
        if (type.IsPrimitive)
            return Convert.ChangeType(from.ReadInt64(), type);
        var value = Activator.CreateInstance(type)!;
        foreach (var field in FieldsOf(type))
            field.SetValue(value, ReadPlain(from, field.FieldType));
        return value;
    }

    /// <summary>
    /// Includes private fields, such as those behind automatic properties. No names are stored for
    /// them, so reordering the fields of a structure changes the format.
    /// </summary>
    static FieldInfo[] FieldsOf(Type type) => type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);

    /// <summary>
    /// Gives string for both string[] and List&lt;string&gt;: arrays have an element type, while
    /// other lists need their item type as first type argument.
    /// </summary>
    static Type ItemType(Type list) => list.GetElementType() ?? list.GetGenericArguments()[0];
}
