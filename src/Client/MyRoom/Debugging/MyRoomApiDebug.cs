/*
 * Runs the house requests of CommonApi as coroutines and logs the server's answers. Simple
 * requests go through Wait, which turns a request handle into a coroutine. The others first ask
 * the server for a house, friend or piece of furniture, keep it in a local variable that the
 * callback fills, and send the real request only if something suitable was found. They act on the
 * logged-in player's own data, so purchases, sales and changes are real requests to the server.
 */
using System.Collections;
using static CommonApi;
using static ServerApiResult;

/// <summary>
/// Development tool that sends every request about players' houses. To use it, add it to any object and start its coroutines. Each of them
/// uses the first suitable data that it finds.
/// </summary>
public sealed class MyRoomApiDebug : Component
{
    /// <summary>
    /// Serves as product ID, recipe ID and delivered item alike.
    /// </summary>
    const int First = 1;

    /// <summary>
    /// Read anew at each use; the player controller must exist by then.
    /// </summary>
    static int Own => PlayerController.inst.playerNo;

    /// <summary>
    /// Calls back once the exchange is over. If no answer was stored, the callback gets
    /// GAMEAPIRESULT_FAIL and null.
    /// </summary>
    public IEnumerator GetMyRoomBaseInfo(Action<ServerApiResult, MyRoomBaseInfo> callback)
    {
        var result = GAMEAPIRESULT_FAIL;
        var info = default(MyRoomBaseInfo);
        // The class name is needed, because the bare name would mean this class's own method.
        yield return CommonApi.GetMyRoomBaseInfo((answer, found) => (result, info) = (answer, found), Own);
        callback(result, info!);
    }

    /// <summary>Buys the player's first house, or the next larger one if the player already has a house.</summary>
    public IEnumerator OpenMyRoom()
    {
        var result = GAMEAPIRESULT_FAIL;
        var type = 0;
        // The house can be null when the request fails, for example when none has been opened yet;
        // the type is then 0.
        yield return GetMyRoomBaseInfo((answer, info) => (result, type) = (answer, info?.myroom_type ?? 0));
        if (result == GAMEAPIRESULT_MYROOM_HAS_NOT_BEEN_OPENED)
            yield return CommonApi.OpenMyRoom(Tell, GlobalResources.instance.constData.myRoomDefaultType);
        else if (result == GAMEAPIRESULT_OK && Next([.. GlobalResources.instance.myRoomTypeData.values.Select(room => room.myroom_type_id)], type) is { } next)
            yield return CommonApi.OpenMyRoom(Tell, next);
    }

    /// <summary>Moves to the next type of house that the player owns. After the last type it continues with the first one.</summary>
    public IEnumerator ChangeMyRoomType()
    {
        var type = 0;
        var types = Array.Empty<int>();
        yield return GetMyRoomBaseInfo((result, info) => type = result == GAMEAPIRESULT_OK ? info.myroom_type : 0);
        yield return GetSelectableMyRoomTypes((result, found) => types = result == GAMEAPIRESULT_OK ? found : []);
        // Covers failed requests too: they leave the type 0 or the list empty. Past this check,
        // Next gives null only for the last type, so with types 1, 2 and 3, type 3 leads back to
        // 1.
        if (types.Contains(type))
            yield return CommonApi.ChangeMyRoomType(Tell, Next(types, type) ?? types[0]);
    }

    public IEnumerator ChangeOpenStatus()
    {
        // Null means that the setting is unknown; nothing is sent then, as there is no value to
        // invert.
        var isOpen = (bool?)null;
        yield return GetMyRoomBaseInfo((result, info) => isOpen = result == GAMEAPIRESULT_OK ? info.friend_enter_room_flg : null);
        if (isOpen is { } now)
            yield return ChangeMyRoomFriendOpen(Tell, !now);
    }

    public IEnumerator AddFriend() => WithFriend(_ => true, friend => AddMyRoomFriend(Tell, friend));
    public IEnumerator RemoveFriend() => WithFriend(_ => true, friend => RemoveMyRoomFriend(Tell, friend));
    /// <summary>
    /// Picks the first friend whose enable flag equals isEnter, so that both an allowed and a
    /// refused visit can be tried.
    /// </summary>
    public IEnumerator ShowCheckEnter(bool isEnter) => WithFriend(friend => friend.enable == isEnter, friend => CheckMyRoomEnter(Tell, friend));

