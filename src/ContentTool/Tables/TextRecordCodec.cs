/*
 * Supplies a record writer with values from a row of text: the overrides for numbers, truth values
 * and texts ignore the value passed in, parse a cell, report faults to the step context and pass
 * the result to the base class. Begin must come before the fields of each row, because the row,
 * the first value and the replaced columns belong to one record. Outside a list, a field finds its
 * cell by column name; between OpenList and CloseList, fields take the next part in order, so
 * their order must match the text.
 */
using System.Globalization;
using System.Text;
using ContentTool.Build;

namespace ContentTool.Tables;

/// <summary>A number or text that must be a key of another table.</summary>
public readonly record struct Reference(string File, int Line, string Column, string Table, object Key);

/// <summary>Reads the fields of a record from a row of text, checks them, and writes them to the table's file in the same order.</summary>
public sealed class TextRecordCodec : RecordWriter
{
    readonly TsvFile _text;
    readonly StepContext _context;
    readonly JapaneseWords? _japanese;
    readonly Dictionary<string, int> _columns = [];
    /// <summary>
    /// _read grows over all rows, whereas _replaced holds only columns of the current row whose
    /// text came from the Japanese words.
    /// </summary>
    readonly HashSet<string> _read = [], _replaced = [];
    TsvRow _row;

    // Remaining entries of a list that fills a single cell, with ";" between its entries and "," between the fields of an entry.
    Queue<string>? _items;
    Queue<string> _parts = [];
    string _list = "";

    public TextRecordCodec(DataAbstract table, BinaryStreamWriter writer, TsvFile text, StepContext context, JapaneseWords? japanese = null) : base(table, writer)
    {
        _text = text;
        _context = context;
        _japanese = japanese;
        for (var i = 0; i < text.Columns.Length; i++)
        {
            // Skips columns whose names begin with #, because they are notes for the authors.
            if (text.Columns[i].StartsWith('#'))
                continue;
            // With a repeated name, the first column stays in use.
            if (!_columns.TryAdd(text.Columns[i], i))
                context.Error(text.Name, 0, $"The column {text.Columns[i]} is there twice.");
        }
    }

    public List<Reference> References { get; } = [];

    /// <summary>Value of the record's first field. It serves as the key for references to tables that have no keys.</summary>
    public object? FirstValue { get; private set; }

    /// <summary>Line numbers of the rows that contain a text without a Japanese translation.</summary>
    public SortedSet<int> Untranslated { get; } = [];

    /// <summary>
    /// Complete only after the rows are read, because Cell marks columns as they are requested. A
    /// column with a derived value is never marked.
    /// </summary>
    public IEnumerable<string> UnreadColumns => _columns.Keys.Where(column => !_read.Contains(column));

    public void Begin(TsvRow row)
    {
        _row = row;
        FirstValue = null;
        _items = null;
        _replaced.Clear();
    }

    public override void Refer(string name, string table, object key) =>
        References.Add(new(_text.Name, _row.Line, Column(_items is not null ? _list : name), table, key));

    /// <summary>
    /// Keys of zero or less stand for no reference.
    /// </summary>
    public override void Refer(string name, string table, IEnumerable<int> keys)
    {
        foreach (var key in keys.Where(key => key > 0))
            Refer(name, table, (object)key);
    }

    protected override long Whole(long value, Type type, WholeNumber width, string? refersTo, string name)
    {
        var cell = Cell(name);
        var (min, max) = width switch
        {
            WholeNumber.U8 => (0, byte.MaxValue),
            WholeNumber.I16 => (short.MinValue, short.MaxValue),
            WholeNumber.I32 => (int.MinValue, int.MaxValue),
            _ => (long.MinValue, long.MaxValue),
        };
        // TryParse leaves 0 on failure, which lies in every range, so an unreadable cell is
        // reported once. "300" for a U8 parses but is reported as not between 0 and 255.
        if (cell.Length == 0)
            value = 0;
        else if (type.IsEnum && Enum.TryParse(type, cell, out var named))
            value = Convert.ToInt64(named, CultureInfo.InvariantCulture);
        else if (!long.TryParse(cell, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out value))
            Error(name, $"\"{cell}\" is no {(type.IsEnum ? type.Name : "whole number")}.");
        if (value < min || value > max)
            Error(name, $"{value} is not between {min} and {max}.");
        Check(name, value);
        // Only whole numbers and texts set this, so a truth value or fraction in front is passed
        // over.
        FirstValue ??= value;
        if (refersTo is not null && value > 0)
            Refer(name, refersTo, value);
        return base.Whole(value, type, width, refersTo, name);
    }

