using System.Text.Json;
using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace LocalServer;

/// <summary>
/// The server's database file. Changes by a request are written before the response is sent, so that nothing is lost if the server is
/// killed. The operating system writes them to disk a little later. After a power failure the last moments may be missing, but a change is
/// never stored by halves. Only the server's main thread uses the database.
/// </summary>
public sealed class Database : IDisposable
{
    readonly SqliteConnection _connection;
    readonly List<Action> _changed = [];
    readonly Dictionary<string, SqliteCommand> _commands = [];
    readonly HashSet<string> _unreadable = [];

    /// <summary>Whether a transaction is open, with changes that are not committed yet.</summary>
    bool _isOpen;

    /// <summary>Whether the next change opens a transaction. It then lasts until the current request or server step is finished.</summary>
    bool _isLazy;

    public Database(string path)
    {
        Path = path;
        KeepPrivate(path);
        _connection = ConnectionTo(path);
        _connection.Open();
        Run("PRAGMA journal_mode = WAL");
        Run("PRAGMA synchronous = NORMAL");
        WorldSteps.Take(this);
    }

    public string Path { get; }

    /// <summary>
    /// Connection to a database file, which is not open yet. The path may contain semicolons and quotes, and may begin with "file:".
    /// </summary>
    public static SqliteConnection ConnectionTo(string path) =>
        new(new SqliteConnectionStringBuilder { DataSource = System.IO.Path.GetFullPath(path), Pooling = false }.ToString());

    /// <summary>Runs a statement with the values $1, $2 and so on, and returns the number of changed rows.</summary>
    public int Run(string sql, params ReadOnlySpan<object?> values)
    {
        Open();
        // If the disk is full, the database ends the transaction on its own. Further statements are refused, because they would be
        // committed without the earlier ones.
        if (_isOpen && raw.sqlite3_get_autocommit(_connection.Handle) != 0)
            throw new InvalidOperationException("The disk took nothing of what was being written.");
        return Command(sql, values).ExecuteNonQuery();
    }

    /// <summary>
    /// Stores an object. If this fails, now or later in the same transaction, the object is read again from the database.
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

    /// <summary>Stores a new object, with the same protection as <see cref="Save"/>, and returns its ID.</summary>
    public long Add(Action reread, string sql, params ReadOnlySpan<object?> values)
    {
        Save(reread, sql, values);
        return Find<long>("SELECT last_insert_rowid()");
    }

    /// <summary>Inserts a new row for which no object is kept in memory, and returns its ID.</summary>
    public long Insert(string sql, params ReadOnlySpan<object?> values)
    {
        Run(sql, values);
        return Find<long>("SELECT last_insert_rowid()");
    }

    /// <summary>Returns the first value of the first row; the type's default value if there is no row.</summary>
    public T? Find<T>(string sql, params ReadOnlySpan<object?> values) =>
        Command(sql, values).ExecuteScalar() is { } value and not DBNull ? (T)value : default;

    /// <summary>Reads all rows. Rows with unreadable records are omitted, but stay in the table.</summary>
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

    /// <summary>Changes all records of a table in their stored form. Unreadable records stay unchanged.</summary>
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
    /// Combines all changes during a request or a server step into one transaction, including the achievements and rankings that result
    /// from them. The transaction only starts with the first change, so it costs nothing if there is none.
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

    /// <summary>Combines several changes into one transaction: either all of them are stored, or none.</summary>
    public void Transact(Action changes) => TryTransact(() =>
    {
        changes();
        return true;
    });

    /// <summary>Combines several changes into one transaction. If the function returns false, all of them are undone.</summary>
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

    // If the disk is full, the database has already ended the transaction, so there may be nothing to undo.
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
    /// Writes the current state of the database to another file and replaces that file. If this fails, or the database is damaged, the former
    /// file is kept.
    /// </summary>
    /// <exception cref="IOException">The database is damaged.</exception>
    public void CopyTo(string path)
    {
        var begun = path + ".new";
        try
        {
            File.Delete(begun);
            KeepPrivate(begun);
            using (var copy = ConnectionTo(begun))
            {
                copy.Open();
                _connection.BackupDatabase(copy);
                using var check = copy.CreateCommand();
                check.CommandText = "PRAGMA quick_check(1)";
                if (check.ExecuteScalar() is not "ok")
                    throw new IOException($"{Path} is damaged.");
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

    // Only the player's own user account may read the file, because it contains the letters of all players. Further files that the database
    // creates beside it get the same permissions automatically.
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
                // Continues without the permissions, because some file systems do not support them.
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
