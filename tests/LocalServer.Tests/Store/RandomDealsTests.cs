using System.Text.Json;
using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// Players trade for an hour while requests are duplicated, connections break, the disk refuses writes and the server is killed. No gold,
/// coin or item may be lost or duplicated.
/// </summary>
public sealed class RandomDealsTests() : ServerTest(isGame: true)
{
    const int Quay = 10002, Tea = 1010027, Blade = 2010011, Trunk = 3702, TrunkPrice = 30;

    readonly Random _chance = new(1);
    readonly List<Peer> _peers = [];
    readonly Dictionary<string, int> _done = [];

    [Fact]
    public void RandomTradesNeverLoseOrDuplicateMoneyOrItems()
    {
        foreach (var name in new[] { "Rowan", "Suli", "Bram" })
            _peers.Add(Enter(name));
        WaiveFees();
        var books = Books();
        var end = running.Now.AddHours(1);
        for (var deal = 1; running.Now < end; deal++)
        {
            var index = _chance.Next(_peers.Count);
            var what = _chance.Next(12) == 0 ? Draw(_peers[index]) : Send(index);
            Assert.Equal((deal, what, books), (deal, what, Books()));
            _peers.ForEach(peer => peer.Send(new PingRequestPacket()));
            running.Run(seconds: 2);
            running.Now = running.Now.AddSeconds(2);
            if (deal % 300 != 0)
                continue;
            Crash();
            Assert.Equal((deal, books), (deal, Books()));
        }
        foreach (var reply in new[] { nameof(UserMarketRegistProductsResponse), nameof(UserMarketBuyProductsResponse), nameof(UserMarketUnRegistProductsResponse),
            nameof(MailPostResponse), nameof(MailGainItemResponse), nameof(BankDepositResponse), nameof(BankWithdrawResponse), nameof(Draw) })
            Assert.True(_done.GetValueOrDefault(reply) >= 20, $"{reply} was a success only {_done.GetValueOrDefault(reply)} times.");
    }

    /// <summary>
    /// Returns the sum of all gold, coins and items in the game. The prizes of prize draws and their prices are not counted.
    /// </summary>
    string Books()
    {
        var draws = Server.Database.Find<long>($"SELECT IFNULL(SUM(record->>'$.Draws.{Trunk}.Times'), 0) FROM accounts");
        var gold = Server.Database.Find<long>("SELECT SUM((record->>'Money') + (record->>'Savings')) FROM characters");
        var coins = Server.Database.Find<long>("SELECT SUM((record->>'GivenCoins') + (record->>'BoughtCoins')) FROM accounts");
        var owed = Server.Database.Find<long>($"SELECT IFNULL(SUM(record->>'Price'), 0) FROM market_offers WHERE record->>'State' = {(int)Offer.Fate.Sold}");
        var teas = Server.Database.Find<long>($"SELECT SUM(record->>'Count') FROM items WHERE owner >= 0 AND record->>'No' = {Tea}");
        var blades = Server.Database.Find<long>($"SELECT SUM(record->>'Level') FROM items WHERE owner >= 0 AND record->>'No' = {Blade}");
        var things = Server.Database.Find<long>("SELECT SUM(record->>'Count') FROM items WHERE owner >= 0");
        return $"{gold} gold, {coins + owed + draws * TrunkPrice} coins, {teas} teas, blades of {blades} levels, {things - draws} things";
    }

    string Send(int index)
    {
        var peer = _peers[index];
        var request = Choose(peer, PlayerOf(peer));
        var trouble = _chance.Next(12);
        if (trouble == 0)
            Refuse(Pick("items", "letters", "market_offers", "accounts", "characters")!);
        peer.Send(request);
        if (trouble is 1 or 2)
            peer.Send(request);
        if (trouble == 3)
            peer.Dispose();
        for (var step = 0; step < 10; step++)
        {
            Server.Step(0.001);
            System.Threading.Thread.Sleep(0);
        }
        if (trouble == 0)
            Server.Database.Run("DROP TRIGGER refused");
        if (trouble == 3)
            _peers[index] = Again(peer);
        else
            foreach (var reply in peer.TakeAll().Where(reply => reply.GetType().GetField("result")?.GetValue(reply) is GAMEAPIRESULT_OK))
                Count(reply.GetType().Name);
        return $"{request.GetType().Name}, trouble {trouble}";
    }

    // Makes all changes of a database table fail. Parts of a trade that were saved before must then be undone.
    void Refuse(string table) => Server.Database.Run($"CREATE TRIGGER refused BEFORE UPDATE ON {table} BEGIN SELECT RAISE(ABORT, 'No room'); END");

