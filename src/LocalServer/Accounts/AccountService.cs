namespace LocalServer;

/// <summary>
/// Signs devices in. A device identifies itself by a secret that it generated; games and web pages then use a token, which expires.
/// </summary>
public sealed class AccountService : Feature
{
    const int LeastSecret = 32;

    public AccountService(Server server) : base(server)
    {
        OnWeb("account/login", Login);
        OnAccountWeb("account/check", (account, _) => WebAnswer.Json(new { dravono_id = account.Id }));
        OnWeb("account/passcode", TakeOver);
        OnWeb("get/relation/uuid", request => server.AccountOf(request["uuid"], request["legacy_token"]) is { } account
            ? WebAnswer.Json(new { relation = account.IsLinked })
            : WebAnswer.Unauthorized);
    }

    WebAnswer Login(WebRequest request)
    {
        var secret = request["secret"];
        if (secret.Length < LeastSecret)
            return WebAnswer.Unauthorized;
        // If the account of a known device cannot be read, signing in fails. Creating a new account instead would reassign the device's
        // secret, and the player could never reach the old account again.
        if (Server.Secrets.Check(SecretKind.Device, secret) is not 0 and var no)
            return Signed(Server.Accounts.Find(no) ?? throw new InvalidDataException($"Account {no} cannot be read, so that nobody can sign in to it."), request);
        // Saves the account and its secret together, because nobody could sign in to an account without a secret.
        Account account = null!;
        Server.Database.Transact(() =>
        {
            account = Server.Accounts.Create(Server.Now);
            Server.Secrets.Keep(account, SecretKind.Device, secret);
        });
        return Signed(account, request, isNew: true);
    }

    // Gives the device access to the account that issued the passcode. The device's former account can then only be reached by its own
    // transfer code.
    WebAnswer TakeOver(WebRequest request)
    {
        var secret = request["secret"];
        var passcode = request["passcode"];
        if (secret.Length < LeastSecret || Server.Accounts.Find(Server.Secrets.Check(SecretKind.Passcode, passcode)) is not { } account)
            return WebAnswer.Unauthorized;
        Server.Database.Transact(() =>
        {
            Server.Secrets.Use(SecretKind.Passcode, passcode);
            Server.Secrets.Keep(account, SecretKind.Device, secret);
        });
        return Signed(account, request);
    }

    WebAnswer Signed(Account account, WebRequest request, bool isNew = false)
    {
        // Keeps only the "en" of "en-GB, fr". A changed client could send pages of text, which would be stored with each of its accounts.
        var language = string.Concat(request.Language.Take(2));
        if (account.Language != language)
        {
            account.Language = language;
            Server.Accounts.Save(account);
        }
        return WebAnswer.Json(new { dravono_id = account.Id, dravono_token = Server.Secrets.Give(account, SecretKind.Token), is_new = isNew });
    }
}
