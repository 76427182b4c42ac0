/*
 * Follows an account choice from the data given to the window to the stored result. UpdateContent
 * fills the account cells and the character cells of the selected account, and a click on another
 * account swaps the characters. The connect button asks first; only "yes" stores the account
 * number and closes the window. The stored number in turn decides which account a later window
 * preselects.
 */
using Morvik.Context.PlayerPrefsService;

public class GameLaunchAccountWindowTests : WindowTest
{
    readonly GameLaunchAccountWindowController _controller;

    public GameLaunchAccountWindowTests() => _controller = GameLaunchAccountWindowController.Create();

    AccountListCell[] Accounts => [.. _controller.Object.GetAllBelow<AccountListCell>(withInactive: false)];
    string[] Characters => [.. _controller.Object.GetAllBelow<CharaListCell>(withInactive: false).Select(cell => Part<Text>(cell, "nameText").Value)];

    [Fact]
    public void PlayerCanChooseBetweenSeveralAccounts()
    {
        // Account 7 is known only from its character, so it is added behind 5 and 6. The name
        // "<b>" must appear as text and not work as markup.
        _controller.UpdateContent(new()
        {
            accountNos = [5, 6],
            characterDatas = [new() { accountNo = 7, name = "C" }, new() { accountNo = 5, name = "A" }, new() { accountNo = 5, name = "<b>" }],
        });
        Settle();
        Assert.Equal([5, 6, 7], Accounts.Select(cell => cell.accountNo));
        Assert.Equal(5, _controller.selectedAccountNo);
        Assert.Equal(["A", Markup.Escape("<b>")], Characters);

        // Account 6 has no characters, so the placeholder text appears instead.
        Click(Accounts[1]);
        Assert.Empty(Characters);
        Assert.True(Part<Text>(_controller, "nonText").Object.Active);
        Click(Accounts[2]);
        Assert.Equal(["C"], Characters);

        Click(Part<Button>(_controller, "connectButton"));
        Answer<YesNoDialog>("noButton");
        Assert.True(_controller.Exists());

        Click(Part<Button>(_controller, "connectButton"));
        Answer<YesNoDialog>("yesButton");
        Assert.False(_controller.Exists());
        Assert.Equal((7, 7), (AccountInfo.inst.accountNo, GameLaunchSetting.selectAccountNo));
    }

    [Fact]
    public void LastSelectedAccountIsPreselected()
    {
        // The constructor has already made a window, which must be gone before the second one is
        // created with the changed setting.
        _controller.Object.DestroyNow();
        GameLaunchSetting.selectAccountNo = 6;
        var next = GameLaunchAccountWindowController.Create();
        next.UpdateContent(new() { accountNos = [5, 6] });
        // Account 6 is second in the list, hence index 1.
        Assert.Equal((6, 1), (next.selectedAccountNo, next.selectAccountIndex));
        Assert.True(next.Object.GetAllBelow<AccountListCell>(withInactive: false)[1].toggle.IsOn);
    }
}
