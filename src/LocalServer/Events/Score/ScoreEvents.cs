/*
 * Connects the requests of the score event with its rooms and its ScoreBoard. Make checks whether
 * a character may enter a room, Tire takes the stamina for it, and Count turns the outcome into
 * points and prizes. Stamina and refills need no reset: the character stores them with a day and
 * an event ID, and they lapse when these no longer match. Running decides which event counts, by
 * the clock of EventTime.
 */
using static InventoryUseResponsePacket;
using static ServerApiResult;

namespace LocalServer;

/// <summary>Score events: players collect points in special event rooms. Their stamina is enough for a few rooms a day.</summary>
public sealed class ScoreEvents : Feature
{
    /// <summary>
    /// Stamina is counted per day, refills per event.
    /// </summary>
    const int MostStamina = 5, MostRefills = 3;

    readonly ScoreBoard _board;

    public ScoreEvents(Server server) : base(server)
    {
        // The board asks for its period through this function, so it follows the calendar by
        // itself. Between events it gets a pause that is derived from the next event, if there is
        // one.
        _board = new(server, "score event", () => Running?.eventID ?? BoardPeriod.PauseBefore(server.Tables.totalPointRankingEventData.FindNext(server.EventTime.Now)?.eventID),
            server.Tables.totalPointRankingEventPointRewardData.FindArray, server.Tables.totalPointRankingEventRankingRewardData.FindArray, Texts.EverybodyWins, Texts.Tombola);
        server.Get<Rooms>().AddKind(PvpRoomMode.TotalPointRanking, Make);
        OnPlayer<TotalPointRankingEventDataInitRequest>((player, _) => Answer<TotalPointRankingEventDataInitResponse>(player, GAMEAPIRESULT_OK));
        OnPlayer<TotalPointRankingEventStatusGetRequest>((player, _) => player.Session.Send(StatusOf(player.Character)));
        // The player must still be in the event room, and the room must have a result; otherwise
        // the reply reports an invalid state.
        OnPlayer<TotalPointRankingEventResultRequestPacket>((player, _) =>
        {
            var result = (player.Field.Room as ScoreRoom)?.Result;
            player.Session.Send(new TotalPointRankingEventResultResponsePacket { result = result is null ? GAMEAPIRESULT_INVAILD_STATE : GAMEAPIRESULT_OK, info = result ?? default });
        });
        OnPlayer<TotalPointRankingEventRankingRequestPacket>((player, request) =>
            player.Session.Send(new TotalPointRankingEventRankingResponse { dataS = _board.Rows(request.startIndex, request.dataCount) }));
        OnPlayer<TotalPointRankingEventMyRankingDataRequestPacket>((player, request) =>
            player.Session.Send(new TotalPointRankingEventMyRankingDataResponse { dataS = _board.Around(player.Character, request.dataRange) }));
        OnPlayer<TotalPointRankingEventStaminaRecoverItemUseRequestPacket>((player, request) =>
            player.Session.Send(new TotalPointRankingEventStaminaRecoverItemUseResponse { result = Refill(player, request.item_no) }));
        // Both ways of using the item end here: directly from the inventory, and from the event's
        // window, whose request is passed on to ItemUse.
        server.Get<ItemUse>().Add(ItemElement.NewItemSubKind.TOTAL_POINT_RANKING_EVENT_STAMINA_RECOVER, (player, _) => Refill(player.Character));
    }

    /// <summary>
    /// Null between events.
    /// </summary>
    TotalPointRankingEventElement? Running => Server.Tables.totalPointRankingEventData.FindFromTime(Server.EventTime.Now);

    /// <summary>Number of event rooms that the character can still enter today.</summary>
    public int StaminaOf(Character character) => character.ScoreRoomDay == Server.EventTime.Today ? MostStamina - character.ScoreRoomsOfDay : MostStamina;

    /// <summary>Takes the stamina for one event room.</summary>
    public void Tire(Character character)
    {
        // On a new day StaminaOf returns 5, so this stores 4, which is one room under today's
        // date. Whether any stamina is left is checked in Make, not here.
        SetStamina(character, StaminaOf(character) - 1);
        Server.Characters.Save(character);
    }

