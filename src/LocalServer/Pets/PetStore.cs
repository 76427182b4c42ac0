using Microsoft.Data.Sqlite;

namespace LocalServer;

public sealed class PetStore
{
    // Smallest unique ID of pets. It is above the IDs of items, because some lists contain both pets and items.
    const long FirstNumber = 1_000_000_000;

    // A pet that accompanies a deleted character counts as free, so that another character can take it along.
    const string Select = """
        SELECT uid, pets.account, pets.record, CASE WHEN characters.deleted = 0 THEN taker ELSE 0 END FROM pets LEFT JOIN characters ON characters.no = taker WHERE
        """ + " ";

    readonly Database _database;

    public PetStore(Database database)
    {
        _database = database;
        database.Run("""
            CREATE TABLE IF NOT EXISTS pets
                (uid INTEGER PRIMARY KEY AUTOINCREMENT, account INTEGER NOT NULL, taker INTEGER NOT NULL DEFAULT 0, record TEXT NOT NULL)
            """);
        database.Run("CREATE INDEX IF NOT EXISTS pet_accounts ON pets (account)");
        database.Run("CREATE UNIQUE INDEX IF NOT EXISTS pet_takers ON pets (taker) WHERE taker > 0");
        database.Run("INSERT INTO sqlite_sequence (name, seq) SELECT 'pets', $1 WHERE NOT EXISTS (SELECT 1 FROM sqlite_sequence WHERE name = 'pets')", FirstNumber - 1);
    }

    public void Add(Pet pet) =>
        pet.Uid = _database.Insert("INSERT INTO pets (account, record) VALUES ($1, $2)", pet.Account, Record.Write(pet));

    public void Save(Pet pet) => _database.Run("UPDATE pets SET taker = $2, record = $3 WHERE uid = $1", pet.Uid, pet.Taker, Record.Write(pet));

    public void Remove(Pet pet) => _database.Run("DELETE FROM pets WHERE uid = $1", pet.Uid);

    public List<Pet> Of(long account) => _database.List(Select + "pets.account = $1 ORDER BY uid", Row, account);

    /// <summary>Finds a pet of this account; null if it belongs to another account.</summary>
    public Pet? Find(long account, long uid) => _database.List(Select + "uid = $1 AND pets.account = $2", Row, uid, account).FirstOrDefault();

    /// <summary>The pet that accompanies a character.</summary>
    public Pet? With(int character) => _database.List(Select + "taker = $1 AND taker > 0", Row, character).FirstOrDefault();

    /// <summary>Pets in a character's case.</summary>
    public List<Pet> InCaseOf(Character character) =>
        _database.List(Select + "pets.account = $1 AND json_extract(pets.record, '$.CaseOf') = $2", Row, character.Account, character.No);

    static Pet Row(SqliteDataReader row)
    {
        var pet = Record.Read<Pet>(row.GetString(2));
        pet.Uid = row.GetInt64(0);
        pet.Account = row.GetInt64(1);
        pet.Taker = row.GetInt32(3);
        return pet;
    }
}
