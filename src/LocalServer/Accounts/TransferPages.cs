using System.Net;
using System.Text;

namespace LocalServer;

/// <summary>
/// Web pages with which a player moves an account to another device: one shows a transfer code, the other accepts it. They end with a link
/// to a special address, which the client intercepts.
/// </summary>
public sealed class TransferPages : Feature
{
    /// <summary>
    /// Maximum length of a typed code, with all its spaces. Normalising thousands of accents would hold up the server.
    /// </summary>
    const int LongestTyped = 100;

    public TransferPages(Server server) : base(server)
    {
        OnWeb("sms/prepare", request => request["method_type_code"] == "register" ? ShowCode(request) : AskCode(request));
        OnWeb("sms/code", TakeCode);
        // Help page about transfer codes. It opens in the player's browser, in the player's language.
        OnWeb("sms/*", request => request.Path.Split('/') is [_, var language, "index.html"] ? HelpPages.Find("help/characters", language) : WebAnswer.NotFound);
    }

    WebAnswer ShowCode(WebRequest request)
    {
        if (Server.AccountOf(request["uuid"], request["legacy_token"]) is not { } account)
            return Page(request, Texts.TransferRunOut);
        var code = "";
        Server.Database.Transact(() =>
        {
            Server.Secrets.Withdraw(account, SecretKind.TransferCode);
            code = Server.Secrets.Give(account, SecretKind.TransferCode);
            account.IsLinked = true;
            Server.Accounts.Save(account);
        });
        return Page(request, Texts.TransferShowCode + $"</p><p><b>{TransferCodes.Readable(code)}</b></p><p>" + Link("", Texts.TransferDone));
    }

    // Names the characters on this device, because the device loses its access to them when it takes over another account.
    WebAnswer AskCode(WebRequest request)
    {
        string[] own = Server.AccountOf(request["uuid"], request["legacy_token"]) is { } account
            ? [.. Server.Characters.Of(account).Select(character => WebUtility.HtmlEncode(character.Name))] : [];
        return AskCode(request, own.Length == 0 ? Texts.TransferAskCode
            : Texts.TransferLeaves(string.Join(", ", own)) + "</p><p>" + Texts.TransferAskCode);
    }

    static WebAnswer AskCode(WebRequest request, Words hint) => Page(request, hint + Form(request) + Texts.TransferNoCode);

    // A rejected code stays in the form, so that players can correct a typing mistake.
    static Words Form(WebRequest request) =>
        $"""</p><form method="post" action="/sms/code/"><input name="code" maxlength="32" value="{WebUtility.HtmlEncode(request["code"])}"> <button type="submit">"""
        + Texts.TransferLoadAccount + "</button></form><p>";

    WebAnswer TakeCode(WebRequest request)
    {
        // Converts full-width letters to normal ones, because Japanese keyboards may write the code with them.
        var code = request["code"] is { Length: <= LongestTyped } typed
            ? string.Concat(typed.Normalize(NormalizationForm.FormKC).Where(char.IsLetterOrDigit)).ToUpperInvariant() : "";
        if (Server.Accounts.Find(Server.Secrets.Check(SecretKind.TransferCode, code)) is not { } account)
            return AskCode(request, Texts.TransferUnknownCode) with { Status = 422 };
        var id = WebUtility.HtmlEncode(account.Id);
        var passcode = $"at={Server.Secrets.Give(account, SecretKind.Passcode)}&amp;";
        return Page(request, Texts.TransferFound(id) + "</p><p>" + Link(passcode, Texts.TransferLoad));
    }

    // The address in the link tells the client the device's new account, or only closes the page.
    static Words Link(string passcode, Words text) => (Words)$"""<a class="button" href="uuidauth://{passcode}platform_code=pc">""" + text + "</a>";

    static WebAnswer Page(WebRequest request, Words text)
    {
        var title = Texts.TransferTitle.In(request.Language);
        return WebAnswer.Page($"""
            <!DOCTYPE html>
            <html><head><title>{title}</title></head>
            <body><h1>{title}</h1><p>{text.In(request.Language)}</p></body></html>
            """);
    }
}
