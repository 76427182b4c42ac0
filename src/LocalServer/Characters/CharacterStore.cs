using Microsoft.Data.Sqlite;

namespace LocalServer;

/// <summary>All characters. Each character has only one object in memory, whether it is being played or only displayed.</summary>
public sealed class CharacterStore
{
    /// <summary>Database value for characters that an older server deleted but left in their guilds, parties and rankings.</summary>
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

    /// <summary>Saves a character's position and condition (such as HP) within a few seconds, or as soon as the disk allows it.</summary>
    public void SaveSoon(Character character) => _unsaved.Add(character);

    /// <summary>
    /// Saves a character's position and condition at the end of this server step, before any client is told of them. They are saved apart
    /// from the current request, because a failing request would also undo the condition of other characters.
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

    /// <summary>
    /// Saves the characters that are waiting to be saved. If the disk is full, it returns false instead of failing, and saving is soon
    /// tried again.
    /// </summary>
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

    /// <summary>Resets a character to its stored state, but keeps its current position and condition, which change all the time.</summary>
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

    /// <summary>Marks a character as deleted. Its row stays in the database, so that the character can be restored.</summary>
    public void Delete(Character character) => _database.Run("UPDATE characters SET deleted = 1 WHERE no = $1", character.No);

    /// <summary>Restores a deleted character. Its name must not be taken.</summary>
    public void Restore(Character character) => _database.Run("UPDATE characters SET deleted = 0 WHERE no = $1", character.No);

    public List<Character> DeletedOf(Account account) => _database.List(Rows + "deleted > 0 AND account = $1 ORDER BY no", Row, account.No);

    /// <summary>Deleted characters that still belong to a guild, a party or another group.</summary>
    public List<Character> StillSomewhere() => _database.List(Rows + $"deleted = {DeletedButSomewhere} ORDER BY no", Row);

    public List<Character> Of(Account account) => _database.List(Select + "account = $1 ORDER BY no", Row, account.No);

    /// <summary>Finds a character of this account; null if it belongs to another account.</summary>
    public Character? Find(Account account, int no) => _database.List(Select + "no = $1 AND account = $2", Row, no, account.No).FirstOrDefault();

    /// <summary>Finds a character of any account.</summary>
    public Character? Find(int no) => _database.List(Select + "no = $1", Row, no).FirstOrDefault();

    /// <summary>Name of a character, deleted ones included.</summary>
    public string? NameOf(int no) => _database.List("SELECT name FROM characters WHERE no = $1", row => row.GetString(0), no).FirstOrDefault();

    /// <summary>IDs of all characters that are not deleted.</summary>
    public HashSet<int> Numbers() => [.. _database.List("SELECT no FROM characters WHERE deleted = 0", row => row.GetInt32(0))];

    public IEnumerable<Character> All() => Numbers().Select(no => _known.GetValueOrDefault(no) ?? Find(no)).OfType<Character>();

    /// <summary>Names of characters that cannot be played because their records are unreadable.</summary>
    public List<string> Unreadable()
    {
        var known = All().Select(character => character.No).ToHashSet();
        return [.. _database.List("SELECT no, name FROM characters WHERE deleted = 0", row => (no: row.GetInt32(0), name: row.GetString(1)))
            .Where(row => !known.Contains(row.no)).Select(row => row.name)];
    }

    public Character? Find(string name) => _database.List(Select + "name = $1", Row, name).FirstOrDefault();

    /// <summary>Names of all characters that are not deleted.</summary>
    public List<string> Names() => _database.List("SELECT name FROM characters WHERE deleted = 0", row => row.GetString(0));

    /// <summary>Whether another character has this name, or one that looks like it.</summary>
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
