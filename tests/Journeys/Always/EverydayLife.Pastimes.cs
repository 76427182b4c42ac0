/*
 * Lets the simulated player trade, play, chat, furnish and change settings, with Pastimes pairing
 * each errand with its name. An errand typically raises the level, hands out what is needed, calls
 * an NPC, works through the windows and waits until a message or a changed value shows the result.
 * Mark and Enter operate item lists and input fields, and LookForChatRooms opens the page for both
 * chat errands. Offers, rooms and rugs can remain from an earlier run, so several errands look at
 * the present state first and take a different path.
 */
using ChatRoom;
using Config;
using GELM;

// Tasks of the simulated player (errands) that are done for fun, and tasks with coins.
public sealed partial class EverydayLife
{
    (string name, Action run)[] Pastimes =>
    [
        ("offers tea on the market", OfferTea),
        ("buys on the market", BuyFromFriend),
        ("turns Twist's globe", TurnGlobe),
        ("feeds a pet", FeedPet),
        ("sees Linnet", SeeLinnet),
        ("opens a chat room", OpenChatRoom),
        ("comes into a friend's chat room", JoinChatRoom),
        ("lays out a rug at home", LayOutRug),
        ("buys furniture", BuyFurniture),
        ("reads the long slate", ReadSlate),
        ("reads Tombola's board", ReadBoard),
        ("takes another voice", ChangeVoice),
        ("sends Nod down", SendNod),
        ("gives things to Rummage", GiveToRummage),
    ];

    /// <summary>Offers tea on the player market, or withdraws an offer that nobody has bought.</summary>
    void OfferTea()
    {
        // Math.Max keeps a higher level from being lowered: a character of level 3 is raised to
        // 16, while one of level 40 stays at 40.
        GrowTo(Math.Max(Mine.Level, 16));
        Give(Tea, 5);
        Call("Barter");
        var told = Messages.Count;
        // Asks the server, not the window, whether an offer is still open. So a run that offers
        // tea is followed by one that takes it back, unless the offer has ended in between.
        if (Server.Items.In((int)InventoryType.AUCTION, Mine).Count > 0)
        {
            Choose<Button>("Take back an offer");
            var own = Window<ProductsUnRegistContentView>();
            Mark(own.itemList, "");
            Click(own.priceView.buyButton);
        }
        else
        {
            Choose<Button>("Offer something");
            var page = Window<ProductsRegistContentView>();
            Mark(page.itemList, "Dew tea");
            Enter(page.priceValueInput, "20");
            Click(page.registButton);
        }
        AnswerYes();
        Until(() => Messages.Count > told, "an answer", seconds: 10);
        Leave();
        Leave();
    }

    void BuyFromFriend()
    {
        GrowTo(Math.Max(Mine.Level, 16));
        Server.Get<Purse>().Give(Mine, 100);
        Call("Barter");
        var friend = Meet();
        var other = Server.World.Find(friend.No)!;
        // The friend gets the player's level, which is at least 16 by now, before he makes his
        // offer.
        other.Character.Level = Mine.Level;
        // Ends the friend's earlier offers, so that old ones do not pile up in the list with each
        // run.
        Server.Get<Market>().EndAllOf(other.Character);
        // Get puts the tea into the friend's bag and returns its number for the request. The offer
        // is made before the page is opened, so that the list can contain it.
        friend.Ask<UserMarketRegistProductsResponse>(new UserMarketRegistProductsRequest { itemUid = Get(other, item => item.itemNo == Tea), amount = 1, price = 10, password = "" });
        Choose<Button>("Buy");
        var page = Window<ProductsBuyContentView>();
        var told = Messages.Count;
        Mark(page.itemList, "Dew tea");
        Click(page.priceView.buyButton);
        AnswerYes();
        Until(() => Messages.Count > told, "the tea", seconds: 10);
        Leave();
        Leave();
    }

    /// <summary>
    /// Clicks the first item whose name contains the given text. The list must already be open; the
    /// method waits until it has items, then scrolls from the present position towards the end.
    /// </summary>
    void Mark(ItemList list, string name)
    {
        Until(() => list.displayItemUniqueNoCount > 0, name, seconds: 10);
        Settle();
        bool IsMeant(KeyValuePair<int, ItemCell> cell) => cell.Value.Data!.name.Contains(name);
        // Scrolls down until the item is visible, because the bag may be full.
        while (!list.dispAreaCellDic.Any(IsMeant) && list.scrollRect.VerticalNormalizedPosition > 0)
        {
            // Only cells in the displayed area are searched, so the view moves a tenth at a time
            // and settles before the next look. Position 0 is the bottom, where the search stops.
            list.scrollRect.VerticalNormalizedPosition -= 0.1f;
            Settle();
        }
        // The lowest key wins if several cells match. If none does, even at the bottom, First
        // throws and the errand fails here.
        Click(list.dispAreaCellDic.OrderBy(cell => cell.Key).First(IsMeant).Value);
        Settle();
    }