    protected override bool Bool(bool value, string name)
    {
        var cell = Cell(name);
        value = cell.Equals("true", StringComparison.OrdinalIgnoreCase);
        if (!value && cell.Length > 0 && !cell.Equals("false", StringComparison.OrdinalIgnoreCase))
            Error(name, $"\"{cell}\" is neither true nor false.");
        return base.Bool(value, name);
    }

    protected override float F32(float value, string name)
    {
        var cell = Cell(name);
        // An empty cell means 0. Thousands separators are not allowed, so "1,5" is reported
        // instead of being read as 15.
        value = 0;
        if (cell.Length > 0 && !float.TryParse(cell, NumberStyles.Float, CultureInfo.InvariantCulture, out value))
            Error(name, $"\"{cell}\" is no number.");
        return base.F32(value, name);
    }

    protected override string Text(string? value, bool isLong, string? refersTo, string name)
    {
        var cell = Cell(name);
        // The limit counts UTF-8 bytes, not characters: 85 kana of three bytes each fill the 255
        // bytes of a short text.
        var length = Encoding.UTF8.GetByteCount(cell);
        var most = isLong ? ushort.MaxValue : byte.MaxValue;
        if (length > most)
        {
            Error(name, $"The text has {length} bytes; {most} fit.");
            cell = "";
        }
        Check(name, cell);
        FirstValue ??= cell;
        if (refersTo is not null && cell.Length > 0)
            Refer(name, refersTo, cell);
        // The check, first value and reference above use the row's own cell, so a translation does
        // not change keys.
        var own = _japanese?.Find(_text, _row, Column(name), most);
        if (own is not null)
            _replaced.Add(Column(name));
        return base.Text(own ?? cell, isLong, refersTo, name);
    }

    protected override string InLanguage(string text, int keyId, int column, string name)
    {
        // Relies on Text having run before for the same column in this row.
        var isReplaced = _replaced.Contains(Column(name));
        if (Table.fileName is { } table)
            _japanese?.Keep(Column(name), $"{table}/{keyId}/{column}", isReplaced ? Cell(name) : null);
        // A lowercase ASCII letter marks a text as untranslated; a cell such as "HP" is not
        // counted.
        if (!isReplaced && Cell(name).Any(char.IsAsciiLetterLower))
            Untranslated.Add(_row.Line);
        return base.InLanguage(text, keyId, column, name);
    }

    protected override void OpenList(string name)
    {
        var cell = Cell(name);
        _list = name;
        // Set only after Cell has read the whole column, since Cell switches to parts once this is
        // not null. Splitting an empty cell would give one empty entry, hence the separate case.
        _items = new(cell.Length == 0 ? [] : cell.Split(';'));
    }

    protected override void NextItem()
    {
        EndItem();
        // Missing entries and parts read as empty. With "1,2;3", the second entry's second number
        // becomes 0.
        _parts = new(_items!.TryDequeue(out var item) ? item.Split(',') : []);
    }

    protected override void CloseList()
    {
        // Checks the last entry, which no further NextItem call would do.
        EndItem();
        if (_items!.Count > 0)
            Error(_list, $"The list has {_items.Count} items too many.");
        _items = null;
    }

    void EndItem()
    {
        if (_parts.Count > 0)
            Error(_list, $"An item has {_parts.Count} parts too many.");
        _parts.Clear();
    }

    /// <summary>
    /// Inside a list, each call uses up a part, so a field must call this once. Otherwise a derived
    /// value comes first, then the cell, then the column's default, then an empty text.
    /// </summary>
    string Cell(string name)
    {
        if (_items is not null)
            return _parts.TryDequeue(out var part) ? part.Trim() : "";
        var column = Column(name);
        var row = new RowCells(_columns, _row);
        if (ColumnRules.Derived.TryGetValue(column, out var derive))
            return derive(row);
        _read.Add(column);
        return row[column] is { Length: > 0 } cell ? cell : ColumnRules.Defaults.GetValueOrDefault(column)?.Invoke(row) ?? "";
    }

    void Check<T>(string name, T value)
    {
        // The rule sees the parsed value as text, so an enum name arrives as its number.
        if (ColumnRules.Checks.TryGetValue(Column(name), out var check) && check($"{value}", new(_columns, _row)) is { } fault)
            Error(name, fault);
    }

    // Field names may come as they are written in the code, such as "look._hair"; only the last part is used.
    static string Column(string name) => name[(name.LastIndexOf('.') + 1)..].TrimStart('_').TrimEnd('!');

    /// <summary>
    /// Parts of an entry have no column of their own, so the message names the list's column.
    /// </summary>
    void Error(string name, string message) =>
        _context.Error(_text.Name, _row.Line, $"{Column(_items != null ? _list : name)}: {message}");
}
