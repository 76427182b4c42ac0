using System.Security.Cryptography;

namespace LocalServer;

/// <summary>All accounts. Each account has only one object in memory, so that connections do not overwrite each other's changes.</summary>
public sealed class AccountStore
{
    public const string Letters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";

    const int IdLength = 10;

    readonly Database _database;
    readonly Dictionary<long, Account> _known = [];

    public AccountStore(Database database)
    {
        _database = database;
        database.Run("CREATE TABLE IF NOT EXISTS accounts (no INTEGER PRIMARY KEY, id TEXT NOT NULL UNIQUE, record TEXT NOT NULL)");
    }

    public Account Create(DateTimeOffset now)
    {
        var account = new Account { Id = RandomNumberGenerator.GetString(Letters, IdLength), Created = now };
        account.No = _database.Add(() => TakeBack(account), "INSERT INTO accounts (id, record) VALUES ($1, $2)", account.Id, Record.Write(account));
        return _known[account.No] = account;
    }

    public void Save(Account account) =>
        _database.Save(() => TakeBack(account), "UPDATE accounts SET record = $2 WHERE no = $1", account.No, Record.Write(account));

    /// <summary>Resets an account in memory to its stored state, for example after a failed request.</summary>
    public void TakeBack(Account account)
    {
        if (_database.Find<string>("SELECT record FROM accounts WHERE no = $1", account.No) is { } record)
            Record.Copy(Record.Read<Account>(record), account);
        else
            _known.Remove(account.No);
    }

    public List<Account> All() => List("SELECT no, id, record FROM accounts ORDER BY no");

    public Account? Find(string id) => Find("SELECT no, id, record FROM accounts WHERE id = $1", id);

    public Account? Find(long no) => Find("SELECT no, id, record FROM accounts WHERE no = $1", no);

    /// <summary>
    /// Returns the account to which a character belongs. If the account cannot be read, an empty one stands in for it, so that other
    /// players can still meet its characters.
    /// </summary>
    public Account Of(Character character) => _known.GetValueOrDefault(character.Account) ?? Find(character.Account) ?? new();

    Account? Find(string sql, object key) => List(sql, key).FirstOrDefault();

    List<Account> List(string sql, params ReadOnlySpan<object?> values) => _database.List(sql, row =>
    {
        if (_known.TryGetValue(row.GetInt64(0), out var account))
            return account;
        account = Record.Read<Account>(row.GetString(2));
        account.No = row.GetInt64(0);
        account.Id = row.GetString(1);
        return _known[account.No] = account;
    }, values);
}
