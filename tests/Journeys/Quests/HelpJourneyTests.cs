using GELM;

public sealed class HelpJourneyTests : FieldJourney
{
    [Fact]
    public void NpcConversationUnlocksReadableHelpPage()
    {
        EnterField();
        Visit("Marigold");
        Until(() => Scenes.FindComponent<ApplyMessage>()?.Object.GroupState.BlocksInput == true, "a notice to be touched");
        Settle();
        Click(Scenes.FindComponent<ApplyMessage>()!.Object.GetBelow<Button>()!);
        Window<HelpListContentView>();
        // The NPC's menu has closed, and the main screen stays hidden behind the help page.
        Assert.False(UIManager.MainUIVisible);
        Choose<HelpBookCell>("Shops");
        Until(() => Scenes.FindComponent<PageView>()?.Object.GetAllBelow<Text>()
            .Exists(text => text.Value.Contains("Old Fennel", StringComparison.Ordinal)) == true, "the page");
    }

    [Fact]
    public void WebPageOpensAfterLoginTokenHasExpired()
    {
        EnterField();
        Server.Secrets.Withdraw(OnServer!.Session.Account!, SecretKind.Token);
        CommonUtil.LoginWebShop("/shop_contact/");
        Until(() => Scenes.FindComponent<PageView>()?.Object.GetAllBelow<Text>()
            .Exists(text => text.Value.Contains("Walking and fighting", StringComparison.Ordinal)) == true, "the page");
    }
}
