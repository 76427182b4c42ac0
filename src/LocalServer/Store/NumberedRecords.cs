using System.Text.Json.Serialization;

namespace LocalServer;

/// <summary>Base class of records that are stored under an ID.</summary>
public abstract class NumberedRecord
{
    [JsonIgnore] public long No;
}

/// <summary>All records of one kind. They are stored in the database, and all kept in memory, because there are only a few.</summary>
/// <param name="database">Database of the server.</param>
/// <param name="table">Name of the records' table.</param>
public sealed class NumberedRecords<T>(Database database, string table) where T : NumberedRecord
{
    readonly Dictionary<long, T> _all = Load(database, table);

    public IReadOnlyCollection<T> All => _all.Values;

    public T? Find(long no) => _all.GetValueOrDefault(no);

    public void Add(T item)
    {
        item.No = database.Add(() => TakeBack(item), $"INSERT INTO {table} (record) VALUES ($1)", Record.Write(item));
        _all[item.No] = item;
    }

    public void Save(T item) => database.Save(() => TakeBack(item), $"UPDATE {table} SET record = $2 WHERE no = $1", item.No, Record.Write(item));

    public void Remove(T item)
    {
        _all.Remove(item.No);
        database.Save(() => TakeBack(item), $"DELETE FROM {table} WHERE no = $1", item.No);
    }

    static Dictionary<long, T> Load(Database database, string table)
    {
        database.Run($"CREATE TABLE IF NOT EXISTS {table} (no INTEGER PRIMARY KEY AUTOINCREMENT, record TEXT NOT NULL)");
        return database.List($"SELECT no, record FROM {table}", row =>
        {
            var item = Record.Read<T>(row.GetString(1));
            item.No = row.GetInt64(0);
            return item;
        }).ToDictionary(item => item.No);
    }

    void TakeBack(T item)
    {
        _all.Remove(item.No);
        if (database.Find<string>($"SELECT record FROM {table} WHERE no = $1", item.No) is not { } record)
            return;
        Record.Copy(Record.Read<T>(record), item);
        _all[item.No] = item;
    }
}
