using System.Globalization;
using ContentTool.Build;

namespace ContentTool.Tables;

/// <summary>Turns the texts of tables into their files and remembers what refers to what.</summary>
public sealed class TableCompiler(StepContext context)
{
    readonly Dictionary<string, HashSet<object>> _keys = [];
    readonly List<Reference> _references = [];
    readonly List<(string File, int Line, int Count)> _untranslated = [];

    /// <summary>One file for all texts of a table. The table holds its records from then on, since later tables may ask it.</summary>
    public byte[] Compile(string name, DataAbstract table, IReadOnlyList<TsvFile> texts, JapaneseWords? japanese = null)
    {
        // Some tables go by the layout of their file.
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

    /// <summary>Takes names that no table has, but to which fields refer like to keys.</summary>
    public void Know(string kind, IEnumerable<string> names) => _keys[kind] = [.. names];

    /// <summary>Reports the references to keys that are not there. A table that nobody has written yet is not missed.</summary>
    public void CheckReferences()
    {
        foreach (var (file, line, column, table, key) in _references)
        {
            if (_keys.TryGetValue(table, out var keys) && !keys.Contains(Comparable(key)))
                context.Error(file, line, char.IsLower(table[0]) ? $"{column}: There is no {key} among the {table}." : $"{column}: {table} has no {key}.");
        }
    }

    /// <summary>Names the files with texts that nobody has translated yet.</summary>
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