    void Enter(InputField field, string text)
    {
        field.Text = text;
        // Raises the event by hand, so that what listens for the end of typing also learns of the
        // text.
        field.OnEndEdit.Raise(text);
        Step();
    }

    void TurnGlobe()
    {
        GrowTo(Math.Max(Mine.Level, 27));
        Give(6035001, 5);
        Call("Twist");
        Window<BoxGameGachaContentView>();
        Choose<Button>("Draw 1 x");
        AnswerYes();
        Click(Window<BoxGameGachaResultContentView>().button);
        Leave();
    }

    void FeedPet()
    {
        TakePet();
        Give(Biscuit, 5);
        PetBoxWindowController.Create(null, null);
        // Taken just before the click, so that a message after it can be told from older ones.
        var told = Messages.Count;
        Click(Window<PetBoxWindowController>().frameWindow.Object.FindDeep("genericButton1")!.Get<Button>()!);
        Pass(1);
        // Stops if the game says that the pet is fully trained and eats nothing more.
        if (Messages.Count > told)
            return;
        var meal = Window<PetUpgradeWindowController>();
        Click(meal.leftList.dispAreaCellDic.Values.First());
        Choose<Button>("Add");
        Click(meal.frameWindow.Object.FindDeep("upgradeButton")!.Get<Button>()!);
        AnswerYes();
        // The meal counts as finished when its window has gone, not when a message comes.
        Until(() => Scenes.FindComponent<PetUpgradeWindowController>() is null, "the end of the meal", seconds: 20);
        Leave();
    }

    void SeeLinnet()
    {
        BeOneself();
        Call("Linnet");
        Settle();
        // The choice of a first pet is not always offered. Without it the errand goes straight on
        // to pressing whatever is there. Bars without data hold no pet and are left out.
        if (Scenes.FindComponent<PetFirstSelectController>() is not null)
        {
            Click(Pick(Scenes.FindComponents<PetFirstSelectBar>().FindAll(bar => bar.data is not null)));
            AnswerYes();
            Pass(2);
        }
        PressAnything(6);
        Leave();
    }

    /// <summary>Opens a chat room and writes a message there. Later calls use the room that is already open.</summary>
    void OpenChatRoom()
    {
        LookForChatRooms();
        if (ChatRoomManager.Instance.IsAcceptRoom)
        {
            PressAnything(6);
            return;
        }
        Choose<Button>("Open a room");
        Click(Window<ChatRoomCreateContentView>().execButton);
        AnswerYes();
        Until(() => ChatRoomManager.Instance.IsRoomLeader && IsFree, "a room", seconds: 10);
    }

    void LookForChatRooms()
    {
        GrowTo(Math.Max(Mine.Level, 5));
        GoTo(Town);
        MenuIconExec.IconClickAction(MenuIconDatas.IconKind.ChatRoom, forceExec: false);
        Until(() => Scenes.FindComponent<ChatRoomPageController>() is not null, "the rooms", seconds: 10);
    }

    void JoinChatRoom()
    {
        LookForChatRooms();
        var friend = Meet();
        // A player who is already in a room must leave it first. The page is then opened again,
        // because the wait ends only when the player is free.
        if (ChatRoomManager.Instance.IsAcceptRoom)
        {
            Click(Window<ChatRoomMemberContentView>().execButton);
            AnswerYes();
            Until(() => !ChatRoomManager.Instance.IsAcceptRoom && IsFree, "the way out of a room", seconds: 10);
            LookForChatRooms();
        }
        Server.Characters.Find(friend.No)!.Level = Mine.Level;
        // The room must exist before the list is updated, or the search would not find it.
        friend.Ask<ChatGroupCreateResponsePacket>(new ChatGroupCreateRequest("Kites", "", 1, 1, 10));
        Click(Window<ChatRoomSearchContentView>().updateButton);
        // Filled inside the condition below, so that the cell which ended the wait is the one
        // clicked. The room is recognised by the friend's name among its texts, not by its title.
        ChatRoomCellView? room = null;
        Until(() => (room = Scenes.FindComponents<ChatRoomCellView>().Find(cell =>
            cell.Object.GetAllBelow<Text>().Exists(text => text.Value == Server.Characters.Find(friend.No)!.Name))) is not null, "the friend's room", seconds: 10);
        Settle();
        Click(room!.button);
        Window<ChatRoomRecruitDetailContentView>();
        Pass(1);
        Choose<Button>("Come in");
        Until(() => ChatRoomManager.Instance.IsAcceptRoom && IsFree, "the room", seconds: 10);
    }

