namespace LocalServer;

/// <summary>The way back to accounts whose keys are lost. It needs no other proof than the world's own files.</summary>
public static class TransferCodes
{
    /// <summary>A new code for each account that has characters, behind their names. The world may be running meanwhile.</summary>
    /// <param name="data">The folder of the server.</param>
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

    /// <summary>In groups of four, as people read it off.</summary>
    public static string Readable(string code) => string.Join(' ', code.Chunk(4).Select(part => new string(part)));
}
