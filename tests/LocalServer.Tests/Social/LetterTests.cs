using static ServerApiResult;

namespace LocalServer;

public sealed class LetterTests : TownTest, IDisposable
{
    readonly int _rowanNo, _suliNo;
    Peer _suli;

    public LetterTests()
    {
        _suli = Peer.SignedIn(running);
        _rowanNo = Player.Character.No;
        _suliNo = _suli.Create("Suli");
        _suli.Enter(_suliNo, channel: 1);
        running.EmptyBag(Server.World.Find(_suliNo)!);
    }

    void IDisposable.Dispose()
    {
        _suli.Dispose();
        Dispose();
    }

    [Fact]
    public void MailedItemReachesOfflinePlayerAndSenderSeesCollection()
    {
        var tea = Put(_rowanNo, Tea, 5);
        _suli.Ask<MobfieldOutResponse>(new MobfieldOutRequest());
        _suli.Dispose();
        Assert.Equal(GAMEAPIRESULT_OK, Post(tea, 3));
        Assert.Equal(2, CountOf(_rowanNo, Tea));
        Assert.Equal(0, CountOf(_suliNo, Tea));
        Assert.Equal((Tea, 3), Left(Sent()));

        // The attachment is still there after a crash of the server.
        Crash();
        _suli = Again(_suli);
        var letter = Assert.Single(Received());
        Assert.Equal(("Rowan", "Tea", "For you", false), (letter.player_name, letter.title, letter.messsage, letter.is_already_read));
        Assert.NotEqual(GAMEAPIRESULT_OK, _suli.Ask<MailDeleteResponse>(new MailDeleteRequest { group = MailGroup.Friend, id = letter.mail_no }).result);
        Assert.Equal(GAMEAPIRESULT_OK, TakeOut(letter));
        Assert.Equal(3, CountOf(_suliNo, Tea));
        Assert.NotEqual(GAMEAPIRESULT_OK, TakeOut(letter));
        Assert.Equal(3, CountOf(_suliNo, Tea));
        Assert.Equal((Tea, 0), (Sent().src_append_item_no, Sent().appended_item_count));

        // Sender and receiver each delete only their own copy of the letter.
        Assert.Equal(GAMEAPIRESULT_OK, _suli.Ask<MailDeleteResponse>(new MailDeleteRequest { group = MailGroup.Friend, id = letter.mail_no }).result);
        Assert.Empty(Received());
        Assert.Equal("Suli", Sent().player_name);
    }

    [Fact]
    public void ItemOfLimitedDurationKeepsItsEndInMailOfFriend()
    {
        const int crown = 5110031;
        var item = Server.Items.Find(Player.Character, Give(crown, 1))!;
        Assert.Equal(GAMEAPIRESULT_OK, Post(item, 1));
        running.Now += TimeSpan.FromMinutes(30);
        Assert.Equal(GAMEAPIRESULT_OK, TakeOut(Assert.Single(Received())));
        Assert.Equal(item.GotAt, BagOf(_suliNo).Single(thing => thing.No == crown).GotAt);
    }

    [Fact]
    public void OnlyLatestCopiesOfSentMailAreKept()
    {
        Post(null, 0);
        for (var n = 0; n < 130; n++)
            Server.Database.Run("INSERT INTO letters (kind, sender, receiver, is_received, record) SELECT kind, sender, receiver, 0, record FROM letters "
                + "WHERE sender = $1 LIMIT 1", _rowanNo);
        // Worlds of older servers have thousands of copies.
        Crash();
        Assert.Equal(100, Copies());
        Post(null, 0);
        Assert.Equal(100, Copies());
        _suli = Again(_suli);
        Assert.Equal(2, Received().Length);

        // The oldest letter is no copy any more: only Suli has it.
        long Copies() => Server.Database.Find<long>("SELECT COUNT(*) FROM letters WHERE sender = $1", _rowanNo) - 1;
    }

    [Fact]
    public void FullBagKeepsAttachmentInMail()
    {
        var blade = Put(_rowanNo, Blade, 1);
        blade.Level = 7;
        blade.Exp = 12;
        blade.LiftedFor = _rowanNo;
        Server.Items.Save(blade);
        Assert.Equal(GAMEAPIRESULT_OK, Post(blade, 1));
        _suli.Wait<CommandPacket>(news => news.all_args.StartsWith("notify_mail_recieve"));

        var filler = new List<Item>();
        while (BagOf(_suliNo).Count < Bag.Capacity)
            filler.Add(Put(_suliNo, Rune, 1));
        var letter = Assert.Single(Received());
        Assert.Equal(GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW, TakeOut(letter));
        Assert.True(Assert.Single(Received()).isItemUnreceived);
        filler[0].Count = 0;
        Server.Items.Save(filler[0]);
        Assert.Equal(GAMEAPIRESULT_OK, TakeOut(letter));
        var same = BagOf(_suliNo).Single(item => item.Uid == blade.Uid);
        Assert.Equal((7, 12, 0), (same.Level, same.Exp, 
            _suli.Ask<InventoryListResponsePacket>(new InventoryListRequestPacket()).inBag.Single(item => item.itemUniqueNo == blade.Uid).rift_release_character_no));
        // If the item returns to its former owner, this player may still wear it below the required level.
        Assert.Equal(_rowanNo, same.LiftedFor);
    }