    void LayOutRug()
    {
        const int rug = 310011;
        GoHome();
        // Adds one rug on each run, so that there is one to lay out whatever earlier runs have
        // used.
        LocalServer.Bag.Add(Server, Mine, InventoryType.MYROOM_FURNITURE, Tables.itemData.Find(rug)!, 1);
        Call("Bobbin");
        Choose<Button>("Furnish");
        AnswerYes();
        Until(() => Net.channelFieldNo == Home + 1 && IsPlaying, "the place where he furnishes");
        OpenMenu();
        Choose<RoomEditCategoryBar>("Floor");
        Settle();
        // Depends on the floor category chosen above, because Lies counts only bars that are
        // active. A rug that lies there is put away, otherwise one is set down, and both ways end
        // in publishing.
        if (Lies())
        {
            Choose<RoomEditItemBar>(Name(rug));
            Choose<Button>("Put away");
            AnswerYes();
            Until(() => !Lies(), "an empty floor", seconds: 10);
        }
        else
            SetDown(rug, () => Choose<Button>("OK"));
        Leave();
        Choose<FrameCategoryViewAbstract>("Publish");
        Choose<Button>("Publish");
        AnswerYes();
        Until(() => Net.channelFieldNo == Home && IsPlaying, "the furnished home");

        // Checks that the bar is active as well, because a hidden bar with the same name may still
        // exist.
        static bool Lies() => Scenes.FindComponents<RoomEditItemBar>().Exists(bar => bar.Object.ActiveInHierarchy && bar.Object.GetAllBelow<Text>().Exists(text => text.Value == Name(rug)));
    }

    void BuyFurniture()
    {
        const int dearest = 260_000;
        GoHome();
        Mine.Money += dearest;
        Me.ShowStatus();
        Call("Bobbin");
        Choose<Button>("Buy furniture");
        // Read after the gift, so that a lower amount proves the purchase. Starting from 0, the
        // player holds 260,000 and a price of 500 leaves 259,500; compared with the 0 from before
        // the gift, the wait would never end well.
        var money = Mine.Money;
        Until(() => Scenes.FindComponents<TextSubtitleToggleBar>().Exists(UIUtil.IsVisible), "the furniture", seconds: 10);
        Settle();
        Choose<TextSubtitleToggleBar>(Pick(Scenes.FindComponents<TextSubtitleToggleBar>().FindAll(UIUtil.IsVisible)).Object.GetBelow<Text>()!.Value);
        Choose<Button>("Buy");
        AnswerYes();
        Until(() => Mine.Money < money, "a piece of furniture", seconds: 10);
        Leave();
        Leave();
    }

    void ReadSlate()
    {
        GoTo(Town);
        Look(MainMenuExec.UIManagerKind.RANKING);
        PressAnything(8);
        Leave();
    }

    void ReadBoard()
    {
        GrowTo(Math.Max(Mine.Level, 10));
        Call("Tombola");
        Choose<FrameCategoryView>("Board");
        Click(Window<TotalPointRankingBoardContentView>().nearButton);
        Pass(2);
        Leave();
    }

    void ChangeVoice()
    {
        Look(MainMenuExec.UIManagerKind.CONFIG);
        // Waits until the settings exist, are not busy and have at least one category, since the
        // next step chooses one.
        Until(() => Scenes.FindComponent<ConfigEditManager>() is { isBusy: false, windowMain.categoryInfoList.Count: > 0 }, "the settings", seconds: 10);
        Choose<FrameCategoryViewAbstract>("Sound");
        Window<ConfigWindowContentView>().scrollRect.VerticalNormalizedPosition = 0.3f;
        Settle();
        var before = SceneManager.inst.charaUniqueConfig.voicePackId;
        // The button bears the name of the present voice, so it is looked up by that. The same
        // number later shows whether the voice has changed.
        Choose<Button>(Morvik.Voice.VoiceDataObject.GetVoicePackName(before));
        var page = Window<VoiceSelectContentView>();
        // Leaves out the voice that is already on, because choosing it again would not change the
        // number and the wait below would run out.
        Click(Pick(page.voicePackListController.Object.GetAllBelow<TextToggleBar>().FindAll(voice => UIUtil.IsVisible(voice) && !voice.toggle.IsOn)).toggle);
        Click(page.DecidedButton);
        Until(() => SceneManager.inst.charaUniqueConfig.voicePackId != before, "another voice", seconds: 10);
        Leave();
        Leave();
    }

    void SendNod()
    {
        BeReady();
        Call("Nod");
        Until(() => Scenes.FindComponent<LeavingDungeonCell>() is not null, "where he goes", seconds: 10);
        PressAnything(5);
        Leave();
    }

    void GiveToRummage()
    {
        GrowTo(Math.Max(Mine.Level, 19));
        Give(3020061, 1);
        Call("Rummage");
        Choose<Button>("Give things for points");
        var page = Window<ItemSellContentView>();
        // Read before the sale, so that a higher number afterwards shows that the coat was taken
        // and paid for.
        var points = Mine.Points;
        Mark(page.left.itemList, "Skipper's coat");
        Choose<Button>("Choose");
        Settle();
        // The shop asks for confirmation before it buys an item that was improved.
        Press("Yes");
        Click(page.buyButton);
        AnswerYes();
        Until(() => Mine.Points > points, "points", seconds: 10);
        Leave();
        Leave();
    }
}
