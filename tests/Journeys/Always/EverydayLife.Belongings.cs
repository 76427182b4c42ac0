using GELM;

// Rule: a player loses nothing without a reason. Missing items were either used up, or a dialog or a message announced their loss.
public sealed partial class EverydayLife
{
    const int Biscuit = 4020011;

    Dictionary<string, long> _had = [];
    bool _isTold;

    Dictionary<string, long> Belongings
    {
        get
        {
            var account = Server.Accounts.Of(Mine);
            var has = Enum.GetValues<InventoryType>().SelectMany(place => Server.Items.In((int)place, Mine)).GroupBy(item => Tables.itemData.Find(item.No)!.jpName)
                .ToDictionary(group => group.Key, group => group.Sum(item => (long)item.Count));
            has["gold"] = Mine.Money + Mine.Savings;
            has["coins"] = account.GivenCoins + account.BoughtCoins;
            has["points for things"] = Mine.Points;
            has["points of strength"] = Mine.StatusPoints + Mine.Str + Mine.Int + Mine.Vit + Mine.Men + Mine.Dex;
            return has;
        }
    }

    void CountBelongings()
    {
        var has = Belongings;
        foreach (var (what, count) in _had.Where(thing => !_isTold && has.GetValueOrDefault(thing.Key) < thing.Value))
            Fault("Nothing goes without a reason", $"{what}: there were {count}, and {has.GetValueOrDefault(what)} are left");
        _had = has;
        _isTold = false;
    }

    /// <summary>
    /// Moves biscuits, some of them locked, between bag and storage. Afterwards there must be as many of both kinds as before.
    /// </summary>
    void UseStorage()
    {
        GoTo(Town);
        foreach (var pile in AllBiscuits.ToArray())
        {
            pile.Count = 0;
            Server.Items.Save(pile);
        }
        _isTold = true;
        Give(Biscuit, _chance.Next(1, 120));
        foreach (var pile in Me.Bag.Free(Biscuit).Take(_chance.Next(2)).ToArray())
        {
            pile.IsLocked = true;
            Server.Items.Save(pile);
        }
        Give(Biscuit, _chance.Next(1, 120));
        var had = Amounts();
        Call("Hatch");
        var page = Window<ItemTradeListContentView>();
        Until(() => page.left.itemList.GetItems(Biscuit).Count > 0, "the biscuits", seconds: 5);
        var name = GlobalResources.instance.itemData.Find(Biscuit)!.jpName;
        Settle();
        // A lost connection closes the window.
        if (!page.Exists())
            return;
        page.left.searchInputField.Text = page.right.searchInputField.Text = name;
        for (var n = 0; n < 4; n++)
        {
            var side = Pick([.. new[] { page.left, page.right }.Where(side => side.itemList.GetItems(Biscuit).Count > 0)]);
            Mark(side.itemList, name);
            Choose<Button>(side == page.left ? "Put into storage" : "Take out");
            Pass(1);
            if (Amounts() is var has && has != had)
                Fault("Nothing goes without a reason", "biscuits on their way between bag and storage", $"locked and free: {had} before, {has} now");
        }
        Leave();

        (int locked, int free) Amounts() => (AllBiscuits.Where(pile => pile.IsLocked).Sum(pile => pile.Count), AllBiscuits.Where(pile => !pile.IsLocked).Sum(pile => pile.Count));
    }

    IEnumerable<LocalServer.Item> AllBiscuits => new[] { InventoryType.BAG, InventoryType.GARAGE }.SelectMany(place => Server.Items.In((int)place, Mine)).Where(pile => pile.No == Biscuit);

    void WatchWords() => _isTold |= InformTextWindow.isTelling || InformTextWindow.hasNews || Scenes.FindComponent<DialogBase>() is not null;
}
