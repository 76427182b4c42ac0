namespace LocalServer;

/// <summary>All parties. They are stored, so they still exist when all members are offline or the server restarts.</summary>
public sealed class PartyStore
{
    readonly Database _database;
    readonly Dictionary<long, Party> _parties;

    public PartyStore(Database database)
    {
        _database = database;
        database.Run("CREATE TABLE IF NOT EXISTS parties (no INTEGER PRIMARY KEY AUTOINCREMENT, record TEXT NOT NULL)");
        _parties = database.List("SELECT no, record FROM parties", row => Read(row.GetInt64(0), row.GetString(1))).ToDictionary(party => party.No);
    }

    public IReadOnlyCollection<Party> All => _parties.Values;

    public Party? Find(long no) => _parties.GetValueOrDefault(no);

    public Party? Of(int character)
    {
        foreach (var party in _parties.Values)
        {
            if (party.Members.Contains(character))
                return party;
        }
        return null;
    }

    public Party Add(int leader)
    {
        var party = new Party { Members = [leader] };
        party.No = _database.Add(() => TakeBack(party), "INSERT INTO parties (record) VALUES ($1)", Record.Write(party));
        return _parties[party.No] = party;
    }

    public void Save(Party party) =>
        _database.Save(() => TakeBack(party), "UPDATE parties SET record = $2 WHERE no = $1", party.No, Record.Write(party));

    public void Remove(Party party)
    {
        _parties.Remove(party.No);
        _database.Save(() => TakeBack(party), "DELETE FROM parties WHERE no = $1", party.No);
    }

    void TakeBack(Party party)
    {
        _parties.Remove(party.No);
        if (_database.Find<string>("SELECT record FROM parties WHERE no = $1", party.No) is not { } record)
            return;
        Record.Copy(Read(party.No, record), party);
        _parties[party.No] = party;
    }

    static Party Read(long no, string record)
    {
        var party = Record.Read<Party>(record);
        party.No = no;
        return party;
    }
}
