/*
 * Checks how a client gets its account: by a transfer code from another device, by such a code
 * after its own key was lost, and by creating a new one on a server that does not know the
 * remembered ID. Each test prepares server accounts and local files before Begin, because the
 * client reads them while it starts. After that, the tests act only through the visible page and
 * dialogs, with Press waiting for each button.
 */
using Morvik.Context;
using Morvik.Context.PlayerPrefsService;

public sealed class TransferTests : Journey
{
    [Fact]
    public void TransferCodeLoadsAccountFromAnotherDevice()
    {
        var other = Server.Accounts.Create(Server.Now);
        var code = Server.Secrets.Give(other, SecretKind.TransferCode);
        // Differs from the real code in the first character only: "A12" becomes "Z12", and "Z12"
        // becomes "Y12".
        var wrongCode = (code[0] == 'Z' ? "Y" : "Z") + code[1..];
        Begin();
        Until(() => Scenes.FindComponent<TitleControl>() is { isBusy: false } && FadeView.instance.isIdle, "the title");
        Press("menuButton");
        Press(StringTable.GetStringTable(StringTable.TableData.TitleUI19));
        Press("callingButton");
        Until(() => Scenes.FindComponent<InputField>() is not null, "the page that asks for the code");
        // Keys and game pads begin at the field, not at the button below it.
        Scenes.FindComponent<PaidShop.PaidShopWebViewWindow>()!.SelectFirstObject();
        Assert.NotNull(EventSystem.Current!.Selected?.Get<InputField>());
        Scenes.FindComponent<InputField>()!.Text = wrongCode;
        Press("Load account");
        // After the refusal, the page must still hold the wrong code, so that a player can correct
        // a typing error without starting over.
        Until(() => Scenes.FindComponents<InputField>().Exists(field => field.Text == wrongCode), "what was typed");
        Scenes.FindComponent<InputField>()!.Text = code;
        Press("Load account");
        Press("Load it");
        Until(() => Scenes.FindComponent<OkDialog>() is not null, "the news");
        Assert.Equal(StringTable.GetStringTable(StringTable.TableData.TitleUI20), Scenes.FindComponent<OkDialog>()!.messageText.Value);
        Assert.Equal(other.Id, ZovAuthService.dravonoID);
        Press("button");
        Until(() => GameLoop.IsQuitting, "the end");
    }

    [Fact]
    public void AccountWithLostKeyCanBeRecoveredWithTransferCode()
    {
        var former = Server.Accounts.Create(Server.Now);
        former.HasPlayed = true;
        Server.Accounts.Save(former);
        Server.Characters.Add(new() { Account = former.No, Name = "Torvan" });
        ApplicationConfig.lastAuthZovId = former.Id;
        // The odd length of 99 bytes serves as a mark: the last check finds it again in
        // "account.secret.damaged", which shows that the unreadable file was set aside and not
        // overwritten.
        File.WriteAllBytes(Path.Combine(UserFolders.Data, "account.secret"), new byte[99]);
        File.WriteAllBytes(Path.Combine(UserFolders.Keys, "account.key"), [1]);
        Begin();
        Until(() => Scenes.FindComponent<OkDialog>() is not null, "the news");
        Assert.Equal(StringTable.AccountKeyIsLost, Scenes.FindComponent<OkDialog>()!.messageText.Value);
        Press("button");
        Press(StringTable.LoginUI4);
        Until(() => Scenes.FindComponent<InputField>() is not null, "the page that asks for the code");
        // Expects exactly one line, made of the character's name and the code, and cuts off the
        // name: "Torvan: A12" gives "A12".
        Scenes.FindComponent<InputField>()!.Text = Assert.Single(LocalServer.TransferCodes.Give(World))["Torvan: ".Length..];
        Press("Load account");
        Press("Load it");
        // No restart is needed here, unlike in the test above, where the game quits after the
        // account has been loaded.
        Until(() => Scenes.FindComponent<TitleControl>() is { isBusy: false }, "the title");
        Assert.Equal(former.Id, ZovAuthService.dravonoID);
        Assert.Equal(99, new FileInfo(Path.Combine(UserFolders.Data, "account.secret.damaged")).Length);
    }

    [Fact]
    public void JoiningAnotherServerCreatesAccountWithoutLossWarning()
    {
        ApplicationConfig.lastAuthZovId = "ACCNTATHME";
        // The stored secret is readable, so only the ID is unknown to this server. The test
        // presses nothing, so a warning that waits for a click would keep the title from becoming
        // ready.
        new SecretFile("account").Write([.. Enumerable.Repeat((byte)'k', 64)]);
        Begin();
        Until(() => Scenes.FindComponent<TitleControl>() is { isBusy: false }, "the title");
        Assert.NotEqual("ACCNTATHME", ZovAuthService.dravonoID);
    }

    /// <summary>Clicks the button with a given name or text, as soon as the button exists and no fade is running.</summary>
    void Press(string button)
    {
        Until(() => Find() is not null && FadeView.instance.isIdle, $"the button '{button}'");
        for (var frame = 0; frame < 30; frame++)
            Step();
        // Searches again, because the page may have replaced its buttons during the 30 frames.
        Click(Find()!);

        // Takes the last match if several buttons share a name or text.
        Button? Find() => Scenes.FindComponents<Button>().FindLast(one => one.Object.Name == button || one.Object.GetBelow<Text>()?.Value == button);
    }
}
