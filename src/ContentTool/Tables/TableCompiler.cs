using System.Globalization;
using ContentTool.Build;

namespace ContentTool.Tables;

/// <summary>Converts the text files of tables to the game's format, and records all references between tables.</summary>
public sealed class TableCompiler(StepContext context)
{
    readonly Dictionary<string, HashSet<object>> _keys = [];
    readonly List<Reference> _references = [];
    readonly List<(string File, int Line, int Count)> _untranslated = [];

    /// <summary>
    /// Combines all text files of a table into one file in the game's format. The records are also loaded into the table object, because
    /// tables that are compiled later may need them.
    /// </summary>
    public byte[] Compile(string name, DataAbstract table, IReadOnlyList<TsvFile> texts, JapaneseWords? japanese = null)
    {
        // Initialises the table with an empty file, because it must know its file's layout before any record is written.
        table.Create(TableFile.Write([]));
        var places = new Dictionary<object, string>();
        var elements = new List<byte[]>();
        foreach (var text in texts)
            Compile(table, text, text == texts[^1], elements, places, japanese);
        japanese?.Check();
        _keys[name] = places.Keys.ToHashSet();
        if (context.ErrorCount > 0)
            return [];
        var file = TableFile.Write(elements);
        table.Create(file);
        return file;
    }

    /// <summary>Adds names that are not keys of a table, but to which fields can refer as if they were.</summary>
    public void Know(string kind, IEnumerable<string> names) => _keys[kind] = [.. names];

    /// <summary>Reports references to missing keys. References to tables without any text file are not checked.</summary>
    public void CheckReferences()
    {
        foreach (var (file, line, column, table, key) in _references)
        {
            if (_keys.TryGetValue(table, out var keys) && !keys.Contains(Comparable(key)))
                context.Error(file, line, char.IsLower(table[0]) ? $"{column}: There is no {key} among the {table}." : $"{column}: {table} has no {key}.");
        }
    }

    /// <summary>Reports files with texts that are not translated yet.</summary>
    public void TellUntranslated()
    {
        foreach (var (file, line, count) in _untranslated)
            context.Note(file, line, $"Japanese players read {count} rows in English. Their texts belong into {JapaneseWords.Folder}.");
    }

    void Compile(DataAbstract table, TsvFile text, bool isLast, List<byte[]> elements, Dictionary<object, string> places, JapaneseWords? japanese)
    {
        using var writer = new BinaryStreamWriter();
        var codec = new TextRecordCodec(table, writer, text, context, japanese);
        foreach (var row in text.Rows)
        {
            writer.SetLength(0);
            codec.Begin(row);
            try
            {
                var record = table.ReadRecord(codec)!;
                var key = table.KeyOf(record);
                var value = Comparable(key ?? codec.FirstValue);
                if (!places.TryAdd(value, $"{text.Name}({row.Line})") && table.hasUniqueKeys)
                    context.Error(text.Name, row.Line, $"The key {value} stands in {places[value]} already.");
            }
            catch (NotSupportedException e)
            {
                context.Error(text.Name, 0, e.Message);
                return;
            }
            catch (Exception e) when (e is FormatException or OverflowException or ArgumentException)
            {
                context.Error(text.Name, row.Line, e.Message);
            }
            if (writer.length > short.MaxValue && !(isLast && row == text.Rows[^1]))
                context.Error(text.Name, row.Line, $"The record has {writer.length} bytes; only the last of a table may have more than {short.MaxValue}.");
            elements.Add(writer.ToBytes());
        }
        if (text.Rows.Count > 0)
        {
            foreach (var column in codec.UnreadColumns)
                context.Error(text.Name, 0, $"The table has no field {column}.");
        }
        if (codec.Untranslated.Count > 0)
            _untranslated.Add((text.Name, codec.Untranslated.Min, codec.Untranslated.Count));
        _references.AddRange(codec.References);
    }

    static object Comparable(object? key) => key switch
    {
        null => "",
        string or not IConvertible => key,
        _ => Convert.ToInt64(key, CultureInfo.InvariantCulture),
    };
}
