/// <summary>
/// Follows a daily gift from the icon in the menu through its message to the letter that carries
/// the item. The first login only serves to change the character and its account on the server; the
/// second one is the login under test.
/// </summary>
public sealed class DailyGiftJourneyTests : FieldJourney
{
    const int HoneyedTea = 1010028;

    protected override DateTime Beginning => new(2026, 12, 24, 12, 0, 0);

    [Fact]
    public void DailyGiftIsAnnouncedAndArrivesByMail()
    {
        EnterField();
        // Waits two seconds, after which the client knows that new players get no daily gift.
        Pass(2);
        OnServer!.Character.DoneQuests[1] = Server.EventTime.Today;
        // The finished quest and the account's age are set before the logout, so that the next
        // login already finds them.
        Server.Accounts.Of(OnServer.Character).Created = Server.Now.AddDays(-2);
        LogOut();
        EnterField();

        Until(() => MenuIconExec.IsExistsIcon(MenuIconDatas.IconKind.LoginBonus), "the notice of a gift");
        MenuIconExec.IconClickAction(MenuIconDatas.IconKind.LoginBonus, forceExec: false);
        Until(() => Messages.Exists(text => text.StartsWith(StringTable.GetStringTable(StringTable.TableData.LoginBonusUI21))), "the gift");
        Assert.Contains(Messages, text => text.Contains("First Frost"));
        Leave();
        Assert.False(MenuIconExec.IsExistsIcon(MenuIconDatas.IconKind.LoginBonus));

        MailInfo[] letters = [];
        CommonApi.MailLoadListStart(list => letters = list, MailGroup.GmPerson);
        // The list stays empty until the callback replaces it, so this waits for the answer as
        // well.
        Until(() => letters.Any(letter => letter.appended_item_no == HoneyedTea), "the letter");
    }
}