    /// <summary>
    /// A piece to be placed comes from the storeroom; for other changes it comes from the player's
    /// current layout. If there is none, no change is sent.
    /// </summary>
    public IEnumerator ChangeMyRoomLayout(LayoutChange changeType)
    {
        MyRoomLayoutInfo? piece = null;
        if (changeType == LayoutChange.Place)
            yield return GetMyRoomGarage(reply => piece = reply.BagItems is [var item, ..] ? new() { item_unique_id = item.itemUniqueNo, item_no = item.itemNo } : null);
        else
            yield return GetMyRoomLayoutInfos((_, infos) => piece = infos is [var info, ..] ? info : null, Own);
        if (piece is { } found)
            yield return CommonApi.ChangeMyRoomLayout(Tell, changeType, found);
    }

    public IEnumerator FinishLayoutChange() => Wait(FinishMyRoomLayoutChange(Tell));
    public IEnumerator PurchaseMyRoomItemTest() => Wait(PurchaseMyRoomItem(reply => Tell(reply.result), First, 1));

    /// <summary>
    /// Sells the first piece in the storeroom. A unique number of 0 means that there is none, and
    /// nothing is sent.
    /// </summary>
    public IEnumerator SellMyRoomItemTest()
    {
        var uid = 0L;
        yield return GetMyRoomGarage(reply => uid = reply.BagItems is [var item, ..] ? item.itemUniqueNo : 0);
        if (uid > 0)
            yield return SellMyRoomItem(reply => Tell(reply.result), uid);
    }

    public IEnumerator DeliveryItemTest() => Wait(MyRoomDeliveryItem(Tell, First, [new(First)]));
    /// <summary>
    /// Uses slot 0, the same slot that ReceiveCreate collects from.
    /// </summary>
    public IEnumerator StartCreate() => Wait(CreateStartMyRoomRecipe(Tell, First, 0));
    public IEnumerator ReceiveCreate() => Wait(AcceptMyRoomRecipe(Tell, 0));

    /// <summary>
    /// Needs no Wait, because the method of this class is already a coroutine.
    /// </summary>
    public IEnumerator ShowMyRoomBaseInfo() => GetMyRoomBaseInfo((result, _) => Tell(result));
    public IEnumerator ShowSelectableMyRoomTypes() => Wait(GetSelectableMyRoomTypes((result, _) => Tell(result)));
    public IEnumerator ShowFriendInfo() => Wait(GetMyRoomFriendInfo((result, _) => Tell(result)));
    public IEnumerator ShowEnableRooms() => Wait(GetMyRoomEnableRooms((result, _) => Tell(result)));
    public IEnumerator ShowMyRoomLayoutInfo() => Wait(GetMyRoomLayoutInfos((result, _) => Tell(result), Own));
    public IEnumerator ShowMyRoomGarage() => Wait(GetMyRoomGarage(_ => Tell(GAMEAPIRESULT_OK)));
    public IEnumerator ShowDeliveryInfo() => Wait(GetMyRoomDeliveryInfo(reply => Tell(reply.result)));
    public IEnumerator ShowCreateInfo() => Wait(GetMyRoomCreateInfo(reply => Tell(reply.result)));

    public static void GotoMyRoom(int chara_no) => MapChangeCharactorRoom(chara_no);
    public static void GotoEditRoom(int chara_no) => MapChangeCharactorEditRoom();

    /// <summary>
    /// Asks for the friend list, then calls ask with the number of the first friend that matches.
    /// If the list request fails, the number is 0 and ask is not called.
    /// </summary>
    IEnumerator WithFriend(Func<MyRoomFriendInfo, bool> match, Func<int, TaskHandle> ask)
    {
        var friend = 0;
        yield return GetMyRoomFriendInfo((result, infos) => friend = result == GAMEAPIRESULT_OK ? infos.FirstOrDefault(match).characterNo : 0);
        if (friend > 0)
            yield return ask(friend);
    }

    /// <summary>
    /// Lets one-line methods return a coroutine. Their request is made as soon as the method is
    /// called, since the argument is evaluated before this body runs; the coroutine only waits for
    /// it.
    /// </summary>
    static IEnumerator Wait(TaskHandle exchange)
    {
        yield return exchange;
    }

    /// <summary>
    /// Gives the entry after type in array order, or null if type is last or absent. For 1, 2 and
    /// 5, type 2 gives 5, while 5 and 9 give null.
    /// </summary>
    static int? Next(int[] types, int type) => Array.IndexOf(types, type) is >= 0 and var at && at + 1 < types.Length ? types[at + 1] : null;

    /// <summary>
    /// Has the shape of the result callbacks, so it can be passed to the requests directly.
    /// </summary>
    static void Tell(ServerApiResult result) => Log.Info("room", $"The server answers {result}.");
}
