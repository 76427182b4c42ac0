using System.Collections;
using System.Globalization;
using System.Reflection;

namespace LocalServer;

/// <summary>
/// Creates random requests of all kinds. Many of the IDs in them are valid, because they are taken from earlier responses and from tables
/// with similar names.
/// </summary>
sealed class RandomPlay(Random chance)
{
    const int MostOfAName = 60, Depth = 5;

    static readonly int[] Small = [0, 1, 1, 1, 2, 3, 5, 10, -1, 99, int.MaxValue];

    readonly Dictionary<string, List<long>> _heard = [];
    readonly Dictionary<string, long[]> _rows = [];
    string _asked = "";

    /// <summary>IDs that belong to the player who sends the next request.</summary>
    public long[] Own { get; set; } = [0];

    /// <summary>Stores the row IDs of a table, which are then used for request fields with a similar name.</summary>
    public void Know(string table, long[] numbers) => _rows[Plain(table)] = numbers;

    public RequestPacket Make(Type type)
    {
        _asked = type.Name.Replace("Request", "", StringComparison.Ordinal).Replace("Packet", "", StringComparison.Ordinal).ToLowerInvariant();
        var constructor = type.GetConstructors().MaxBy(one => one.GetParameters().Length)!;
        return (RequestPacket)constructor.Invoke([.. constructor.GetParameters().Select(parameter => Value(parameter.ParameterType, parameter.Name!, 0))]);
    }

    public object[] Arguments() => [.. Enumerable.Range(0, chance.Next(4)).Select(_ => (object)Number(""))];

    /// <summary>Stores the numbers in a response, which are then used for later requests.</summary>
    public void Hear(object? reply, string name = "", int depth = 0)
    {
        if (reply is null or string or bool || depth > Depth)
            return;
        if (reply is long or int or short or byte || reply.GetType().IsEnum)
            Keep(name, Convert.ToInt64(reply, CultureInfo.InvariantCulture));
        else if (reply is IEnumerable list)
        {
            foreach (var one in list.Cast<object?>().Take(20))
                Hear(one, name, depth + 1);
        }
        else if (reply.GetType().Assembly == typeof(Packet).Assembly)
        {
            foreach (var field in reply.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public))
                Hear(field.GetValue(reply), field.Name, depth + 1);
        }
    }

    public void Keep(string name, long number)
    {
        if (!_heard.TryGetValue(Plain(name), out var numbers))
        {
            numbers = [];
            _heard[Plain(name)] = numbers;
        }
        if (numbers.Count < MostOfAName)
            numbers.Add(number);
        else
            numbers[chance.Next(MostOfAName)] = number;
    }

    object? Value(Type type, string name, int depth)
    {
        if (type == typeof(string))
            return Pick("Suli", "Rowan", "A", "Hello", "1 2 3", "");
        if (type == typeof(bool))
            return chance.Next(2) == 0;
        if (type == typeof(Vector3))
            return Vector3.Zero;
        if (type == typeof(float) || type == typeof(double))
            return Convert.ChangeType(Pick(0f, 1f, 0.5f), type, CultureInfo.InvariantCulture);
        if (type == typeof(InventoryType) && chance.Next(3) > 0)
            return Pick(InventoryType.BAG, InventoryType.GARAGE, InventoryType.COMMON_CASE, InventoryType.AVATAR_GARAGE);
        if (type.IsEnum)
            return chance.Next(4) == 0 && _heard.ContainsKey(Plain(name)) ? Enum.ToObject(type, Number(name)) : Pick([.. Enum.GetValues(type).Cast<object>()]);
        if (type == typeof(long))
            return Number(name);
        if (type == typeof(SeatNo))
            return new SeatNo(chance.Next(1, 80));
        if (type == typeof(int))
            return (int)(Number(name) % int.MaxValue);
        if (type.IsPrimitive)
            return Convert.ChangeType(Math.Abs(Number(name) % 100), type, CultureInfo.InvariantCulture);
        if (Nullable.GetUnderlyingType(type) is { } inner)
            return Value(inner, name, depth);
        if (type.IsArray || type.IsGenericType && type.GetGenericArguments().Length == 1)
        {
            var element = type.IsArray ? type.GetElementType()! : type.GetGenericArguments()[0];
            var list = Array.CreateInstance(element, depth > Depth ? 0 : chance.Next(4));
            for (var i = 0; i < list.Length; i++)
                list.SetValue(Value(element, name, depth + 1), i);
            return type.IsArray || type.IsInterface ? list : Activator.CreateInstance(type, list);
        }
        if (type.IsAbstract || type.IsInterface || typeof(Delegate).IsAssignableFrom(type))
            return null;
        var made = type.IsValueType || type.GetConstructor([]) is not null ? Activator.CreateInstance(type)!
            : type.GetConstructors().MinBy(one => one.GetParameters().Length) is { } constructor
                ? constructor.Invoke([.. constructor.GetParameters().Select(parameter => Value(parameter.ParameterType, parameter.Name!, depth + 1))]) : null;
        foreach (var field in made is null || depth > Depth ? [] : type.GetFields(BindingFlags.Instance | BindingFlags.Public).Where(field => !field.IsInitOnly))
            field.SetValue(made, Value(field.FieldType, field.Name, depth + 1));
        return made;
    }

    long Number(string name)
    {
        var plain = Plain(name);
        if (plain == "uid" && chance.Next(4) > 0)
            return Pick(Own);
        if (plain == "count" && chance.Next(4) > 0)
            return Pick(1, 1, 1, 2, 3);
        if (chance.Next(2) == 0 && _rows.MaxBy(table => Likeness(_asked + plain, table.Key)) is { Value.Length: > 0 } table)
            return Pick(table.Value);
        if (chance.Next(5) > 0 && _heard.GetValueOrDefault(plain) is { } numbers)
            return Pick([.. numbers]);
        return chance.Next(3) == 0 && _heard.Count > 0 ? Pick([.. Pick([.. _heard.Values])]) : Pick(Small);
    }

    T Pick<T>(params T[] all) => all[chance.Next(all.Length)];

    // Length of the longest sequence of letters that occurs in both names.
    static int Likeness(string name, string other)
    {
        var best = 0;
        for (var i = 0; i < other.Length; i++)
        {
            while (i + best < other.Length && name.Contains(other.Substring(i, best + 1), StringComparison.Ordinal))
                best++;
        }
        return best;
    }

    // Converts the name of a field to a common spelling, because the ID of an item, for example, is called item_uid, itemUniqueNo or uid.
    static string Plain(string name)
    {
        var plain = name.Replace("_", "", StringComparison.Ordinal).ToLowerInvariant();
        return plain.Contains("uid", StringComparison.Ordinal) || plain.Contains("uniq", StringComparison.Ordinal) ? "uid"
            : plain.Contains("amount", StringComparison.Ordinal) || plain.Contains("count", StringComparison.Ordinal) || plain.EndsWith("num", StringComparison.Ordinal) ? "count"
            : plain.Contains("chara", StringComparison.Ordinal) && plain.Contains("no", StringComparison.Ordinal) ? "character" : plain;
    }
}
