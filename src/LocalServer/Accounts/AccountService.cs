namespace LocalServer;

/// <summary>
/// The maker's accounts. A device proves itself by its key, which it got at its first sign-in; games and pages take the
/// token, which runs out.
/// </summary>
public sealed class AccountService : Feature
{
    public AccountService(Server server) : base(server)
    {
        OnWeb("account/sign_in", SignIn);
        OnWeb("account/refresh", request => ByKey(request) is { } account ? Signed(account, request["key"]) : WebAnswer.Unauthorized);
        OnWeb("account/check", request => WebAnswer.Json(new { valid = server.AccountOf(request["id"], request["token"]) != null }));
        OnWeb("account/passcode", TakeOver);
        OnWeb("get/relation/uuid", request =>
            server.AccountOf(request["uuid"], request["legacy_token"]) is { } account ? WebAnswer.Json(new { relation = account.IsLinked }) : WebAnswer.Unauthorized);
    }

    WebAnswer SignIn(WebRequest request)
    {
        if (request["key"] == "")
        {
            var account = Server.Accounts.Create(Server.Now);
            return Signed(account, Server.Secrets.Give(account, SecretKind.Device), "SUCCESS_NEW");
        }
        return ByKey(request) is { } known ? Signed(known, request["key"]) : WebAnswer.Unauthorized;
    }

    // The device becomes one of the account that gave the passcode; what it was before stays with its old key.
    WebAnswer TakeOver(WebRequest request) =>
        Server.Accounts.Find(Server.Secrets.Use(SecretKind.Passcode, request["passcode"])) is { } account
            ? Signed(account, Server.Secrets.Give(account, SecretKind.Device), "SUCCESS_CHANGEPASSCORD")
            : WebAnswer.Unauthorized;

    Account? ByKey(WebRequest request) => Server.Accounts.Find(Server.Secrets.Check(SecretKind.Device, request["key"]));

    WebAnswer Signed(Account account, string key, string result = "SUCCESS") =>
        WebAnswer.Json(new { result, id = account.Id, key, token = Server.Secrets.Give(account, SecretKind.Token) });
}
