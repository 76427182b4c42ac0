/*
 * Provides a tiny record type, one table class for each kind of table base class, and text-based
 * access to their protected members, so that tests can compare results as strings. Row.File turns
 * texts such as "5A" into table bytes, a table's Create takes them, and TableLookups calls the
 * search methods by reflection and joins the found rows with spaces. Because Row.ToString gives
 * back the text that Row.File accepts, input and result can be compared directly.
 */
using System.Collections;
using System.Reflection;

/// <summary>A record of a number and a letter.</summary>
public sealed class Row : ITableRecord
{
    public int no;
    public string letter = "";

    /// <summary>
    /// The order of the calls is the layout in the file, and File must write the same one. The
    /// fields are passed by ref so that a codec can fill them as well as read them. The letter "!"
    /// makes a record that fails only once it is parsed.
    /// </summary>
    public void Fields(RecordCodec c)
    {
        c.I32(ref no);
        c.Str8(ref letter);
        if (letter == "!")
            throw new FormatException("A bad record.");
    }

    public override string ToString() => no + letter;

    /// <summary>Returns the bytes of a table file with rows such as "5A".</summary>
    public static byte[] File(params string[] rows) => TableFile.Write([.. rows.Select(row =>
    {
        using var writer = new BinaryStreamWriter();
        // The last character is the letter and the rest is the number, so "12B" becomes 12 and
        // "B". A row without a number fails in int.Parse.
        writer.WriteInt(int.Parse(row[..^1]));
        writer.WriteString(row[^1..], isLongLen: false);
        return writer.ToBytes();
    })]);
}

public sealed class ImmediateDic : DataParseImmediateDicAbstract<int, Row>
{
    /// <summary>
    /// The key is obtained in two ways, from the first four raw bytes and from the parsed row. Both
    /// must agree, which is why the number has to stay the first field.
    /// </summary>
    public override bool Create(byte[]? bytes) => Create("Rows", bytes, r => r.ReadInt(), ReadElement, row => row.no);
}

public sealed class AllDic : DataParseAllDicAbstract<int, Row>
{
    public override bool Create(byte[]? bytes) => Create("Rows", bytes, r => r.ReadInt(), ReadElement, row => row.no);
}

public sealed class RecordDic : DataParseRecordDicAbstract<int, Row>
{
    public override bool Create(byte[]? bytes) => Create("Rows", bytes, r => r.ReadInt(), ReadElement, row => row.no);
}

public sealed class ImmediateList : DataParseImmediateListAbstract<int, Row>
{
    public override bool Create(byte[]? bytes) => Create("Rows", bytes, r => r.ReadInt(), ReadElement, row => row.no);
}

public sealed class AllList : DataParseAllListAbstract<int, Row>
{
    public override bool Create(byte[]? bytes) => Create("Rows", bytes, r => r.ReadInt(), ReadElement, row => row.no);
}

public sealed class RecordList : DataParseRecordListAbstract<int, Row>
{
    public override bool Create(byte[]? bytes) => Create("Rows", bytes, r => r.ReadInt(), ReadElement, row => row.no);
}

public sealed class ArrayTable : DataAbstract<Row>
{
    public override bool Create(byte[]? bytes) => Create("Rows", bytes, ReadElement);
}

/// <summary>Calls a table's protected search methods, and returns the rows that they find as text.</summary>
public static class TableLookups
{
    public static string Find(this DataAbstract table, int key) => table.Ask("FindInternal", typeof(int), key);
    /// <summary>
    /// The parameter type is passed explicitly because a null predicate has no type from which the
    /// overload could be chosen.
    /// </summary>
    public static string Find(this DataAbstract table, Predicate<Row>? match) => table.Ask("FindInternal", typeof(Predicate<Row>), match);
    public static string FindLast(this DataAbstract table, Predicate<Row>? match) => table.Ask("FindLastInternal", typeof(Predicate<Row>), match);
    public static string FindAll(this DataAbstract table, Predicate<Row>? match) => table.Ask("FindAllInternal", typeof(Predicate<Row>), match);
    public static string Values(this DataAbstract table) =>
        Text(table.GetType().GetProperty("values")!.GetValue(table, BindingFlags.DoNotWrapExceptions, null, null, null));

    /// <summary>Keys of all records that were not parsed yet.</summary>
    public static string Held(this DataAbstract table)
    {
        // This works only for tables that have this property. For others the lookup gives null and
        // the call throws.
        var held = (IDictionary)table.GetType().GetProperty("elementBytesDictionary", BindingFlags.Instance | BindingFlags.NonPublic)!.GetValue(table)!;
        return Text(held.Keys);
    }

    static string Ask(this DataAbstract table, string name, Type type, object? argument)
    {
        var method = table.GetType().GetMethod(name, BindingFlags.Instance | BindingFlags.NonPublic, [type])!;
        // Without DoNotWrapExceptions, a test would see TargetInvocationException instead of, for
        // example, the FormatException of a bad row.
        return Text(method.Invoke(table, BindingFlags.DoNotWrapExceptions, null, [argument], null));
    }

    /// <summary>
    /// Null and an empty list both become an empty string, so a test can't tell them apart here.
    /// </summary>
    static string Text(object? found) =>
        found is IEnumerable rows ? string.Join(' ', rows.Cast<object>()) : $"{found}";
}
