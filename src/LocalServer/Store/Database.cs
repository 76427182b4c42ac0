using System.Text.Json;
using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace LocalServer;

/// <summary>
/// The file that keeps what the players did. What a request changes is in it before anybody hears the answer, so that a server that is killed
/// loses nothing. The system writes it to the disk a little later: should the power fail, the last moments may be missing, but nothing is in
/// halves. Only the server's own thread uses it.
/// </summary>
public sealed class Database : IDisposable
{
    readonly SqliteConnection _connection;
    readonly List<Action> _changed = [];
    readonly Dictionary<string, SqliteCommand> _commands = [];
    readonly HashSet<string> _unreadable = [];

    /// <summary>Several changes are being written, and none of them lasts yet.</summary>
    bool _isOpen;

    /// <summary>The next change begins such a time, which goes on until the answer or step is through.</summary>
    bool _isLazy;

    public Database(string path)
    {
        Path = path;
        KeepPrivate(path);
        _connection = new($"Data Source={path};Pooling=False");
        _connection.Open();
        Run("PRAGMA journal_mode = WAL");
        Run("PRAGMA synchronous = NORMAL");
        WorldSteps.Take(this);
    }

    public string Path { get; }

    /// <summary>Carries out a statement whose values are $1, $2... and tells how many rows it changed.</summary>
    public int Run(string sql, params ReadOnlySpan<object?> values)
    {
        Open();
        // A full disk ends all of it at once. What is still written then would last alone.
        if (_isOpen && raw.sqlite3_get_autocommit(_connection.Handle) != 0)
            throw new InvalidOperationException("The disk took nothing of what was being written.");
        return Command(sql, values).ExecuteNonQuery();
    }

    /// <summary>Writes an object. Should that fail, now or with all that belongs to it, the object is read anew.</summary>
    public void Save(Action reread, string sql, params ReadOnlySpan<object?> values)
    {
        _changed.Add(reread);
        Open();
        if (_isOpen)
        {
            Run(sql, values);
            return;
        }
        try
        {
            Run(sql, values);
            _changed.Clear();
        }
        finally
        {
            Reread(0);
        }
    }

    /// <summary>The same for a new object; tells its number.</summary>
    public long Add(Action reread, string sql, params ReadOnlySpan<object?> values)
    {
        Save(reread, sql, values);
        return Find<long>("SELECT last_insert_rowid()");
    }

    /// <summary>The same for a row of which no object is kept.</summary>
    public long Insert(string sql, params ReadOnlySpan<object?> values)
    {
        Run(sql, values);
        return Find<long>("SELECT last_insert_rowid()");
    }

    /// <summary>The first value of the first row; the type's default when there is none.</summary>
    public T? Find<T>(string sql, params ReadOnlySpan<object?> values) =>
        Command(sql, values).ExecuteScalar() is { } value and not DBNull ? (T)value : default;

    /// <summary>All rows but those whose record cannot be read: one of them hides no others. They stay as they are.</summary>
    public List<T> List<T>(string sql, Func<SqliteDataReader, T> row, params ReadOnlySpan<object?> values)
    {
        var rows = new List<T>();
        using var reader = Command(sql, values).ExecuteReader();
        while (reader.Read())
        {
            try
            {
                rows.Add(row(reader));
            }
            catch (JsonException e)
            {
                if (_unreadable.Add($"{sql} {reader.GetValue(0)}"))
                    Log.Error("server", $"Record {reader.GetValue(0)} of '{sql}' cannot be read and is left out: {e.Message}");
            }
        }
        return rows;
    }

    /// <summary>Changes all records of a table as they are stored. Those that nobody can read stay as they are.</summary>
    public void Change(string table, Action<JsonObject> change)
    {
        _connection.CreateFunction("changed", (string text) =>
        {
            try
            {
                var record = JsonNode.Parse(text)!.AsObject();
                change(record);
                return record.ToJsonString();
            }
            catch (JsonException)
            {
                return text;
            }
        });
        if (Has(table))
            Run($"UPDATE {table} SET record = changed(record)");
    }

    public bool Has(string table) => Find<long>("SELECT COUNT(*) FROM sqlite_master WHERE name = $1", table) > 0;

