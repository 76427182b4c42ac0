using System.Globalization;

/// <summary>The game's tunable numbers and switches, by name.</summary>
public sealed partial class ConstData : DataAbstract<ConstElement>
{
    // The first row of a name answers for it.
    Dictionary<string, ConstElement>? _rows;
    PropertyCache _cache = new();

    /// <summary>The lists that have been split so far. Single values are converted as fast as they are found.</summary>
    sealed partial class PropertyCache
    {
        public readonly Dictionary<string, int[]> numbers = [];
    }

    static bool canReadConstData => GlobalResources.instance.constData.elementCount > 0;

    /// <summary>Seconds before the connect dialog shows its picture.</summary>
    public static float connectDialogShowDelay =>
        canReadConstData ? GlobalResources.instance.constData.GetValue("ClientConst_ConnectDialogShowDelay", 0.5f) : 0.5f;

    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadElement);

    public override void Clear()
    {
        base.Clear();
        _rows = null;
        ClearClientConst();
    }

    public void ClearClientConst() => _cache = new();

    public ConstElement? Find(string name) => (_rows ??= IndexRows()).GetValueOrDefault(name);

    /// <summary>The row of that name, or a new one without values that the table does not hold.</summary>
    public ConstElement TryFind(string name) => Find(name) ?? new ConstElement { const_name = name };

    public List<ConstElement> FindList(string name) => FindAllInternal(row => row.const_name == name);

    // Here an empty column asks for the default, too.
    static T FromRow<T>(ConstElement? row, byte index, T defaultValue) where T : struct, ISpanParsable<T> =>
        row?.GetValue(index, defaultValue) ?? defaultValue;

    int[] Numbers(string name, string defaultValue, StringSplitOptions options = StringSplitOptions.None)
    {
        if (_cache.numbers.TryGetValue(name, out var numbers))
            return numbers;
        var text = GetValue(name, defaultValue);
        try
        {
            return _cache.numbers[name] = [.. text.Split(',', options).Select(number => int.Parse(number, CultureInfo.InvariantCulture))];
        }
        catch (FormatException e)
        {
            throw new FormatException($"The constant {name} holds \"{text}\", which is no list of numbers.", e);
        }
    }

    Dictionary<string, ConstElement> IndexRows()
    {
        var rows = new Dictionary<string, ConstElement>(elements.Length);
        foreach (var row in elements)
            rows.TryAdd(row.const_name, row);
        return rows;
    }
}
