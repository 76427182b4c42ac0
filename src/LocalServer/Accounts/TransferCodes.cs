namespace LocalServer;

/// <summary>
/// Creates new transfer codes for accounts whose devices are lost. This needs no sign-in, only access to the server's data files.
/// </summary>
public static class TransferCodes
{
    /// <summary>
    /// Creates a new code for each account that has characters, and lists it behind their names. The server may be running at the same
    /// time.
    /// </summary>
    /// <param name="data">Folder of the server's data.</param>
    public static IEnumerable<string> Give(string data)
    {
        if (!File.Exists(Server.WorldIn(data)))
            yield break;
        using var database = new Database(Server.WorldIn(data));
        var accounts = new AccountStore(database);
        var characters = new CharacterStore(database);
        var secrets = new Secrets(database, () => DateTimeOffset.Now);
        foreach (var account in accounts.All())
        {
            if (characters.Of(account) is not { Count: > 0 } own)
                continue;
            secrets.Withdraw(account, SecretKind.TransferCode);
            yield return $"{string.Join(", ", own.Select(character => character.Name))}: {Readable(secrets.Give(account, SecretKind.TransferCode))}";
        }
    }

    /// <summary>Splits a code into groups of four letters, so that people can read it off easily.</summary>
    public static string Readable(string code) => string.Join(' ', code.Chunk(4).Select(part => new string(part)));
}
