using System.Globalization;
using System.Reflection;

/// <summary>
/// Base class for tables of named constants, each with up to three values. Subclasses declare each constant as a property with a name, a
/// type and a default. The names of constants appear only in these properties, so that the content tool can list all constants.
/// </summary>
public abstract partial class ConstTable : DataAbstract<ConstElement>
{
    // Cache for constants that are lists. Single values are not cached, because converting them takes no longer than looking them up.
    readonly Dictionary<string, Array> _lists = [];

    // Rows by name. If several rows have the same name, the first one is used.
    Dictionary<string, ConstElement>? _rows;
    Dictionary<(string Name, int Column), Declared>? _declared;

    /// <summary>Data type of the column that holds a constant, and the constant's default value.</summary>
    public sealed record Declared(Type Type, object? Default);

    /// <summary>
    /// Returns all constants that a class declares. Each property registers its constant when it is read, so this reads all properties once
    /// on an empty table.
    /// </summary>
    public static IReadOnlyDictionary<(string Name, int Column), Declared> DeclaredBy<T>() where T : ConstTable, new()
    {
        var table = new T { _declared = [] };
        foreach (var property in typeof(T).GetProperties(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            property.GetValue(table);
        return table._declared;
    }

    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadElement);

    public override void Clear()
    {
        base.Clear();
        _rows = null;
        ClearClientConst();
    }

    public void ClearClientConst() => _lists.Clear();

    /// <summary>Returns the row of a constant with its texts unconverted; null if there is none.</summary>
    public ConstElement? Find(string name) => (_rows ??= IndexRows()).GetValueOrDefault(name);

    /// <summary>Returns the row of a constant, or a new row without values if there is none.</summary>
    public ConstElement TryFind(string name) => Find(name) ?? new ConstElement { const_name = name };

    public List<ConstElement> FindList(string name) => FindAllInternal(row => row.const_name == name);

    /// <summary>Returns all rows of a constant that is a list. The types are those of the columns.</summary>
    protected List<ConstElement> Rows(string name, params Type[] types)
    {
        for (var i = 0; i < types.Length; i++)
            Declare(name, i, "", types[i]);
        return FindList(name);
    }

    /// <summary>Reads a group of constants whose names differ only in one part. An asterisk in the name stands for that part.</summary>
    protected Func<string, T> Each<T>(string name, string[] members, T usual, byte column = 0) where T : struct, ISpanParsable<T>
    {
        if (_declared is not null)
        {
            foreach (var member in members)
                Declare(name.Replace("*", member), column, usual);
        }
        return member => GetValue(name.Replace("*", member), column, usual);
    }

    /// <summary>Parses whole numbers that are separated by commas.</summary>
    protected int[] Numbers(string name, string defaultValue, StringSplitOptions options = StringSplitOptions.None)
    {
        Declare(name, 0, defaultValue, typeof(int[]));
        if (_lists.TryGetValue(name, out var known))
            return (int[])known;
        var text = TextOf(name, 0) ?? defaultValue;
        try
        {
            int[] numbers = [.. text.Split(',', options).Select(number => int.Parse(number, CultureInfo.InvariantCulture))];
            _lists[name] = numbers;
            return numbers;
        }
        catch (FormatException e)
        {
            throw new FormatException($"The constant {name} holds \"{text}\", which is no list of numbers.", e);
        }
    }

    /// <summary>
    /// Parses texts that are separated by commas. If all of them must be numbers, the type says so: the content tool then reports any other
    /// text, which the game would only ignore.
    /// </summary>
    protected string[] Texts(string name, string defaultValue, Type? type = null)
    {
        Declare(name, 0, defaultValue, type);
        if (!_lists.TryGetValue(name, out var texts))
            _lists[name] = texts = (TextOf(name, 0) ?? defaultValue).Split(',', StringSplitOptions.RemoveEmptyEntries);
        return (string[])texts;
    }

    /// <summary>Returns the numbers of a constant that has several rows with the same name, one number in each row.</summary>
    protected int[] Column(string name)
    {
        Declare(name, 0, 0);
        if (!_lists.TryGetValue(name, out var numbers))
            _lists[name] = numbers = FindList(name).Select(row => row.GetValue<int>()).ToArray();
        return (int[])numbers;
    }

    void Declare<T>(string name, int column, T usual, Type? type = null)
    {
        if (_declared is null)
            return;
        var declared = new Declared(type ?? typeof(T), usual);
        if (!_declared.TryAdd((name, column), declared) && _declared[(name, column)] != declared)
            throw new InvalidOperationException($"Column {column} of the constant {name} is declared as {_declared[(name, column)]} and as {declared}.");
    }

    string? TextOf(string name, byte index) =>
        Find(name) is { } row && index < row.value.Length ? row.value[index] : null;

    Dictionary<string, ConstElement> IndexRows()
    {
        var rows = new Dictionary<string, ConstElement>(elements.Length);
        foreach (var row in elements)
            rows.TryAdd(row.const_name, row);
        return rows;
    }
}
