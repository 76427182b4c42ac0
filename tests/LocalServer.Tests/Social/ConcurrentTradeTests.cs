/*
 * Gives fifty players the same tea, blades and gold, then lets them act at random for sixty rounds
 * and compares the totals before and after. In each round all players send through Act, the server
 * steps, and Hear answers prompts and counts confirmed letters. Return may replace a player's
 * connection at any point of this, so _peers changes while _numbers keeps the characters.
 * Belongings does the counting, once before the rounds, once after them and once more after a
 * restart. Letters, parties and friendships are checked at the end.
 */
using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// Many players trade at the same time, while connections break and players log in and out. No item may be lost or duplicated.
/// </summary>
public sealed class ConcurrentTradeTests : ServerTest
{
    const int Visitors = 50;
    const int Rounds = 60;
    const int Tea = 1010027, Blade = 2010011;

    /// <summary>
    /// The fixed seed repeats the same sequence of random numbers in each run. An added or removed
    /// draw shifts the choices that follow it.
    /// </summary>
    readonly Random _chance = new(5);
    readonly Peer[] _peers = new Peer[Visitors];
    readonly int[] _numbers = new int[Visitors];
    /// <summary>
    /// _written counts letters sent and gives each its title. _confirmed counts the successful
    /// responses that were read. Responses are lost with a connection, so the number of stored
    /// letters lies between the two.
    /// </summary>
    int _written, _confirmed;

    public ConcurrentTradeTests() : base(isGame: true)
    {
        for (var i = 0; i < Visitors; i++)
        {
            _peers[i] = Peer.SignedIn(running);
            // Spreads the players over the channels, which are numbered from 1.
            _peers[i].Enter(_numbers[i] = _peers[i].Create($"Rowan{i}"), channel: 1 + i % World.Channels);
            var player = Server.World.Find(_numbers[i])!;
            player.Bag.Add(Server.Tables.itemData.Find(Tea)!, 20);
            player.Bag.Add(Server.Tables.itemData.Find(Blade)!, 3);
            player.Character.Money = 5000;
            // Items and gold are changed directly on the server, without a request, so the player
            // is saved before the first count.
            player.Save();
        }
    }

    /// <summary>
    /// Runs the lookup again on each use, so after the restart it yields the characters of the new
    /// server and not old objects.
    /// </summary>
    IEnumerable<Character> Characters => _numbers.Select(no => Server.Characters.Find(no)!);

    [Fact]
    public void NoItemIsLostOrDuplicatedWhenConnectionsBreak()
    {
        var before = Belongings();
        for (var round = 0; round < Rounds; round++)
        {
            for (var i = 0; i < Visitors; i++)
                Act(i);
            Server.Step(0.1);
            for (var i = 0; i < Visitors; i++)
                Hear(i);
        }
        // The last Hear may have sent answers to prompts, so the server gets one more step before
        // the count.
        Server.Step(0.1);
        Assert.Equal(before, Belongings());

        // The server restarts with the data on the disk, and the players must still own the same items.
        running.Kill();
        Assert.Equal(before, Belongings());
        var titles = Characters.SelectMany(character => LettersOf(character, MailGroup.Friend)).Select(letter => letter.Title).ToArray();
        // Each letter was sent with its own number as title, so a repeated title means that one
        // letter was stored twice.
        Assert.Distinct(titles);
        // TakeOut deletes only GmPerson letters, so Friend letters remain countable. The lower
        // bound is at least 1, so the test cannot pass without any post.
        Assert.InRange(titles.Length, Math.Max(_confirmed, 1), _written);

        var parties = new PartyStore(Server.Database).All;
        Assert.NotEmpty(parties);
        // No character may be in two parties, and a party with a single member must not remain.
        Assert.Distinct(parties.SelectMany(party => party.Members));
        Assert.All(parties, party => Assert.InRange(party.Members.Count, 2, Server.Tables.constData.partyMaxMember));
        var friends = Characters.SelectMany(character => character.Friends.Select(friend => (character.No, friend))).ToArray();
        Assert.NotEmpty(friends);
        Assert.Distinct(friends);
        // Friendship must be mutual: if 3 lists 7, then 7 must list 3. A request that was saved
        // for only one side would fail here.
        Assert.All(friends, pair => Assert.Contains((pair.friend, pair.No), friends));
    }

    // Sends a request without waiting for the response, sometimes twice. The connection may break directly afterwards.
    void Act(int i)
    {
        var peer = _peers[i];
        var own = Server.Characters.Find(_numbers[i])!;
        // The offset runs from 1 to 49, so nobody picks themselves. For example, player 48 with
        // offset 5 gets 53 % 50 = 3.
        var other = _numbers[(i + _chance.Next(1, Visitors)) % Visitors];
        // A case whose condition fails does nothing. Leaving a party therefore has a chance of 1
        // in 27, so that parties last long enough to be checked, while posting has 2 in 9.
        switch (_chance.Next(9))
        {
            case 0:
                peer.Send(new ChatRequestPacket(0, " ", "Fresh tea!", ChatType.SAY));
                peer.Send(new ChatRequestPacket(other, " ", "Do you need a blade?", ChatType.WHIS));
                break;
            case 1:
                peer.Send(new PartyInviteAskRequest(other, ""));
                break;
            case 2 when _chance.Next(3) == 0:
                peer.Send(new PartyLeaveRequest());
                break;
            case 3:
                peer.Send(new FrinedAskRequest(other, ""));
                break;
            case 4 when own.Friends.Count > 0:
                peer.Send(new FrinedDelRequest(own.Friends[0]));
                break;
            case 5 or 6:
                Post(peer, own, other);
                break;
            case 7:
                TakeOut(peer, own);
                break;
            case 8:
                Pay(own, Server.Characters.Find(other)!, _chance.Next(1, 1500));
                break;
        }
        // Reconnecting directly after sending leaves requests under way on the old connection.
        // Otherwise the player may be sent to another field, which Hear later answers with a new
        // connection.
        if (_chance.Next(20) == 0)
            Return(i);
        else if (_chance.Next(30) == 0 && Server.World.Find(own.No) is { } player)
            Travel.Send(player, Places.At(Server, player.Field.No == Fighter.Field ? own.HomeField : Fighter.Field, 0));
    }