    [Fact]
    public void InvalidMailAttachmentStaysWithSender()
    {
        var tea = Put(_rowanNo, Tea, 5);
        var locked = Put(_rowanNo, Blade, 1);
        locked.IsLocked = true;
        Server.Items.Save(locked);
        var foreign = Put(_suliNo, Blade, 1);
        foreach (var (item, count, to) in new[] { (tea, 6, _suliNo), (tea, -1, _suliNo), (tea, 0, _suliNo), (tea, 1, 999), (tea, 1, _rowanNo),
            (locked, 1, _suliNo), (foreign, 1, _suliNo) })
            Assert.NotEqual(GAMEAPIRESULT_OK, Post(item, count, to));
        _suli.Ask<BlackListChangeResponsePacket>(new BlackListChangeRequest(_rowanNo, true));
        Assert.NotEqual(GAMEAPIRESULT_OK, Post(tea, 1));
        Assert.Empty(Received());
        Assert.Equal(5, CountOf(_rowanNo, Tea));
    }

    [Fact]
    public void FullMailboxRefusesPlayerMailButAcceptsSystemMail()
    {
        var tea = Put(_rowanNo, Tea, 1);
        // Players can send ten letters to somebody who is not their friend. Then they have to wait until the letters have been read.
        for (var n = 0; n < 10; n++)
            Assert.Equal(GAMEAPIRESULT_OK, Post(null, 0));
        Assert.Equal(GAMEAPIRESULT_BAD_TIMING, Post(tea, 1));
        Befriend(_rowanNo, _suliNo);
        for (var n = 10; n < 100; n++)
            Assert.Equal(GAMEAPIRESULT_OK, Post(null, 0));
        _suli.Wait<CommandPacket>(news => news.all_args == "notify_mail_box_full");
        Assert.Equal(GAMEAPIRESULT_TOO_MANY_AMOUNT, Post(tea, 1));
        Assert.Equal(1, CountOf(_rowanNo, Tea));

        var reader = Server.Characters.Find(_suliNo)!;
        Server.Get<Letters>().Send(reader, "Well done", "This did not fit into your bag.", [new() { No = Tea, Count = 3 }], money: 70_500);
        // The title of each letter names the items that are attached.
        var gifts = OfTown(MailGroup.GmPerson).Where(letter => letter.title!.StartsWith("Well done: ")).ToArray();
        Assert.Equal(3, gifts.DistinctBy(gift => gift.title).Count());
        var before = reader.Money;
        reader.Money = reader.MostMoney(Server);
        Assert.Equal([GAMEAPIRESULT_OK, GAMEAPIRESULT_TOO_MANY_MONEY, GAMEAPIRESULT_TOO_MANY_MONEY], TakeAll().Order());
        reader.Money = before;
        Assert.Equal(2, TakeAll().Count(result => result == GAMEAPIRESULT_OK));
        Assert.Equal((before + 70_500, 3), (reader.Money, CountOf(_suliNo, Tea)));
        _suli.Wait<ChrStatResponsePacket>(status => status.inAccountMoney == reader.Money);
        Assert.All(BagOf(_suliNo), item => Assert.NotEqual("Gold", Server.Tables.itemData.Find(item.No)!.jpName));

        // Letters with attachments stay in the list, however many newer ones come.
        for (var n = 0; n < 130; n++)
            Server.Get<Letters>().Send(reader, "Found", "On your way.", [new() { No = Tea, Count = 1 }]);
        Assert.Equal(130, OfTown(MailGroup.GmPerson).Count(letter => letter.title!.StartsWith("Found") && letter.isItemUnreceived));

        ServerApiResult[] TakeAll() => Array.ConvertAll(gifts, gift => TakeOut(gift, MailGroup.GmPerson));
    }