    /// <summary>
    /// Makes one of all that is changed by an answer or a step of the world, with the deeds and ranks that follow from it. Nothing begins before
    /// the first change, so that it costs nothing where there is none.
    /// </summary>
    public void TransactLazily(Action changes)
    {
        if (_isLazy || _isOpen)
        {
            Transact(changes);
            return;
        }
        _isLazy = true;
        try
        {
            changes();
            if (_isOpen)
                Commit();
            _changed.Clear();
        }
        finally
        {
            _isLazy = false;
            if (_isOpen)
                Rollback();
            Reread(0);
        }
    }

    /// <summary>Makes several changes one: all of them last, or none.</summary>
    public void Transact(Action changes) => TryTransact(() =>
    {
        changes();
        return true;
    });

    /// <summary>The same, but the changes may turn out to be impossible: then nothing has happened.</summary>
    public bool TryTransact(Func<bool> changes)
    {
        Open();
        return _isOpen ? TryStep(changes) : TryAlone(changes);
    }

    bool TryStep(Func<bool> changes)
    {
        var before = _changed.Count;
        var isDone = false;
        Run("SAVEPOINT step");
        try
        {
            isDone = changes();
            if (isDone)
                Run("RELEASE step");
        }
        catch
        {
            isDone = false;
            throw;
        }
        finally
        {
            if (!isDone)
            {
                Attempt("ROLLBACK TO step");
                Attempt("RELEASE step");
                Reread(before);
            }
        }
        return isDone;
    }

    bool TryAlone(Func<bool> changes)
    {
        Begin();
        try
        {
            var isDone = changes();
            if (isDone)
            {
                Commit();
                _changed.Clear();
            }
            return isDone;
        }
        finally
        {
            if (_isOpen)
                Rollback();
            Reread(0);
        }
    }

    void Open()
    {
        if (_isLazy && !_isOpen)
            Begin();
    }

    void Begin()
    {
        Command("BEGIN IMMEDIATE", []).ExecuteNonQuery();
        _isOpen = true;
    }

    void Commit()
    {
        Command("COMMIT", []).ExecuteNonQuery();
        _isOpen = false;
    }

    void Rollback()
    {
        _isOpen = false;
        Attempt("ROLLBACK");
    }

    // A full disk has ended all of it already, so that there may be nothing to take back.
    void Attempt(string sql)
    {
        try
        {
            Command(sql, []).ExecuteNonQuery();
        }
        catch (SqliteException) when (raw.sqlite3_get_autocommit(_connection.Handle) != 0)
        {
        }
    }

    /// <summary>Writes all that is kept at this moment into another file, in place of what was there. Where that fails, the old one stays.</summary>
    public void CopyTo(string path)
    {
        var begun = path + ".new";
        try
        {
            File.Delete(begun);
            KeepPrivate(begun);
            using (var copy = new SqliteConnection($"Data Source={begun};Pooling=False"))
            {
                copy.Open();
                _connection.BackupDatabase(copy);
            }
            File.Move(begun, path, overwrite: true);
        }
        finally
        {
            File.Delete(begun);
        }
    }

    public void Dispose()
    {
        foreach (var command in _commands.Values)
            command.Dispose();
        _connection.Dispose();
    }

    // Everybody's letters lie in it. Files that the database makes beside it later are as private by themselves.
    static void KeepPrivate(string path)
    {
        if (OperatingSystem.IsWindows())
            return;
        if (!File.Exists(path))
            File.Create(path).Dispose();
        foreach (var file in new[] { path, path + "-wal", path + "-shm" }.Where(File.Exists))
        {
            try
            {
                File.SetUnixFileMode(file, UnixFileMode.UserRead | UnixFileMode.UserWrite);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                // Some disks know no owners.
                Log.Warning("server", $"Others on this machine may be able to read {file}: {e.Message}");
            }
        }
    }

    // Objects that changed although their rows did not become as the rows again.
    void Reread(int first)
    {
        var late = _changed[first..];
        _changed.RemoveRange(first, late.Count);
        foreach (var reread in late)
            reread();
    }

    SqliteCommand Command(string sql, ReadOnlySpan<object?> values)
    {
        if (!_commands.TryGetValue(sql, out var command))
        {
            command = _connection.CreateCommand();
            _commands[sql] = command;
            command.CommandText = sql;
            for (var i = 0; i < values.Length; i++)
                command.Parameters.Add(new() { ParameterName = $"${i + 1}" });
        }
        for (var i = 0; i < values.Length; i++)
            command.Parameters[i].Value = values[i] ?? DBNull.Value;
        return command;
    }
}
