using Microsoft.Data.Sqlite;

namespace LocalServer;

/// <summary>All characters. There is one object for each, whether it is played or only looked at.</summary>
public sealed class CharacterStore
{
    /// <summary>The mark of characters that a former server deleted, but left in their guilds, parties and rankings.</summary>
    public const int DeletedButSomewhere = 2;

    const string Rows = "SELECT no, account, name, record FROM characters WHERE ";
    const string Select = Rows + "deleted = 0 AND ";

    readonly Database _database;
    readonly Dictionary<int, Character> _known = [];
    readonly HashSet<Character> _unsaved = [];
    bool _isUrgent;

    public CharacterStore(Database database)
    {
        _database = database;
        database.Run("""
            CREATE TABLE IF NOT EXISTS characters (no INTEGER PRIMARY KEY AUTOINCREMENT, account INTEGER NOT NULL, name TEXT NOT NULL COLLATE NOCASE,
                deleted INTEGER NOT NULL DEFAULT 0, record TEXT NOT NULL)
            """);
        database.Run("CREATE UNIQUE INDEX IF NOT EXISTS character_names ON characters (name) WHERE deleted = 0");
        database.Run("CREATE INDEX IF NOT EXISTS character_accounts ON characters (account)");
    }

    public void Add(Character character)
    {
        character.No = (int)_database.Add(() => TakeBack(character), "INSERT INTO characters (account, name, record) VALUES ($1, $2, $3)",
            character.Account, character.Name, Record.Write(character));
        _known[character.No] = character;
    }

    public void Save(Character character) =>
        _database.Save(() => TakeBack(character), "UPDATE characters SET name = $2, record = $3 WHERE no = $1", character.No, character.Name, Record.Write(character));

    /// <summary>Keeps where a character is and how it feels, within a few seconds or as soon as the disk takes it.</summary>
    public void SaveSoon(Character character) => _unsaved.Add(character);

    /// <summary>
    /// The same at the end of this step, before any client hears of it. It must not be part of a request: one that fails would take back how others are.
    /// </summary>
    public void SaveInThisStep(Character character)
    {
        SaveSoon(character);
        _isUrgent = true;
    }

    public void EndStep()
    {
        if (_isUrgent)
            SaveUnsaved();
        _isUrgent = false;
    }

    /// <summary>Saves what waits for it. A full disk is no failure, and false: the next time comes soon.</summary>
    public bool SaveUnsaved()
    {
        if (_unsaved.Count == 0)
            return true;
        try
        {
            _database.Transact(() =>
            {
                foreach (var character in _unsaved)
                    Save(character);
            });
            _unsaved.Clear();
            return true;
        }
        catch (SqliteException e)
        {
            Log.Error("server", $"{_unsaved.Count} characters are saved later, when the disk takes them: {e.Message}");
            return false;
        }
    }

    /// <summary>Makes a character as it is stored. Where it is and how it feels has gone on meanwhile.</summary>
    public void TakeBack(Character character)
    {
        var rows = _database.List(Rows + "no = $1", row => (name: row.GetString(2), record: Record.Read<Character>(row.GetString(3))), character.No);
        if (rows is not [var (name, stored)])
        {
            _known.Remove(character.No);
            return;
        }
        stored.Hp = character.Hp;
        stored.Sp = character.Sp;
        stored.Mount = character.Mount;
        stored.Field = character.Field;
        stored.Channel = character.Channel;
        stored.Position = character.Position;
        stored.Rotation = character.Rotation;
        Record.Copy(stored, character);
        character.Name = name;
    }

    /// <summary>Takes a character out of the game. Its row stays, so that it could be brought back.</summary>
    public void Delete(Character character) => _database.Run("UPDATE characters SET deleted = 1 WHERE no = $1", character.No);

    /// <summary>Brings a character back into the game. Nobody else may have its name by then.</summary>
    public void Restore(Character character) => _database.Run("UPDATE characters SET deleted = 0 WHERE no = $1", character.No);

    public List<Character> DeletedOf(Account account) => _database.List(Rows + "deleted > 0 AND account = $1 ORDER BY no", Row, account.No);

    /// <summary>Deleted characters that still belong to a guild, a party or whatever else they had.</summary>
    public List<Character> StillSomewhere() => _database.List(Rows + $"deleted = {DeletedButSomewhere} ORDER BY no", Row);

    public List<Character> Of(Account account) => _database.List(Select + "account = $1 ORDER BY no", Row, account.No);

    /// <summary>A character of this account; none when it belongs to another.</summary>
    public Character? Find(Account account, int no) => _database.List(Select + "no = $1 AND account = $2", Row, no, account.No).FirstOrDefault();

    /// <summary>A character of anybody.</summary>
    public Character? Find(int no) => _database.List(Select + "no = $1", Row, no).FirstOrDefault();

    /// <summary>The name of a character, also of a deleted one.</summary>
    public string? NameOf(int no) => _database.List("SELECT name FROM characters WHERE no = $1", row => row.GetString(0), no).FirstOrDefault();

    /// <summary>Those of everybody.</summary>
    public HashSet<int> Numbers() => [.. _database.List("SELECT no FROM characters WHERE deleted = 0", row => row.GetInt32(0))];

    public IEnumerable<Character> All() => Numbers().Select(no => _known.GetValueOrDefault(no) ?? Find(no)).OfType<Character>();

    /// <summary>Those that are missing everywhere, since their records cannot be read.</summary>
    public List<string> Unreadable()
    {
        var known = All().Select(character => character.No).ToHashSet();
        return [.. _database.List("SELECT no, name FROM characters WHERE deleted = 0", row => (no: row.GetInt32(0), name: row.GetString(1)))
            .Where(row => !known.Contains(row.no)).Select(row => row.name)];
    }

    public Character? Find(string name) => _database.List(Select + "name = $1", Row, name).FirstOrDefault();

    /// <summary>Whether somebody else has this name, or one that looks like it.</summary>
    public bool Exists(string name, Character? own = null) =>
        _database.List("SELECT no, name FROM characters WHERE deleted = 0", row => (no: row.GetInt32(0), name: row.GetString(1)))
            .Exists(other => other.no != own?.No && CharacterDesk.AreAlike(other.name, name));

    Character Row(SqliteDataReader row)
    {
        if (_known.TryGetValue(row.GetInt32(0), out var character))
            return character;
        character = Record.Read<Character>(row.GetString(3));
        character.No = row.GetInt32(0);
        character.Account = row.GetInt64(1);
        character.Name = row.GetString(2);
        return _known[character.No] = character;
    }
}
