using Microsoft.Data.Sqlite;

namespace LocalServer;

public sealed class ItemStore
{
    const string Select = "SELECT uid, owner, place, letter, record FROM items WHERE ";

    // Has to be written in the same way in the index and in the query, because the database would not use the index otherwise.
    const string IsMarked = """record NOT LIKE '%"Marks":{}%'""";

    readonly Database _database;

    public ItemStore(Database database)
    {
        _database = database;
        database.Run("""
            CREATE TABLE IF NOT EXISTS items
                (uid INTEGER PRIMARY KEY AUTOINCREMENT, owner INTEGER NOT NULL, place INTEGER NOT NULL, record TEXT NOT NULL, letter INTEGER NOT NULL DEFAULT 0)
            """);
        database.Run("CREATE INDEX IF NOT EXISTS item_owners ON items (owner, place)");
        database.Run("CREATE INDEX IF NOT EXISTS item_letters ON items (letter) WHERE letter > 0");
        database.Run($"CREATE INDEX IF NOT EXISTS item_marks ON items (owner, place) WHERE {IsMarked}");
    }

    public Item Add(Item item)
    {
        item.Uid = _database.Insert("INSERT INTO items (owner, place, letter, record) VALUES ($1, $2, $3, $4)", item.Owner, item.Place, item.Letter, Record.Write(item));
        return item;
    }

    /// <summary>Stores a temporarily deleted item again under its former unique ID, which is never reused.</summary>
    public void Restore(Item item) => _database.Run(
        "INSERT INTO items (uid, owner, place, letter, record) VALUES ($1, $2, $3, $4, $5)", item.Uid, item.Owner, item.Place, item.Letter, Record.Write(item));

    /// <summary>Saves a changed item; deletes it if its count is 0.</summary>
    public void Save(Item item)
    {
        if (item.Count > 0)
            _database.Save(TakeBack, "UPDATE items SET owner = $2, place = $3, letter = $4, record = $5 WHERE uid = $1",
                item.Uid, item.Owner, item.Place, item.Letter, Record.Write(item));
        else
            _database.Save(TakeBack, "DELETE FROM items WHERE uid = $1", item.Uid);

        void TakeBack()
        {
            if (_database.List(Select + "uid = $1", Row, item.Uid) is not [var stored])
                return;
            Record.Copy(stored, item);
            item.Owner = stored.Owner;
            item.Place = stored.Place;
            item.Letter = stored.Letter;
        }
    }

    /// <summary>Splits items off a stack as a separate stack with the same changes. A whole stack is returned as it is.</summary>
    public Item Split(Item pile, int count)
    {
        if (count == pile.Count)
            return pile;
        var part = new Item();
        Record.Copy(pile, part);
        part.Owner = pile.Owner;
        part.Place = pile.Place;
        part.Count = count;
        pile.Count -= count;
        Save(pile);
        return Add(part);
    }

    public List<Item> In(int place, Character owner) => In(place, owner.No);

    public List<Item> In(int place, int owner) => _database.List(Select + "owner = $1 AND place = $2 ORDER BY uid", Row, owner, place);

    /// <summary>Item attached to a letter; null once the player has taken it.</summary>
    public Item? InLetter(int letter) => _database.List(Select + "letter = $1 AND letter > 0", Row, letter).FirstOrDefault();

    /// <summary>Stacks of one kind of item. This is much cheaper than reading a whole inventory.</summary>
    public List<Item> In(int place, Character owner, int no) => _database.List(
        Select + "owner = $1 AND place = $2 AND CASE WHEN json_valid(record) THEN record->>'No' END = $3 ORDER BY uid", Row, owner.No, place, no);

    /// <summary>Number of slots that a character uses in an inventory.</summary>
    public int CountStacks(int place, Character owner) =>
        (int)_database.Find<long>("SELECT COUNT(*) FROM items WHERE owner = $1 AND place = $2 AND json_valid(record)", owner.No, place);

    /// <summary>
    /// Total count of each kind of item that a character has in an inventory. This is cheap enough to be called often, because the full
    /// item records are not read.
    /// </summary>
    public List<(int No, int Count)> Amounts(int place, Character owner) =>
        _database.List("SELECT record->>'No', SUM(record->>'Count') FROM items WHERE owner = $1 AND place = $2 AND json_valid(record) GROUP BY 1",
            row => (row.GetInt32(0), row.GetInt32(1)), owner.No, place);

    /// <summary>
    /// Items that a character has put into cases. This is called often, so an index finds them without reading the whole bag.
    /// </summary>
    public List<Item> Marked(Character owner) =>
        _database.List(Select + $"owner = $1 AND place IN ($2, $3) AND {IsMarked}", Row, owner.No, (int)InventoryType.BAG, (int)InventoryType.COMMON_CASE);

    /// <summary>Finds an item of this character; null if it belongs to another owner.</summary>
    public Item? Find(Character owner, long uid) => _database.List(Select + "uid = $1 AND owner = $2", Row, uid, owner.No).FirstOrDefault();

    static Item Row(SqliteDataReader row)
    {
        var item = Record.Read<Item>(row.GetString(4));
        item.Uid = row.GetInt64(0);
        item.Owner = row.GetInt32(1);
        item.Place = row.GetInt32(2);
        item.Letter = row.GetInt32(3);
        return item;
    }
}
