using static ServerApiResult;

namespace LocalServer;

/// <summary>Houses of characters: sells them and describes them to clients.</summary>
public sealed partial class MyRooms : Feature
{
    /// <summary>
    /// Number of pieces of furniture allowed on the floor of a new house; number of further pieces for each housing level.
    /// </summary>
    const int FirstThings = 40, ThingsOfLevel = 10;

    public MyRooms(Server server) : base(server)
    {
        OnPlayer<MyRoomGetBaseInfoRequestPacket>((player, request) => player.Session.Send(Tell(request.character_no)));
        OnPlayer<MyRoomGetSelectableTypeRequestPacket>((player, _) => player.Session.Send(new MyRoomGetSelectableTypeResponsePacket
        {
            result = player.Character.MyRoom is null ? GAMEAPIRESULT_MYROOM_HAS_NOT_BEEN_OPENED : GAMEAPIRESULT_OK,
            TypeIds = [.. player.Character.MyRoom?.Types ?? []],
        }));
        OnPlayer<MyRoomOpenRoomRequestPacket>((player, request) => Answer<MyRoomOpenRoomResponsePacket>(player, Open(player, request.myroom_type)));
        OnPlayer<MyRoomChangeTypeRequestPacket>((player, request) => Answer<MyRoomChangeTypeResponsePacket>(player, Move(player.Character, request.myroomType)));
        AddDoors();
    }

    /// <summary>Housing level, which rises with the furniture that is made in the house.</summary>
    public int LevelOf(MyRoom room) => Server.Tables.myRoomLevelUpTableData.values
        .Where(level => level.exp <= room.Exp).Select(level => level.level).DefaultIfEmpty(1).Max();

    /// <summary>Maximum number of pieces of furniture on the floor, including those that stand on other pieces.</summary>
    public int MostThings(MyRoom room) => FirstThings + ThingsOfLevel * (LevelOf(room) - 1);

    MyRoomGetBaseInfoResponsePacket Tell(int characterNo) => (characterNo == SampleOwner ? SampleRoom : Server.Characters.Find(characterNo)?.MyRoom) is not { } room
        ? new() { result = GAMEAPIRESULT_MYROOM_HAS_NOT_BEEN_OPENED }
        : new()
        {
            result = GAMEAPIRESULT_OK,
            Info = new()
            {
                myroom_type = room.Type,
                housing_level = LevelOf(room),
                housing_exp = room.Exp,
                max_obj_count = MostThings(room),
                friend_enter_room_flg = room.IsOpenToFriends,
                capacity = room.Capacity,
            },
        };

    ServerApiResult Open(Player player, int typeNo)
    {
        var character = player.Character;
        var constants = Server.Tables.constData;
        if (character.MyRoom is { } room)
            return OpenAnother(player, room, typeNo);
        if (typeNo != constants.myRoomDefaultType || Server.Tables.myRoomTypeData.Find(typeNo) is not { } type)
            return GAMEAPIRESULT_MYROOM_INVALID_TYPE_ID;
        if (character.Level < constants.myRoomCreateLevel)
            return GAMEAPIRESULT_INVAILD_STATE;
        if (character.Money < type.cost_money)
            return GAMEAPIRESULT_TOO_LOW_MONEY;
        Server.Database.Transact(() =>
        {
            character.Money -= type.cost_money;
            character.MyRoom = new() { Type = typeNo, Types = [typeNo] };
            Server.Characters.Save(character);
            Furnish(character);
        });
        player.ShowStatus();
        return GAMEAPIRESULT_OK;
    }

    // Further types of house. Each type is bought once, and players can switch between them at any time.

    ServerApiResult OpenAnother(Player player, MyRoom room, int typeNo)
    {
        var character = player.Character;
        if (room.Types.Contains(typeNo))
            return GAMEAPIRESULT_MYROOM_HAS_BEEN_OPEND;
        if (Server.Tables.myRoomTypeData.Find(typeNo) is not { } type)
            return GAMEAPIRESULT_MYROOM_INVALID_TYPE_ID;
        if (type.cost_level > LevelOf(room))
            return GAMEAPIRESULT_MYROOM_NOT_ENOUGH_HOUSING_LEVEL;
        if (character.Money < type.cost_money)
            return GAMEAPIRESULT_TOO_LOW_MONEY;
        Server.Database.Transact(() =>
        {
            character.Money -= type.cost_money;
            room.Types.Add(typeNo);
            Server.Characters.Save(character);
        });
        player.ShowStatus();
        return GAMEAPIRESULT_OK;
    }

    /// <summary>
    /// Changes to another type of house and keeps the furniture that fits. The first time in a type, its default furniture is placed and
    /// the owner's furniture goes to storage.
    /// </summary>
    ServerApiResult Move(Character owner, int typeNo)
    {
        if (owner.MyRoom is not { } room)
            return GAMEAPIRESULT_MYROOM_HAS_NOT_BEEN_OPENED;
        if (room.Type == typeNo || !room.Types.Contains(typeNo) || Server.Tables.myRoomTypeData.Find(typeNo) is null)
            return GAMEAPIRESULT_MYROOM_INVALID_TYPE_ID;
        Server.Database.Transact(() =>
        {
            room.Known = [.. room.Known.Append(room.Type).Distinct()];
            room.Type = typeNo;
            if (room.Known.Contains(typeNo))
                Server.Get<Layouts>().Refit(owner);
            else
            {
                room.Known.Add(typeNo);
                Server.Get<Layouts>().Clear(owner);
                Furnish(owner);
            }
            Server.Characters.Save(owner);
        });
        return GAMEAPIRESULT_OK;
    }
}
