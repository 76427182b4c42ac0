using System.Security.Cryptography;
using System.Text;

namespace LocalServer;

public enum SecretKind
{
    /// <summary>Secret that a device has generated for itself and signs in with.</summary>
    Device = 0,

    /// <summary>Token that games and web pages send with each request; valid for some hours.</summary>
    Token = 1,

    /// <summary>Code with which a player moves an account to another device: shown on the old device and typed on the new one.</summary>
    TransferCode = 2,

    /// <summary>One-time code that the web page for moving accounts hands to the client.</summary>
    Passcode = 3,
}

/// <summary>Issues the secrets that give access to an account, and stores only their hashes.</summary>
public sealed class Secrets
{
    const string LettersAndDigits = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";

    readonly Database _database;
    readonly Func<DateTimeOffset> _clock;

    public Secrets(Database database, Func<DateTimeOffset> clock)
    {
        _database = database;
        _clock = clock;
        database.Run("""
            CREATE TABLE IF NOT EXISTS secrets (digest TEXT PRIMARY KEY, account INTEGER NOT NULL, kind INTEGER NOT NULL, expires INTEGER NOT NULL)
            WITHOUT ROWID
            """);
        database.Run("CREATE INDEX IF NOT EXISTS secret_ends ON secrets (expires)");
        database.Run("CREATE INDEX IF NOT EXISTS secret_owners ON secrets (account, kind)");
    }

    public string Give(Account account, SecretKind kind)
    {
        var secret = kind switch
        {
            SecretKind.TransferCode => RandomNumberGenerator.GetString(AccountStore.Letters, 16),
            SecretKind.Passcode => RandomNumberGenerator.GetString(LettersAndDigits, 109),
            _ => RandomNumberGenerator.GetString(LettersAndDigits, 40),
        };
        Keep(account, kind, secret);
        return secret;
    }

    public void Keep(Account account, SecretKind kind, string secret)
    {
        var expires = kind == SecretKind.Device ? long.MaxValue : (_clock() + Lifetime(kind)).ToUnixTimeSeconds();
        // Deletes a part at a time, because a changed client could leave millions that expire together.
        _database.Run("DELETE FROM secrets WHERE digest IN (SELECT digest FROM secrets WHERE expires <= $1 LIMIT 1000)", _clock().ToUnixTimeSeconds());
        _database.Run("INSERT OR REPLACE INTO secrets VALUES ($1, $2, $3, $4)", Digest(secret), account.No, (int)kind, expires);
    }

    /// <summary>Returns the ID of the account to which a secret belongs; 0 if the secret is unknown or has expired.</summary>
    public long Check(SecretKind kind, string secret) => _database.Find<long>(
        "SELECT account FROM secrets WHERE digest = $1 AND kind = $2 AND expires > $3", Digest(secret), (int)kind, _clock().ToUnixTimeSeconds());

    /// <summary>Deletes a secret that can be used only once.</summary>
    public void Use(SecretKind kind, string secret) => _database.Run("DELETE FROM secrets WHERE digest = $1 AND kind = $2", Digest(secret), (int)kind);

    public void Withdraw(Account account, SecretKind kind) =>
        _database.Run("DELETE FROM secrets WHERE account = $1 AND kind = $2", account.No, (int)kind);

    static TimeSpan Lifetime(SecretKind kind) => kind switch
    {
        SecretKind.Token => TimeSpan.FromHours(12),
        SecretKind.TransferCode => TimeSpan.FromDays(30),
        _ => TimeSpan.FromMinutes(10),
    };

    // All secrets are long and random, so a plain hash is safe: nobody can guess the secret from it.
    static string Digest(string secret) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));
}
