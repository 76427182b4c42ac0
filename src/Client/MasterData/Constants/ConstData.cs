/// <summary>The game's tunable numbers and switches, by name.</summary>
public sealed partial class ConstData : DataAbstract<ConstElement>
{
    // The first row of a name answers for it.
    private Dictionary<string, ConstElement>? _rows;
    private PropertyCache _cache = new();

    /// <summary>What the properties have converted so far. Each property brings its own field.</summary>
    private sealed partial class PropertyCache
    {
        public float? connectDialogShowDelay;
    }

    private static bool canReadConstData => GlobalResources.instance.constData.elementCount > 0;

    /// <summary>Seconds before the connect dialog shows its picture.</summary>
    public static float connectDialogShowDelay => canReadConstData
        ? GlobalResources.instance.constData._cache.connectDialogShowDelay ??=
            GlobalResources.instance.constData.GetValue("ClientConst_ConnectDialogShowDelay", 0.5f)
        : 0.5f;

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

    private Dictionary<string, ConstElement> IndexRows()
    {
        var rows = new Dictionary<string, ConstElement>(elements.Length);
        foreach (var row in elements)
            rows.TryAdd(row.const_name, row);
        return rows;
    }
}
