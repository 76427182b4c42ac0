using GELM;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

/// <summary>A player has furniture made in the house, chooses who may visit, and moves into a larger house.</summary>
public sealed class KeeperJourneyTests : FieldJourney
{
    const int Cabin = 1, Home = 30101, Cottage = 30105, Wool = 4010021, Dewdrop = 4010011, Ram = 330071;

    Character Owner => OnServer!.Character;

    [Fact]
    public void HomeOwnerCanCraftFurnitureSelectGuestsAndMove()
    {
        EnterField();
        Owner.MyRoom = new() { Type = Cabin, Types = [Cabin] };
        Owner.Money = 10_000;
        OnServer!.Bag.Add(Server.Tables.itemData.Find(Wool)!, 6);
        OnServer.Bag.Add(Server.Tables.itemData.Find(Dewdrop)!, 3);
        var friend = Befriend("Suli");
        var other = Befriend("Bram");
        Visit("Hazel");
        Choose<Button>("Visit my home");
        AnswerYes();
        Until(() => Net.channelFieldNo == Home && IsPlaying, "home", seconds: 60);
        Visit("Bobbin", hasMenu: false);

        Choose<Button>(GetStringTable(MyRoomUI114));
        Choose<TextToggleBar>("Small things");
        Choose<TextToggleBar>("Woollen ram");
        Choose<Button>(GetStringTable(MyRoomUI33));
        AnswerYes();
        Until(() => Owner.MyRoom.Crafts.Count == 1, "the work", seconds: 5);
        Assert.Equal(1, OnServer.Bag.Free(Wool).Sum(pile => pile.Count));
        Leave();

        Choose<Button>(GetStringTable(MyRoomUI3));
        Choose<PlayerListCellView>("Suli");
        Choose<PlayerListCellView>("Bram");
        // One of the two selected guests ends the friendship before the guest list is saved.
        Owner.Friends.Remove(other.No);
        Choose<Button>(GetStringTable(MyRoomUI134));
        Until(() => Owner.MyRoom.Guests.Count == 1, "a guest", seconds: 5);
        Assert.Equal(GAMEAPIRESULT_OK, Check(friend));
        Assert.Equal(GAMEAPIRESULT_MYROOM_FRIEND_EMPTY, Check(other));
        Leave();

        // Finishes the piece of furniture at once. The player collects it from the housekeeper, and then finds it in the storeroom.
        Owner.MyRoom.Crafts[0].End = Server.Now;
        Leave();
        Visit("Bobbin", hasMenu: false);
        Choose<Button>(GetStringTable(MyRoomUI133));
        Until(() => Messages.Contains(GetStringTable(MyRoomUI38, "Woollen ram")), "the ram", seconds: 5);
        Settle();
        Choose<Button>(GetStringTable(MyRoomUI6));
        Choose<MyRoomGarageToggleBar>("Woollen ram");
        Leave();

        Choose<Button>(GetStringTable(MyRoomUI54));
        ChooseCottage();
        AnswerYes();
        Until(() => Owner.MyRoom.Types.Count == 2, "another home", seconds: 5);
        ChooseCottage();
        AnswerYes();
        Until(() => Net.channelFieldNo == Cottage && IsPlaying, "the other home", seconds: 60);
        Assert.Contains(Server.Items.In((int)InventoryType.MYROOM_FURNITURE, Owner), item => item.No == Ram);
        Until(() => Scenes.FindComponents<GuildRoomEdit.FurnitureObject>().Count() > 20, "its furniture", seconds: 10);
        Visit("Bobbin", hasMenu: false);
    }

    void ChooseCottage()
    {
        Until(() => Scenes.FindComponents<MyRoomGarageToggleBar>().Count == 5, "all homes", seconds: 5);
        Settle();
        Click(Scenes.FindComponents<MyRoomGarageToggleBar>()[2]);
    }

    ServerApiResult Check(Guest guest) => guest.Ask<MyRoomCheckEnterResponsePacket>(new MyRoomCheckEnterRequestPacket(Owner.No)).result;

    Guest Befriend(string name)
    {
        var friend = Invite(name, inTown: true);
        Owner.Friends.Add(friend.No);
        Server.Characters.Find(friend.No)!.Friends.Add(Owner.No);
        return friend;
    }
}
