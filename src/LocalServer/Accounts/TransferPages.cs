using System.Net;

namespace LocalServer;

/// <summary>
/// The pages with which a player moves to another device: one shows a code, the other takes it. They end with an address
/// that the client catches.
/// </summary>
public sealed class TransferPages : Feature
{
    public TransferPages(Server server) : base(server)
    {
        OnWeb("sms/prepare", request => request["method_type_code"] == "register" ? ShowCode(request) : AskCode());
        OnWeb("sms/code", TakeCode);
    }

    WebAnswer ShowCode(WebRequest request)
    {
        if (Server.AccountOf(request["uuid"], request["legacy_token"]) is not { } account)
            return Page("Your sign-in has run out. Close this page and open it again.");
        Server.Secrets.Withdraw(account, SecretKind.TransferCode);
        var code = Server.Secrets.Give(account, SecretKind.TransferCode);
        account.IsLinked = true;
        Server.Accounts.Save(account);
        return Page($"""
            Type this code on the other device within 30 days. Whoever has it has your characters, so keep it to yourself.</p>
            <p><b>{TransferCodes.Readable(code)}</b></p>
            <p>{Link("", "Done")}
            """);
    }

    static WebAnswer AskCode(string hint = "Type the code that your other device shows.") => Page($"""
        {hint}</p>
        <form method="post" action="/sms/code/"><input name="code" maxlength="32"> <button type="submit">Load account</button></form>
        <p>No code? Start the game with --codes on the device on which you played: it lists one for everybody who did.
        """);

    WebAnswer TakeCode(WebRequest request)
    {
        var code = string.Concat(request["code"].Where(char.IsLetterOrDigit)).ToUpperInvariant();
        return Server.Accounts.Find(Server.Secrets.Check(SecretKind.TransferCode, code)) is { } account
            ? Page($"This device gets the account {WebUtility.HtmlEncode(account.Id)}.</p><p>{Link($"at={Server.Secrets.Give(account, SecretKind.Passcode)}&amp;", "Load it")}")
            : AskCode("No account has this code, or it has run out. Please look at it again.");
    }

    // The client takes the device's new account from it, or only closes the page.
    static string Link(string passcode, string text) => $"""<a class="button" href="uuidauth://{passcode}platform_code=pc">{text}</a>""";

    static WebAnswer Page(string text) => WebAnswer.Page($"""
        <!DOCTYPE html>
        <html><head><title>Account transfer</title></head>
        <body><h1>Account transfer</h1><p>{text}</p></body></html>
        """);
}
