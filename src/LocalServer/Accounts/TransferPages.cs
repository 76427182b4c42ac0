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
        OnWeb("sms/prepare", request => request["method_type_code"] == "register" ? ShowCode(request) : AskCode(request));
        OnWeb("sms/code", TakeCode);
    }

    WebAnswer ShowCode(WebRequest request)
    {
        if (Server.AccountOf(request["uuid"], request["legacy_token"]) is not { } account)
            return Page(request, new("Your sign-in has run out. Close this page and open it again.", "サインインの期限が切れました。このページを閉じて、もう一度開いてください。"));
        var code = "";
        Server.Database.Together(() =>
        {
            Server.Secrets.Withdraw(account, SecretKind.TransferCode);
            code = Server.Secrets.Give(account, SecretKind.TransferCode);
            account.IsLinked = true;
            Server.Accounts.Save(account);
        });
        var shown = $"</p><p><b>{TransferCodes.Readable(code)}</b></p><p>";
        return Page(request, new(
            $"Type this code on the other device within 30 days. Whoever has it has your characters, so keep it to yourself.{shown}{Link("", "Done")}",
            $"30日以内に、ほかの端末でこのコードを入力してください。コードを知っている人はあなたのキャラクターで遊べます。誰にも教えないでください。{shown}{Link("", "完了")}"));
    }

    static WebAnswer AskCode(WebRequest request) =>
        AskCode(request, new("Type the code that your other device shows.", "ほかの端末に表示されているコードを入力してください。"));

    static WebAnswer AskCode(WebRequest request, Words hint) => Page(request, new(
        $"{hint.English}{Form("Load account")}No code? Start the game with --codes on the device on which you played: it lists one for everybody who did.",
        $"{hint.Japanese}{Form("アカウントを読み込む")}コードがないときは、遊んでいた端末で、ゲームに --codes をつけて起動してください。全員のコードが表示されます。"));

    static string Form(string button) =>
        $"""</p><form method="post" action="/sms/code/"><input name="code" maxlength="32"> <button type="submit">{button}</button></form><p>""";

    WebAnswer TakeCode(WebRequest request)
    {
        var code = string.Concat(request["code"].Where(char.IsLetterOrDigit)).ToUpperInvariant();
        if (Server.Accounts.Find(Server.Secrets.Check(SecretKind.TransferCode, code)) is not { } account)
            return AskCode(request, new("No account has this code, or it has run out. Please look at it again.", "このコードのアカウントがないか、期限が切れています。もう一度ご確認ください。"));
        var id = WebUtility.HtmlEncode(account.Id);
        var passcode = $"at={Server.Secrets.Give(account, SecretKind.Passcode)}&amp;";
        return Page(request, new(
            $"This device gets the account {id}.</p><p>{Link(passcode, "Load it")}",
            $"この端末でアカウント {id} を使えるようにします。</p><p>{Link(passcode, "読み込む")}"));
    }

    // The client takes the device's new account from it, or only closes the page.
    static string Link(string passcode, string text) => $"""<a class="button" href="uuidauth://{passcode}platform_code=pc">{text}</a>""";

    static WebAnswer Page(WebRequest request, Words text)
    {
        var title = new Words("Account transfer", "アカウントの引き継ぎ").In(request.Language);
        return WebAnswer.Page($"""
            <!DOCTYPE html>
            <html><head><title>{title}</title></head>
            <body><h1>{title}</h1><p>{text.In(request.Language)}</p></body></html>
            """);
    }
}