    /// <summary>Adds the points for a finished event room, and gives the prizes earned by them.</summary>
    internal TotalPointRankingEventResult Count(Character character, TotalPointRankingEventRoomElement room, double damageRate, bool isCleared)
    {
        // A room that lasts longer than its event brings no points.
        var running = Running?.eventID == room.eventID ? Running : null;
        // The method goes on with 0 points, so the board stays unchanged but the room still gets a
        // result.
        if (running is null)
            Server.Presence.Notify(character.No, "notify_score_room_too_late");
        // With a ratePoint of 1000, a damageRate of 0.456 and a subjugationPoint of 200, a cleared
        // room brings 456 + 200 = 656 points. Math.Round takes exact halves to the even number.
        var points = running is null ? 0 : (int)Math.Round(room.ratePoint * damageRate) + (isCleared ? room.subjugationPoint : 0);
        // Only items in the bag raise the points, not those in storage.
        var bonus = running?.BonusOf(Server.Items.In((int)InventoryType.BAG, character).Select(item => item.No)) ?? 0;
        // The part due to the bonus is kept apart because the client receives both numbers: if 656
        // is raised to 721, this is 65. The board gets the sum.
        var more = TotalPointRankingEventElement.Raise(points, bonus) - points;
        var result = new TotalPointRankingEventResult { damageRate = (float)damageRate, rankingPoint = points, addRankingPoint = more };
        // Points and prizes belong in one transaction. ScoreBoard.Add reports a prize only when
        // its threshold is crossed, so one that is lost here would not be offered again.
        Server.Database.Transact(() =>
        {
            // The list pattern matches only if at least one prize was earned. The last one, in the
            // order of the table, is reported as the highest.
            if (points > 0 && _board.Add(character, points + more) is [.., var highest] prizes)
            {
                result.isPointRewardGet = true;
                result.pointRewardID = highest.pointRewardID;
                result.pointRewardShopCoin = prizes.Sum(prize => prize.rewardShopCoin);
                Server.Get<Purse>().Give(character, result.pointRewardShopCoin);
                // Prizes with the same item are merged, so 2 and 3 pieces become a single gift of
                // 5.
                result.pointRewardItemS = [.. ScoreBoard.ThingsOf(Server, prizes).GroupBy(thing => thing.No).Select(things => Give(character, things.Key, things.Sum(thing => thing.Count)))];
            }
        });
        // Read after the transaction, so that the total includes this room.
        result.totalRankingPoint = (int)_board.PlaceOf(character).Score;
        return result;
    }

    TotalPointRankingEventStatusGetResponse StatusOf(Character character)
    {
        var place = _board.PlaceOf(character);
        return new()
        {
            stamina = StaminaOf(character), stamina_max = MostStamina, event_id = Running?.eventID ?? 0, ranking_point = (int)place.Score, ranking_rank = place.Place,
            item_use_count = RefillsOf(character), item_use_count_max = MostRefills,
        };
    }

    // The client also sends a map and time limits, but these are ignored: only the room's row in the tables counts.
    Room? Make(Player player, PvpMakeRoomRequest request) =>
        Server.Tables.totalPointRankingEventRoomData.Find(request.mission_no) is { } room && room.eventID == Running?.eventID
            && StaminaOf(player.Character) > 0 && Keepers.Near(player, NPCType.TotalPointRankingEvent).Any()
            && (room.key_item_no == 0 || player.Bag.Free(room.key_item_no).Count > 0)
            ? new ScoreRoom(Server, room, player.Character) : null;

    // Uses an item from the event's own window, which offers those in the bag and in storage, and sends only their kind.
    Result Refill(Player player, int itemNo) => player.Bag.Free(itemNo) is [var pile, ..]
        && Server.Tables.itemData.Find(itemNo) is { itemsubKind: ItemElement.NewItemSubKind.TOTAL_POINT_RANKING_EVENT_STAMINA_RECOVER }
            ? Server.Get<ItemUse>().Use(player, new(pile.Uid, force_use: false, optionVal1: 0), new(), InventoryType.GARAGE) : Result.NG;

    /// <summary>
    /// Fills stamina up completely. The checks come before any change, so a refusal leaves the
    /// character as it was.
    /// </summary>
    Result Refill(Character character)
    {
        if (Running is not { } running)
            return Result.NG;
        if (RefillsOf(character) >= MostRefills)
            return Result.NG_MAX_DEFENSE_ITEM_USE;
        if (StaminaOf(character) >= MostStamina)
            return Result.NG_MAX_DEFENSE_STAMINA;
        // The count must be set before the event ID. After 3 refills in an earlier event,
        // RefillsOf returns 0 here and 1 is stored; with the new ID already in place it would
        // return 3, and 4 would be stored.
        character.ScoreRefills = RefillsOf(character) + 1;
        character.ScoreRefillEvent = running.eventID;
        SetStamina(character, MostStamina);
        Server.Characters.Save(character);
        return Result.OK;
    }

    /// <summary>
    /// Refills from another event count as 0, as they do while no event is running.
    /// </summary>
    int RefillsOf(Character character) => character.ScoreRefillEvent == Running?.eventID ? character.ScoreRefills : 0;

    /// <summary>
    /// The reverse of StaminaOf: a stamina of 4 is stored as 1 room entered today. It does not save
    /// the character, so callers must.
    /// </summary>
    void SetStamina(Character character, int stamina)
    {
        character.ScoreRoomDay = Server.EventTime.Today;
        character.ScoreRoomsOfDay = MostStamina - stamina;
    }

    // Gives an item to a character. Sends it by letter if there is no room for it, or if the player's connection was lost at the very end.
    TotalPointRankingEventResult.PointRewardItem Give(Character character, int no, int count)
    {
        // The result is null both when the player is not in the world and when neither bag nor
        // storage can take the item. Either way the letter delivers it.
        var place = Server.World.Find(character.No)?.Bag.Trade([], [(Server.Tables.itemData.Find(no)!, count)], overflow: InventoryType.GARAGE);
        if (place is null)
            Server.Get<Letters>().Send(character, Texts.EverybodyWins, Texts.EverybodyWinsLeft,
                [new() { No = no, Count = count, GotAt = Server.Now }]);
        return new() { id = no, cnt = count, sendBag = Bag.IsBag(place), sendGarage = place == InventoryType.GARAGE, sendMail = place is null };
    }
}