    [Fact]
    public void MailToSeveralPlayersSkipsUnreachableReceivers()
    {
        using var mirel = Peer.SignedIn(running);
        var mirelNo = mirel.Create("Mirel");
        mirel.Enter(mirelNo, channel: 1);
        Befriend(_rowanNo, _suliNo);
        Befriend(_rowanNo, mirelNo);
        for (var n = 0; n < 100; n++)
            Assert.Equal(GAMEAPIRESULT_OK, Post(null, 0));
        Assert.Equal(GAMEAPIRESULT_TOO_MANY_AMOUNT, PostTo(_suliNo));
        Assert.Equal(GAMEAPIRESULT_OK, PostTo(_suliNo, mirelNo));
        Assert.Equal("notify_mail_left_out Suli", Peer.Wait<CommandPacket>(news => news.all_args.StartsWith("notify_mail_left_out")).all_args);
        Assert.Single(mirel.Ask<FriendMailResponsePacket>(new FriendMailRequestPacket { maxCount = 9 }).mailInfos!);

        // The server's answer also names receivers who ended the friendship before the letter was sent.
        mirel.Ask<FriendDelRespons>(new FrinedDelRequest(_rowanNo));
        PostTo(mirelNo);
        Peer.Wait<CommandPacket>(news => news.all_args == "notify_mail_left_out Mirel");

        // The server's answer also names characters that were deleted after the sender had selected them.
        Server.Characters.Delete(Server.Characters.Find(mirelNo)!);
        PostTo(mirelNo);
        Peer.Wait<CommandPacket>(news => news.all_args == "notify_mail_left_out Mirel");

        ServerApiResult PostTo(params int[] friends) => Peer.Ask<FriendMailMultiPostResponsePacket>(
            new FriendMailMultiPostRequestPacket { send_to_character = friends, title = "Tea", message = "Who comes?" }).result;
    }

    [Fact]
    public void SystemMailWithGiftIsSentOnlyOnce()
    {
        Assert.Single(OfTown(MailGroup.GmNotice));
        var gift = Assert.Single(OfTown(MailGroup.GmPerson));
        Assert.True(gift.isItemUnreceived);
        _suli = Again(_suli);
        Assert.Single(OfTown(MailGroup.GmPerson));
    }

    [Fact]
    public void SystemMailUsesLanguageOfReceiver()
    {
        var reader = Server.Characters.Find(_suliNo)!;
        running.Language = "ja";
        reader.Account = Server.Accounts.Find(running.SignIn().id)!.No;
        Server.Get<Letters>().Send(reader, new("Well done", "お見事"), "Suli");
        Assert.Contains(OfTown(MailGroup.GmPerson), letter => (letter.title, letter.messsage, letter.player_name) == ("お見事", "Suli", "低織りの郵便局"));
    }

    [Fact]
    public void MailboxWithTensOfThousandsOfLettersShowsLatestOnesAndThoseWithItems()
    {
        Server.Database.Run("""
            WITH RECURSIVE copies(no) AS (SELECT 1 UNION ALL SELECT no + 1 FROM copies WHERE no < 70000)
            INSERT INTO letters (kind, sender, receiver, record)
                SELECT kind, sender, receiver, json_set(record, '$.ItemCount', 0, '$.IsRead', json('true')) FROM letters, copies WHERE receiver = $1 AND kind = $2
            """, _suliNo, (int)MailGroup.GmPerson);
        Server.Get<Letters>().Send(Server.Characters.Find(_suliNo)!, "Latest", "Suli");
        var reply = _suli.Ask<MailLoadResponse>(new MailLoadRequest(MailGroup.GmPerson));
        Assert.Equal(("Latest", true, true), (reply.infoS![0].title, reply.isRestExist, reply.infoS[^1].isItemUnreceived));
    }

    void Befriend(int one, int other)
    {
        Server.Characters.Find(one)!.Friends.Add(other);
        Server.Characters.Find(other)!.Friends.Add(one);
    }

    Item Put(int owner, int no, int count)
    {
        var item = new Item { Owner = owner, Place = (int)InventoryType.BAG, No = no, Count = count };
        return Server.Items.Add(item);
    }

    List<Item> BagOf(int owner) => Server.Items.In((int)InventoryType.BAG, owner);

    int CountOf(int owner, int no) => BagOf(owner).Where(item => item.No == no).Sum(item => item.Count);

    ServerApiResult Post(Item? item, int count, int? to = null) => Peer.Ask<MailPostResponse>(new MailPostRequest
    {
        group = MailGroup.Friend, tgt_no = to ?? _suliNo, title = "Tea", message = "For you", item_uid = item?.Uid ?? 0, item_count = count,
    }).result;

    ServerApiResult TakeOut(MailInfo letter, MailGroup group = MailGroup.Friend) =>
        _suli.Ask<MailGainItemResponse>(new MailGainItemRequest { group = group, id = letter.mail_no }).result;

    MailInfo[] Received() => _suli.Ask<FriendMailResponsePacket>(new FriendMailRequestPacket { maxCount = 50 }).mailInfos!;

    MailInfo Sent() => Assert.Single(Peer.Ask<FriendSendMailResponsePacket>(new FriendSendMailRequestPacket { maxCount = 50 }).mailInfos!);

    static (int, int) Left(MailInfo letter) => (letter.appended_item_no, letter.appended_item_count);

    MailInfo[] OfTown(MailGroup group) => _suli.Ask<MailLoadResponse>(new MailLoadRequest(group), reply => reply.group == group).infoS!;

    Peer Again(Peer peer)
    {
        peer.Dispose();
        var back = Peer.SignedIn(running, peer.Account);
        back.Enter();
        return back;
    }
}
