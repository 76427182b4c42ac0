using GELM;

// Rule: a player loses nothing without a reason. Missing items were either used up, or a dialog or a message announced their loss.
public sealed partial class EverydayLife
{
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

    void WatchWords() => _isTold |= InformTextWindow.isTelling || InformTextWindow.hasNews || Scenes.FindComponent<DialogBase>() is not null;
}
