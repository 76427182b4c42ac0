using System.Collections;
using static ServerApiResult;

/// <summary>
/// For developers: tries out what can be asked about homes, with whatever the own one holds right now. It is put on an object of a
/// scene, whose controls start the tasks; the log says how the server has answered. A task without anything to ask for asks nothing.
/// </summary>
public sealed class MyRoomApiDebug : Component
{
    static int Self => PlayerController.inst.playerNo;

    public static void GotoMyRoom(int chara_no) => CommonApi.MapChangeCharactorRoom(chara_no);
    public static void GotoEditRoom() => CommonApi.MapChangeCharactorEditRoom();

    public IEnumerator ShowMyRoomBaseInfo() => Show(dst => CommonApi.GetMyRoomBaseInfo((result, _) => dst(result), Self));
    public IEnumerator ShowSelectableMyRoomTypes() => Show(dst => CommonApi.GetSelectableMyRoomTypes((result, _) => dst(result)));
    public IEnumerator ShowFriendInfo() => Show(dst => CommonApi.GetMyRoomFriendInfo((result, _) => dst(result)));
    public IEnumerator ShowEnableRooms() => Show(dst => CommonApi.GetMyRoomEnableRooms((result, _) => dst(result)));
    public IEnumerator ShowMyRoomLayoutInfo() => Show(dst => CommonApi.GetMyRoomLayoutInfos((result, _) => dst(result), Self));
    public IEnumerator ShowMyRoomGarage() => Show(dst => CommonApi.GetMyRoomGarage(_ => dst(GAMEAPIRESULT_OK)));
    public IEnumerator ShowDeliveryInfo() => Show(dst => CommonApi.GetMyRoomDeliveryInfo(reply => dst(reply.result)));
    public IEnumerator ShowCreateInfo() => Show(dst => CommonApi.GetMyRoomCreateInfo(reply => dst(reply.result)));
    public IEnumerator FinishLayoutChange() => Show(CommonApi.FinishMyRoomLayoutChange);
    public IEnumerator PurchaseMyRoomItemTest() => Show(dst => CommonApi.PurchaseMyRoomItem(reply => dst(reply.result), product_id: 1, item_count: 1));
    public IEnumerator DeliveryItemTest() => Show(dst => CommonApi.MyRoomDeliveryItem(dst, recipe_id: 1, [new(unique_item_id: 1)]));
    public IEnumerator StartCreate() => Show(dst => CommonApi.CreateStartMyRoomRecipe(dst, recipe_id: 1, slot_id: 0));
    public IEnumerator ReceiveCreate() => Show(dst => CommonApi.AcceptMyRoomRecipe(dst, slot_id: 0));

    /// <summary>Opens the first room, or the one after the current in the table.</summary>
    public IEnumerator OpenMyRoom()
    {
        var (result, type) = (GAMEAPIRESULT_FAIL, 0);
        yield return CommonApi.GetMyRoomBaseInfo((answer, room) => (result, type) = (answer, room.myroom_type), Self);
        var tables = GlobalResources.instance;
        var wanted = result switch
        {
            GAMEAPIRESULT_MYROOM_HAS_NOT_BEEN_OPENED => tables.constData.GetValue("MyRoomDefaultType", 0),
            GAMEAPIRESULT_OK => tables.myRoomTypeData.values.SkipWhile(row => row.myroom_type_id != type).Skip(1).FirstOrDefault()?.myroom_type_id,
            _ => null,
        };
        if (wanted is { } next)
            yield return Show(dst => CommonApi.OpenMyRoom(dst, next));
    }

    /// <summary>Moves into the next of the own rooms, and from the last into the first.</summary>
    public IEnumerator ChangeMyRoomType()
    {
        var (type, types) = (0, Array.Empty<int>());
        yield return CommonApi.GetMyRoomBaseInfo((_, room) => type = room.myroom_type, Self);
        yield return CommonApi.GetSelectableMyRoomTypes((_, found) => types = found);
        if (Array.IndexOf(types, type) is >= 0 and var index)
            yield return Show(dst => CommonApi.ChangeMyRoomType(dst, types[(index + 1) % types.Length]));
    }

    public IEnumerator ChangeOpenStatus()
    {
        MyRoomBaseInfo? room = null;
        yield return CommonApi.GetMyRoomBaseInfo((result, info) => room = result == GAMEAPIRESULT_OK ? info : null, Self);
        if (room is not null)
            yield return Show(dst => CommonApi.ChangeMyRoomFriendOpen(dst, !room.friend_enter_room_flg));
    }

    public IEnumerator AddFriend() => WithFriend(_ => true, CommonApi.AddMyRoomFriend);
    public IEnumerator RemoveFriend() => WithFriend(_ => true, CommonApi.RemoveMyRoomFriend);

    /// <summary>Knocks at the door of the first friend who may come in, or who may not.</summary>
    public IEnumerator ShowCheckEnter(bool isEnter) => WithFriend(friend => friend.enable == isEnter, CommonApi.CheckMyRoomEnter);

    /// <summary>Puts the first piece away, sets the first one up, or leaves the first one where it is.</summary>
    public IEnumerator ChangeMyRoomLayout(LayoutChange changeType)
    {
        MyRoomLayoutInfo? piece = null;
        if (changeType == LayoutChange.Place)
            yield return CommonApi.GetMyRoomGarage(reply => piece = reply.BagItems!.Select(item => new MyRoomLayoutInfo { item_unique_id = item.itemUniqueNo, item_no = item.itemNo }).FirstOrDefault());
        else
            yield return CommonApi.GetMyRoomLayoutInfos((_, pieces) => piece = pieces.FirstOrDefault(), Self);
        if (piece is { item_unique_id: > 0 } found)
            yield return Show(dst => CommonApi.ChangeMyRoomLayout(dst, changeType, found));
    }

    public IEnumerator SellMyRoomItemTest()
    {
        var uid = 0L;
        yield return CommonApi.GetMyRoomGarage(reply => uid = reply.BagItems!.FirstOrDefault().itemUniqueNo);
        if (uid > 0)
            yield return Show(dst => CommonApi.SellMyRoomItem(reply => dst(reply.result), uid));
    }

    static IEnumerator WithFriend(Func<MyRoomFriendInfo, bool> isWanted, Func<Action<ServerApiResult>, int, TaskHandle> ask)
    {
        MyRoomFriendInfo[] friends = [];
        yield return CommonApi.GetMyRoomFriendInfo((_, found) => friends = [.. found.Where(isWanted)]);
        if (friends.Length > 0)
            yield return Show(dst => ask(dst, friends[0].characterNo));
    }

    static IEnumerator Show(Func<Action<ServerApiResult>, TaskHandle> ask, [System.Runtime.CompilerServices.CallerMemberName] string task = "")
    {
        var result = GAMEAPIRESULT_FAIL;
        yield return ask(answer => result = answer);
        Log.Info("room", $"{task}: {result}");
    }
}
