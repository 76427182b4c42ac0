using System.Text.Json;
using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace LocalServer;

/// <summary>
/// The file in which the world is stored. Changes by a request are written before anybody receives the answer, so that nothing is lost if
/// the server is killed. The system writes them to the disk a little later: after a power failure the last moments may be missing, but
/// never half of a change. Only the server's own thread uses it.
/// </summary>
public sealed class Database : IDisposable
{
    readonly SqliteConnection _connection;
    readonly List<Action> _changed = [];
    readonly Dictionary<string, SqliteCommand> _commands = [];
    readonly HashSet<string> _unreadable = [];

    /// <summary>Whether a transaction is open, whose changes are not committed yet.</summary>
    bool _isOpen;

    /// <summary>Whether the next change opens a transaction, which lasts until the current request or step is finished.</summary>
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

    /// <summary>Runs a statement with the values $1, $2 and so on, and returns the number of changed rows.</summary>
    public int Run(string sql, params ReadOnlySpan<object?> values)
    {
        Open();
        // A full disk makes the database end the transaction by itself. Further statements would then be committed alone, so they are
        // refused.
        if (_isOpen && raw.sqlite3_get_autocommit(_connection.Handle) != 0)
            throw new InvalidOperationException("The disk took nothing of what was being written.");
        return Command(sql, values).ExecuteNonQuery();
    }

    /// <summary>
    /// Writes an object. If writing fails, now or later in the same transaction, the object is read again from the database.
    /// </summary>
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

    /// <summary>Writes a new object, with the same protection as <see cref="Save"/>, and returns its number.</summary>
    public long Add(Action reread, string sql, params ReadOnlySpan<object?> values)
    {
        Save(reread, sql, values);
        return Find<long>("SELECT last_insert_rowid()");
    }

    /// <summary>Writes a new row for which no object is kept in memory, and returns its number.</summary>
    public long Insert(string sql, params ReadOnlySpan<object?> values)
    {
        Run(sql, values);
        return Find<long>("SELECT last_insert_rowid()");
    }

    /// <summary>First value of the first row; the type's default value if there is none.</summary>
    public T? Find<T>(string sql, params ReadOnlySpan<object?> values) =>
        Command(sql, values).ExecuteScalar() is { } value and not DBNull ? (T)value : default;

    /// <summary>Reads all rows. Rows with unreadable records are left out, but stay in the table.</summary>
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

    /// <summary>Changes all records of a table in their stored form. Unreadable ones are left as they are.</summary>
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
    /// Combines all changes of a request or a step of the world into one transaction, with the deeds and ranks that follow from them. It
    /// only begins with the first change, so it costs nothing if there is none.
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

    /// <summary>Combines several changes into one transaction: all of them are stored, or none.</summary>
    public void Transact(Action changes) => TryTransact(() =>
    {
        changes();
        return true;
    });

    /// <summary>Combines several changes into one transaction. If they return false, all of them are undone.</summary>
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

    // After a full disk the database has already ended the transaction, so there may be nothing to undo.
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

    /// <summary>
    /// Writes the current state of the database to another file, which is replaced. If that fails, the former file stays.
    /// </summary>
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

    // Only the player may read the file, since it contains the letters of all players. Further files that the database creates beside it
    // get the same permissions by themselves.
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
                // Some file systems have no permissions.
                Log.Warning("server", $"Others on this machine may be able to read {file}: {e.Message}");
            }
        }
    }

    // Reads objects again whose changes were not stored.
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