    // Attaches the same item stack to two letters at the same time.
    void Post(Peer peer, Character own, int other)
    {
        var things = Server.Items.In((int)InventoryType.BAG, own).FindAll(item => item.No is Tea or Blade);
        if (things.Count == 0)
            return;
        var thing = things[_chance.Next(things.Count)];
        // The upper bound of Next is exclusive, so the count runs from 1 to the whole stack.
        var count = _chance.Next(1, thing.Count + 1);
        // Both letters name the same stack and count. With 15 of 20 teas they ask for 30, so they
        // cannot both be filled, while 1 of 3 blades is enough for both. The second reader is
        // drawn from all players and may be the sender.
        foreach (var reader in (int[])[other, _numbers[_chance.Next(Visitors)]])
            peer.Send(new MailPostRequest { group = MailGroup.Friend, tgt_no = reader, title = $"{++_written}", message = "", item_uid = thing.Uid, item_count = count });
    }

    void TakeOut(Peer peer, Character own)
    {
        foreach (var letter in LettersOf(own, MailGroup.Friend).Concat(LettersOf(own, MailGroup.GmPerson)).Where(letter => letter.ItemCount > 0).Take(3))
        {
            var request = new MailGainItemRequest { group = letter.Group, id = letter.No, amount = _chance.Next(3), to_garage = _chance.Next(2) == 0 };
            peer.Send(request);
            // The repeated request must not hand out more than the letter holds, or the totals in
            // Belongings would rise.
            peer.Send(request);
            // The delete request follows even if only a part was taken. What is left must not
            // vanish with the letter.
            if (letter.Group == MailGroup.GmPerson)
                peer.Send(new MailDeleteRequest { group = letter.Group, id = letter.No });
        }
    }

    void Pay(Character own, Character other, int money)
    {
        if (own.Money < money)
            return;
        // The payment and the letter belong to one transaction, since either alone would change
        // the total. Paying 1200 of 5000 leaves 3800 with the payer and 1200 in the letter, which
        // Belongings adds up to 5000 again.
        Server.Database.Transact(() =>
        {
            own.Money -= money;
            Server.Characters.Save(own);
            Server.Get<Letters>().Send(other, "Sold", "", money: money);
        });
    }

    void Hear(int i)
    {
        foreach (var message in _peers[i].TakeAll())
        {
            switch (message)
            {
                case PartyInvitePromptRespons asked:
                    _peers[i].Send(new PartyInviteAnswerRequest(asked.charactor_no, _chance.Next(4) > 0));
                    break;
                case FriendPromptRespons asked:
                    _peers[i].Send(new FrinedAnswerRequest(asked.charactor_no, _chance.Next(4) > 0));
                    break;
                case MailPostResponse { result: GAMEAPIRESULT_OK }:
                    _confirmed++;
                    break;
                case MobfieldChangeResponsePacket:
                    // Return puts a new peer into _peers[i], so the remaining messages of the old
                    // connection are dropped. Successful posts among them stay unconfirmed, which
                    // the lower bound for letters allows.
                    Return(i);
                    return;
            }
        }
    }

    // Connects again. The server may not have noticed yet that the old connection is dead.
    void Return(int i)
    {
        var old = _peers[i];
        // Half of the time the old connection is still open while the same account signs in again.
        // In the other half Dispose is called twice, so Peer must tolerate that.
        if (_chance.Next(2) == 0)
            old.Dispose();
        _peers[i] = Peer.SignedIn(running, old.Account);
        Assert.Equal(16, _peers[i].Enter(_numbers[i], _chance.Next(World.Channels) + 1).inResult);
        old.Dispose();
    }

    List<Letter> LettersOf(Character character, MailGroup group) => new LetterStore(Server.Database).To(character, group);

    /// <summary>Total number of each item in bags, storages and letters. The ID 0 stands for gold.</summary>
    SortedDictionary<int, long> Belongings()
    {
        // InLetter can yield null for a letter without an item, and OfType drops those. The row
        // count below fails if an item is stored anywhere other than in these places.
        var things = Characters.SelectMany(character => (IEnumerable<Item>)
        [
            .. Server.Items.In((int)InventoryType.BAG, character), .. Server.Items.In((int)InventoryType.GARAGE, character),
            .. LettersOf(character, MailGroup.Friend).Concat(LettersOf(character, MailGroup.GmPerson)).Select(letter => Server.Items.InLetter(letter.No)).OfType<Item>(),
        ]).ToArray();
        // Every stored item must be in an inventory that its owner can open.
        Assert.Equal(Server.Database.Find<long>("SELECT COUNT(*) FROM items WHERE owner >= 0"), things.Length);
        var sums = new SortedDictionary<int, long> { [0] = Characters.Sum(character => character.Money) };
        foreach (var thing in things)
        {
            var isMoney = Server.Tables.constData.mailMoneyItems.Contains(thing.No);
            var no = isMoney ? 0 : thing.No;
            // Money items count as gold, at their number times generalValue1: three worth 100 each
            // would add 300 under key 0. Opening such a letter therefore does not change the
            // totals.
            sums[no] = sums.GetValueOrDefault(no) + thing.Count * (isMoney ? Server.Tables.itemData.Find(thing.No)!.generalValue1 : 1L);
        }
        return sums;
    }
}