    RequestPacket Choose(Peer peer, Player player)
    {
        var things = Server.Items.In((int)InventoryType.BAG, player.Character).FindAll(item => item.No is Tea or Blade && !player.Bag.IsWorn(item));
        var thing = things.Count == 0 ? new() : things[_chance.Next(things.Count)];
        var count = _chance.Next(1, Math.Min(thing.Count, 5) + 2);
        switch (_chance.Next(7))
        {
            case 0:
                return new UserMarketRegistProductsRequest { itemUid = thing.Uid, amount = count, price = _chance.Next(5, 30) * count, password = "" };
            case 1:
                return new UserMarketBuyProductsRequest { productsNo = Pick(Offers(onlyOwn: false)), password = "" };
            case 2:
                return new UserMarketUnRegistProductsRequest(Pick(Offers(onlyOwn: true)));
            case 3:
                var reader = PlayerOf(_peers[_chance.Next(_peers.Count)]).Character.No;
                return new MailPostRequest { group = MailGroup.Friend, tgt_no = reader, title = "A gift", message = "For you", item_uid = thing.Uid, item_count = count };
            case 4:
                var group = _chance.Next(4) == 0 ? MailGroup.Shop : MailGroup.Friend;
                var full = peer.Ask<MailLoadResponse>(new MailLoadRequest(group)).infoS!.Where(letter => letter.appended_item_count > 0);
                return new MailGainItemRequest { group = group, id = Pick(full.Select(letter => letter.mail_no)), amount = _chance.Next(3) };
            case 5:
                return new BankDepositRequest(_chance.Next(50, 2000));
            default:
                return new BankWithdrawRequest(_chance.Next(1, 2000));
        }

        // Leaves out the offers of the town itself, because buying them would add items to the game.
        IEnumerable<long> Offers(bool onlyOwn) => peer.Ask<UserMarketProductsSearchResponse>(new UserMarketProductsSearchRequest { limit = 50, onlyOwn = onlyOwn }).infoS!
            .Where(offer => offer.ownerNo > 0).Select(offer => offer.productsNo);
    }

    string Draw(Peer peer)
    {
        var (_, text) = running.Ask("gacha/purchase", ("dravono_id", peer.Account.id), ("dravono_token", peer.Account.token),
            ("gacha_id", $"{Trunk}"), ("set_id", "2"), ("revolving_type_code", "gacha_purchase"));
        if (JsonDocument.Parse(text).RootElement.GetProperty("obtain_product").GetArrayLength() == 1)
            Count(nameof(Draw));
        return nameof(Draw);
    }

    void Count(string reply) => _done[reply] = _done.GetValueOrDefault(reply) + 1;

    // A random element; null for an empty list.
    T? Pick<T>(params IEnumerable<T> all) => all.ElementAtOrDefault(_chance.Next(Math.Max(all.Count(), 1)));

    void Crash()
    {
        running.Kill();
        WaiveFees();
        for (var i = 0; i < _peers.Count; i++)
            _peers[i] = Again(_peers[i]);
    }

    // Sets the fees of the bank and the player market to zero, because fees take gold and coins out of the game.
    void WaiveFees()
    {
        Server.Tables.constData.Find("AuctionBuyCommission")!.value[0] = "0";
        Server.Tables.constData.Find("BankDepositCommission")!.value[0] = "0";
    }

    Player PlayerOf(Peer peer) => Server.World.Players.First(player => player.Character.No == peer.Entry.inCharacterNumber);

    Peer Again(Peer peer)
    {
        peer.Dispose();
        var again = Peer.SignedIn(running, peer.Account);
        again.Enter();
        return again;
    }

    // Creates a player with items and coins, next to Barter, the NPC who manages the player market.
    Peer Enter(string name)
    {
        var peer = Peer.SignedIn(running);
        var character = Server.Characters.Find(peer.Create(name))!;
        var barter = Server.Tables.npcData.FindAll(Quay).Single(person => person.npcType == NPCType.StreetStall);
        character.Field = Quay;
        character.Position = barter.position;
        character.Level = barter.showLevel;
        character.Money = 20_000;
        Server.Characters.Save(character);
        Server.Get<Purse>().Give(character, 3000);
        peer.Enter(character.No, channel: 1);
        var player = PlayerOf(peer);
        running.EmptyBag(player);
        player.Bag.Add(Server.Tables.itemData.Find(Tea)!, 60);
        player.Bag.Add(Server.Tables.itemData.Find(Blade)!, 3);
        foreach (var blade in Server.Items.In((int)InventoryType.BAG, character).FindAll(item => item.No == Blade))
        {
            blade.Level = _chance.Next(2, 9);
            Server.Items.Save(blade);
        }
        return peer;
    }
}
